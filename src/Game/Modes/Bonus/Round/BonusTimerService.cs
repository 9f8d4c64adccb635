using System;

namespace Velk.Modes.Bonus;

/// <summary>The clock of a bonus round.</summary>
public sealed class BonusTimerService
{
    bool _hasAnnounced;

    /// <summary>The time is up; told once, until the clock gets more.</summary>
    public event Action? OnExpired;

    public float Remaining { get; private set; }

    public float Allotted { get; private set; }

    public bool IsRunning { get; set; }

    public bool Expired => Remaining <= 0;

    public void StartStage(float allotted, float remaining)
    {
        Allotted = allotted;
        Remaining = Math.Clamp(remaining, 0, allotted);
        _hasAnnounced = false;
        IsRunning = true;
    }

    public void Tick(float scaledDeltaTime)
    {
        if (scaledDeltaTime <= 0 || !IsRunning)
            return;
        Remaining = MathF.Max(0, Remaining - scaledDeltaTime);
        if (!Expired)
            return;
        IsRunning = false;
        if (_hasAnnounced)
            return;
        _hasAnnounced = true;
        OnExpired?.Invoke();
    }

    /// <summary>Adds time; a clock that had stopped runs again.</summary>
    public void Extend(float seconds)
    {
        if (seconds <= 0)
            return;
        Remaining += seconds;
        Allotted = MathF.Max(Allotted, Remaining);
        _hasAnnounced = false;
        IsRunning = true;
    }

    public void Pause() => IsRunning = false;

    public void Resume() => IsRunning = !Expired;
}
