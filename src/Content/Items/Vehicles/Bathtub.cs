/*
 * Builds a bathtub vehicle: the item with its effects on the rider, the figure drawn for it, and
 * its texts. Item passes Figure to Goods.Vehicle as a delegate, and Figure puts together tub, tap,
 * duck and bubbles before AddVehicleParts finishes the object. X runs forward, Y up and Z across.
 * The parts fit each other by plain numbers only, so moving the rim or the water means moving
 * foam, duck and bubbles as well.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>A bathtub to ride in, still bubbling, with a duck in front.</summary>
static class Bathtub
{
    static readonly Colour s_enamel = Colour.Hex("#FDFDFF"), s_outside = Colour.Hex("#4FC3C7"), s_brass = Colour.Hex("#FFC347"), s_foam = Colour.Hex("#EEF8FF"),
        s_water = Colour.Hex("#7CD6F2"), s_duck = Colour.Hex("#FFD93B"), s_beak = Colour.Hex("#FF7A2A");

    /// <summary>
    /// Does adds the speed bonus along with its stat line, but With adds the slower turning and
    /// takes no stat key. That is why the But step lists STAT_CLUMSY by hand; change the -45 and
    /// that line together.
    /// </summary>
    [Asset("Items/vehicle/bathtub")]
    static SceneObject Item() => Goods.Vehicle("Item_Vehicle_Bathtub", 1000, Figure).Does<Modifier_PlayerMaxSpeed>("STAT_SPEED", m => m.maxSpeedToAdd = 10)
        .With<Modifier_PlayerInputRotationSpeed>(m => (m.playerCategories, m.inputRotationSpeedToAdd) = ([Kinds.Vehicle], -45))
            .But(item => item.negativeStatLines = ["STAT_CLUMSY"]).Fits(nameof(NorthPole));

    static SceneObject Figure()
    {
        var tub = Make.Template("bathtub").Mesh(m =>
        {
            m.Limb(new(-0.1f, 0.22f, 0), new(-0.1f, 0.62f, 0), 0.95f, 1.28f, s_outside, 14, depth: 0.52f);
            m.Limb(new(-0.1f, 0.62f, 0), new(-0.1f, 1.02f, 0), 1.28f, 1.4f, s_outside, 14, depth: 0.52f);
            m.Limb(new(-0.1f, 1.02f, 0), new(-0.1f, 1.12f, 0), 1.5f, 1.5f, s_enamel, 14, depth: 0.54f);
            // The water ends at Y 1.14, just 0.02 above the rim's 1.12. Lowered to the rim's
            // height or below, it would vanish inside the enamel.
            m.Limb(new(-0.1f, 1.1f, 0), new(-0.1f, 1.14f, 0), 1.32f, 1.3f, s_water, 14, depth: 0.5f);

            // The tub's high end is at the back.
            m.Boulder(new(-1.24f, 1.12f, 0), new(0.3f, 0.42f, 0.62f), s_enamel, 1, 7, 10, 0);
            // Turning 2.4 radians per lump scatters the foam without random numbers, so the tub
            // looks the same each time. For i = 5 the angle is 12, which puts the lump at X 0.91
            // and Z -0.26, with size 0.17 + 1 * 0.05 = 0.22 and height 1.16 + 2 * 0.05 = 1.26.
            for (var i = 0; i < 13; i++)
            {
                var (sin, cos) = MathF.SinCos(i * 2.4f);
                var size = 0.17f + i % 4 * 0.05f;
                m.Boulder(new(0.22f + cos * 0.82f, 1.16f + i % 3 * 0.05f, sin * 0.48f), new(size, size * 0.9f, size), s_foam, i, 5, 7, 0);
            }

            // Feet of a lion who was somebody once.
            foreach (var x in (ReadOnlySpan<float>)[-0.86f, 0.66f])
                foreach (var side in (ReadOnlySpan<float>)[-0.4f, 0.4f])
                {
                    m.Limb(new(x, 0.4f, side), new(x + 0.06f, 0.12f, side * 1.15f), 0.13f, 0.08f, s_brass, 6);
                    m.Boulder(new(x + 0.1f, 0.08f, side * 1.15f), new(0.17f, 0.09f, 0.12f), s_brass, 2, 5, 7, 0);
                }
        });
        AddTap(tub);
        // The bow node holds the place on the water, so that the clip can move the duck around
        // zero. With the offset on the duck itself, the clip's position keys would pull it to the
        // middle of the tub.
        var bow = tub.Node("bow", new(1.2f, 1.14f, 0));
        bow.Node("duck", Vector3.Zero).Mesh(AddDuck);
        bow.Plays(new Clip("bob", 0.9f, loops: true).Move("duck", (0, Vector3.Zero), (0.45f, new(0, 0.06f, 0)), (0.9f, Vector3.Zero))
            .Turn("duck", (0, new Vector3(0, -10, -6)), (0.45f, new(0, 12, 8)), (0.9f, new(0, -10, -6))));
        tub.Particles("bubbles", new(-0.2f, 1.3f, 0), Bubbles);
        // The first point lies below the water's surface at 1.14, so the rider sits in the bath,
        // while the feet come out 0.1 above it.
        return tub.AddVehicleParts(new(-0.5f, 0.96f, 0), feet: new(0.72f, 1.24f, 0));

        static void AddTap(SceneObject tub) => tub.Node("tap", new(-1.36f, 1.44f, 0.2f))
            .Mesh(m => m.Curve(Vector3.Zero, new(0, 0.5f, 0), new(0.5f, 0.5f, 0), new(0.46f, 0.16f, 0), 0.07f, 0.06f, s_brass, 6));
    }

    static void AddDuck(FacetMesh m)
    {
        m.Boulder(new(0, 0.16f, 0), new(0.3f, 0.2f, 0.22f), s_duck, 1, 6, 9, 0);
        m.Limb(new(-0.2f, 0.2f, 0), new(-0.4f, 0.36f, 0), 0.13f, 0.02f, s_duck, 6);
        m.Boulder(new(0.16f, 0.46f, 0), new(0.19f, 0.19f, 0.18f), s_duck, 2, 6, 9, 0);
        m.Limb(new(0.3f, 0.44f, 0), new(0.48f, 0.41f, 0), 0.08f, 0.05f, s_beak, 6, depth: 1.3f);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Boulder(new(0.24f, 0.52f, side * 0.14f), new(0.04f, 0.05f, 0.04f), Palette.Dark, 1, 4, 6, 0);
    }

    static void Bubbles(ParticleSystem p)
    {
        p.shape = ParticleShape.Lump;
        // Even if each bubble lived the full 1.5 seconds, a rate of 8 would give 12 at once, which
        // stays under the limit of 14. Raise the limit along with the rate or the lifetime.
        p.rate = 8; p.maxParticles = 14; p.lifetime = (0.7f, 1.5f);
        p.size = (0.1f, 0.28f); p.scale = (0.3f, 1, 0);
        p.direction = new(-0.2f, 1, 0); p.spread = 35; p.speed = (1, 3); p.inheritVelocity = 0.6f; p.drag = 0.6f;
        (p.startColour, p.endColour) = (Colour.White, Colour.Hex("#BCEBFF")); p.box = new(1.6f, 0, 0.7f);
    }

    [Asset("Texts/vehicle_bathtub")]
    static TextTable Texts() => new("""
        ITEM_VEHICLE_BATHTUB_NAME | Splash Hit | Schaumschläger | Bain de foule | Bagno di folla | Baño de masas | 泡汤快艇
        ITEM_VEHICLE_BATHTUB_DESC | The water was warm at the top. | Oben war das Wasser noch warm. | En haut, l’eau était encore chaude. | In cima l’acqua era ancora calda. | Arriba el agua aún estaba caliente. | 在山顶时水还是热的。
        ITEM_VEHICLE_BATHTUB_FLAVOUR | Ask the duck. | Frag die Ente. | Demande au canard. | Chiedi alla papera. | Pregunta al pato. | 有事请问鸭子。
        """);
}
