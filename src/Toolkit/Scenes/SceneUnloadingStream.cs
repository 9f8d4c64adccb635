using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.General;

/// <summary>What must be tidied up before a scene goes. The change waits for every follower, so each must end its turn.</summary>
public sealed class SceneUnloadingStream(Scene targetScene, bool skipTransition) : Stream
{
    public override bool IsMultipleUse => true;

    public Scene TargetScene => targetScene;

    /// <summary>Whether the scene changes without a fade; a follower that has its own way over may still say so.</summary>
    public bool SkipTransition { get; set; } = skipTransition;

    /// <summary>Who has the turn when; lower ones come first.</summary>
    public static class Order
    {
        public const int First = int.MinValue;
        public const int LayoutClose = -100;
        public const int Transition = int.MaxValue;
    }
}
