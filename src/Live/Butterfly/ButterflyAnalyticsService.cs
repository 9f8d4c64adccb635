/*
 * Turns changes of the butterfly's state into analytics events. It keeps the last state seen and
 * compares it with each refresh, so only a real change is reported. Words found while a butterfly
 * is being caught decide between a catch and a miss. The length of the wait is stored when the
 * wait begins and sent along when it ends and when the gift is opened.
 */
using System;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.GameData;
using Tervin.Trellan.General;
using Velk.Board.Session;

namespace Velk.Butterfly;

/// <summary>Reports what becomes of butterflies.</summary>
public sealed class ButterflyAnalyticsService : IInitializable, IDismissible
{
    const string DOMAIN = "ButterflyEvent";
    const string KEY_INITIAL_WAIT_SECONDS = "initial_waiting_time";
    const string EVT_APPEARED = "butterfly_appeared";
    const string EVT_CATCH = "butterfly_catch";
    const string EVT_MISSED = "butterfly_missed";
    const string EVT_OPENED = "butterfly_opened";
    const string EVT_EXPIRED = "butterfly_expired";
    const string PARAM_TIME = "time";

    [Resolve] readonly ButterflyEventController _butterfly = null!;
    [Resolve] readonly PersistentDataManager _store = null!;
    [Resolve] readonly ScreenTracker _screens = null!;

    ButterflyState _state;
    bool _isInLevel;

    public void Initialize()
    {
        // Starting from the present state keeps the first refresh from looking like a change.
        _state = _butterfly.State;
        // Remembered so that Dismiss detaches the word handler exactly when it was attached here.
        _isInLevel = _screens.CurrentScene == Scene.Game;
        // Before the words are counted.
        if (_isInLevel)
            this.FollowEvent<WordFoundEvent>(Report, invocationOrder: -1);
        this.FollowEvent<ButterflyEventStateRefreshEvent>(Report);
    }

    public void Dismiss()
    {
        if (_isInLevel)
            this.UnfollowEvent<WordFoundEvent>(Report);
        this.UnfollowEvent<ButterflyEventStateRefreshEvent>(Report);
    }

    void Report(WordFoundEvent found)
    {
        // This runs before the word is counted, so CatchingMovesLeft still includes the present
        // move. A wrong word with 1 move left is therefore the miss, while with 2 left nothing is
        // reported.
        if (_butterfly.State != ButterflyState.Catching)
            return;
        if (found.Placement?.Word == _butterfly.CatchingWord)
            Analytics.LogEvent(EVT_CATCH);
        else if (_butterfly.CatchingMovesLeft <= 1)
            Analytics.LogEvent(EVT_MISSED);
    }

    void Report(ButterflyEventStateRefreshEvent refreshed)
    {
        // The tuple is built from left to right, so its first part is the old state and its second
        // the new one, which is stored in the same step. A refresh without a change gives two
        // equal parts and matches no case.
        var change = (_state, _state = refreshed.State);
        if (change == (ButterflyState.Idle, ButterflyState.Catching))
            Analytics.LogEvent(EVT_APPEARED);
        else if (change == (ButterflyState.Catching, ButterflyState.Waiting))
            _store.Set(KEY_INITIAL_WAIT_SECONDS, DOMAIN, (int)Math.Round(refreshed.WaitingRemaining.TotalSeconds));
        else if (change == (ButterflyState.Waiting, ButterflyState.Ready))
            ReportWait(EVT_EXPIRED);
        else if (change == (ButterflyState.Ready, ButterflyState.Idle))
            ReportWait(EVT_OPENED);
    }

    /// <summary>
    /// The wait is read from the persistent data, as the butterfly may be ready only in a later
    /// session. It is in whole seconds, 89.6 being stored as 90, and 0 if none was stored.
    /// </summary>
    void ReportWait(string name) => Analytics.LogEvent(name, [new(PARAM_TIME, _store.Get(KEY_INITIAL_WAIT_SECONDS, DOMAIN, 0))]);
}
