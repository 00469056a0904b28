using System.Numerics;

namespace Vornhale.Engine;

public enum TouchPhase { Began, Held, Ended, Cancelled }

/// <summary>A finger, or the left mouse button. Positions are pixels from the lower left corner.</summary>
public struct Touch
{
    public int id;
    public Vector2 position, delta;
    public TouchPhase phase;
}

public enum Key
{
    None, Escape, Return, Space, Up, Down, Left, Right, Tab, Backspace, Delete, Home, End,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12, LeftAlt, RightAlt, LeftShift, RightShift, LeftControl, RightControl,
}

public enum PadButton { Up, Down, Left, Right, Action1, Action2, Action3 }

/// <summary>Keys, mouse, touches and the game pad in this frame. Lost focus releases everything that was held.</summary>
public static partial class Input
{
    public static int TouchCount => throw new NotImplementedException();

    public static Touch GetTouch(int index) => throw new NotImplementedException();

    public static Vector2 MousePosition => throw new NotImplementedException();

    /// <summary>Notches of the wheel in this frame; away from the player is positive.</summary>
    public static float Wheel => throw new NotImplementedException();

    public static bool IsHeld(Key key) => throw new NotImplementedException();

    public static bool WasPressed(Key key) => throw new NotImplementedException();

    public static bool WasReleased(Key key) => throw new NotImplementedException();

    // Named inputs: "Jump", "Trick Left", "Trick Right", "Trick Up", "Trick Down", "joystick button 0". Unknown names read false.

    public static bool IsHeld(string button) => throw new NotImplementedException();

    public static bool WasPressed(string button) => throw new NotImplementedException();

    public static bool WasReleased(string button) => throw new NotImplementedException();

    /// <summary>"Horizontal" or "Vertical", -1 to 1.</summary>
    public static float GetAxis(string axis) => throw new NotImplementedException();

    /// <summary>The pad in use; an empty one when there is none.</summary>
    public static GamePad Pad => throw new NotImplementedException();

    /// <summary>Characters typed in this frame.</summary>
    public static ReadOnlySpan<char> Typed => throw new NotImplementedException();

    internal static void Step() { }

    /// <summary>Always zero on a desktop.</summary>
    public static Vector3 Acceleration => Vector3.Zero;
}

/// <summary>A game pad: stick and cross as four directions (threshold 0.75), and three action buttons.</summary>
public sealed partial class GamePad
{
    public bool IsConnected => throw new NotImplementedException();

    public Vector2 Stick => throw new NotImplementedException();

    public bool IsHeld(PadButton button) => throw new NotImplementedException();

    public bool WasPressed(PadButton button) => throw new NotImplementedException();

    /// <summary>Pressed, or repeated because it is held on.</summary>
    public bool WasRepeated(PadButton button) => throw new NotImplementedException();

    public bool WasReleased(PadButton button) => throw new NotImplementedException();
}
