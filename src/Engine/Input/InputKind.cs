namespace Tervin.Engine;

public enum InputKind
{
    PointerMove,
    PointerDown,
    PointerUp,

    /// <summary>The mouse left the window, or a finger that was lifted is gone.</summary>
    PointerLeave,

    /// <summary>Everything pressed is let go without a click, as when the window loses the focus.</summary>
    PointerCancel,
    Scroll,
    KeyDown,
    KeyUp,
    Text,
}
