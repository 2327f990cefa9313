using SDL;
using static SDL.SDL_Keycode;

namespace Pexlor.Engine;

/// <summary>SDL's keys as the engine names them.</summary>
internal static class SdlKeys
{
    public static KeyEvent Translate(in SDL_KeyboardEvent key) => new(KeyOf(key.key), ModifiersOf(key.mod), key.repeat);

    private static Key KeyOf(SDL_Keycode code) => code switch
    {
        >= SDLK_A and <= SDLK_Z => Key.A + (int)(code - SDLK_A),
        >= SDLK_F1 and <= SDLK_F12 => Key.F1 + (int)(code - SDLK_F1),
        SDLK_ESCAPE or SDLK_AC_BACK => Key.Escape,
        SDLK_RETURN or SDLK_KP_ENTER => Key.Enter,
        SDLK_SPACE => Key.Space,
        SDLK_TAB => Key.Tab,
        SDLK_BACKSPACE => Key.Backspace,
        SDLK_DELETE => Key.Delete,
        SDLK_LEFT => Key.Left,
        SDLK_RIGHT => Key.Right,
        SDLK_UP => Key.Up,
        SDLK_DOWN => Key.Down,
        SDLK_HOME => Key.Home,
        SDLK_END => Key.End,
        SDLK_PAGEUP => Key.PageUp,
        SDLK_PAGEDOWN => Key.PageDown,
        SDLK_PLUS or SDLK_EQUALS or SDLK_KP_PLUS => Key.Plus,
        SDLK_MINUS or SDLK_KP_MINUS => Key.Minus,
        _ => Key.Other,
    };

    private static Modifiers ModifiersOf(SDL_Keymod held)
    {
        var (control, system) = OperatingSystem.IsMacOS() ? (SDL_Keymod.SDL_KMOD_GUI, SDL_Keymod.SDL_KMOD_CTRL) : (SDL_Keymod.SDL_KMOD_CTRL, SDL_Keymod.SDL_KMOD_GUI);
        return If(SDL_Keymod.SDL_KMOD_SHIFT, Modifiers.Shift) | If(control, Modifiers.Control) | If(SDL_Keymod.SDL_KMOD_ALT, Modifiers.Alt) | If(system, Modifiers.System);

        Modifiers If(SDL_Keymod keys, Modifiers modifier) => (held & keys) != 0 ? modifier : Modifiers.None;
    }
}
