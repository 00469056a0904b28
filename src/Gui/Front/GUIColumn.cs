using System.Numerics;

namespace Vornhale.Gui;

/// <summary>Buttons that stand on top of each other above the one that unfolds them. Those that lead nowhere yet stay away, and the others close up.</summary>
public sealed class GUIColumn : GUINamedButtons
{
    /// <summary>What lies behind the column, from the button below it upwards.</summary>
    public Sprite? ground;

    /// <summary>From button to button, and from the middle of the ground's lower end to the first.</summary>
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

            // A high column reaches up to things of the world, which may lie nearer than its next button.
            if (below is not null) (below.navigation.up, button.navigation.down) = (button.Object, below.Object);
            below = button;
        }

        // Above a low one stands the cabin's door, which would open unseen behind it.
        if (below is not null) below.navigation.up = below.Object;
        if (ground is null) return;
        ground.height = firstStep + step * (Count - 1) + 2 * groundMargin;
        ground.Object.LocalPosition = new Vector3(0, ground.height / 2 - groundMargin, 0);
    }
}
