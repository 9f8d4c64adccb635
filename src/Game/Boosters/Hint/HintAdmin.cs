/*
 * Gives testers values and commands to read and change hint credits and the session's hint
 * records.
 */
using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Items;
using Velk.Board.Session;

namespace Velk.Boosters;

/// <summary>Lets testers use hints without end.</summary>
public sealed class HintAdmin
{
    [Resolve] readonly FinalInventory _inventory = null!;
    [Resolve] readonly LevelSessionTracker _session = null!;

    [AdminValue("Hint/Credits")]
    public int Credits
    {
        get => _inventory.Get<HintInventoryItem>();
        // Add takes a difference, so going from 3 credits to 0 adds -3.
        set => _inventory.Add<HintInventoryItem>(value - Credits, "admin");
    }

    [AdminValue("Hint/Active Words")]
    public int ActiveWords => _session.HintStates.Count;

    /// <summary>
    /// Two hinted words read like "WORD:2 OTHER:1".
    /// </summary>
    [AdminValue("Hint/States")]
    public string States => string.Join(' ', _session.HintStates.Select(state => $"{state.Word}:{state.RevealedCount}"));

    /// <summary>
    /// Goes through HintCommand, so each reveal has to pass the payment in HintCommandHandler, and
    /// one that is not paid shows nothing.
    /// </summary>
    [AdminMethod("Hint/Reveal Once", 1)]
    [AdminMethod("Hint/Reveal x3", 3)]
    public void Reveal(int times)
    {
        for (var i = 0; i < times; i++)
            this.SendEvent(new HintCommand());
    }

    [AdminMethod("Hint/Add 5 Credits")]
    public void AddCredits() => Credits += 5;

    [AdminMethod("Hint/Set Credits = 0")]
    public void ClearCredits() => Credits = 0;

    [AdminMethod("Hint/Clear Session States")]
    public void ClearStates() => _session.ForgetHints();
}
