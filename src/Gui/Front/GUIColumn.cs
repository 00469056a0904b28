using System.Numerics;

namespace Vornhale.Gui;

/// <summary>A column of buttons above the one that unfolds it. Buttons that lead nowhere yet are hidden, and the others close the gap.</summary>
public sealed class GUIColumn : GUINamedButtons
{
    /// <summary>The background of the column. It begins behind the button that unfolds the column.</summary>
    public Sprite? ground;

    /// <summary>Distance from one button to the next, and from the button that unfolds the column to the first one.</summary>
    public float step = 212, firstStep = 240;
    public float groundMargin = 130;

    public int Count { get; private set; }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Arrange();
    }

    public void Arrange()
    {
        Count = 0;
        GUIButton? below = null;
        foreach (var button in buttons)
        {
            if (!button.Object.ActiveSelf) continue;
            button.Object.LocalPosition = new Vector3(0, firstStep + step * Count++, 0);

            // Links the buttons for the Up and Down keys. Otherwise, these keys would select whatever is nearest, and beside a tall column that may be
            // something in the world.
            if (below is not null) (below.navigation.up, button.navigation.down) = (button.Object, below.Object);
            below = button;
        }

        // Up leads no further than the top button: above a short column there is the cabin's door, which would open unseen behind the column.
        if (below is not null) below.navigation.up = below.Object;
        if (ground is null) return;
        ground.height = firstStep + step * (Count - 1) + 2 * groundMargin;
        ground.Object.LocalPosition = new Vector3(0, ground.height / 2 - groundMargin, 0);
    }
}
