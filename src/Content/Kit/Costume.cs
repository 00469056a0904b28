using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>
/// What the rider wears, described once for all his figures, his icon and his portrait. This one is the plain jacket: a costume sets other colours and
/// overrides the parts that look different. Each part is drawn at its own joint; he looks along x, and his limbs hang straight down.
/// </summary>
class Costume
{
    protected Colour coat = Coat, coatShade = CoatShade, stripe = Cream, trousers = Trousers, gloves = Trousers, boots = Dark, buckles = Sun;
    protected Colour skin = Skin, nose = Colour.Hex("#F29E7C"), hair = WoodDark, strap = Dark, glasses = Glass, glint = Colour.Hex("#FFE6B0"), bobble = Cream;

    /// <summary>What his grunts, yelps and mumbles sound like in this costume.</summary>
    public virtual Voice Voice => Voice.Warm;

    /// <summary>-1 is the side of the viewer, 1 the far one.</summary>
    protected static ReadOnlySpan<int> Sides => [-1, 1];

    /// <summary>Drawn from the waist up. The neck is 1.04 above the waist.</summary>
    public virtual void Torso(FacetMesh m)
    {
        m.Limb(new(0, 0.08f, 0), new(0.03f, 0.62f, 0), 0.49f, 0.54f, coat, 10);
        m.Limb(new(0.03f, 0.62f, 0), new(0.02f, 1.04f, 0), 0.54f, 0.38f, coat, 10);
        m.Limb(new(0, 0.06f, 0), new(0, 0.2f, 0), 0.53f, 0.55f, coatShade, 10);
        m.Limb(new(0.01f, 0.46f, 0), new(0.015f, 0.58f, 0), 0.56f, 0.57f, stripe, 10);
    }

    /// <summary>The head has its middle at (0.1, 0.5) and a radius of 0.56.</summary>
    public virtual void Face(FacetMesh m)
    {
        m.Boulder(new(0.1f, 0.5f, 0), new(0.58f, 0.54f, 0.56f), skin, 1, 8, 11, 0);
        m.Boulder(new(0.66f, 0.38f, 0), new(0.11f, 0.1f, 0.11f), nose, 1, 4, 6, 0);
        Eyes(m);
    }

    /// <summary>Goggles: a strap around the hat, a frame, and glass that catches the sun.</summary>
    protected virtual void Eyes(FacetMesh m)
    {
        m.Ring(new(0.04f, 0.66f, 0), 0.67f, 0.655f, 0.17f, strap, 12);
        m.Limb(new(0.26f, 0.66f, 0), new(0.46f, 0.65f, 0), 0.29f, 0.3f, strap, 10, depth: 2);
        m.Limb(new(0.4f, 0.65f, 0), new(0.74f, 0.63f, 0), 0.28f, 0.21f, glasses, 10, depth: 1.95f);
        foreach (var side in Sides) m.Box(new(0.66f, 0.73f, side * 0.22f), new(0.18f, 0.06f, 0.22f), glint);
    }

    /// <summary>The hat sits high and reaches down behind. He loses it in avalanches and in lava.</summary>
    public virtual void Hat(FacetMesh m)
    {
        m.Boulder(new(0.02f, 0.72f, 0), new(0.66f, 0.5f, 0.64f), coat, 1, 8, 11, 0);
        m.Boulder(new(-0.12f, 0.5f, 0), new(0.54f, 0.46f, 0.6f), coat, 2, 7, 11, 0);
        foreach (var side in Sides) m.Limb(new(0, 0.46f, side * 0.5f), new(0, 0.46f, side * 0.66f), 0.21f, 0.18f, coatShade, 8);
        m.Boulder(new(-0.06f, 1.34f, 0), new(0.22f, 0.22f, 0.22f), bobble, 4, 5, 7, 0.14f);
    }

    /// <summary>Height of the lower edge of his hat, which shows its dark inside once he has lost it. Null if it has none.</summary>
    public virtual float? HatOpening => 0;

    /// <summary>Shows when the hat is gone.</summary>
    public virtual void Hair(FacetMesh m)
    {
        foreach (var tuft in (ReadOnlySpan<float>)[-0.5f, 0, 0.5f])
            m.Limb(new(0, 0.95f, 0), new(-0.2f + tuft * 0.6f, 1.42f, tuft * 0.5f), 0.1f, 0.02f, hair, 5);
    }

    /// <summary>Hangs from the shoulder, and is 0.5 long.</summary>
    public virtual void UpperArm(FacetMesh m, int side)
    {
        m.Boulder(Vector3.Zero, new(0.24f, 0.24f, 0.22f), coat, 1, 5, 8, 0);
        m.Limb(Vector3.Zero, new(0, -0.52f, 0), 0.21f, 0.18f, coat, 8);
    }

    /// <summary>Hangs from the elbow. The hand is 0.56 below it.</summary>
    public virtual void Forearm(FacetMesh m, int side)
    {
        m.Boulder(Vector3.Zero, new(0.19f, 0.19f, 0.19f), coatShade, 1, 5, 8, 0);
        m.Limb(Vector3.Zero, new(0, -0.44f, 0), 0.18f, 0.16f, coatShade, 8);
        m.Limb(new(0, -0.38f, 0), new(0, -0.48f, 0), 0.2f, 0.2f, stripe, 8);
    }

    public virtual void Hand(FacetMesh m, int side) => m.Boulder(Vector3.Zero, new(0.2f, 0.2f, 0.17f), gloves, 2, 5, 7, 0);

    public virtual void Hips(FacetMesh m) => m.Boulder(new(0, 0.02f, 0), new(0.42f, 0.32f, 0.46f), trousers, 1, 5, 9, 0);

    /// <summary>0.72 long, as the shin is.</summary>
    public virtual void Thigh(FacetMesh m, int side)
    {
        m.Limb(new(0, 0.05f, 0), new(0, -0.72f, 0), 0.31f, 0.25f, trousers, 8);
        m.Boulder(new(0, -0.72f, 0), new(0.25f, 0.25f, 0.25f), trousers, 1, 5, 8, 0);
    }

    public virtual void Shin(FacetMesh m, int side) => m.Limb(Vector3.Zero, new(0, -0.72f, 0), 0.24f, 0.2f, trousers, 8);

    /// <summary>The sole is at a height of 0.09, and the shin ends at 0.42.</summary>
    public virtual void Boot(FacetMesh m, int side)
    {
        m.Box(new(0.04f, 0.22f, 0), new(0.66f, 0.26f, 0.32f), boots);
        m.Limb(new(-0.04f, 0.24f, 0), new(0, 0.56f, 0), 0.21f, 0.23f, boots, 7);
        m.Box(new(0.1f, 0.37f, 0), new(0.3f, 0.07f, 0.36f), buckles);
    }

    /// <summary>
    /// Called for each figure once it is built, and for the bust in icons and portraits. Adds what <see cref="Hang">hangs loose</see>, moves by itself, shines
    /// or speaks. The joints are called head, torso, hips, arm_l, elbow_l, hand_l, thigh_l, shin_l, and so on; some figures lack a few.
    /// </summary>
    public virtual void Complete(SceneObject figure) { }

    /// <summary>The joint of his hat: what hangs there goes with the hat when he loses it.</summary>
    protected const string Crown = "crown";

    /// <summary>Hangs a part on a joint, if the figure has that joint.</summary>
    /// <param name="swing">Degrees by which it flaps to either side.</param>
    /// <param name="beat">Seconds that one flap takes.</param>
    protected static SceneObject? Hang(SceneObject figure, string joint, Vector3 at, Action<FacetMesh> draw, Vector3 swing = default, float beat = 0.5f,
        Material? material = null)
    {
        var parent = joint == Crown ? figure.FindBelow("helmet") ?? figure.FindBelow("head") : figure.FindBelow(joint);
        if (parent is null) return null;
        var part = parent.Node("part", at);
        if (swing == default) return part.Mesh(draw, material);
        part.Node("loose", Vector3.Zero).Mesh(draw, material);
        return part.Plays(new Clip("swing", beat, loops: true).Turn("loose", (0, -swing), (beat / 2, swing), (beat, -swing)));
    }

    /// <summary>Open eyes, for anyone who needs no goggles.</summary>
    protected static void AddEyes(FacetMesh m, Colour colour, float size = 1)
    {
        foreach (var side in Sides)
        {
            m.Boulder(new(0.62f, 0.56f, side * 0.23f), new Vector3(0.08f, 0.13f, 0.09f) * size, colour, 1, 6, 8, 0);
            m.Boulder(new(0.62f + 0.07f * size, 0.56f + 0.05f * size, side * 0.21f), new Vector3(0.03f, 0.035f, 0.035f) * size, Colour.White, 1, 4, 6, 0);
        }
    }
}
