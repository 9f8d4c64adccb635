using System.Collections.Generic;

namespace Tervin.Engine;

/// <summary>
/// Lets the game wait for as long as this component is active: its time and its sounds stand still, and touches and keys reach
/// only what lies on the canvas of this object or below it. Tweens wait too, everywhere.
/// </summary>
public sealed class Hold : Component
{
    static readonly List<Hold> Active = [];

    /// <summary>The latest one has the player's attention.</summary>
    internal static Hold? Top => Active.Count > 0 ? Active[^1] : null;

    /// <summary>Whether a key went down in this frame: while the game waits, its own questions about keys are answered with no.</summary>
    public bool IsPressed(Key key) => Input.Owner == this && Input.Has(InputKind.KeyDown, key);

    internal static bool LetsIn(SceneObject canvas)
    {
        if (Top is not { } top)
            return true;
        var above = canvas;
        while (above != null && above != top.Object)
            above = above.Parent;
        return above != null;
    }

    protected override void OnEnabled()
    {
        Active.Add(this);
        // Whoever was dragging something must not find it at the finger afterwards.
        Input.ReleaseAll();
        Selection.Clear();
        App.TellHeld();
    }

    protected override void OnDisabled()
    {
        Active.Remove(this);
        App.TellHeld();
    }
}
