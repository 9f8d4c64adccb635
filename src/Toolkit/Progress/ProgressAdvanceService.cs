using System;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Core;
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
    [Resolve] readonly LevelLoopService _loop = null!;
    [Resolve] readonly StatsService _stats = null!;
    [Resolve] readonly MonoActionManager _program = null!;

    /// <summary>Whether the last finished level is still to be told.</summary>
    bool _isUntold;

    /// <summary>The player has moved on by a level. What a listener keeps is on the disk together with that, or not at all.</summary>
    public event Action? Advanced;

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

    /// <summary>
    /// Moves the player on; that is on the disk before anyone is shown the level's end. Whoever gives coins for the level does both
    /// within one <see cref="PersistentData.SaveTogether"/>.
    /// </summary>
    public virtual void AdvanceCurrentLevel()
    {
        TellProgress();
        PersistentData.SaveTogether(Advance);
        // The first banner appears with this level: let the player see its end first.
        if (UserData.GetProgress() == Ads.BannerMinimumLevel)
            Tweens.Call(BannerDelay, TellProgress).InRealTime();
        else
            TellProgress();
        if (_loop.BeginsWith(_tracker.CurrentLevel))
            UserData.TellLastLevelReached();
        UserDataSynchronizer.SyncUserData(forced: false);
    }

    void Advance()
    {
        var (section, set) = (_tracker.CurrentSectionId, _tracker.CurrentSetId);
        _isUntold = UserData.KeepProgress(UserData.GetProgress() + 1);
        _tracker.EndLevel(_tracker.CurrentLevel);
        _stats.Record("level", 1);
        if (_tracker.CurrentSectionId != section || _tracker.CurrentSetId != set)
            _stats.Record("explore", 1);
        Advanced.SafeInvoke();
    }

    void OnPause(bool paused)
    {
        if (paused)
            TellProgress();
    }

    // Who leaves within that second has finished the level all the same.
    void TellProgress()
    {
        if (!_isUntold)
            return;
        _isUntold = false;
        UserData.TellProgress();
    }
}
