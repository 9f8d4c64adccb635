/*
 * Defines the reports on a tournament's start, its end and the claiming of its prize, filled
 * wholly by the caller.
 */
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

[JsonSerializable]
public sealed class TournamentStartedEvent(int id) : CommonEventBase
{
    public int id = id;

    public override string eventName => "tournament_started";
}

[JsonSerializable]
public sealed class TournamentFinishedEvent(
    int id, float duration, int rank, int score, int leaderboardOpenCount, int hardPlayerCount, int[] bestScores, string variant) : CommonEventBase
{
    public int id = id;
    public float duration = duration;
    public int rank = rank;
    public int score = score;
    public int leaderboardOpenCount = leaderboardOpenCount;
    public int hardPlayerCount = hardPlayerCount;
    /// <summary>
    /// The field refers to the caller's own array, so a change made to it before the event is
    /// written out would show in the report.
    /// </summary>
    public int[] bestScores = bestScores;
    public string variant = variant;

    public override string eventName => "tournament_finished";
}

[JsonSerializable]
public sealed class TournamentClaimEvent(int userRank, string prizeId) : CommonEventBase
{
    /// <summary>
    /// The rank is called userRank here but rank in TournamentFinishedEvent.
    /// </summary>
    public int userRank = userRank;
    public string prizeId = prizeId;

    public override string eventName => "tournament_claim";
}
