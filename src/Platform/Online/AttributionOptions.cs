namespace Tervin.Platform;

/// <summary>What install attribution has to know before it begins.</summary>
public sealed record AttributionOptions
{
    /// <summary>The publisher's account. It stands in no report.</summary>
    public string DeveloperKey { get; init; } = "";

    /// <summary>The program's id in the store of iPhones.</summary>
    public string AppId { get; init; } = "";

    /// <summary>The store that the program comes from, when it is none of the great ones.</summary>
    public string ForeignStore { get; init; } = "";

    /// <summary>Whether the answers about consent go along with what is reported.</summary>
    public bool CollectsConsent { get; init; }

    /// <summary>Whether the report also holds what the service answers.</summary>
    public bool LogsAnswers { get; init; }

    /// <summary>Seconds that the player may take to answer whether the program may follow them to others.</summary>
    public int LongestWait { get; init; }
}
