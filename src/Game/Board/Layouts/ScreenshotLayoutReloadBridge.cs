using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;

namespace Velk.Board.Layouts;

/// <summary>Lets a level begin anew in each size of the store's pictures, so that its board is laid out for that size.</summary>
public sealed class ScreenshotLayoutReloadBridge : IInitializable, IDismissible
{
    public const string Key = "GameSceneLayoutReload";

    // The level itself is saved with every word.
    public void Initialize() => ScreenShotCapturer.AddListener(Key, static () => "", static _ => { }, priority: 1);

    public void Dismiss() => ScreenShotCapturer.RemoveListener(Key);
}
