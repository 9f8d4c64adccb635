using System;

namespace Tervin.Trellan.Rewards;

/// <summary>Sees to it that the parts of a reward add up to the whole and that its end is told once, however the claim ends.</summary>
public sealed class ClaimCompletionGuard
{
    int _total;
    int _landed;
    Action<int>? _onChunkLanded;
    Action? _onComplete;

    public bool IsActive { get; private set; }

    /// <summary>Begins a claim; one that still runs gets its rest first.</summary>
    public void Begin(int total, Action<int>? onChunkLanded, Action? onComplete)
    {
        ForceComplete();
        (_total, _landed) = (total, 0);
        (_onChunkLanded, _onComplete) = (onChunkLanded, onComplete);
        IsActive = true;
    }

    public void ReportChunk(int chunk)
    {
        if (!IsActive)
            return;
        _landed += chunk;
        _onChunkLanded?.Invoke(chunk);
    }

    /// <summary>Ends the claim without delivering what has not landed.</summary>
    public void Complete()
    {
        if (IsActive)
            Finish().OnComplete?.Invoke();
    }

    /// <summary>Delivers whatever has not landed yet, and ends the claim.</summary>
    public void ForceComplete()
    {
        if (!IsActive)
            return;
        var rest = _total - _landed;
        var (onChunkLanded, onComplete) = Finish();
        if (rest > 0)
            onChunkLanded?.Invoke(rest);
        onComplete?.Invoke();
    }

    (Action<int>? OnChunkLanded, Action? OnComplete) Finish()
    {
        var listeners = (_onChunkLanded, _onComplete);
        IsActive = false;
        (_onChunkLanded, _onComplete) = (null, null);
        return listeners;
    }
}
