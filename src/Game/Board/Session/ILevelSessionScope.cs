namespace Velk.Board.Session;

/// <summary>Where a mode keeps the level that is being played.</summary>
public interface ILevelSessionScope
{
    /// <summary>The beginning of the storage domain's name; the language follows.</summary>
    string ScopeKey { get; }
}

/// <summary>The levels of the journey.</summary>
public sealed class LevelSessionScope : ILevelSessionScope
{
    public string ScopeKey => "LevelSession";
}
