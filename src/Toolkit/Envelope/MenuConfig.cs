namespace Tervin.Trellan.Envelope;

/// <summary>How the menu of a game looks.</summary>
public sealed record MenuConfig
{
    /// <summary>Whether the letters of the game's name drop in when it comes back to the menu's head.</summary>
    public bool ShowLogoName { get; init; } = true;
}
