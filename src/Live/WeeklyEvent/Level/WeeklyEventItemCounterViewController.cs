/*
 * Shows the level's finds on the word list and counts them as words are found. Initialize opens
 * the counter only when the collector is active and the word list is open with a holder, so both
 * must be ready before it runs. Build draws the state and begins to follow found words; Collect
 * lets the collector decide, then animates the find or updates the counter at once.
 */
using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;
using Velk.Board.Session;
using Velk.Board.WordList;

namespace Velk.WeeklyEvent;

/// <summary>Lets finds peep out from behind their words, and counts those that were collected in this level.</summary>
public sealed class WeeklyEventItemCounterViewController : ViewController<WeeklyEventItemCounterView>, IInitializable, IDismissible
{
    [Resolve] readonly WeeklyEventItemCollector _collector = null!;
    [Resolve] readonly WeeklyEventController _event = null!;
    [Resolve] readonly WeeklyEventAudioSource _sounds = null!;
    [Resolve] readonly WordListViewController _wordList = null!;
    [Resolve] readonly LevelSessionTracker _session = null!;

    WeeklyEventTheme _theme = null!;
    WeeklyEventCelebrationAnimator _celebration = null!;
    int _count;

    public void Initialize()
    {
        if (_collector.IsActive && _wordList is { isOpen: true, CounterHolder: { } holder })
            Open(_wordList, holder);
    }

    public void Dismiss()
    {
        // Without a view Build has not run, so nothing is followed and _celebration is null.
        if (view == null)
            return;
        this.UnfollowEvent<IWordFoundEvent>(Collect);
        _celebration.Stop();
    }

    protected override void Build()
    {
        _theme = WeeklyEventTheme.Of(_event.CurrentRecord.Theme);
        // Words found before the counter opens count from the start: of five with two found, it
        // shows 2 and the other three get a picture.
        _count = _collector.EventWords.Count(_session.FoundWords.Contains);
        view.SetItemIcon(_theme.Icon);
        view.SetCount(_count);
        _wordList.View!.MakeRoomForCounter();
        foreach (var word in _collector.EventWords.Where(word => !_session.FoundWords.Contains(word)))
            _wordList.View.SetAddon(word, Icons.Load(_theme.Icon));
        _celebration = new(view, _wordList.View.Transform);
        this.FollowEvent<IWordFoundEvent>(Collect);
    }

    void Collect(IWordFoundEvent found)
    {
        if (found.Word is not { } word || !_collector.TryCollect(word))
            return;
        // The key is taken now because after a flight the check runs later, when the next event
        // may already count.
        var (count, key) = (++_count, _event.EventKey);
        if (_wordList.TryGetWordView(word, out var wordView) && wordView.CenterBackAddon.Object.Active)
        {
            _celebration.Play(wordView.CenterBackAddon, count, () => _sounds.Play(_theme.Sound), () => _event.CheckStageCompletion(key));
            // Must follow Play, which takes the picture, size and position from the addon.
            wordView.SetAddon(null);
            return;
        }
        _sounds.Play(_theme.Sound);
        view.SetCount(count);
        _event.CheckStageCompletion(key);
    }
}
