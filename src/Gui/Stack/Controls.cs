namespace Vornhale.Gui;

/// <summary>Something one does with the hands: the keys and the buttons of the pad that mean it.</summary>
public sealed class Control(Key[] keys, params PadButton[] buttons)
{
    /// <summary>The one that is shown to somebody who does not know it yet.</summary>
    public Key MainKey => keys[0];

    public PadButton MainButton => buttons[0];

    public bool IsHeld
    {
        get
        {
            foreach (var key in keys)
                if (Input.IsHeld(key)) return true;
            foreach (var button in buttons)
                if (Input.Pad.IsHeld(button)) return true;
            return false;
        }
    }

    public bool WasPressed
    {
        get
        {
            foreach (var key in keys)
                if (Input.WasPressed(key)) return true;
            foreach (var button in buttons)
                if (Input.Pad.WasPressed(button)) return true;
            return false;
        }
    }

    public bool WasReleased
    {
        get
        {
            foreach (var key in keys)
                if (Input.WasReleased(key)) return true;
            foreach (var button in buttons)
                if (Input.Pad.WasReleased(button)) return true;
            return false;
        }
    }
}

/// <summary>All keys and buttons of the game. The mouse is a finger, and its presses go to what they hit.</summary>
public static class Controls
{
    public static readonly Control
        Jump = new([Key.Space], PadButton.Action1),
        Confirm = new([Key.Return], PadButton.Action1),
        Back = new([Key.Escape], PadButton.Action2),
        Booster = new([Key.B], PadButton.Action3);

    /// <summary>Where there is no booster to use. Whoever has no pad clicks the camera.</summary>
    public static readonly Control Photo = new([], PadButton.Action3);

    /// <summary>In a match: whom the next powerup is meant for, by his place in the strip.</summary>
    public static readonly Control[] Targets = [new([Key.One]), new([Key.Two]), new([Key.Three]), new([Key.Four])];

    // The way through menus, and in a run the tricks, for which letters do as well.
    public static readonly Control
        Left = new([Key.Left], PadButton.Left),
        Right = new([Key.Right], PadButton.Right),
        Up = new([Key.Up], PadButton.Up),
        Down = new([Key.Down], PadButton.Down),
        TrickLeft = new([Key.A]),
        TrickRight = new([Key.D]),
        TrickUp = new([Key.W]),
        TrickDown = new([Key.S]);
}
