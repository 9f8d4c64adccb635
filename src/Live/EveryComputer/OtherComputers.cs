using System;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Platform;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools;
using Tervin.Quassel.Tools.Misc;
using Tervin.Trellan.Progress;

namespace Velk.EveryComputer;

/// <summary>
/// A game that was left open looks, when the player comes back to it and before each level, whether the journey has gone on elsewhere:
/// what is earned from then on could be lost.
/// </summary>
public sealed class OtherComputers : IInitializable, IDismissible, IRefreshable
{
    /// <summary>Whoever did nothing for so long may have played elsewhere, also when this window kept the focus.</summary>
    internal static readonly TimeSpan LongRest = TimeSpan.FromMinutes(1);

    [Resolve] readonly ProgressAdvanceService _progress = null!;

    Scene _scene = Scenes.Active;
    DateTime _lastInput = Clock.UtcNow;
    bool _hadFocus = App.HasFocus;
    bool _isTold;

    /// <summary>A level has just ended: nobody is called away from its reward.</summary>
    bool _isCelebrating;

    public void Initialize() => _progress.Advanced += Celebrate;

    public void Dismiss() => _progress.Advanced -= Celebrate;

    public void Refresh()
    {
        CloudFolder.Done = ActivityCounter.Count;
        // All three have to be noticed.
        if ((HasNewScene() | HasFocusAgain() | HasRested()) && !_isTold && CloudFolder.IsChosen)
        {
            _isCelebrating = false;
            UserDataSynchronizer.AskAgain();
            CloudFolder.LookForNews(static isNew =>
            {
                if (isNew)
                    MainThreadDispatcher.Enqueue(UserDataSynchronizer.BeOvertaken);
            });
        }
        // Whatever covers the game, such as a purchase, is finished first.
        if (!UserDataSynchronizer.IsOvertaken || _isTold || _isCelebrating || App.IsClosing || AppPauseTracker.IsPausedInternally)
            return;
        _isTold = true;
        SharedFolderDialog.TellNews();
    }

    bool HasNewScene()
    {
        var isNew = _scene != Scenes.Active;
        _scene = Scenes.Active;
        return isNew;
    }

    bool HasFocusAgain()
    {
        var isBack = App.HasFocus && !_hadFocus;
        _hadFocus = App.HasFocus;
        return isBack;
    }

    /// <summary>Whether this is the first input after a long rest.</summary>
    bool HasRested()
    {
        if (Input.Events.Count == 0)
            return false;
        // Also when the clock was set back.
        var rest = (Clock.UtcNow - _lastInput).Duration();
        _lastInput = Clock.UtcNow;
        return rest > LongRest;
    }

    void Celebrate() => _isCelebrating = true;
}
