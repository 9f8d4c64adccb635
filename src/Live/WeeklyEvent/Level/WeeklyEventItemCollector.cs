/*
 * Picks the words of a level that carry an event item and books each one when it is found.
 * Initialize calls Setup for the current level, which fills _words and fixes _eventKey. TryCollect
 * then takes a word out, saves the new total and sends WeeklyEventItemCollectedEvent; it refuses
 * while IsActive is false, so Setup must come first.
 */
using System.Collections.Generic;
using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Progress;
using Tervin.Trellan.Statistics;
using Velk.Board.Session;
using Velk.Reports;

namespace Velk.WeeklyEvent;

/// <summary>Chooses the words of a level that carry something, always the same ones, and collects what is found.</summary>
public sealed class WeeklyEventItemCollector : ILevelCollection, IInitializable, IDismissible
{
    [Resolve] readonly WeeklyEventConfig _config = null!;
    [Resolve] readonly WeeklyEventScheduler _scheduler = null!;
    [Resolve] readonly WeeklyEventDataManager _data = null!;
    [Resolve] readonly ProgressTracker _progress = null!;
    [Resolve] readonly StatsService _stats = null!;
    [Resolve] readonly ILevelWordsProvider _level = null!;

    readonly HashSet<string> _words = [];

    /// <summary>Fixed when the level begins: what it carries belongs to that event, however long the level takes.</summary>
    string _eventKey = "";

    /// <summary>
    /// Stays true after the last word is collected; Setup and Dismiss turn it off.
    /// </summary>
    public bool IsActive { get; private set; }

    /// <summary>The words that still carry something.</summary>
    public IReadOnlyCollection<string> EventWords => _words;

    public int CollectedThisLevel { get; private set; }

    public void Initialize()
    {
        if (_progress.CurrentLevel >= _config.MinLevel)
            Setup(_progress.CurrentLevel, _level.GetCurrentLevelWords());
    }

    public void Dismiss()
    {
        _words.Clear();
        IsActive = false;
    }

    public void Setup(int levelIndex, IReadOnlyList<LevelWordInfo>? words)
    {
        // Reset before the checks, so an early return leaves nothing from the level before.
        _words.Clear();
        (IsActive, CollectedThisLevel) = (false, 0);
        var now = DateExtension.Now;
        if (words == null || _scheduler.GetState(now) != WeeklyEventState.Active)
            return;
        _eventKey = _scheduler.GetEventKey(now);

        // The seed depends on the level alone, 30 * 31 + 17 = 947 for level 30, so the same words
        // and settings give the same choice.
        var random = new PCGRandom(levelIndex * 31 + 17);
        var count = random.NextInt(_config.ItemsPerLevelMin, _config.ItemsPerLevelMax + 1);
        var best = words.Where(static word => word.IsBestWord).ToList();
        var others = words.Where(static word => !word.IsBestWord).ToList();
        random.Shuffle(best);
        random.Shuffle(others);
        // Best words go first: with a count of 3 and two best words, both are taken and one other.
        // A shorter list gives fewer.
        _words.UnionWith(best.Concat(others).Take(count).Select(static word => word.Word));
        IsActive = _words.Count > 0;
    }

    /// <summary>Whether the word carried something, which is the player's now.</summary>
    public bool TryCollect(string word)
    {
        // Remove is also the test, so a word found twice counts once.
        if (!IsActive || !_words.Remove(word))
            return false;
        // Read before adding, because the event works out its new total as the old one plus 1.
        var oldTotal = _data.GetCollectedItems(_eventKey);
        _data.AddCollectedItems(_eventKey, 1);
        CollectedThisLevel++;
        _stats.Record("we_item", 1);
        this.SendEvent(new WeeklyEventItemCollectedEvent(_eventKey, oldTotal));
        return true;
    }
}
