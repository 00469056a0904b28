using System.Numerics;
using System.Runtime.InteropServices;

namespace Vornhale.Engine;

public enum TouchPhase { Began, Held, Ended, Cancelled }

/// <summary>A finger, or a mouse button that stands in for one. Positions are pixels from the lower left corner.</summary>
public struct Touch
{
    public int id;
    public Vector2 position, delta;
    public TouchPhase phase;
}

public enum Key
{
    None, Escape, Return, Space, Up, Down, Left, Right, Tab, Backspace, Delete, Home, End,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z, One, Two, Three, Four,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12, LeftAlt, RightAlt, LeftShift, RightShift, LeftControl, RightControl,
}

public enum PadButton { Up, Down, Left, Right, Action1, Action2, Action3 }

/// <summary>Keys, mouse, touches and the game pad in this frame. Losing the focus releases everything that was held.</summary>
public static class Input
{
    // The mouse stands in for fingers: its left button for one, its right button for two.
    const int LeftButtonId = -1, RightButtonId = -2, SecondFingerId = -3;
    static readonly Vector2 s_secondFingerOffset = new(100, 0);

    // Made anew for each game.
    static InputState? s_now;
    static bool[]? s_wasDown, s_isIgnored;
    static List<Touch>? s_touches;
    static GamePad? s_pad;
    static Repeats? s_repeats;
    static bool s_hadFocus = true;
    static Vector2? s_windowPlace;
    static Vector2 s_windowPace;
    static float s_paceTime;

    static InputState Now => s_now ??= new InputState();

    static List<Touch> Touches => s_touches ??= [];

    public static int TouchCount => Touches.Count;

    public static Touch GetTouch(int index) => Touches[index];

    public static Vector2 MousePosition => Now.mouse;

    /// <summary>Notches of the wheel in this frame; away from the player is positive.</summary>
    public static float Wheel => Now.wheel;

    public static bool IsHeld(Key key) => Now.keys[(int)key];

    public static bool WasPressed(Key key) => Now.keys[(int)key] && s_wasDown?[(int)key] != true;

    public static bool WasReleased(Key key) => !Now.keys[(int)key] && s_wasDown?[(int)key] == true;

    /// <summary>Pressed, or repeated because it is held down.</summary>
    public static bool WasRepeated(Key key) => s_repeats?[(int)key] == true;

    /// <summary>"Horizontal" or "Vertical", -1 to 1.</summary>
    public static float GetAxis(string axis) => axis switch
    {
        "Horizontal" => GetAxis(Key.Left, Key.A, Key.Right, Key.D, Pad.Stick.X),
        "Vertical" => GetAxis(Key.Down, Key.S, Key.Up, Key.W, Pad.Stick.Y),
        _ => 0,
    };

    static float GetAxis(Key less, Key lessToo, Key more, Key moreToo, float stick)
    {
        if (IsHeld(less) || IsHeld(lessToo)) stick -= 1;
        if (IsHeld(more) || IsHeld(moreToo)) stick += 1;
        return Math.Clamp(stick, -1, 1);
    }

    /// <summary>The game pad; an empty one while none is connected.</summary>
    public static GamePad Pad => s_pad ??= new GamePad();

    /// <summary>Characters typed in this frame.</summary>
    public static ReadOnlySpan<char> Typed => CollectionsMarshal.AsSpan(Now.typed);

    /// <summary>How hard somebody is shaking the window: 1 while it rests or is moved with care, 2 and more when it is thrown about.</summary>
    public static float Shake { get; private set; } = 1;

    static void StepShake(Vector2 place)
    {
        // The change in the window's speed that adds 1 to the shake. It is measured at most 60 times a second: the frames of a fast screen are too short for a
        // shake to show, and a mouse moves in fits and starts.
        const float jolt = 1000;
        if ((s_paceTime += Time.RealDelta) < 0.99f / 60) return;
        var pace = s_windowPlace is { } last ? (place - last) / s_paceTime : Vector2.Zero;
        (Shake, s_windowPlace, s_windowPace, s_paceTime) = (1 + Vector2.Distance(pace, s_windowPace) / jolt, place, pace, 0);
    }

    internal static void Step()
    {
        var now = Now;
        s_wasDown ??= new bool[now.keys.Length];
        s_isIgnored ??= new bool[now.keys.Length];
        now.keys.CopyTo(s_wasDown, 0);
        now.touches.Clear();
        now.typed.Clear();
        Runtime.Platform.Input.Read(now);

        var hasFocus = Runtime.Platform.Window.IsFocused;
        if (!hasFocus)
        {
            Array.Clear(now.keys);
            Array.Clear(now.padButtons);
            now.touches.Clear();
            now.typed.Clear();
            now.leftButton = now.rightButton = false;
            now.padStick = default;
            now.wheel = 0;
        }
        // A key that is already held when the window gets the focus, such as that of the window switcher, must be pressed anew to count.
        var isPressed = false;
        for (var i = 0; i < now.keys.Length; i++)
        {
            s_isIgnored[i] = now.keys[i] && (s_isIgnored[i] || (hasFocus && !s_hadFocus));
            now.keys[i] &= !s_isIgnored[i];
            isPressed |= now.keys[i] && !s_wasDown[i];
        }
        (s_repeats ??= new Repeats(now.keys.Length)).Step(now.keys, s_wasDown);

        StepTouches(now, hasFocus);
        foreach (var touch in Touches) isPressed |= touch.phase == TouchPhase.Began;
        Pad.Step(now, regainsFocus: hasFocus && !s_hadFocus, isPressed);
        StepShake(now.windowPlace);
        s_hadFocus = hasFocus;
    }

    static void StepTouches(InputState now, bool hasFocus)
    {
        // Mouse buttons only count if nothing touches the screen: touch screens also report their first finger as the mouse.
        if (now.touches.Count == 0)
        {
            if (now.leftButton) now.touches.Add(new Touch { id = LeftButtonId, position = now.mouse });
            if (now.rightButton)
            {
                now.touches.Add(new Touch { id = RightButtonId, position = now.mouse });
                now.touches.Add(new Touch { id = SecondFingerId, position = now.mouse + s_secondFingerOffset });
            }
        }

        var touches = CollectionsMarshal.AsSpan(Touches);
        var kept = 0;
        foreach (var old in touches)
        {
            if (old.phase is TouchPhase.Ended or TouchPhase.Cancelled) continue;
            var touch = old with { delta = default, phase = hasFocus ? TouchPhase.Ended : TouchPhase.Cancelled };
            if (Find(now.touches, old.id) is var index and >= 0)
            {
                var position = now.touches[index].position;
                touch = old with { position = position, delta = position - old.position, phase = TouchPhase.Held };
                now.touches.RemoveAt(index);
            }
            touches[kept++] = touch;
        }
        Touches.RemoveRange(kept, Touches.Count - kept);
        foreach (var touch in now.touches) Touches.Add(touch with { phase = TouchPhase.Began });
    }

    static int Find(List<Touch> touches, int id)
    {
        for (var i = 0; i < touches.Count; i++)
            if (touches[i].id == id) return i;
        return -1;
    }
}
