/*
 * Translates SDL's mouse, wheel, keyboard and text events into the engine's InputEvent and hands
 * them to Input.Post; events of other types are dropped. Post picks the case by event type, turns
 * pointer positions into pixels through At, looks keys up in ToKey and asks IsEcho whether a mouse
 * button event is a duplicate. The echo check keeps static state between calls, so button events
 * must come in the order in which SDL reports them.
 */
using System.Numerics;
using SDL;

namespace Tervin.Engine;

/// <summary>Turns the window's events into input; touch arrives as the mouse does.</summary>
static class SdlInput
{
    /// <summary>
    /// Nanoseconds. A click whose press and release come at the same instant, as from a touchpad or a remote desktop, is reported twice on
    /// X11. No hand presses twice in this time.
    /// </summary>
    const ulong Echo = 20_000_000;

    /// <summary>
    /// The last press that was let through. An echo doesn't replace it, so the time is measured
    /// from the real press.
    /// </summary>
    static SDL_MouseButtonEvent _pressed;
    /// <summary>
    /// True from a swallowed press until one release of the same button is swallowed too, or until
    /// the next real press.
    /// </summary>
    static bool _isEcho;

    /// <summary>
    /// Needs the height in pixels, not in window units, since At subtracts a position already
    /// multiplied by density.
    /// </summary>
    public static void Post(in SDL_Event e, float density, int height)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                Input.Post(new InputEvent(InputKind.PointerMove) { Position = At(e.motion.x, e.motion.y) });
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN:
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                // A thumb on "back" must not press what lies under the pointer.
                if (e.button.Button > SDLButton.SDL_BUTTON_RIGHT || IsEcho(e.button))
                    break;
                Input.Post(new InputEvent(e.button.down ? InputKind.PointerDown : InputKind.PointerUp)
                {
                    Position = At(e.button.x, e.button.y),
                    Button = e.button.Button switch
                    {
                        SDLButton.SDL_BUTTON_RIGHT => PointerButton.Right,
                        SDLButton.SDL_BUTTON_MIDDLE => PointerButton.Middle,
                        _ => PointerButton.Left,
                    },
                });
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                Input.Post(new InputEvent(InputKind.Scroll)
                {
                    Position = At(e.wheel.mouse_x, e.wheel.mouse_y),
                    Scroll = new Vector2(e.wheel.x, e.wheel.y),
                });
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE:
                Input.Post(new InputEvent(InputKind.PointerLeave));
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
            case SDL_EventType.SDL_EVENT_KEY_UP:
                // Keys that ToKey doesn't list end here; what they type still arrives as a text
                // event.
                if (ToKey(e.key.key) is var key and not Key.None)
                {
                    Input.Post(new InputEvent(e.key.down ? InputKind.KeyDown : InputKind.KeyUp)
                    {
                        Key = key,
                        Shift = (e.key.mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0,
                        Control = (e.key.mod & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI)) != 0,
                        Alt = (e.key.mod & SDL_Keymod.SDL_KMOD_ALT) != 0,
                    });
                }
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                Input.Post(new InputEvent(InputKind.Text) { Text = e.text.GetText() });
                break;
        }

        // SDL counts y downwards from the top, the engine upwards from the bottom. With density 2
        // and height 1000, the point (10, 100) becomes (20, 800).
        Vector2 At(float x, float y) => new(x * density, height - y * density);
    }

    // The second press, and one release.
    static bool IsEcho(in SDL_MouseButtonEvent click)
    {
        if (!click.down)
        {
            // Down, up, down, up loses the second pair; down, down, up, up loses the second press
            // and the first release. Either way one press and one release remain.
            var isEcho = _isEcho && click.button == _pressed.button;
            _isEcho &= !isEcho;
            return isEcho;
        }
        // The timestamps are unsigned, so a press stamped earlier than the last one gives a huge
        // difference and counts as real.
        _isEcho = click.button == _pressed.button && click.timestamp - _pressed.timestamp < Echo && (click.x, click.y) == (_pressed.x, _pressed.y);
        if (!_isEcho)
            _pressed = click;
        return _isEcho;
    }

    static Key ToKey(SDL_Keycode key) => key switch
    {
        SDL_Keycode.SDLK_ESCAPE or SDL_Keycode.SDLK_AC_BACK => Key.Escape,
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
        SDL_Keycode.SDLK_SPACE => Key.Space,
        SDL_Keycode.SDLK_TAB => Key.Tab,
        SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
        SDL_Keycode.SDLK_DELETE => Key.Delete,
        SDL_Keycode.SDLK_LEFT => Key.Left,
        SDL_Keycode.SDLK_RIGHT => Key.Right,
        SDL_Keycode.SDLK_UP => Key.Up,
        SDL_Keycode.SDLK_DOWN => Key.Down,
        SDL_Keycode.SDLK_HOME => Key.Home,
        SDL_Keycode.SDLK_END => Key.End,
        SDL_Keycode.SDLK_PAGEUP => Key.PageUp,
        SDL_Keycode.SDLK_PAGEDOWN => Key.PageDown,
        SDL_Keycode.SDLK_F11 => Key.F11,
        SDL_Keycode.SDLK_F12 => Key.F12,
        SDL_Keycode.SDLK_A => Key.A,
        SDL_Keycode.SDLK_C => Key.C,
        SDL_Keycode.SDLK_V => Key.V,
        SDL_Keycode.SDLK_X => Key.X,
        SDL_Keycode.SDLK_Z => Key.Z,
        _ => Key.None,
    };
}
