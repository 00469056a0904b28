using System.Numerics;
using Raylib_cs;

namespace Vornhale.Engine.Desktop;

/// <summary>Reads keys, mouse, touches and the first game pad.</summary>
sealed class DesktopInput(DesktopPlatform platform) : IInputSource
{
    static readonly (KeyboardKey Theirs, Key Ours)[] s_keys = MakeKeys();

    static readonly (GamepadButton Theirs, PadButton Ours)[] s_buttons =
    [
        (GamepadButton.LeftFaceUp, PadButton.Up), (GamepadButton.LeftFaceDown, PadButton.Down),
        (GamepadButton.LeftFaceLeft, PadButton.Left), (GamepadButton.LeftFaceRight, PadButton.Right),
        (GamepadButton.RightFaceDown, PadButton.Action1), (GamepadButton.RightFaceRight, PadButton.Action2),
        (GamepadButton.RightFaceLeft, PadButton.Action3), (GamepadButton.MiddleRight, PadButton.Action3),
    ];

    static (KeyboardKey, Key)[] MakeKeys()
    {
        var keys = new List<(KeyboardKey, Key)> { (KeyboardKey.Enter, Key.Return), (KeyboardKey.KpEnter, Key.Return) };
        foreach (var key in Enum.GetValues<Key>())
            if (key != Key.None && Enum.TryParse<KeyboardKey>(key.ToString(), out var theirs)) keys.Add((theirs, key));
        return [.. keys];
    }

    public void Read(InputState state)
    {
        Array.Clear(state.keys);
        Array.Clear(state.padButtons);
        state.touches.Clear();
        state.typed.Clear();
        state.leftButton = state.rightButton = false;
        state.wheel = 0;
        state.padConnected = Raylib.IsGamepadAvailable(0);
        state.padStick = default;

        var scale = platform.PixelsPerPoint;
        var height = platform.Height;
        var mouse = Raylib.GetMousePosition();
        state.mouse = new Vector2(mouse.X * scale.X, height - mouse.Y * scale.Y);

        // A window in the background hears nothing, and forgets what was waiting.
        var isFocused = platform.IsFocused;
        for (int key; (key = Raylib.GetKeyPressed()) != 0;)
            if (isFocused) Press(state, (KeyboardKey)key);
        for (int letter; (letter = Raylib.GetCharPressed()) != 0;)
            if (isFocused && letter <= char.MaxValue) state.typed.Add((char)letter);
        if (!isFocused) return;

        foreach (var (theirs, ours) in s_keys)
            if (Raylib.IsKeyDown(theirs)) state.keys[(int)ours] = true;
        state.leftButton = Raylib.IsMouseButtonDown(MouseButton.Left);
        state.rightButton = Raylib.IsMouseButtonDown(MouseButton.Right);
        state.wheel = Raylib.GetMouseWheelMove();

        for (var i = 0; i < Raylib.GetTouchPointCount(); i++)
        {
            var touch = Raylib.GetTouchPosition(i);
            state.touches.Add(new Touch { id = Raylib.GetTouchPointId(i), position = new Vector2(touch.X * scale.X, height - touch.Y * scale.Y) });
        }

        if (!state.padConnected) return;
        foreach (var (theirs, ours) in s_buttons)
            if (Raylib.IsGamepadButtonDown(0, theirs)) state.padButtons[(int)ours] = true;
        state.padStick = new Vector2(Raylib.GetGamepadAxisMovement(0, GamepadAxis.LeftX), -Raylib.GetGamepadAxisMovement(0, GamepadAxis.LeftY));
    }

    // The queue also holds keys that went down and up again between two frames.
    static void Press(InputState state, KeyboardKey key)
    {
        foreach (var (theirs, ours) in s_keys)
            if (theirs == key) state.keys[(int)ours] = true;
    }
}
