using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Statistics;

namespace Tervin.Trellan.Progress;

/// <summary>The one road by which a finished level moves the player on.</summary>
public class ProgressAdvanceService : IInitializable, IDismissible
{
    const double BannerDelay = 1;

    [Resolve] readonly ProgressTracker _tracker = null!;
    [Resolve] readonly StatsService _stats = null!;
    [Resolve] readonly MonoActionManager _program = null!;

    /// <summary>The progress that is about to be told; none when there is nothing to tell.</summary>
    int? _waiting;

    public void Initialize()
    {
        _program.AddPauseListener(OnPause);
        _program.AddQuitListener(TellProgress);
    }

    public void Dismiss()
    {
        _program.RemovePauseListener(OnPause);
        _program.RemoveQuitListener(TellProgress);
    }

    public virtual void AdvanceCurrentLevel()
    {
        TellProgress();
        var (level, section, set) = (_tracker.CurrentLevel, _tracker.CurrentSectionId, _tracker.CurrentSetId);
        _waiting = UserData.GetProgress() + 1;
        // The first banner appears with this level: let the player see its end first.
        if (_waiting == Ads.BannerMinimumLevel)
            Tweens.Call(BannerDelay, TellProgress).InRealTime();
        else
            TellProgress();

        _tracker.EndLevel(level);
        UserDataSynchronizer.SyncUserData(forced: false);
        _stats.Record("level", 1);
        if (_tracker.CurrentSectionId != section || _tracker.CurrentSetId != set)
            _stats.Record("explore", 1);
    }

    void OnPause(bool paused)
    {
        if (paused)
            TellProgress();
    }

    // Who leaves within that second must not lose the level.
    void TellProgress()
    {
        if (_waiting is not { } progress)
            return;
        _waiting = null;
        UserData.SetProgress(progress);
        // The level itself is on the disk in a moment; its count and its coins must not stay behind when the program is killed.
        Preferences.Save();
    }
}
