/*
 * Assembles the rideable cart's template in code, along with its animation rules and three sounds.
 * Figure hangs the parts under one node, "all", whose mesh DrawTub draws. Wheels, lamp, saddle and
 * footrest are children of that node, so the clips from MakeRules carry them along by moving it
 * alone. The wheels turn separately, through Rolls. Parts, clips and sounds refer to one another
 * by name, so a renamed node or asset has to change in each string that mentions it.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>The minecart: a tub on four wheels, with a lamp. It faces along x; its origin is on the rails below it.</summary>
static class MinecartFigure
{
    /// <summary>
    /// Radius of the wheels and also the height of their axles, so that the rims just touch the
    /// rails at height 0. Rolls gets the same number, which keeps the drawn size and the rolling
    /// size equal.
    /// </summary>
    const float Wheel = 0.42f;

    static readonly Colour s_iron = Colour.Hex("#FFC24A"), s_dark = Colour.Hex("#34487A"), s_wood = Colour.Hex("#5686B4"), s_grain = Colour.Hex("#4A74A4");

    [Asset("Figures/minecart")]
    static SceneObject Figure()
    {
        var figure = Make.Template(Minecart.Name);
        var all = figure.Node("all", Vector3.Zero).Mesh(DrawTub);
        foreach (var (name, x) in (ReadOnlySpan<(string, float)>)[("front_wheels", 0.85f), ("rear_wheels", -0.85f)])
            all.Node(name, new(x, Wheel, 0)).Mesh(m =>
            {
                m.Limb(new(0, 0, -0.8f), new(0, 0, 0.8f), 0.1f, 0.1f, s_dark, 6);
                foreach (var side in (ReadOnlySpan<float>)[-0.78f, 0.78f])
                {
                    // The wheel ends 0.87 from the cart's middle. The spokes are centred at 0.78 *
                    // 1.13 = 0.88 and so stand out from its outer face.
                    m.Limb(new(0, 0, side - 0.09f), new(0, 0, side + 0.09f), Wheel, Wheel, s_dark, 12);

                    // Spokes, or nobody would see the wheel turn.
                    for (var i = 0; i < 3; i++) m.Box(new(0, 0, side * 1.13f), new(2 * Wheel - 0.14f, 0.13f, 0.05f), s_iron, i * MathF.PI / 3);
                }
            });

        // The lamp, in front of the tub, serves as the cart's head.
        var lamp = all.Node("head", new(1.72f, 1.5f, 0)).Mesh(m => m.Box(Vector3.Zero, new(0.34f, 0.46f, 0.36f), s_iron));
        lamp.Node("light", Vector3.Zero).Mesh(m => m.Limb(new(0.15f, 0, 0), new(0.32f, 0, 0), 0.21f, 0.18f, Colour.Hex("#FFF2B0"), 8), Make.Shining);
        all.Node("saddle", new(-0.25f, 1.5f, 0));
        all.Node("footrest", new(0.55f, 1.15f, 0));
        figure.AddMountParts(Minecart.Name, MakeRules(), "minecart_bell", "minecart_squeal");
        return figure.Rolls(Wheel, "front_wheels", "rear_wheels").With<EngineSounds>(roll =>
        {
            roll.audioSourceSettings = AssetStore.Load<AudioSourceSettings>("Sounds/settings_rider");
            // The clacks in this loop are 0.3 s apart; at the highest pitch, 1.25, they come every
            // 0.24 s.
            roll.groundLoopSound = SoundTemplates.Load("minecart_roll");
            (roll.groundPitchMin, roll.groundPitchMax, roll.groundVolumeMin, roll.groundVolumeMax) = (1, 1.25f, 0.15f, 0.9f);
        });
    }

    static void DrawTub(FacetMesh m)
    {
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            for (var k = 0; k < 3; k++)
            {
                // Each board starts as wide as the one below it ends (half widths 1.2 to 1.34,
                // then 1.34 to 1.48), so the ends slope in one line. Boards are 0.41 high but 0.42
                // apart, which leaves a thin gap between them.
                float low = 0.8f + k * 0.42f, high = low + 0.41f, below = 1.2f + k * 0.14f, above = below + 0.14f;
                m.Prism([new(-below, low), new(below, low), new(above, high), new(-above, high)], 0.14f, k % 2 == 0 ? s_wood : s_grain, side * 0.95f);
            }
            foreach (var x in (ReadOnlySpan<float>)[-1, 1])
            {
                m.Prism([new(x * 1.02f, 0.76f), new(x * 1.24f, 0.76f), new(x * 1.68f, 2.08f), new(x * 1.46f, 2.08f)], 0.1f, s_iron, side * 1.05f);
                // The rivets move 0.15 outwards for each 0.42 upwards, to stay on the slanting
                // strap.
                for (var k = 0; k < 3; k++) m.Boulder(new(x * (1.16f + k * 0.15f), 0.97f + k * 0.42f, side * 1.11f), new(0.06f), s_dark, 1, 4, 6, 0);
            }
            m.Box(new(0, 2.08f, side * 0.97f), new(3.34f, 0.15f, 0.24f), s_iron);
            // An end wall is two sheets, this one facing out and the next facing in. The gap
            // between them is open at the top until the rim, from 1.51 to 1.73, covers it.
            m.Quad(new(side * 1.18f, 0.78f, -0.92f), new(side * 1.18f, 0.78f, 0.92f), new(side * 1.62f, 2.06f, 0.92f), new(side * 1.62f, 2.06f, -0.92f),
                s_grain, new(side, 0, 0));
            m.Quad(new(side * 1.1f, 0.78f, -0.92f), new(side * 1.1f, 0.78f, 0.92f), new(side * 1.52f, 2.06f, 0.92f), new(side * 1.52f, 2.06f, -0.92f), s_dark,
                new(-side, 0, 0));
            m.Box(new(side * 1.62f, 2.08f, 0), new(0.22f, 0.17f, 2.05f), s_iron);
        }
        m.Box(new(0, 0.74f, 0), new(2.35f, 0.16f, 1.7f), s_dark);
    }

    static AnimatorRules MakeRules()
    {
        var roll = new Clip("roll", 0.3f, loops: true).Move("all", (0, Vector3.Zero), (0.1f, new(0, 0.06f, 0)), (0.2f, new(0, 0.02f, 0)), (0.3f, Vector3.Zero));
        // A full turn ends in the direction it began, so the blend back to "roll" has no swing to
        // undo.
        var spin = new Clip("trick", 0.6f).Ease(EaseKind.SineInOut).Turn("all", (0, Vector3.Zero), (0.6f, new(0, 360, 0)));

        // Wheels dug in, nose down.
        var stuck = new Clip("stuck", 1).Turn("all", 0, 0, -9).Move("all", 0, -0.3f);
        // No transition leads out of "stuck", whereas "trick" lasts as long as its flag is set.
        return new AnimatorRules(Minecart.Name).Parameter("speed").Parameter("rotation").State("roll", roll).State("trick", spin).State("stuck", stuck)
            .Go(null, "stuck", "stopped", 0.1f).Go("roll", "trick", "trick", 0.05f).Go("trick", "roll", "!trick", 0.1f);
    }

    /// <summary>Iron on iron, and the steady clack of joints in the rails.</summary>
    [Asset("Sounds/minecart_roll")]
    static Sound Roll() => Track.Cook("minecart_roll", 1.2f, -21, t =>
    {
        // The noise lasts 1.5 s: the loop's 1.2 s and the 0.3 s of its seam. The fifth clack, at
        // 1.2 s, falls where the loop starts over with its first, so the beat stays even.
        t.Noise(0, 1.5f, 220, 220, 0.4f, 0.5f, 0, 0, 0.3f).Noise(0, 1.5f, 2100, 2100, 0.07f, 0.7f, 0, 0, 0.5f);
        for (var i = 0; i < 5; i++)
            foreach (var second in (ReadOnlySpan<float>)[0, 0.09f])
                t.Tone(i * 0.3f + second, 0.08f, 190, 110, 0.5f, Wave.Triangle, 0.002f, 6).Note(i * 0.3f + second, 0.1f, 1150, 0.08f, Wave.Bell, 0.001f, 8);
    }, seam: 0.3f);

    [Asset("Sounds/minecart_bell")]
    static Sound Bell() => Track.Cook("minecart_bell", 1.1f, -18, t => t.Note(0, 0.8f, 1320, 0.4f, Wave.Bell, 0.001f, 4)
        .Note(0.2f, 0.9f, 1320, 0.35f, Wave.Bell, 0.001f, 4));

    /// <summary>
    /// Two falling tones keep nearly the same interval (2300 to 1710, 1500 to 1120) but tremble
    /// differently, which makes the squeal rough.
    /// </summary>
    [Asset("Sounds/minecart_squeal")]
    static Sound Squeal() => Track.Cook("minecart_squeal", 0.8f, -18, t => t.Tone(0, 0.6f, 2300, 1500, 0.16f, Wave.Saw, 0.02f, 1, tremble: 0.03f)
        .Tone(0, 0.7f, 1710, 1120, 0.16f, Wave.Saw, 0.02f, 1, tremble: 0.05f).Noise(0.3f, 0.5f, 700, 260, 0.5f, 0.3f, 0.03f, 3));
}
