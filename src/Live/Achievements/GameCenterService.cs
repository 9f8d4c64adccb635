/*
 * Stands between the game's events, the counters and the platform bridge. Each event first updates
 * GameMetricsService, then, if the player is signed in, lets the trackers compare the new counts
 * with their goals. The trackers answer through their Report delegates, which lead back to
 * ReportAchievement and ReportScore here, where ids get their suffix and the last filters apply.
 * Achievements confirmed at 100 percent go into the store and are not sent again.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Core;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Scene = Tervin.Trellan.General.Scene;

namespace Velk.Achievements;

/// <summary>Counts what the player does, and tells the games service once the player has signed in there.</summary>
public sealed class GameCenterService : IInitializable, IDismissible
{
    const string StoreSuffix = "_def";

    [Resolve] readonly ReportedAchievementStore _reported = null!;
    [Resolve] readonly GameMetricsService _metrics = null!;
    [Resolve] readonly GameCenterAchievementTracker _achievements = null!;
    [Resolve] readonly GameCenterLeaderboardTracker _leaderboards = null!;

    /// <summary>Whether this platform has such a service.</summary>
    public static bool IsSupported => false;

    public bool IsAuthenticated { get; private set; }

    public void Initialize()
    {
        // The delegates are set before signing in, because the bridge may answer within the call
        // to Authenticate, and a report made before this would be lost in the empty defaults.
        _achievements.Report = ReportAchievement;
        _leaderboards.Report = ReportScore;
        this.FollowStream<SceneLoadingStream>(OnSceneLoaded, SceneLoadingStream.Order.SceneReady);
        GameCenterNativeBridge.Authenticate(OnSignedIn);
    }

    public void Dismiss() => this.UnfollowStream<SceneLoadingStream>(OnSceneLoaded);

    /// <param name="wonWithoutHints">Whether nothing helped.</param>
    /// <param name="currentLevelOneBased">The level that was won.</param>
    public void OnLevelWon(bool wonWithoutHints, int currentLevelOneBased)
    {
        // Counting comes before the sign-in test, so progress made while signed out is kept and
        // shows up in the first check after signing in. The checks below also rely on the updated
        // counts.
        _metrics.OnLevelWon(wonWithoutHints, currentLevelOneBased);
        if (!IsAuthenticated)
            return;
        _achievements.CheckBatchOnLevelWon();
        _leaderboards.ReportLevelScore(currentLevelOneBased);
        _leaderboards.ReportDailyScores(_metrics.DailyWordFoundCount);
    }

    public void OnHintUsed()
    {
        _metrics.OnHintUsed();
        if (IsAuthenticated)
            _achievements.CheckUseHintsTotal();
    }

    public void OnMagnetUsed()
    {
        _metrics.OnMagnetUsed();
        if (IsAuthenticated)
            _achievements.CheckUseMagnetsTotal();
    }

    public void OnWordFound(string word)
    {
        var result = _metrics.OnWordFound(word);
        if (!IsAuthenticated)
            return;
        // The first word of a new period brings the closing count of the old one, which is
        // reported here. Otherwise the daily score is sent only when a level is won.
        if (result.PeriodReset)
            _leaderboards.ReportDailyScores(result.ValueToReportPreReset);
        _achievements.CheckEnglishWordAchievements();
    }

    /// <summary>
    /// Without an id the weekly words ranking is opened, with the same suffix that scores are
    /// reported under.
    /// </summary>
    public void OpenLeaderboard(string? leaderboardId = null) =>
        GameCenterNativeBridge.ShowLeaderboard(ApplySuffix(leaderboardId ?? GameCenterLeaderboardTracker.WeeklyWords));

    public void OpenAchievements() => GameCenterNativeBridge.ShowAchievements();

    /// <summary>
    /// For every store but Ostrel the id gets the suffix: "use_20_hints" becomes
    /// "use_20_hints_def".
    /// </summary>
    static string ApplySuffix(string id) => ResourceData.GetStore() == Store.Ostrel ? id : id + StoreSuffix;

    void OnSignedIn(bool success, string playerId, string displayName, string error)
    {
        IsAuthenticated = success;
        ConsoleLog.Write($"GameCenter/Authentication complete. Success={success}, error={error}");
        this.SendEvent(new GameCenterAuthStateChangedEvent(success, playerId, displayName));
    }

    void OnSceneLoaded(SceneLoadingStream stream)
    {
        try
        {
            // The pattern covers all three scenes, so being signed in is required for each of
            // them.
            if (IsAuthenticated && stream.TargetScene is Scene.Menu or Scene.Game or Scene.DailyGame)
                _achievements.CheckBatchOnSceneEnter();
        }
        finally
        {
            // The stream is ended even if the check throws, so a failed check does not leave it
            // open.
            stream.End();
        }
    }

    void ReportAchievement(string id, float progress, bool silent)
    {
        var fullId = ApplySuffix(id);
        // The store holds ids with their suffix, as the bridge returns them, so the lookup must
        // use the full id too.
        if (IsAuthenticated && !_reported.Contains(fullId))
            GameCenterNativeBridge.ReportAchievement(fullId, progress, silent, OnAchievementReported);
    }

    // Answers may come late and in any order: each says itself what it is about. What failed is sent again with the next check.
    void OnAchievementReported(bool success, string achievementId, float percent, string error)
    {
        // Partial progress is not remembered, since a later check has to send a higher percentage
        // for the same id.
        if (success && percent >= 100)
            _reported.Add(achievementId);
    }

    void ReportScore(string leaderboardId, long score)
    {
        // Scores of an active super user are held back, while achievements are not.
        if (IsAuthenticated && !SuperUser.IsActive())
            GameCenterNativeBridge.ReportScore(score, ApplySuffix(leaderboardId));
    }
}
