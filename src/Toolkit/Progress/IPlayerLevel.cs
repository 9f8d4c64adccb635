namespace Tervin.Trellan.Progress;

/// <summary>Where the player is.</summary>
public interface IPlayerLevel
{
    /// <summary>The level being played, from 1; it goes on rising when the levels begin again.</summary>
    int CurrentLevel { get; }
}
