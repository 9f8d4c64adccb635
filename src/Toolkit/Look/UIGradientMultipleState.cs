using System.Collections.Generic;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>Paints the shape on its object in one of several ways, which are known by name.</summary>
public sealed class UIGradientMultipleState : Component
{
    readonly Dictionary<string, Gradient> _states = [];

    public string CurrentState { get; private set; } = "";

    /// <summary>Adds a way to paint it; the first one is seen at once. One colour is enough.</summary>
    public UIGradientMultipleState With(string stateId, Color from, Color? to = null, float angle = 90)
    {
        _states[stateId] = new Gradient(from, to ?? from, angle, IsSquare: true);
        if (_states.Count == 1)
            SetState(stateId);
        return this;
    }

    /// <summary>An unknown state changes nothing.</summary>
    public void SetState(string stateId)
    {
        if (!_states.TryGetValue(stateId, out var gradient))
            return;
        CurrentState = stateId;
        var shape = Get<Shape>()!;
        // A plain colour is cheaper to draw.
        shape.Gradient = gradient.From == gradient.To ? null : gradient;
        shape.Color = gradient.From;
    }
}
