using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;

namespace Velk.Modes.Bonus;

/// <summary>Lets testers choose and play a bonus round.</summary>
public sealed class BonusAdmin
{
    [Resolve] readonly BonusLevelProgress _progress = null!;
    [Resolve] readonly SceneLoader _sceneLoader = null!;

    [AdminValue("Bonus/Current Level")]
    int CurrentLevel
    {
        get => _progress.Current;
        set => _progress.SetCurrent(value);
    }

    [AdminMethod("Bonus/Play Bonus Level")]
    void Play() => _sceneLoader.Load(Scene.BonusGame, skipTransition: false);
}
