namespace Tervin.Platform;

/// <summary>Whether the law at the player's place wants an answer.</summary>
public enum ConsentNeed
{
    Unknown,
    NotRequired,
    Required,
    Obtained,
}
