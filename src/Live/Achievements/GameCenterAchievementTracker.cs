/*
 * Turns the player's counters into achievement ids and percentages. Each Check method pairs one
 * counter from GameMetricsService with a series of stages, and Check hands every stage of that
 * series to Report. Report does nothing until GameCenterService sets it, and that service also
 * decides what is really sent. Nothing is remembered here, so the same achievement is reported
 * again at each check.
 */
using System;
using Tervin.Palvo.ServiceLocator;

namespace Velk.Achievements;

/// <summary>Knows the achievements, and how near the player is to each.</summary>
public sealed class GameCenterAchievementTracker
{
    /// <summary>
    /// FirstIsSingular trims the suffix for the first stage: index 0 gives "complete_1_puzzle",
    /// index 1 gives "complete_10_puzzles".
    /// </summary>
    static readonly AchievementSeries CompletedPuzzles = new("complete_", "_puzzles", 1, 10, 50, 100, 250, 500, 1000, 2000) { FirstIsSingular = true };
    static readonly AchievementSeries PuzzlesInSession = new("", "_puzzles_in_one_session", 3, 10, 50);
    static readonly AchievementSeries HoursInSession = new("play_", "_hour_in_one_session", 1);
    static readonly AchievementSeries DaysInARow = new("play_", "_days_in_a_row", 3, 7, 14, 30);
    static readonly AchievementSeries WinsWithoutHints = new("", "_puzzle_without_hints", 1);
    static readonly AchievementSeries HintsUsed = new("use_", "_hints", 20);
    static readonly AchievementSeries MagnetsUsed = new("use_", "_magnet", 10);
    static readonly AchievementSeries Languages = new("solve_puzzle_", "_different_languages", 3);

    [Resolve] readonly GameMetricsService _metrics = null!;

    /// <summary>Takes an achievement, how much of it is reached in percent, and whether the player need not be told.</summary>
    internal Action<string, float, bool> Report { private get; set; } = static (_, _, _) => { };

    public void CheckCompletePuzzleTotal() => Check(CompletedPuzzles, _metrics.CompletedPuzzleCount);

    public void CheckPuzzleInSessionTotal() => Check(PuzzlesInSession, _metrics.CompletedPuzzleInOneSession);

    /// <summary>
    /// The cast drops the started hour: 3599 seconds count as 0 and 3600 as 1.
    /// </summary>
    public void CheckPlayTimeInSessionTotal() => Check(HoursInSession, (int)(_metrics.PlayTimeInCurrentSessionSeconds / 3600));

    public void CheckPlayDaysInARowTotal() => Check(DaysInARow, _metrics.DailyPlayStreak);

    public void CheckLevelWinWithoutHintsTotal() => Check(WinsWithoutHints, _metrics.LevelWinsWithoutHints);

    public void CheckUseHintsTotal() => Check(HintsUsed, _metrics.TotalHintsUsed);

    public void CheckUseMagnetsTotal() => Check(MagnetsUsed, _metrics.TotalMagnetsUsed);

    public void CheckPlayDifferentLanguagesTotal() => Check(Languages, _metrics.PlayedLanguageCount);

    /// <summary>
    /// These have no partial progress: nothing is reported until the goal is reached, then 100 at
    /// every call.
    /// </summary>
    public void CheckEnglishWordAchievements()
    {
        if (_metrics.AllEnglishInitialLettersFound)
            Report("one_word_starting_with_each_letter", 100, false);
        if (_metrics.FoundDoubleLetterCount >= 10)
            Report("10_words_with_double_letters", 100, false);
        if (_metrics.FoundWordsContainingZCount >= 100)
            Report("100_words_contains_Z", 100, false);
    }

    /// <summary>
    /// Leaves out hints, magnets and the English words, which are checked when their own events
    /// arrive. Wins without hints are added by CheckBatchOnLevelWon, as they change only with a
    /// win.
    /// </summary>
    public void CheckBatchOnSceneEnter()
    {
        CheckCompletePuzzleTotal();
        CheckPuzzleInSessionTotal();
        CheckPlayTimeInSessionTotal();
        CheckPlayDaysInARowTotal();
        CheckPlayDifferentLanguagesTotal();
    }

    public void CheckBatchOnLevelWon()
    {
        CheckBatchOnSceneEnter();
        CheckLevelWinWithoutHintsTotal();
    }

    void Check(AchievementSeries series, int value)
    {
        // Stages must rise, because the silence of a stage is judged by the one after it. With 60
        // puzzles, stages 1 and 10 are silent since the next stage is below 60, while 50 is
        // reported aloud at 100 percent.
        for (var i = 0; i < series.Stages.Length; i++)
        {
            var stage = series.Stages[i];
            // Only the highest stage that was passed tells the player.
            var isSilent = i + 1 < series.Stages.Length && series.Stages[i + 1] < value;
            // The cast to float comes before the division, or each unfinished stage would give 0.
            // A value of 60 against stage 100 gives 60 percent.
            Report(series.IdOf(i), value >= stage ? 100 : (float)value / stage * 100, isSilent);
        }
    }

    /// <summary>The same achievement in several sizes.</summary>
    sealed record AchievementSeries(string Prefix, string Suffix, params int[] Stages)
    {
        public bool FirstIsSingular { get; init; }

        /// <summary>
        /// The ids must match those known to the games service, so a changed stage, prefix or
        /// suffix names another achievement.
        /// </summary>
        public string IdOf(int index) => $"{Prefix}{Stages[index]}{(FirstIsSingular && index == 0 ? Suffix[..^1] : Suffix)}";
    }
}
