using System.Numerics;
using Qelmarch.Engine;
using SDL;
using static SDL.SDL3;

namespace Qelmarch.Desktop;

/// <summary>Tells the engine what the player does with mouse, keys and input method.</summary>
sealed unsafe class InputReader(SDL_Window* window)
{
    readonly EchoFilter[] clicks = [new(), new(), new()];
    Vector4? textArea;
    /// <summary>True while the input method composes text.</summary>
    bool isComposing;

    public void Read(in SDL_Event happened)
    {
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                Input.Move(Pixel(happened.motion.x, happened.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                Vector2 at = Pixel(happened.button.x, happened.button.y);
                bool down = happened.button.down;
                if (NumberOf(happened.button.Button) is { } button && clicks[button].Passes(down, at, happened.button.timestamp / 1e9))
                    Input.Button(button, down, at);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                Input.Turn(happened.wheel.y);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                Compose("", 0);
                Input.Type(happened.text.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                Compose(happened.edit.GetText() ?? "", Math.Max(0, happened.edit.start));
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                SDL_Keymod held = happened.key.mod;
                bool control = (held & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI)) != 0;
                // Outside of text fields such keys are meant for the system: Control and Space switch the input method on and off.
                if (Input.TextArea == null && (control || (held & SDL_Keymod.SDL_KMOD_ALT) != 0)) break;
                bool shift = (held & SDL_Keymod.SDL_KMOD_SHIFT) != 0;
                Input.Press(new(KeyOf(happened.key.key), control, shift, happened.key.repeat));
                break;
        }
    }

    void Compose(string text, int cursor)
    {
        isComposing = text.Length > 0;
        Input.Compose(text, cursor);
    }

    /// <summary>Enters the text that is being composed. Called when the window loses the keyboard, as the input method forgets the text then.</summary>
    public void EndComposition()
    {
        if (!isComposing) return;
        Input.Type(Input.Composition.Text);
        Compose("", 0);
    }

    /// <summary>Reads the arrow keys and W, A, S, D, by their places on the keyboard, whatever letters they have.</summary>
    public static void FollowArrows()
    {
        SDLBool* held = SDL_GetKeyboardState(null);
        Input.Arrows = Input.TextArea != null ? default : new(
            Axis(SDL_Scancode.SDL_SCANCODE_LEFT, SDL_Scancode.SDL_SCANCODE_A, SDL_Scancode.SDL_SCANCODE_RIGHT, SDL_Scancode.SDL_SCANCODE_D),
            Axis(SDL_Scancode.SDL_SCANCODE_DOWN, SDL_Scancode.SDL_SCANCODE_S, SDL_Scancode.SDL_SCANCODE_UP, SDL_Scancode.SDL_SCANCODE_W));

        int Axis(SDL_Scancode less, SDL_Scancode orLess, SDL_Scancode more, SDL_Scancode orMore) =>
            (held[(int)more] || held[(int)orMore] ? 1 : 0) - (held[(int)less] || held[(int)orLess] ? 1 : 0);
    }

    /// <summary>Switches the input method on while a text field has the keyboard, and places its window beside that.</summary>
    public void FollowTextArea()
    {
        if (isComposing && Input.Composition.Text.Length == 0)
        {
            // The field that was left has taken the text. Otherwise the input method would give it to the next field, too.
            SDL_StopTextInput(window);
            isComposing = false;
            textArea = null;
        }
        if (Input.TextArea == textArea) return;
        textArea = Input.TextArea;
        if (textArea is not { } area)
        {
            SDL_StopTextInput(window);
            return;
        }

        float density = SDL_GetWindowPixelDensity(window);
        var place = new SDL_Rect
        {
            x = (int)(area.X / density),
            y = (int)((Screen.Pixels.Y - area.Y - area.W) / density),
            w = (int)(area.Z / density),
            h = (int)(area.W / density),
        };
        SDL_SetTextInputArea(window, &place, 0);
        if (!SDL_TextInputActive(window)) SDL_StartTextInput(window);
    }

    /// <summary>Turns the window's units, y down, into the game's pixels, y up.</summary>
    Vector2 Pixel(float x, float y)
    {
        float density = SDL_GetWindowPixelDensity(window);
        return new(x * density, Screen.Pixels.Y - y * density);
    }

    static int? NumberOf(SDLButton button) => button switch
    {
        SDLButton.SDL_BUTTON_LEFT => 0,
        SDLButton.SDL_BUTTON_RIGHT => 1,
        SDLButton.SDL_BUTTON_MIDDLE => 2,
        _ => null,
    };

    static Key KeyOf(SDL_Keycode key) => key switch
    {
        SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
        SDL_Keycode.SDLK_DELETE => Key.Delete,
        SDL_Keycode.SDLK_TAB => Key.Tab,
        SDL_Keycode.SDLK_ESCAPE => Key.Escape,
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
        SDL_Keycode.SDLK_SPACE when Input.TextArea == null => Key.Enter,
        >= SDL_Keycode.SDLK_1 and <= SDL_Keycode.SDLK_5 => Key.One + (int)(key - SDL_Keycode.SDLK_1),
        SDL_Keycode.SDLK_LEFT => Key.Left,
        SDL_Keycode.SDLK_RIGHT => Key.Right,
        SDL_Keycode.SDLK_UP => Key.Up,
        SDL_Keycode.SDLK_DOWN => Key.Down,
        SDL_Keycode.SDLK_HOME => Key.Home,
        SDL_Keycode.SDLK_END => Key.End,
        SDL_Keycode.SDLK_A => Key.A,
        SDL_Keycode.SDLK_C => Key.C,
        SDL_Keycode.SDLK_V => Key.V,
        SDL_Keycode.SDLK_X => Key.X,
        _ => Key.Other,
    };
}
