using System.Globalization;
using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Desktop;

/// <summary>
/// Plays in place of a person: presses keys and moves the pointer, in tests and for <c>--do</c>. A plan reads "0.5 hold Space 0.4; 1.2 click 640 360; 2 click
/// ButtonName; 3 key Escape; 4 type Mika; 5 drag 100 500 600 500 0.3; 6 wheel -1; 7 pad Action1".
/// </summary>
public sealed class Hands(InputState devices, Func<int> windowHeight)
{
    // Seconds that a click or a short press lasts: long enough for a fixed step to see it.
    const double Touch = 0.05;

    readonly List<(double At, Action Act)> m_plan = [];
    double m_now;

    public void Hold(Key key) => devices.keys[(int)key] = true;

    public void Release(Key key) => devices.keys[(int)key] = false;

    /// <summary>Moves the pointer. The place is in pixels from the upper left corner, as in a picture.</summary>
    public void Point(float x, float y) => devices.mouse = new Vector2(x, windowHeight() - y);

    public void Click(float x, float y) => Drag(x, y, x, y, Touch);

    /// <summary>Clicks the active object of this name, wherever it is on screen.</summary>
    public void Click(string name)
    {
        if (SceneObject.FindActive(name) is not { } target) throw new InvalidOperationException($"There is no active object \"{name}\" to click.");
        var eye = target.Layer == Canvas.Layer ? Canvas.Camera : Camera.Main;
        var at = eye!.WorldToScreen(target.Get<Widget>() is { } widget ? Middle(widget)
            : target.Get<TouchArea>() is { } area ? target.TransformPoint(new(area.centre, 0)) : target.Position);
        Click(at.X, windowHeight() - at.Y);
    }

    static Vector3 Middle(Widget widget)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        widget.GetWorldCorners(corners);
        return (corners[0] + corners[2]) / 2;
    }

    /// <summary>Holds the mouse button while the pointer moves from one place to another.</summary>
    public void Drag(float fromX, float fromY, float toX, float toY, double seconds)
    {
        Point(fromX, fromY);
        // The pointer arrives before the button goes down, just like a real one.
        Later(0.02, () => devices.leftButton = true);
        for (var t = 0.0; t < seconds; t += 1 / 60.0)
        {
            var part = (float)(t / seconds);
            Later(0.02 + t, () => Point(fromX + (toX - fromX) * part, fromY + (toY - fromY) * part));
        }
        Later(0.02 + seconds, () =>
        {
            Point(toX, toY);
            devices.leftButton = false;
        });
    }

    void Press(Key key, double seconds)
    {
        Hold(key);
        Later(seconds, () => Release(key));
    }

    void Press(PadButton button)
    {
        (devices.padConnected, devices.padButtons[(int)button]) = (true, true);
        Later(Touch, () => devices.padButtons[(int)button] = false);
    }

    void Later(double seconds, Action act) => m_plan.Add((m_now + seconds, act));

    /// <summary>Does what is due before the next frame.</summary>
    internal void Step(double seconds)
    {
        devices.typed.Clear();
        devices.wheel = 0;
        for (var i = 0; i < m_plan.Count; i++)
        {
            if (m_plan[i].At > m_now + 1e-6) continue;
            var act = m_plan[i].Act;
            m_plan.RemoveAt(i--);
            act();
        }
        m_now += seconds;
    }

    public void Plan(string plan)
    {
        foreach (var line in plan.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            float Number(int i) => i < words.Length && float.TryParse(words[i], CultureInfo.InvariantCulture, out var n) ? n
                : throw new FormatException($"A number is missing in \"{line}\".");
            Key Named(int i) => i < words.Length && Enum.TryParse<Key>(words[i], ignoreCase: true, out var key) ? key
                : throw new FormatException($"No such key in \"{line}\".");
            var rest = string.Join(' ', words.Skip(2));
            Action act;
            switch (words.Length > 1 ? words[1] : "")
            {
                case "key": { var key = Named(2); act = () => Press(key, Touch); break; }
                case "hold": { var key = Named(2); var seconds = Number(3); act = () => Press(key, seconds); break; }
                case "pad": { var button = Enum.Parse<PadButton>(words[2], ignoreCase: true); act = () => Press(button); break; }
                case "point": { float x = Number(2), y = Number(3); act = () => Point(x, y); break; }
                case "click" when words.Length == 4 && char.IsAsciiDigit(words[2][0]): { float x = Number(2), y = Number(3); act = () => Click(x, y); break; }
                case "click": act = () => Click(rest); break;
                case "drag": { float a = Number(2), b = Number(3), c = Number(4), d = Number(5), s = Number(6); act = () => Drag(a, b, c, d, s); break; }
                case "wheel": { var notches = Number(2); act = () => devices.wheel = notches; break; }
                case "type": act = () => devices.typed.AddRange(rest); break;
                default: throw new FormatException($"Not understood: \"{line}\". Write a time in seconds, then key, hold, pad, point, click, drag, wheel or type.");
            }
            m_plan.Add((Number(0), act));
        }
    }
}
