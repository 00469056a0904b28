/*
 * Builds the hen in the forms the game needs: running free, seated on a back, and as the bare
 * figure that both share. Figure makes the joints first and then two clips that move them by name,
 * and AddPassengerParts adds the tumbling and sleeping states, the rules between them and the
 * voice. That voice is loaded as Name plus "_joy" or "_woe", which is why the two sounds at the
 * end are named as they are.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>A hen that runs along the slope and hops onto backs.</summary>
static class Hen
{
    const string Name = "hen";
    /// <summary>
    /// Alone enlarges this by 1.35, to 0.7425, until she hops on; both sizes are then multiplied by
    /// the common figure scale where that applies.
    /// </summary>
    const float Size = 0.55f;

    static readonly Colour s_feathers = Colour.Hex("#FFF0DC"), s_shade = Colour.Hex("#E8B88C"), s_beak = Colour.Hex("#FFB02E");

    [Asset("Creatures/hen")]
    static SceneObject Alone() => Passengers.Alone(Name, "Figures/hen", Name, Size);

    [Asset("Attachments/hen")]
    static SceneObject Aboard() => Passengers.Aboard(Name, "Figures/hen", Name, Size, isUpright: true);

    /// <summary>
    /// Passengers.All collects the categories from the rows under "Stunts/", so this row also puts
    /// the hen on the list of those a seat accepts.
    /// </summary>
    [Asset("Stunts/attach_hen")]
    static Stunt_Attach.AttachmentDescriptor Hopped() => Passengers.Hop(Name);

    [Asset("Texts/hen")]
    static TextTable Words() => new("""
        STUNT_ATTACH_HEN | Free range! | Freilandhaltung! | Élevée en plein air ! | Ruspante! | ¡Gallina de corral! | 散养母鸡！
        """);

    [Asset("Figures/hen")]
    static SceneObject Figure()
    {
        var figure = Make.Template(Name);
        var all = figure.Node("all", new(0, 0.95f, 0)).Mesh(m =>
        {
            m.Boulder(Vector3.Zero, new(0.85f, 0.62f, 0.58f), s_feathers, 1, 7, 10, 0.02f);
            // Tail feathers fan upwards and lean to alternate sides: the first tip is at (-1.3,
            // 0.35, -0.15), the last at (-0.82, 1.16, 0.15).
            for (var i = 0; i < 4; i++)
                m.Limb(new(-0.6f, 0.1f + i * 0.06f, 0), new(-1.3f + i * 0.16f, 0.35f + i * 0.27f, (i % 2 - 0.5f) * 0.3f), 0.2f, 0.08f, i % 2 == 0 ? s_shade
                    : s_feathers, 5);
        });
        all.Node("head", new(0.55f, 0.3f, 0)).Mesh(m =>
        {
            m.Limb(Vector3.Zero, new(0.22f, 0.55f, 0), 0.4f, 0.28f, s_feathers, 8);
            m.Boulder(new(0.26f, 0.68f, 0), new(0.34f, 0.32f, 0.32f), s_feathers, 2, 6, 9, 0);
            m.Limb(new(0.5f, 0.66f, 0), new(0.88f, 0.58f, 0), 0.14f, 0.01f, s_beak, 5);
            // The comb has its highest point in the middle, as the distance from i = 1 lowers the
            // outer two from 1.02 to 0.96.
            for (var i = 0; i < 3; i++) m.Boulder(new(0.08f + i * 0.18f, 1.02f - MathF.Abs(i - 1) * 0.06f, 0), new(0.13f, 0.19f, 0.09f), Coat, i, 5, 7, 0);
            m.Boulder(new(0.52f, 0.42f, 0), new(0.1f, 0.17f, 0.1f), Coat, 1, 5, 7, 0);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Boulder(new(0.4f, 0.74f, side * 0.26f), new(0.09f, 0.1f, 0.07f), Dark, 1, 5, 7, 0);
        });
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The clips below address these joints as "wing_l", "leg_r" and so on, so the endings
            // must match theirs.
            var end = side < 0 ? "l" : "r";
            all.Node("wing_" + end, new(0.25f, 0.15f, side * 0.5f))
                .Mesh(m => m.Limb(Vector3.Zero, new(-0.9f, -0.1f, side * 0.12f), 0.36f, 0.1f, s_shade, 6, depth: 0.5f));
            all.Node("leg_" + end, new(0, -0.45f, side * 0.22f)).Mesh(m =>
            {
                m.Limb(Vector3.Zero, new(0, -0.44f, 0), 0.08f, 0.06f, s_beak, 5);
                m.Limb(new(-0.1f, -0.47f, 0), new(0.28f, -0.47f, 0), 0.07f, 0.05f, s_beak, 5);
            });
        }

        // Running, with her head always a moment late.
        var run = new Clip("run", 0.3f, loops: true).Turn("all", (0, -6), (0.15f, -12), (0.3f, -6))
            .Move("head", (0, Vector3.Zero), (0.1f, new(0.2f, 0, 0)), (0.3f, Vector3.Zero)).Turn("leg_l", (0, 52), (0.15f, -52), (0.3f, 52))
            .Turn("leg_r", (0, -52), (0.15f, 52), (0.3f, -52))
            .Turn("wing_l", (0, new(-20, 0, 0)), (0.15f, new(-60, 0, 0)), (0.3f, new(-20, 0, 0)))
                .Turn("wing_r", (0, new(20, 0, 0)), (0.15f, new(60, 0, 0)), (0.3f, new(20, 0, 0)));
        // She is lowered by 0.35 with her legs folded, as her figure stands on its feet and not on
        // its belly. The wings mirror each other, so they need opposite signs to lift together.
        var aboard = new Clip("aboard", 0.9f, loops: true).Turn("all", 14).Move("all", 0, -0.35f).Turn("leg_l", 60).Turn("leg_r", 60)
            .Turn("head", (0, new(0, 0, 0)), (0.1f, new(0, 50, 8)), (0.45f, new(0, 50, 8)), (0.55f, new(0, -30, 0)), (0.9f, Vector3.Zero))
            .Turn("wing_l", (0, new(-30, 0, 0)), (0.45f, new(-50, 0, 0)), (0.9f, new(-30, 0, 0)))
                .Turn("wing_r", (0, new(30, 0, 0)), (0.45f, new(50, 0, 0)), (0.9f, new(30, 0, 0)));
        return figure.AddPassengerParts(Name, run, aboard);
    }

    [Asset("Sounds/hen_joy")]
    static Sound Joy() => Track.Cook("hen_joy", 0.75f, -19, t =>
    {
        // Three equal clucks, the last over at 0.32, then a longer one that climbs to 900.
        for (var i = 0; i < 3; i++) t.Tone(i * 0.12f, 0.08f, 480, 560, 0.25f, Wave.Square, 0.01f, 4);
        t.Tone(0.38f, 0.32f, 560, 900, 0.3f, Wave.Square, 0.02f, 2, tremble: 0.02f);
    });

    [Asset("Sounds/hen_woe")]
    static Sound Woe() => Track.Cook("hen_woe", 0.6f, -19, t =>
    {
        // Each cluck falls, and starts 120 below the one before: 980 to 700 at first, 620 to 400
        // at last.
        for (var i = 0; i < 4; i++) t.Tone(i * 0.13f, 0.12f, 980 - i * 120, 700 - i * 100, 0.3f, Wave.Square, 0.01f, 3);
    });
}
