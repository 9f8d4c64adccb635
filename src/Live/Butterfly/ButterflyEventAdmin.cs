/*
 * Shows the butterfly's state, colour, moves and counts in the admin tools and offers two
 * shortcuts that write to its data directly. The values are read anew at each access, so they
 * follow the controller and the data manager.
 */
using Tervin.Palvo.ServiceLocator;

namespace Velk.Butterfly;

/// <summary>Lets testers skip the rest, or begin with an empty garden.</summary>
public sealed class ButterflyEventAdmin
{
    internal const string ROOT = "Butterfly/";

    [Resolve] readonly ButterflyEventController _butterfly = null!;
    [Resolve] readonly ButterflyEventDataManager _data = null!;
    [Resolve] readonly ButterflyEventSession _session = null!;

    [AdminValue(ROOT + "State")]
    public string State => _butterfly.State.ToString();

    [AdminValue(ROOT + "Active Color")]
    public string ActiveColor => _butterfly.ActiveColor?.ToString() ?? "—";

    [AdminValue(ROOT + "Moves Left")]
    public int MovesLeft => _butterfly.CatchingMovesLeft;

    [AdminValue(ROOT + "Counts")]
    public string Counts => $"O={_data.Data.OrangeCount} G={_data.Data.GoldenCount} P={_data.Data.PurpleCount} B={_data.Data.BlueCount}";

    /// <summary>
    /// The reward is orange, whatever butterfly is active.
    /// </summary>
    [AdminMethod(ROOT + "Skip to Ready")]
    public void SkipToReady() => _data.SetReadyReward(ButterflyColor.Orange);

    [AdminMethod(ROOT + "Reset")]
    public void Reset()
    {
        // Clears the four counts, the last rolled level and the ready reward, then the waiting
        // colour and time in the session, since a wait left there would outlast the reset.
        var data = _data.Data;
        data.OrangeCount = data.GoldenCount = data.PurpleCount = data.BlueCount = 0;
        data.LastRolledLevel = -1;
        _data.SetReadyReward(null);
        (_session.WaitingColor, _session.WaitingRemainingSeconds) = (null, 0);
    }
}
