using System.Collections.Generic;
using System.Numerics;

namespace Tervin.Engine;

/// <summary>
/// What one finger, or one button of the mouse, is doing. The same instance accompanies it all along and changes:
/// keep values, not the event.
/// </summary>
public sealed class PointerEvent
{
    public PointerEvent(int pointer, PointerButton button, Vector2 position = default)
    {
        Pointer = pointer;
        Button = button;
        Position = position;
    }

    /// <summary>Tells fingers and mouse buttons apart.</summary>
    public int Id => Pointer * 4 + (int)Button;

    public PointerButton Button { get; }

    /// <summary>The place in pixels, from the lower left of the picture.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>The way since the notice before, in pixels.</summary>
    public Vector2 Delta { get; internal set; }

    public Vector2 PressPosition { get; internal set; }

    /// <summary>Turns of the wheel, positive upwards and to the right.</summary>
    public Vector2 Scroll { get; internal set; }

    public bool IsDragging { get; internal set; }

    /// <summary>The topmost object under the pointer.</summary>
    public SceneObject? Target { get; internal set; }

    /// <summary>The place in the world, as seen by the canvas that was met.</summary>
    public Vector2 World => Camera.Exists() ? Camera.ToWorld(Position) : Screen.ToWorld(Position);

    internal int Pointer { get; }

    internal Camera? Camera { get; set; }

    /// <summary>All that the pointer is over, innermost first.</summary>
    internal List<SceneObject> Hovered { get; } = [];

    internal bool IsDown { get; set; }

    /// <summary>Set while nobody has heard of this press, as it was meant for something else: the second of a double click, or one on what has only just come. It may still become a drag.</summary>
    internal bool IsHeldBack { get; set; }

    internal SceneObject? PressedObject { get; set; }

    internal SceneObject? ClickedObject { get; set; }

    internal SceneObject? DraggedObject { get; set; }

    /// <summary>Makes sure that this press will be no click, such as one that only stops a moving list.</summary>
    public void PreventClick() => ClickedObject = null;

    /// <summary>The place in an object's own units, from its pivot.</summary>
    public Vector2 In(Transform transform) => transform.ToLocal(World);
}
