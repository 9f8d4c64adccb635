namespace Tervin.Engine;

/// <summary>The keys that the game reacts to.</summary>
public enum Key
{
    None,
    Escape,
    Enter,
    Space,
    Tab,
    Backspace,
    Delete,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    PageUp,
    PageDown,
    F11,
    F12,
    A,
    C,
    V,
    X,
    Z,
}
