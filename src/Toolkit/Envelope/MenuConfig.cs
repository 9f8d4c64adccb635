namespace Tervin.Trellan.Envelope;

/// <summary>How the menu of a game looks.</summary>
public sealed record MenuConfig
{
    /// <summary>Whether the logo brings in the game's name.</summary>
    public bool ShowLogoName { get; init; } = true;
}
