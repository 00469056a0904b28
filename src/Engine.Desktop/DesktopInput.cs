using System.Numerics;
using Raylib_cs;

namespace Vornhale.Engine.Desktop;

/// <summary>Reads keys, mouse, touches and the game pad that was used last.</summary>
sealed class DesktopInput(DesktopPlatform platform) : IInputSource
{
    const int MostPads = 4;

    static readonly (KeyboardKey Theirs, Key Ours)[] s_keys = MakeKeys();

    static readonly (GamepadButton Theirs, PadButton Ours)[] s_buttons =
    [
        (GamepadButton.LeftFaceUp, PadButton.Up), (GamepadButton.LeftFaceDown, PadButton.Down),
        (GamepadButton.LeftFaceLeft, PadButton.Left), (GamepadButton.LeftFaceRight, PadButton.Right),
        (GamepadButton.RightFaceDown, PadButton.Action1), (GamepadButton.RightFaceRight, PadButton.Action2),
        (GamepadButton.RightFaceLeft, PadButton.Action3), (GamepadButton.MiddleRight, PadButton.Action2),
    ];

    static (KeyboardKey, Key)[] MakeKeys()
    {
        var keys = new List<(KeyboardKey, Key)> { (KeyboardKey.Enter, Key.Return), (KeyboardKey.KpEnter, Key.Return) };
        foreach (var key in Enum.GetValues<Key>())
            if (key != Key.None && Enum.TryParse<KeyboardKey>(key.ToString(), out var theirs)) keys.Add((theirs, key));
        return [.. keys];
    }

    // Keys that went down since the last reading, even if they are up again by now.
    readonly List<KeyboardKey> m_pressed = [];
    bool m_altWasDown, m_enterIsTaken, m_wasClicked;
    int m_pad = -1;

    /// <summary>Collects what was pressed; true when the player asks to enter or leave full screen.</summary>
    public bool Hear()
    {
        var asks = false;
        var alt = HeldAlt.IsDown();
        for (int key; (key = Raylib.GetKeyPressed()) != 0;)
        {
            var withAlt = alt || m_altWasDown || m_pressed.Contains(KeyboardKey.LeftAlt) || m_pressed.Contains(KeyboardKey.RightAlt);
            if ((KeyboardKey)key == KeyboardKey.F11 || ((KeyboardKey)key == KeyboardKey.Enter && withAlt)) asks = true;
            else m_pressed.Add((KeyboardKey)key);
        }
        m_altWasDown = alt;

        // Enter is ignored until it is up again: most players let go of Alt first, and Enter alone must not press a button.
        m_enterIsTaken = (m_enterIsTaken || asks) && Raylib.IsKeyDown(KeyboardKey.Enter);

        // The quick clicks are taken each time, or the same press would be reported again in the next frame.
        m_wasClicked |= QuickClicks.Take() || Raylib.IsMouseButtonPressed(MouseButton.Left);
        return asks;
    }

    public void Read(InputState state)
    {
        Array.Clear(state.keys);
        Array.Clear(state.padButtons);
        state.touches.Clear();
        state.typed.Clear();
        state.leftButton = state.rightButton = false;
        state.wheel = 0;
        m_pad = FindPad();
        state.padConnected = m_pad >= 0;
        state.padStick = default;

        var scale = DesktopPlatform.PixelsPerPoint;
        var height = platform.Height;
        var mouse = Raylib.GetMousePosition();
        state.mouse = new Vector2(mouse.X * scale.X, height - mouse.Y * scale.Y);

        state.windowPlace = Raylib.GetWindowPosition();

        // A window in the background hears nothing, and forgets what was waiting.
        var isFocused = platform.IsFocused;
        foreach (var key in m_pressed)
            if (isFocused) Press(state, key);
        m_pressed.Clear();
        var wasClicked = m_wasClicked;
        m_wasClicked = false;
        for (int letter; (letter = Raylib.GetCharPressed()) != 0;)
            if (isFocused && letter <= char.MaxValue) state.typed.Add((char)letter);
        if (!isFocused) return;

        foreach (var (theirs, ours) in s_keys)
            if (Raylib.IsKeyDown(theirs) && !(m_enterIsTaken && theirs == KeyboardKey.Enter)) state.keys[(int)ours] = true;

        // The library may still believe that Alt is held.
        if (!m_altWasDown) state.keys[(int)Key.LeftAlt] = state.keys[(int)Key.RightAlt] = false;
        state.leftButton = wasClicked || Raylib.IsMouseButtonDown(MouseButton.Left);
        state.rightButton = Raylib.IsMouseButtonDown(MouseButton.Right);
        state.wheel = Raylib.GetMouseWheelMove();

        for (var i = 0; i < Raylib.GetTouchPointCount(); i++)
        {
            var touch = Raylib.GetTouchPosition(i);
            state.touches.Add(new Touch { id = Raylib.GetTouchPointId(i), position = new Vector2(touch.X * scale.X, height - touch.Y * scale.Y) });
        }

        if (!state.padConnected) return;
        foreach (var (theirs, ours) in s_buttons)
            if (Raylib.IsGamepadButtonDown(m_pad, theirs)) state.padButtons[(int)ours] = true;
        state.padStick = new Vector2(Raylib.GetGamepadAxisMovement(m_pad, GamepadAxis.LeftX), -Raylib.GetGamepadAxisMovement(m_pad, GamepadAxis.LeftY));
    }

    /// <summary>
    /// Number of the pad in use. It stays in use until a button is pressed on another one. -1 if there is no pad, and for one frame after the pad in use has
    /// disappeared, even if there is another one.
    /// </summary>
    int FindPad()
    {
        if (m_pad >= 0 && !Raylib.IsGamepadAvailable(m_pad)) return -1;
        var pad = m_pad;
        for (var i = 0; i < MostPads; i++)
        {
            if (i == pad || !Raylib.IsGamepadAvailable(i)) continue;
            if (pad < 0) pad = i;
            foreach (var (theirs, _) in s_buttons)
                if (Raylib.IsGamepadButtonPressed(i, theirs)) pad = i;
        }
        return pad;
    }

    static void Press(InputState state, KeyboardKey key)
    {
        foreach (var (theirs, ours) in s_keys)
            if (theirs == key) state.keys[(int)ours] = true;
    }
}
