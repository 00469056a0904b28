namespace Vornhale.Gui;

// The button cannot keep still while it has something for the player.
public sealed partial class Title_Button
{
    /// <summary>Turn: seconds for which the button wobbles, and for which it then rests. UsualWobble: the usual <see cref="WobbleTime"/>.</summary>
    const float Turn = 1.5f, UsualWobble = 0.12f;

    const float MostLeft = 15, MostRight = -10;

    /// <summary>Seconds that a wobble takes from one side to the other; 0 keeps the button still.</summary>
    public float WobbleTime { get; set; }

    /// <summary>Makes the button wobble if it has anything for the player, and rest otherwise. For buttons outside the gift row.</summary>
    public void Calls(bool hasAnything) => WobbleTime = hasAnything ? UsualWobble : 0;

    /// <summary>For the button of the gift list: when there is nothing to take, the parcel on it sleeps with its ears down.</summary>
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
