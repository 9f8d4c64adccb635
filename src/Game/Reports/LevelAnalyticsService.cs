/*
 * Gathers what happens in a level and reports it with the play time at the end. Begin, called by
 * the scene loading stream, opens the LevelPlayTime and notes the level and session count; the
 * event handlers then only add to the counters. Win and Lose both lead to End, which sends the
 * figures once and forgets the stored time. _time marks the span between: while it is null, a
 * pause or another end does nothing.
 */
using System.Collections.Generic;
using System.Globalization;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.GameData;
using Tervin.Trellan.General;
using Tervin.Trellan.Levels;
using Tervin.Trellan.Progress;
using Velk.Board.Levels;
using Velk.Board.Session;
using Velk.Boosters;

namespace Velk.Reports;

/// <summary>Reports how a level was played: once when it begins, once when it ends.</summary>
public sealed class LevelAnalyticsService : IInitializable, IDismissible
{
    /// <summary>
    /// Places of the found words within the session, in the order of finding; sent as "2,0,1", for
    /// example.
    /// </summary>
    readonly List<int> _foundIndices = [];

    [Resolve] readonly ProgressTracker _progress = null!;
    [Resolve] readonly ILanguageService _languages = null!;
    [Resolve] readonly PowerUpParamsService _boosters = null!;
    [Resolve] readonly PersistentDataManager _store = null!;
    [Resolve] readonly MonoActionManager _application = null!;
    [Resolve] readonly ILevelDataLoader _levels = null!;
    [Resolve] readonly LevelSessionTracker _session = null!;
    [Resolve(false)] readonly ILevelReport? _report;
    [Resolve(false)] readonly ILevelCollection? _collection;

    /// <summary>Only while the level is being played.</summary>
    LevelPlayTime? _time;
    int _level;
    int _hintCount;
    int _magnetCount;
    int _correctAnswers;
    int _wrongAnswers;
    int _sessionCount;

    string Mode => _report?.Mode ?? "Normal";

    /// <summary>
    /// Invariant, so that the text does not change with the device's culture: LevelPlayTime
    /// compares it with the stored id.
    /// </summary>
    string UniqueId => _session.Level.LevelId.ToString(CultureInfo.InvariantCulture);

    public void Initialize()
    {
        this.FollowStream<SceneLoadingStream>(Begin, SceneLoadingStream.Order.EarlySetup);
        // Before the level's end empties its record; a bonus round knows its figures only after its end.
        this.FollowEvent<AllWordsFoundEvent>(Win, invocationOrder: -1);
        this.FollowEvent<BonusWordsFoundEvent>(Win, invocationOrder: 1);
        this.FollowEvent<LevelTimedOutEvent>(Lose);
        this.FollowEvent<HintRevealGrantedEvent>(CountHint);
        this.FollowEvent<MagnetRevealGrantedEvent>(CountMagnet);
        this.FollowEvent<WordFoundEvent>(CountWord);
        this.FollowEvent<ISubmissionFailedEvent>(CountFailure);
        _application.AddPauseListener(FollowPause);
    }

    public void Dismiss()
    {
        // Stores the seconds so far, so that the same level can go on from them when it is entered
        // again.
        _time?.Pause();
        this.UnfollowStream<SceneLoadingStream>(Begin);
        this.UnfollowEvent<AllWordsFoundEvent>(Win);
        this.UnfollowEvent<BonusWordsFoundEvent>(Win);
        this.UnfollowEvent<LevelTimedOutEvent>(Lose);
        this.UnfollowEvent<HintRevealGrantedEvent>(CountHint);
        this.UnfollowEvent<MagnetRevealGrantedEvent>(CountMagnet);
        this.UnfollowEvent<WordFoundEvent>(CountWord);
        this.UnfollowEvent<ISubmissionFailedEvent>(CountFailure);
        _application.RemovePauseListener(FollowPause);
    }

    void Begin(SceneLoadingStream stream)
    {
        // The stream is ended in the finally, even when something in here throws.
        try
        {
            _level = _report?.Level ?? _progress.CurrentLevel;
            _time = new LevelPlayTime(_store, Mode);
            // Goes on from the stored seconds if the id is the one kept for this mode, and starts
            // at zero otherwise.
            _time.Enter(UniqueId);
            // A bonus round has emptied its record before it reports.
            _sessionCount = _session.SessionCount;
            var id = new EventParam("unique_id", UniqueId);
            if (_session.DidHashReset)
                Analytics.LogEvent("level_hash_reset", [new("old_session_count", _session.OldSessionCount), new("mode", Mode), new("level", _level), id]);
            // A level that is taken up again has a higher count and sends no second start.
            if (_sessionCount == 1)
                Analytics.LogLevelStartEvent(Mode, _level, id);
        }
        finally
        {
            stream.End();
        }
    }

    void Win() => End(success: true);

    void Lose() => End(success: false);

    void End(bool success)
    {
        if (_time is not { } time)
            return;
        // Cleared before anything is sent, so that a second end event finds nothing to report and
        // a later Dismiss cannot store the time again after Forget.
        _time = null;
        // The spread runs the whole iterator here, and Seconds is read before Forget stops the
        // clock.
        Analytics.LogLevelEndEvent(Mode, _level, success, time.Seconds, [.. GetEndParams()]);
        time.Forget();
    }

    IEnumerable<EventParam> GetEndParams()
    {
        var answers = _correctAnswers + _wrongAnswers;
        var prices = _boosters.PowerUp;
        yield return new("powerup", $"{_hintCount},{_magnetCount},{_session.FireworksStates.Count}");
        // Two hints at 100 and one magnet at 50 make 250.
        yield return new("coin", _hintCount * prices.HintPrice + _magnetCount * prices.MagnetPrice);
        // Eight right and two wrong answers give 0.8. Without an answer the division would yield
        // NaN, so 0 is sent.
        yield return new("accuracy", answers == 0 ? 0f : _correctAnswers / (float)answers);
        yield return new("language", _languages.Current.ToString());
        yield return new("tableName", _levels.EffectiveLevelTableKey);
        yield return new("unique_id", UniqueId);
        foreach (var parameter in _report?.GetEndParams() ?? [])
            yield return parameter;
        yield return new("weekly_event_items", _collection?.CollectedThisLevel ?? 0);
        yield return new("word_order", string.Join(',', _foundIndices));
        yield return new("session_count", _sessionCount);
    }

    void CountHint() => _hintCount++;

    void CountMagnet() => _magnetCount++;

    void CountFailure() => _wrongAnswers++;

    void CountWord(WordFoundEvent found)
    {
        _correctAnswers++;
        // A word without a placement, or one whose index is negative, still counts as a correct
        // answer but is left out of the order.
        if (found.Placement is { } placement && _session.IndexOf(placement) is >= 0 and var index)
            _foundIndices.Add(index);
    }

    void FollowPause(bool isPaused)
    {
        if (isPaused)
            _time?.Pause();
        else
            _time?.Resume();
    }
}
