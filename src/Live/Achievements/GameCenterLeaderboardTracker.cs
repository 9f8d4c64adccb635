/*
 * Pairs scores with the ids of their rankings and hands them to Report, which does nothing until
 * GameCenterService sets it.
 */
using System;

namespace Velk.Achievements;

/// <summary>Knows the rankings.</summary>
public sealed class GameCenterLeaderboardTracker
{
    internal const string WeeklyWords = "weekly_word_hunt_champion";

    /// <summary>Takes a ranking and the player's score.</summary>
    internal Action<string, long> Report { private get; set; } = static (_, _) => { };

    public void ReportLevelScore(int levelOneBased) => Report("level_up_champion", levelOneBased);

    /// <summary>
    /// One score goes to two rankings, so both get the same number.
    /// </summary>
    public void ReportDailyScores(int score)
    {
        Report(WeeklyWords, score);
        Report("word_hunt_challenge_leaderboard", score);
    }
}
