using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;
using Tervin.Trellan.Items;

namespace Velk.Modes.Bonus;

/// <summary>Lets testers choose and play a bonus round.</summary>
public sealed class BonusAdmin
{
    [Resolve] readonly BonusLevelProgress _progress = null!;
    [Resolve] readonly SceneLoader _sceneLoader = null!;
    [Resolve] readonly GrantLedger _ledger = null!;

    [AdminValue("Bonus/Current Level")]
    int CurrentLevel
    {
        get => _progress.Current;
        set
        {
            _progress.SetCurrent(value);
            // A round that is played once more pays once more.
            _ledger.Forget(BonusLevelController.CoinSource);
        }
    }

    [AdminMethod("Bonus/Play Bonus Level")]
    void Play() => _sceneLoader.Load(Scene.BonusGame, skipTransition: false);
}
