using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Velk.Board.Levels;
using Velk.Board.Session;
using Velk.Board.Views;

namespace Velk.Board;

/// <summary>Finds words for those who test the game.</summary>
public sealed class GameAdmin
{
    [Resolve] readonly LevelSessionTracker _session = null!;
    [Resolve] readonly WordCompletionSideEffects _completion = null!;

    WordPlacement? NextWord => _session.Level.Words.FirstOrDefault(word => !_session.IsPlacementFound(word));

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
