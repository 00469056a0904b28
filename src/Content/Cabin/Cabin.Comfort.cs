/*
 * Furnishes the inside of the cabin from simple shapes: AddStove makes the stove with its fire,
 * steam, sound and firewood, and AddComfort the lantern, the stool and two pairs of skis.
 * Coordinates inside a Part are relative to the position given to that Part, and a smaller z is
 * nearer the open front of the room. The flames move through the Flickers component, which sets
 * their height anew on each frame.
 */
using System.Numerics;

namespace Vornhale.Content;

// The cabin's stove, lantern, stool and skis.
static partial class Cabin
{
    /// <summary>
    /// Fire, halo, steam and crackle are children of the room and not of the stove, so whoever
    /// moves the stove has to move them by the same amount.
    /// </summary>
    static void AddStove(SceneObject room)
    {
        room.Part("stove", new(-0.55f, 0, 4.5f), m =>
        {
            // The lowest bit of i picks left or right, and i < 2 picks front or back. Leg 0 runs
            // from (-0.6, 0, -0.5) up to (-0.5, 0.5, -0.4), so the feet stand wider than the tops.
            for (var i = 0; i < 4; i++)
                m.Limb(new(i % 2 == 0 ? -0.6f : 0.6f, 0, i < 2 ? -0.5f : 0.5f), new(i % 2 == 0 ? -0.5f : 0.5f, 0.5f, i < 2 ? -0.4f : 0.4f), 0.09f, 0.13f,
                    s_ironDark, 6);
            // Both halves of the belly are 1.04 wide where they meet at y = 1.05, and the steel
            // band of 1.08 covers that seam.
            m.Limb(new(0, 0.42f, 0), new(0, 1.05f, 0), 0.82f, 1.04f, s_iron, 12);
            m.Limb(new(0, 1.05f, 0), new(0, 1.8f, 0), 1.04f, 0.8f, s_iron, 12);
            m.Limb(new(0, 1.8f, 0), new(0, 1.94f, 0), 0.98f, 0.98f, s_ironDark, 12);
            m.Limb(new(0, 0.98f, 0), new(0, 1.1f, 0), 1.08f, 1.08f, s_steel, 12);

            // The pipe takes the long way round.
            m.Limb(new(0, 1.9f, 0.3f), new(0, 3.4f, 0.3f), 0.2f, 0.2f, s_iron, 9);
            m.Limb(new(0, 3.4f, 0.3f), new(-1, 4.4f, 0.1f), 0.2f, 0.2f, s_iron, 9);
            // Starts 0.05 below the end of the slanting piece, so that the bend has no gap. It
            // ends at x = -0.55 - 1 = -1.55 in the room, the x at which AddOutside puts the
            // chimney.
            m.Limb(new(-1, 4.35f, 0.1f), new(-1, 7.6f, -0.6f), 0.2f, 0.2f, s_iron, 9);
            foreach (var y in (ReadOnlySpan<float>)[2.4f, 3.36f]) m.Limb(new(0, y, 0.3f), new(0, y + 0.1f, 0.3f), 0.25f, 0.25f, s_steel, 9);

            // A kettle.
            m.Limb(new(-0.42f, 1.95f, -0.3f), new(-0.42f, 2.3f, -0.3f), 0.34f, 0.24f, Colour.Hex("#4FA89E"), 9);
            m.Limb(new(-0.66f, 2.08f, -0.3f), new(-0.98f, 2.36f, -0.3f), 0.08f, 0.05f, Colour.Hex("#4FA89E"), 6);
            m.Boulder(new(-0.42f, 2.36f, -0.3f), new(0.08f, 0.08f, 0.08f), Palette.Sun, 1, 4, 6, 0);
            // The dark frame for the fire. Its front is at z = 4.5 - 1.07 = 3.43, just where the
            // back of the fire's box lies.
            m.Box(new(0, 1.05f, -1.02f), new(1.1f, 0.86f, 0.1f), s_ironDark);
        });
        var fire = room.Shining("fire", new(-0.55f, 1.05f, 3.4f), m => m.Box(Vector3.Zero, new(0.96f, 0.7f, 0.06f), Colour.Hex("#F2682A")));
        // The tongues stand on the lower edge of the fire, at -0.35, because Flickers stretches
        // them from their origin. The tallest grows to at most 0.62 * (1 + 0.14 * 1.7) = 0.77,
        // which still ends below the top of the frame.
        foreach (var (x, height, width) in (ReadOnlySpan<(float, float, float)>)[(-0.3f, 0.42f, 0.17f), (-0.08f, 0.62f, 0.2f), (0.16f, 0.46f, 0.18f),
            (0.34f, 0.3f, 0.13f)])
            fire.Shining("tongue", new(x, -0.35f, 0), m =>
            {
                m.Prism([new(-width, 0), new(width, 0), new(width * 0.9f, height * 0.4f), new(0.05f, height), new(-width, height * 0.35f)], 0.03f,
                    Colour.Hex("#FFB63E"), -0.05f);
                m.Prism([new(-width * 0.55f, 0), new(width * 0.55f, 0), new(0.03f, height * 0.6f)], 0.03f, Colour.Hex("#FFF3A8"), -0.08f);
            }).With<Flickers>(flickers => flickers.share = 0.14f);
        fire.Shining("bars", Vector3.Zero, m =>
        {
            foreach (var x in (ReadOnlySpan<float>)[-0.15f, 0.15f]) m.Box(new(x, 0, -0.12f), new(0.05f, 0.66f, 0.04f), Colour.Hex("#5A2A2E"));
        });
        room.Halo(new(-0.55f, 1.05f, 3.2f), 2.3f, Colour.Hex("#FF9933"), 0.6f).With<Flickers>(flickers => flickers.share = 0.03f);
        // Just above the kettle's spout, whose tip is at (-1.53, 2.36, 4.2) in the room.
        room.Particles("steam", new(-1.5f, 2.5f, 4.2f), p =>
        {
            p.shape = ParticleShape.Lump;
            p.rate = 2.5f; p.maxParticles = 8; p.lifetime = (1.2f, 2); p.size = (0.12f, 0.26f); p.scale = (0.4f, 1, 0);
            p.direction = new Vector3(-0.3f, 1, 0); p.spread = 10; p.speed = (0.5f, 0.8f);
            p.startColour = p.endColour = Colour.Hex("#F4D8B8");
        }, Make.Shining);
        room.Node("crackle", new(-0.55f, 1, 4)).Sounds("cabin_stove", loop: true, volume: 0.8f);
        room.Part("wood", new(0.9f, 0, 4.4f), m =>
        {
            for (var i = 0; i < 6; i++)
            {
                // Stacks the logs in rows of three, two and one. Log 4 lies at x = 0.2 + 0.42 =
                // 0.62, above the gap between logs 1 and 2.
                var (x, y) = i < 3 ? (i * 0.42f, 0.2f) : i < 5 ? (0.2f + (i - 3) * 0.42f, 0.56f) : (0.42f, 0.92f);
                m.Limb(new(x, y, -0.6f), new(x, y, 0.5f), 0.2f, 0.2f, s_logDark, 7);
                m.Limb(new(x, y, -0.62f), new(x, y, -0.59f), 0.16f, 0.16f, s_logEnd, 7);
            }
        });
    }

    static void AddComfort(SceneObject room)
    {
        room.Part("lantern", new(0.6f, 4.3f, 1.4f), m =>
        {
            m.Limb(new(0, 0.5f, 0), new(0, 2.8f, 0), 0.03f, 0.03f, s_iron, 5);
            m.Limb(new(0, 0.36f, 0), new(0, 0.52f, 0), 0.3f, 0.06f, s_ironDark, 8);
            m.Limb(new(0, -0.32f, 0), new(0, -0.22f, 0), 0.26f, 0.26f, s_ironDark, 8);
        });
        // The glass fills the space between the lantern's base, which ends at -0.22, and its cap,
        // which begins at 0.36. It is a separate object, so both positions have to stay equal.
        room.Shining("light", new(0.6f, 4.3f, 1.4f), m => m.Limb(new(0, -0.22f, 0), new(0, 0.36f, 0), 0.2f, 0.22f, s_lamp, 8));
        room.Halo(new(0.6f, 4.35f, 1.2f), 2.2f, Colour.Hex("#FFCC6B"), 0.7f);
        room.Part("stool", new(-2.55f, 0, 2.9f), m =>
        {
            m.Limb(new(0, 0.86f, 0), new(0, 1, 0), 0.62f, 0.62f, s_logEnd, 10);
            for (var i = 0; i < 3; i++)
            {
                // Steps of 2.1 radians are close to a third of a circle, which spreads three legs
                // evenly.
                var (sin, cos) = MathF.SinCos(i * 2.1f + 0.4f);
                m.Limb(new(cos * 0.4f, 0.9f, sin * 0.4f), new(cos * 0.55f, 0, sin * 0.55f), 0.08f, 0.07f, s_logDark, 6);
            }
        });

        // Spare skis below the shelf, his own beside the door.
        AddSpareSkis(room);
        room.Part("skis", new(7, 0.55f, -0.95f), m =>
        {
            foreach (var (x, lean) in (ReadOnlySpan<(float, float)>)[(0, -0.12f), (0.34f, -0.06f)])
            {
                m.Box(new(x, 0.7f, 0), new(0.24f, 2.9f, 0.09f), Palette.Sun, lean);
                m.Box(new(x, 0.5f, -0.06f), new(0.16f, 0.8f, 0.04f), Palette.Coat, lean);
            }
        }, turn: new(6, 0, 0));
    }

    static void AddSpareSkis(SceneObject room) => room.Part("spare skis", new(2, 0, 5.2f), m =>
    {
        foreach (var x in (ReadOnlySpan<float>)[0.55f, 0.86f]) m.Box(new(x, 0.95f, 0), new(0.2f, 1.8f, 0.07f), Colour.Hex("#46B0C8"), 0.05f);
    }, turn: new(-4, 0, 0));
}
