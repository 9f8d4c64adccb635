namespace Tervin.Trellan.Envelope;

/// <summary>Which of the shared features a game has. One that is off leaves no trace: no service, no button, no view.</summary>
public sealed record MetaFeatureToggles
{
    public bool WeeklyEvent { get; init; } = true;

    public bool Butterfly { get; init; } = true;

    public bool WordTrail { get; init; } = true;

    public bool Race { get; init; } = true;

    /// <summary>The club with its daily gift.</summary>
    public bool VelkClub { get; init; } = true;

    public bool MissionCenter { get; init; } = true;

    public bool EndlessOffer { get; init; } = true;

    public bool FortuneWheel { get; init; } = true;

    public bool Voyage { get; init; } = true;

    public bool RateUs { get; init; } = true;

    public bool DailyPuzzle { get; init; } = true;

    /// <summary>Rounds against the clock.</summary>
    public bool BonusLevels { get; init; } = true;

    /// <summary>The praise for a word found in a level.</summary>
    public bool WonderfulBadge { get; init; } = true;

    /// <summary>Achievements and leaderboards.</summary>
    public bool GameCenter { get; init; } = true;
}
