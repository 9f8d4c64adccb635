using Tervin.Engine;

namespace Tervin.Trellan.Rewards;

/// <summary>A counter on the screen that rewards of one kind fly into.</summary>
/// <param name="ParentTransform">The counter's icon, where they land.</param>
/// <param name="CanvasObject">What is lifted above everything else during a delivery, normally the whole counter.</param>
public sealed record RewardHolderData(Transform ParentTransform, SceneObject CanvasObject);
