using System.Collections.Generic;

namespace Tervin.Engine;

/// <summary>
/// Lets the game wait for as long as this component is active: its time, its movements and its sounds stand still, and touches
/// and keys reach only what lies on the canvas of this object or below it. There, everything moves and is heard as ever:
/// a movement without a target needs <see cref="Tween.TiedTo"/>, a sound source must stand there or say <see cref="SoundSource.IsAboveHolds"/>.
/// </summary>
public sealed class Hold : Component
{
    static readonly List<Hold> Active = [];
    bool _stopsPlay = true;

    /// <summary>The latest one has the player's attention.</summary>
    internal static Hold? Top => Active.Count > 0 ? Active[^1] : null;

    /// <summary>Whether time, sounds and movements wait as well, or only touches and keys stay here while the game goes on.</summary>
    public bool StopsPlay
    {
        get => _stopsPlay;
        set
        {
            _stopsPlay = value;
            App.TellHeld();
        }
    }

    /// <summary>Whether the game stands still for anyone.</summary>
    internal static bool IsPlayStopped => Active.Exists(static hold => hold._stopsPlay);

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

    /// <summary>Whether an object belongs to what holds the game, and so goes on. Nothing does behind a minimised window.</summary>
    internal static bool Spares(SceneObject? sceneObject)
    {
        if (App.IsPaused || Active.Count == 0)
            return false;
        for (; sceneObject != null; sceneObject = sceneObject.Parent)
        {
            for (var i = 0; i < Active.Count; i++)
            {
                if (Active[i].Object == sceneObject)
                    return true;
            }
        }
        return false;
    }

    /// <summary>Seconds that have passed for an object since the frame before.</summary>
    internal static float DeltaOf(SceneObject sceneObject) => Spares(sceneObject) ? Clock.RealDelta : Clock.Delta;

    protected override void OnEnabled()
    {
        Active.Add(this);
        // Whoever was dragging something must not find it at the finger afterwards.
        Input.ReleaseAll();
        Selection.Leave();
        App.TellHeld();
    }

    protected override void OnDisabled()
    {
        Active.Remove(this);
        App.TellHeld();
    }
}
