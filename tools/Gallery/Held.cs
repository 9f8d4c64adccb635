/*
 * Sends the Selectable beside it an enter and then a press, with one pointer at the middle of its
 * right edge, and no release after them.
 */
using Tervin.Engine;

namespace Velk.Gallery;

/// <summary>Holds its control down, as a finger would.</summary>
sealed class Held : Component
{
    protected override void OnStarted()
    {
        var rect = Transform.Rect;
        var finger = new PointerEvent(0, PointerButton.Left, Screen.ToPixels(Transform.ToWorld(new(rect.Right, rect.Center.Y))));
        var control = Get<Selectable>()!;
        control.OnPointerEnter(finger);
        control.OnPointerDown(finger);
    }
}
