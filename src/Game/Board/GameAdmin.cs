using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Levels;
using Velk.Board.Levels;
using Velk.Board.Session;
using Velk.Board.Views;

namespace Velk.Board;

/// <summary>Finds words for those who test the game.</summary>
public sealed class GameAdmin
{
    [Resolve] readonly LevelSessionTracker _session = null!;
    [Resolve] readonly WordCompletionSideEffects _completion = null!;
    [Resolve] readonly InteractionManager _interaction = null!;

    /// <summary>None when the level is over: by then its record is empty again.</summary>
    WordPlacement? NextWord => _interaction.IsBlocked(InteractionGroup.Game)
        ? null
        : _session.Level.Words.FirstOrDefault(word => !_session.IsPlacementFound(word));

    [AdminMethod("Game/Find Word")]
    public void FindWord()
    {
        if (NextWord is { } word)
            _completion.EmitWordFound(word, -1);
    }

    [AdminMethod("Game/Complete Level")]
    public void CompleteLevel()
    {
        while (NextWord is { } word)
            _completion.EmitWordFound(word, -1);
    }
}
