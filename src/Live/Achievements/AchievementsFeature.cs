/*
 * Describes the achievements feature as one record: the toggle that turns it on, the installers
 * for each context, a settings row and the stored keys that belong to it. The daily puzzle gets
 * the event relay but not the win relay, so words, hints and magnets count there while a win does
 * not.
 */
using Tervin.Trellan.Envelope;
using Tervin.Trellan.Look;
using Tervin.Trellan.Settings;

namespace Velk.Achievements;

/// <summary>What the player has achieved, for a games service. While there is none, the counters run all the same.</summary>
public static class AchievementsFeature
{
    public static readonly Feature Record = new("Achievements")
    {
        IsOn = static toggles => toggles.GameCenter,
        Project = [typeof(AchievementsInstaller)],
        Level = [typeof(GameCenterRelayInstaller), typeof(GameCenterWinInstaller)],
        DailyPuzzle = [typeof(GameCenterRelayInstaller)],
        BonusRound = [typeof(GameCenterRelayInstaller), typeof(GameCenterWinInstaller)],
        SettingsRows =
        [
            new SettingsRow(150, Icons.Leaderboard, "LeaderboardText", static settings => settings.Resolve<GameCenterService>().OpenLeaderboard())
            {
                // IsSupported is false here, so the row stays out of the settings.
                IsShown = static _ => GameCenterService.IsSupported,
            },
        ],
        StoredKeys = new() { Travelling = ["GameCenterMetrics/*", "QZL.ReportedAchievements"] },
    };
}
