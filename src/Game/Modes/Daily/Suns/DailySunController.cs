using System.Collections.Generic;
using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Velk.Board.Session;
using Velk.Board.WordList;

namespace Velk.Modes.Daily;

/// <summary>One word at a time carries the sun; only who finds that word collects it, and the next word gets one.</summary>
public sealed class DailySunController : IInitializable, IDismissible
{
    [Resolve] readonly LevelSessionTracker _session = null!;
    [Resolve] readonly DailyWordListViewController _wordList = null!;

    List<string> _sunOrder = [];

    /// <summary>The suns of this run.</summary>
    public int CollectedCount { get; private set; }

    public string? CurrentSunWord { get; private set; }

    public void Initialize()
    {
        var level = _session.Level;
        _sunOrder = [.. WordListShuffler.Shuffle(level.Words, level.LevelId).Select(word => word.Word)];
        this.FollowEvent<WordFoundEvent>(OnWordFound);
        CollectedCount = RestoreSunCount(_sunOrder, _session.FoundWords);
        AdvanceSun();
    }

    public void Dismiss() => this.UnfollowEvent<WordFoundEvent>(OnWordFound);

    /// <summary>What was collected before is not stored: the found words at the head of the order tell it, sometimes generously.</summary>
    internal static int RestoreSunCount(IEnumerable<string> seededOrder, IEnumerable<string> foundWords)
    {
        var found = foundWords.ToHashSet();
        return seededOrder.TakeWhile(found.Contains).Count();
    }

    void OnWordFound(WordFoundEvent found)
    {
        if (found.Word == null || found.Word != CurrentSunWord)
            return;
        CollectedCount++;
        AdvanceSun();
        _wordList.PlaySunCelebration(found.Word, CollectedCount);
    }

    void AdvanceSun()
    {
        CurrentSunWord = _sunOrder.FirstOrDefault(word => !_session.FoundWords.Contains(word));
        _wordList.SetSunWord(CurrentSunWord);
        _wordList.SetSunCount(CollectedCount);
    }
}
