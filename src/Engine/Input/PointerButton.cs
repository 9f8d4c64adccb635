/*
 * Values must stay within 0 to 3, as PointerEvent.Id computes Pointer * 4 + Button.
 */
namespace Tervin.Engine;

public enum PointerButton
{
    Left,
    Right,
    Middle,
}
