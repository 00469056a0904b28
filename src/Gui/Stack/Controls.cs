namespace Vornhale.Gui;

/// <summary>Something that players can do, with the keys and game pad buttons for it.</summary>
public sealed class Control(Key[] keys, params PadButton[] buttons)
{
    /// <summary>The first key, which is also the one to show to players.</summary>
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

/// <summary>The game's main keys and buttons. The mouse has none here, as it counts as a finger: a press goes to whatever is under the pointer.</summary>
public static class Controls
{
    public static readonly Control
        Jump = new([Key.Space], PadButton.Action1),
        Confirm = new([Key.Return], PadButton.Action1),
        Back = new([Key.Escape], PadButton.Action2),
        Booster = new([Key.B], PadButton.Action3);

    /// <summary>Takes a photo. Works only if there is no booster to use, as both have the same pad button. Players without a pad click the camera.</summary>
    public static readonly Control Photo = new([], PadButton.Action3);

    /// <summary>In a match, each key aims the powerup at the player whose seat shows its number.</summary>
    public static readonly Control[] Targets = [new([Key.One]), new([Key.Two]), new([Key.Three]), new([Key.Four])];

    // For moving through menus, and for tricks during a ride. Letters work for tricks, too.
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
