using System.Numerics;

namespace Vornhale.Engine;

/// <summary>A game pad: stick and D-pad as four directions (threshold 0.75), and three action buttons.</summary>
public sealed class GamePad
{
    /// <summary>
    /// A stick that is pushed as far as <see cref="StickThreshold"/> counts as a direction. Below <see cref="StickRest"/>, it counts as 0, as a stick that
    /// nobody touches seldom reports exactly 0.
    /// </summary>
    const float StickThreshold = 0.75f, StickRest = 0.2f;

    static readonly int s_buttonCount = Enum.GetValues<PadButton>().Length;

    readonly bool[] m_isHeld = new bool[s_buttonCount], m_wasHeld = new bool[s_buttonCount], m_isIgnored = new bool[s_buttonCount];
    readonly Repeats m_repeats = new(s_buttonCount);

    public bool IsConnected { get; private set; }

    /// <summary>Whether the player is using the pad, and has pressed nothing else since. A pad can be connected without being in use.</summary>
    public bool IsInUse { get; private set; }

    /// <summary>Whether the pad in use has disappeared in this frame, for example because its battery is empty.</summary>
    public bool WasLost { get; private set; }

    /// <summary>Where the stick points; the D-pad counts as a stick pushed all the way.</summary>
    public Vector2 Stick { get; private set; }

    public bool IsHeld(PadButton button) => m_isHeld[(int)button];

    public bool WasPressed(PadButton button) => m_isHeld[(int)button] && !m_wasHeld[(int)button];

    /// <summary>Pressed, or repeated because it is held down.</summary>
    public bool WasRepeated(PadButton button) => m_repeats[(int)button];

    public bool WasReleased(PadButton button) => !m_isHeld[(int)button] && m_wasHeld[(int)button];

    /// <param name="now">What the pad reports.</param>
    /// <param name="regainsFocus">
    /// The window has just got the focus back. Whatever is held now was pressed for another window, and must be pressed anew to count.
    /// </param>
    /// <param name="isOtherPressed">Whether something else was pressed in this frame: a key, the mouse or the touch screen.</param>
    internal void Step(InputState now, bool regainsFocus, bool isOtherPressed)
    {
        IsConnected = now.padConnected;
        WasLost = IsInUse && !IsConnected;
        Stick = new Vector2(Axis(now.padStick.X, PadButton.Left, PadButton.Right), Axis(now.padStick.Y, PadButton.Down, PadButton.Up));
        m_isHeld.CopyTo(m_wasHeld, 0);
        now.padButtons.CopyTo(m_isHeld, 0);
        m_isHeld[(int)PadButton.Left] |= Stick.X <= -StickThreshold;
        m_isHeld[(int)PadButton.Right] |= Stick.X >= StickThreshold;
        m_isHeld[(int)PadButton.Down] |= Stick.Y <= -StickThreshold;
        m_isHeld[(int)PadButton.Up] |= Stick.Y >= StickThreshold;

        var isPressed = false;
        for (var i = 0; i < m_isHeld.Length; i++)
        {
            m_isIgnored[i] = m_isHeld[i] && (m_isIgnored[i] || regainsFocus);
            m_isHeld[i] &= !m_isIgnored[i];
            isPressed |= m_isHeld[i] && !m_wasHeld[i];
        }
        m_repeats.Step(m_isHeld, m_wasHeld);
        IsInUse = IsConnected && (isPressed || (IsInUse && !isOtherPressed));

        float Axis(float stick, PadButton less, PadButton more)
        {
            if (MathF.Abs(stick) < StickRest) stick = 0;
            if (now.padButtons[(int)less]) stick -= 1;
            if (now.padButtons[(int)more]) stick += 1;
            return Math.Clamp(stick, -1, 1);
        }
    }
}
