using System;
using System.Collections.Generic;

namespace Tervin.Engine;

/// <summary>Plays the named animation states of an object, one at a time.</summary>
public sealed class Animator : Component
{
    readonly Dictionary<string, AnimationState> _states = [];
    AnimationState? _current;
    double _time;

    /// <summary>Hears the name of a state that came to its end; a looping one never does.</summary>
    public event Action<string>? Ended;

    public float Speed { get; set; } = 1;

    public string? Current => _current?.Name;

    public Animator With(AnimationState state)
    {
        _states[state.Name] = state;
        return this;
    }

    public double LengthOf(string name) => _states[name].Seconds;

    /// <summary>Starts a state from its beginning.</summary>
    public void Play(string name)
    {
        if (!_states.TryGetValue(name, out var state))
            throw new ArgumentException($"\"{Object.Name}\" has no animation \"{name}\".");
        _current = state;
        _time = 0;
        state.Show(0);
    }

    public void Stop() => _current = null;

    protected override void OnUpdate()
    {
        if (_current is not { } state)
            return;
        _time += Hold.DeltaOf(Object) * Speed;
        if (state.Loops && state.Seconds > 0)
            _time %= state.Seconds;
        state.Show(Math.Min(_time, state.Seconds));
        if (_time < state.Seconds)
            return;
        _current = null;
        Ended?.Invoke(state.Name);
    }
}
