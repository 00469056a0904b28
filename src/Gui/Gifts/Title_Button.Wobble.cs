namespace Vornhale.Gui;

// It cannot keep still while it has something for the player.
public sealed partial class Title_Button
{
    /// <summary>Seconds that it wobbles, and that it then rests.</summary>
    const float Turn = 1.5f, UsualWobble = 0.12f;

    const float MostLeft = 15, MostRight = -10;

    /// <summary>Seconds from one side to the other; 0 keeps it still.</summary>
    public float WobbleTime { get; set; }

    /// <summary>Lets a button of another screen call the player, or rest.</summary>
    public void Calls(bool hasAnything) => WobbleTime = hasAnything ? UsualWobble : 0;

    /// <summary>For the button of all parcels together: once they are taken, its picture lays down its ears.</summary>
    public void Sleeps(bool hasNothing) => GUIUtils.SetSprite(icon, hasNothing ? "icon_giftbag_asleep" : "icon_giftbag_" + m_type);

    protected override void OnFrame()
    {
        if ((videoAdContain is { ActiveSelf: true } ? videoIcon : icon) is not { } picture) return;
        if (WobbleTime > 0 && Time.RealNow % (2 * Turn) is < Turn and var time)
        {
            var share = time / WobbleTime % 2;
            picture.Object.LocalRotation = Rotations.AboutZ(MathUtils.Ease(MostLeft, MostRight, EaseKind.SineInOut, share > 1 ? 2 - share : share, 1));
        }
        else
        {
            picture.Object.LocalRotation = System.Numerics.Quaternion.Identity;
        }
    }
}
