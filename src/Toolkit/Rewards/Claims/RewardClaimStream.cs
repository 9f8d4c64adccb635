/*
 * Counts down from the number given to Begin and runs the callback once ReportItemComplete brings
 * it to zero; a count of zero finishes inside Begin.
 */
using System;

namespace Tervin.Trellan.Rewards;

/// <summary>Waits until each of several rewards has arrived, and tells it once.</summary>
public sealed class RewardClaimStream
{
    int _pending;
    Action? _onAllComplete;

    public void Begin(int itemCount, Action? onAllComplete)
    {
        _pending = itemCount;
        _onAllComplete = onAllComplete;
        FinishIfDone();
    }

    public void ReportItemComplete()
    {
        _pending--;
        FinishIfDone();
    }

    void FinishIfDone()
    {
        if (_pending > 0)
            return;
        var onAllComplete = _onAllComplete;
        // Cleared before the call, so extra reports run nothing and the callback may call Begin
        // again.
        _onAllComplete = null;
        onAllComplete?.Invoke();
    }
}
