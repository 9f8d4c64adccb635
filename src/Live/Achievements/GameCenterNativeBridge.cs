using System;
using System.Globalization;
using Tervin.Engine;
using Tervin.Quassel.Tools;

namespace Velk.Achievements;

/// <summary>The way to the platform's games service, which keeps only the newest callback of each kind. Here it has nobody to talk to and says what it would.</summary>
public static class GameCenterNativeBridge
{
    const string NoService = "Not on iOS device";

    static Action<bool, string, string, string>? _onAuth;
    static Action<bool, long, string, string>? _onScore;
    static Action<bool, string, float, string>? _onAchievement;

    static GameCenterNativeBridge() => App.Ended += static () => (_onAuth, _onScore, _onAchievement) = (null, null, null);

    public static bool IsAuthenticated => false;

    /// <param name="callback">Gets success, the player's id and name, and an error.</param>
    public static void Authenticate(Action<bool, string, string, string> callback)
    {
        _onAuth = callback;
        callback(false, "", "", "Game Center not available on this platform");
    }

    /// <param name="score">What was reached.</param>
    /// <param name="leaderboardId">The ranking.</param>
    /// <param name="callback">Gets success, score, ranking and an error.</param>
    public static void ReportScore(long score, string leaderboardId, Action<bool, long, string, string>? callback = null)
    {
        _onScore = callback;
        ConsoleLog.Write($"GameCenter/Would report score {score} to {leaderboardId}");
        callback?.Invoke(false, score, leaderboardId, NoService);
    }

    /// <param name="achievementId">What is reached.</param>
    /// <param name="percent">How much of it.</param>
    /// <param name="silent">Whether the player need not be told.</param>
    /// <param name="callback">Gets success, achievement, percent and an error.</param>
    public static void ReportAchievement(string achievementId, float percent, bool silent, Action<bool, string, float, string>? callback)
    {
        _onAchievement = callback;
        ConsoleLog.Write(string.Create(CultureInfo.InvariantCulture, $"GameCenter/Would report achievement {achievementId} at {percent}% (silent={silent})"));
        callback?.Invoke(false, achievementId, percent, NoService);
    }

    public static void ShowLeaderboard(string? leaderboardId) => ConsoleLog.Write($"GameCenter/Would show leaderboard {leaderboardId ?? "(default)"}");

    public static void ShowAchievements() => ConsoleLog.Write("GameCenter/Would show achievements");

    /// <summary>The platform's answers, as JSON.</summary>
    public static void OnAuthNative(string payload)
    {
        var (answer, error) = Read<AuthResponse>(payload, "auth");
        _onAuth?.Invoke(answer.success, answer.playerID, answer.displayName, error ?? answer.error);
    }

    public static void OnScoreNative(string payload)
    {
        var (answer, error) = Read<ScoreResponse>(payload, "score");
        _onScore?.Invoke(answer.success, answer.score, answer.leaderboardID, error ?? answer.error);
    }

    public static void OnAchievementNative(string payload)
    {
        var (answer, error) = Read<AchievementResponse>(payload, "achievement");
        _onAchievement?.Invoke(answer.success, answer.achievementID, answer.percentComplete, error ?? answer.error);
    }

    static (T Answer, string? Error) Read<T>(string payload, string kind) where T : class, new()
    {
        try
        {
            return (QuasselJson.Deserialize<T>(payload) ?? new T(), null);
        }
        catch (Exception exception)
        {
            ConsoleLog.Error($"GameCenter/{kind} payload parse error: {exception.Message}");
            return (new T(), exception.Message);
        }
    }

    [JsonSerializable]
    sealed class AuthResponse
    {
        public bool success;
        public string playerID = "";
        public string displayName = "";
        public string error = "";
    }

    [JsonSerializable]
    sealed class ScoreResponse
    {
        public bool success;
        public long score;
        public string leaderboardID = "";
        public string error = "";
    }

    [JsonSerializable]
    sealed class AchievementResponse
    {
        public bool success;
        public string achievementID = "";
        public float percentComplete;
        public string error = "";
    }
}
