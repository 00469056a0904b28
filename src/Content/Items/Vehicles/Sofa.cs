/*
 * Builds a ridable sofa and the texts for it. Item hands Figure to Goods.Vehicle as the builder of
 * the model, then adds a jump bonus, a line for the stats and a modifier for each spare seat.
 * Figure puts the upholstery into one mesh, hangs two animated springs on nodes of their own, and
 * finishes with the points where the rider belongs. Texts supplies the names under the item's id
 * in capitals, and the wording of the extra stat line.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>A sofa to ride on, with room for two beside the rider. It slides sideways, the way it has always stood.</summary>
static class Sofa
{
    static readonly Colour s_velvet = Colour.Hex("#7A52C8"), s_shade = Colour.Hex("#5B3AA0"), s_cushion = Colour.Hex("#FFB84A"), s_pink = Colour.Hex("#FF7F9E"),
        s_wood = Colour.Hex("#7A4632"), s_coil = Colour.Hex("#DDE6F8");

    [Asset("Items/vehicle/sofa")]
    static SceneObject Item()
    {
        // The spread keeps the stat lines that are there already and puts STAT_SEATS last. Its
        // wording is fixed in Texts as three seats, so it does not follow a change to
        // Vehicle.SpareSeats.
        var item = Goods.Vehicle("Item_Vehicle_Sofa", 1600, Figure).Does<Modifier_PlayerJump>("STAT_JUMP", m => m.jumpImpulseToAdd = 6)
            .But(sofa => sofa.statLines = [.. sofa.statLines, "STAT_SEATS"]);
        // Each seat gets a modifier of its own, and the tuple sets both of its fields in one
        // expression.
        foreach (var seat in Vehicle.SpareSeats) item.With<Modifier_PlayerAttachNode>(m => (m.playerCategories, m.attachNodeName) = ([Kinds.Vehicle], seat));
        return item;
    }

    static SceneObject Figure()
    {
        var sofa = Make.Template("sofa").Mesh(m =>
        {
            m.Box(new(0, 0.5f, 0), new(3, 0.42f, 1.1f), s_shade);
            // The cushions stand at x = -0.92, 0 and 0.92. With a width of 0.88 that leaves a gap
            // of 0.04 between neighbours, and the middle one has the darker velvet.
            for (var i = -1; i <= 1; i++) m.Box(new(i * 0.92f, 0.78f, -0.08f), new(0.88f, 0.22f, 0.98f), i == 0 ? s_velvet : Colour.Hex("#8A63D6"));

            // The back is on the far side, and has buttons.
            m.Box(new(0, 1.24f, 0.52f), new(2.9f, 1.24f, 0.32f), s_velvet);
            m.Limb(new(-1.45f, 1.86f, 0.52f), new(1.45f, 1.86f, 0.52f), 0.2f, 0.2f, s_shade, 8);
            // Seven buttons run from x = -1.2 to 1.2, in zigzag: even ones at a height of 1.2, odd
            // ones at 1.5. The front of the back is at z = 0.52 - 0.16 = 0.36, so at 0.35 they
            // stick out of it.
            for (var i = 0; i < 7; i++) m.Boulder(new(-1.2f + i * 0.4f, 1.2f + i % 2 * 0.3f, 0.35f), new(0.055f, 0.055f, 0.03f), s_cushion, 1, 4, 6, 0);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                m.Box(new(side * 1.52f, 0.78f, 0), new(0.3f, 0.72f, 1.14f), s_velvet);
                m.Limb(new(side * 1.52f, 1.16f, -0.62f), new(side * 1.52f, 1.16f, 0.58f), 0.23f, 0.23f, s_shade, 9);
                foreach (var z in (ReadOnlySpan<float>)[-0.44f, 0.44f])
                    m.Limb(new(side * 1.4f, 0.32f, z), new(side * 1.46f, 0.02f, z), 0.09f, 0.06f, s_wood, 6);
            }

            // A cushion, a remote control, a sock.
            m.Box(new(-1.12f, 1.12f, 0.2f), new(0.5f, 0.5f, 0.2f), s_pink, 0.5f);
            m.Box(new(1.5f, 1.42f, -0.2f), new(0.34f, 0.07f, 0.13f), Palette.Dark, 0.1f);
            m.Limb(new(0.72f, 0.72f, -0.56f), new(0.66f, 0.4f, -0.62f), 0.09f, 0.07f, s_cushion, 6);
            // The foot of the sock starts at the very point where its leg ends, so that the two
            // limbs join.
            m.Limb(new(0.66f, 0.4f, -0.62f), new(0.84f, 0.34f, -0.62f), 0.08f, 0.06f, s_cushion, 6);
        });

        // Two springs have come through.
        foreach (var x in (ReadOnlySpan<float>)[1.02f, -1.3f])
        {
            // The cushions end at 0.78 + 0.11 = 0.89, so a coil that starts at 0.86 seems to come
            // out of the velvet.
            var hole = sofa.Node("hole", new(x, 0.86f, -0.3f));
            hole.Node("coil", Vector3.Zero).Mesh(m =>
            {
                // Sixteen limbs at six to a turn make about 2.7 turns and a height of 16 * 0.026 =
                // 0.416. Each limb starts where the last one ended.
                for (var i = 0; i < 16; i++) m.Limb(At(i), At(i + 1), 0.032f, 0.032f, s_coil, 4);

                static Vector3 At(int i)
                {
                    var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6);
                    return new(cos * 0.11f, i * 0.026f, sin * 0.11f);
                }
            });
            // The first and last keys are equal, so the loop has no jump. The coil stretches twice
            // in each round, at 0.1 and 0.3. The clip finds it by the name "coil", which must stay
            // the same as the node's.
            hole.Plays(new Clip("boing", 0.4f, loops: true).Turn("coil", (0, new Vector3(0, 0, -20)), (0.2f, new(14, 0, 22)), (0.4f, new(0, 0, -20)))
                .Scale("coil", (0, Vector3.One), (0.1f, new(1, 1.3f, 1)), (0.2f, Vector3.One), (0.3f, new(1, 1.3f, 1)), (0.4f, Vector3.One)));
        }
        // These points are set by hand to suit the cushions, whose top is at 0.89. Move them along
        // if the seat changes height.
        return sofa.AddVehicleParts(new(-0.2f, 1.06f, -0.12f), feet: new(1.04f, 1.12f, -0.12f), harness: new(0, 1.1f, -0.1f));
    }

    [Asset("Texts/vehicle_sofa")]
    static TextTable Texts() => new("""
        ITEM_VEHICLE_SOFA_NAME | Couch Potato | Sofaheld | Canapé-lit de neige | Pantofolaio | Rey del sofá | 沙发土豆
        ITEM_VEHICLE_SOFA_DESC | Sport, as seen from home. | Sport, wie man ihn von zu Hause kennt. | Le sport, comme à la maison. | Lo sport, come da casa. | El deporte, como en casa. | 在家看的那种运动。
        ITEM_VEHICLE_SOFA_FLAVOUR | The remote is down there somewhere. | Irgendwo da drin ist die Fernbedienung. | La télécommande est quelque part là-dedans. | Il telecomando è lì dentro da qualche parte. | El mando está por ahí dentro. | 遥控器就在缝里的某个地方。
        STAT_SEATS | Seats three | Platz für drei | Trois places | Tre posti | Tres plazas | 可坐三位
        """);
}
