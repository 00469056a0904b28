/*
 * Defines a costume without modifier or challenge, and draws a whole character for it: face, hair,
 * cap, poncho and braids. The constructor gives Costume its colours, and the overrides then build
 * the parts that stay still. Complete hangs the two braids on the head as objects of their own, so
 * that they can swing, and has Braid draw each of them. Braid is static and works from its
 * arguments and the static colours, so it needs no MossPoncho to be called.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>A girl with braids, in a poncho as warm as three sheep.</summary>
sealed class MossPoncho : Costume
{
    [Asset("Items/costume/poncho")]
    static SceneObject Item() => Goods.Costume<MossPoncho>("Item_Costume_Poncho", 0, "costume_poncho");

    [Asset("Common/Textures/costume_poncho")]
    static Texture Portrait() => Goods.Portrait<MossPoncho>();

    /// <summary>
    /// The columns go by position: key, English, German, French, Italian, Spanish, Chinese. A name
    /// that stays the same must still be repeated in each.
    /// </summary>
    [Asset("Texts/costume_poncho")]
    static TextTable Texts() => new("""
        ITEM_COSTUME_PONCHO_NAME | Moss | Moss | Moss | Moss | Moss | 小苔
        ITEM_COSTUME_PONCHO_DESC | Grows on you. | Man wächst hinein. Das Moos auch. | On s’y attache. La mousse aussi. | Ti ci attacchi. Come il muschio. | Le tomas cariño. El musgo a ti también. | 穿久了会长在身上。
        ITEM_COSTUME_PONCHO_FLAVOUR | The braids steer. The rest follows. | Gelenkt wird mit den Zöpfen. | Ce sont les tresses qui conduisent. | A guidare sono le trecce. | Las trenzas conducen. | 方向全靠辫子。
        """);

    static readonly Colour s_moss = Colour.Hex("#4E9A5C"), s_dark = Colour.Hex("#2F6B52"), s_rust = Colour.Hex("#E2733C"), s_cream = Colour.Hex("#FFE9BE"),
        s_hair = Colour.Hex("#D9703A"), s_hairShade = Colour.Hex("#B5522C");

    public MossPoncho()
    {
        (coat, coatShade, stripe, trousers) = (s_moss, s_cream, s_rust, Colour.Hex("#6E4A63"));
        (gloves, boots, buckles, hair) = (s_rust, Colour.Hex("#7A4632"), s_cream, s_hair);
    }

    /// <summary>
    /// The property shares its name with its type. C# allows this, and takes Voice.Bright as the
    /// member of the type.
    /// </summary>
    public override Voice Voice => Voice.Bright;

    /// <summary>A tent with a fringe.</summary>
    public override void Torso(FacetMesh m)
    {
        // Each entry gives the height at which a band starts, and its colour. The last one just
        // closes the top, so its colour is not drawn. Heights must rise from entry to entry.
        ReadOnlySpan<(float Height, Colour Colour)> bands = [(0, s_dark), (0.14f, s_cream), (0.24f, s_moss), (0.5f, s_rust), (0.62f, s_moss), (1.06f, s_moss)];
        // Six entries make five bands. The first runs from y 0 to 0.14 in s_dark, narrowing from
        // 0.88 to about 0.81, and the next begins with that same width, so the slope has no steps.
        for (var i = 1; i < bands.Length; i++)
            m.Limb(new(0, bands[i - 1].Height, 0), new(0, bands[i].Height, 0), Width(bands[i - 1].Height), Width(bands[i].Height), bands[i - 1].Colour, 12);
        for (var i = 0; i < 12; i++)
        {
            // The half step puts the tassels at 15°, 45°, 75° and so on. They start at a radius of
            // 0.8, inside the hem, and swing out to 0.9 below it.
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / 12);
            m.Limb(new(cos * 0.8f, 0.03f, sin * 0.8f), new(cos * 0.9f, -0.2f, sin * 0.9f), 0.1f, 0.02f, s_cream, 5);
        }

        // The one source of the tent's slope: 0.88 at the hem, about 0.37 at the neck.
        static float Width(float height) => 0.88f - height * 0.48f;
    }

    /// <summary>The poncho hangs over the arm.</summary>
    public override void UpperArm(FacetMesh m, int side) => m.Limb(new(0, 0.14f, 0), new(0, -0.44f, 0), 0.2f, 0.33f, s_moss, 9);

    public override void Face(FacetMesh m)
    {
        // Nothing is taken from the base method, so eyes and nose have to be drawn here too. The
        // face's front is at x 0.68; the hair is as long but sits further back and ends at 0.5, so
        // it leaves the face free.
        m.Boulder(new(0.1f, 0.5f, 0), new(0.58f, 0.54f, 0.56f), skin, 1, 8, 11, 0);
        m.Boulder(new(0.67f, 0.4f, 0), new(0.07f, 0.06f, 0.07f), nose, 1, 4, 6, 0);
        foreach (var side in Sides) m.Boulder(new(0.56f, 0.34f, side * 0.28f), new(0.07f, 0.07f, 0.1f), Colour.Hex("#F58F7A"), 1, 4, 7, 0);
        AddEyes(m, Palette.Dark);

        // Hair at the back, and a fringe that was cut without a mirror.
        m.Boulder(new(-0.08f, 0.56f, 0), new(0.58f, 0.54f, 0.6f), s_hair, 2, 7, 11, 0);
        // Each lock starts at 0.8 of its value in z and ends at 1.15, so the fringe fans out: -0.3
        // runs from -0.24 to -0.345.
        foreach (var lock_ in (ReadOnlySpan<float>)[-0.3f, -0.1f, 0.12f, 0.32f])
            m.Limb(new(0.36f, 0.94f, lock_ * 0.8f), new(0.62f, 0.72f, lock_ * 1.15f), 0.15f, 0.05f, s_hair, 5);
    }

    /// <summary>A cap with ear flaps, and a bobble on top.</summary>
    public override void Hat(FacetMesh m)
    {
        var wool = Colour.Hex("#F2B23E");
        m.Boulder(new(-0.02f, 0.82f, 0), new(0.64f, 0.46f, 0.64f), wool, 1, 8, 11, 0);
        m.Ring(new(-0.02f, 0.84f, 0), 0.66f, 0.62f, 0.14f, s_cream, 12);
        foreach (var side in Sides) m.Limb(new(-0.05f, 0.76f, side * 0.56f), new(-0.02f, 0.32f, side * 0.62f), 0.23f, 0.1f, wool, 7);
        // The stalk starts below the cap's top at 1.28 and ends inside the bobble, whose underside
        // is at 1.29.
        m.Limb(new(-0.04f, 1.2f, 0), new(-0.06f, 1.36f, 0), 0.08f, 0.12f, s_rust, 6);
        m.Boulder(new(-0.06f, 1.44f, 0), new(0.17f, 0.15f, 0.17f), s_rust, 4, 5, 7, 0.2f);
    }

    public override float? HatOpening => 0.3f;

    public override void Complete(SceneObject figure)
    {
        foreach (var side in Sides)
        {
            Hang(figure, "head", new(-0.22f, 0.3f, side * 0.5f), m =>
            {
                // Back, a little down, and slightly outwards. Each round of the loop has its own
                // side, so each braid keeps the right one. If Hang returns null, the motion is not
                // added.
                Braid(m, new(-0.06f, -0.02f, 0), Vector3.Normalize(new(-1, -0.5f, side * 0.14f)));
            }, new(0, 9, side * 11), 0.56f)?.With<SecondaryRotationMotion>(braid => (braid.rotationLimit, braid.hangsBelow, braid.hangingAngle) = (80, 2.5f, 35));
        }
    }

    /// <summary>A plait of 1.2, with a bow at its end.</summary>
    /// <param name="along">The direction in which it hangs.</param>
    internal static void Braid(FacetMesh m, Vector3 from, Vector3 along)
    {
        // At right angles to the braid, with no part in z. The braid must not run straight along
        // z: the vector would be zero, and normalizing it gives NaN. Braid also counts on a
        // unit-length direction, as it multiplies it by distances.
        var aside = Vector3.Normalize(new Vector3(-along.Y, along.X, 0));
        for (var i = 0; i < 9; i++)
        {
            // Strands from the left and the right, one over the other.
            var (to, thin, colour) = (i % 2 == 0 ? aside : -aside, 1 - i * 0.035f, i % 2 == 0 ? s_hair : s_hairShade);
            // Strands start 0.1 apart but are 0.24 long, so they overlap. Each crosses the middle:
            // the first goes from 0.16 on its own side to 0.02 on the other. By the ninth, thin is
            // down to 0.72.
            Vector3 top = from + along * i * 0.1f + to * 0.16f * thin, middle = top + along * 0.1f - to * 0.03f, low = top + along * 0.24f - to * 0.18f;
            m.Limb(top, middle, 0.05f, 0.12f * thin, colour, 7);
            m.Limb(middle, low, 0.12f * thin, 0.05f, colour, 7);
        }
        // The last strand ends at 1.04, so the bow at 0.98 hides where it stops. The tuft below
        // goes on to 1.22.
        var end = from + along * 0.98f;
        m.Limb(end, end + along * 0.24f, 0.07f, 0.15f, s_hair, 6);
        m.Boulder(end, new(0.11f), s_moss, 1, 5, 7, 0);
        foreach (var side in Sides) m.Limb(end, end + aside * side * 0.34f, 0.04f, 0.17f, s_moss, 5);
    }
}
