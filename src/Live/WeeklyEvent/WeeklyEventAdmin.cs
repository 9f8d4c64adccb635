/*
 * Gives testers values and actions that change the current event's total through Add, which saves
 * the difference and asks for a refresh.
 */
using Tervin.Palvo.ServiceLocator;

namespace Velk.WeeklyEvent;

/// <summary>Lets testers collect faster.</summary>
public sealed class WeeklyEventAdmin
{
    const string ROOT = "WeeklyEvent/";
    const int SOME = 60;

    [Resolve] readonly WeeklyEventController _event = null!;
    [Resolve] readonly WeeklyEventDataManager _data = null!;

    [AdminValue(ROOT + "State")]
    public string State => _event.State.ToString();

    [AdminValue(ROOT + "Collected Items")]
    public int CollectedItems
    {
        get => _data.GetCollectedItems(_event.EventKey);
        // Stored as a difference: going from 50 to 80 adds 30.
        set => Add(value - CollectedItems);
    }

    [AdminMethod(ROOT + "Add 60")]
    public void AddSome() => Add(SOME);

    /// <summary>
    /// Only the total goes back to 0; stages already claimed stay claimed.
    /// </summary>
    [AdminMethod(ROOT + "Reset Current")]
    public void ResetCurrent() => Add(-CollectedItems);

    void Add(int count)
    {
        if (count == 0)
            return;
        _data.AddCollectedItems(_event.EventKey, count);
        _event.RequestRefresh();
    }
}
