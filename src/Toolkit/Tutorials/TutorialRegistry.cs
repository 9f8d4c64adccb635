/*
 * Keeps the registered tutorials in the order in which they were added, each one once, for others
 * to read through All.
 */
using System.Collections.Generic;

namespace Tervin.Trellan.Tutorials;

/// <summary>The tutorials that wait for their moment.</summary>
public sealed class TutorialRegistry
{
    readonly List<BaseTutorial> _tutorials = [];

    public IReadOnlyList<BaseTutorial> All => _tutorials;

    public void Add(BaseTutorial tutorial)
    {
        if (!_tutorials.Contains(tutorial))
            _tutorials.Add(tutorial);
    }

    public void Remove(BaseTutorial tutorial) => _tutorials.Remove(tutorial);
}
