using System.Collections.Generic;
using Tervin.Palvo.Tools;

namespace Velk.Board.Mechanics;

/// <summary>Which mechanic belongs to which kind of level.</summary>
public sealed class MechanicRegistry
{
    readonly OrderedDictionary<char, IMechanic> _mechanics = [];

    /// <summary>A kind that is known already gets the new mechanic in its old place.</summary>
    public void Register(char letter, IMechanic mechanic) => _mechanics[letter] = mechanic;

    /// <summary>The mechanic of a kind of level; an unknown kind gets any, but always the same for the same level.</summary>
    public IMechanic Get(char letter, int levelIndex)
    {
        if (_mechanics.Count == 0)
            return NoOpMechanic.Instance;
        return _mechanics.TryGetValue(letter, out var mechanic)
            ? mechanic
            : _mechanics.GetAt(new PCGRandom(levelIndex).NextInt(0, _mechanics.Count)).Value;
    }
}
