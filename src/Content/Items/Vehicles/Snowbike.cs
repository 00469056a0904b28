/*
 * Builds a snow bike with working suspension, exhaust smoke and an engine sound. Figure draws the
 * rigid body as one mesh and hangs the moving parts on named nodes: the ski under the front fork,
 * and the track on the swingarm. AddVehicleParts receives those names as joints, and the ski and
 * swingarm physics are then added to the result, so the nodes have to exist first. Engine supplies
 * the loop that EngineSounds loads by the name snowbike, and Exhaust sets up the smoke. X is
 * forward, and the physics turn the parts about Z.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>A snow bike: a ski in front, a track on a swinging arm behind, and far too big an engine between them.</summary>
static class Snowbike
{
    static readonly Colour s_paint = Colour.Hex("#FF7A1E"), s_shade = Colour.Hex("#C9501A"), s_steel = Colour.Hex("#C9D4EC"), s_dark = Colour.Hex("#34365C"),
        s_rubber = Colour.Hex("#242544"), s_tusk = Colour.Hex("#FFF4DA");

    [Asset("Items/vehicle/snowbike")]
    static SceneObject Item() => Goods.Vehicle("Item_Vehicle_Snowbike", 2400, Figure).Does<Modifier_PlayerInputRotationSpeed>("STAT_TURN")
        .Fits(nameof(StormCanyon));

    static SceneObject Figure()
    {
        var bike = Make.Template("snowbike").Mesh(m =>
        {
            // Tank, seat, and an engine with fins.
            m.Boulder(new(0.42f, 1.14f, 0), new(0.62f, 0.3f, 0.3f), s_paint, 2, 6, 10, 0);
            m.Limb(new(0.1f, 1.08f, 0), new(-1.06f, 1.16f, 0), 0.19f, 0.16f, s_dark, 8, depth: 1.5f);
            m.Limb(new(-0.9f, 1.16f, 0), new(-1.42f, 1.44f, 0), 0.14f, 0.05f, s_paint, 6, depth: 1.5f);
            // Five discs, each 0.05 high with 0.05 of air above it, look like cooling fins. They
            // narrow from 0.4 to 0.32 towards the tank, and steel and dark take turns.
            for (var i = 0; i < 5; i++)
                m.Limb(new(0.12f, 0.56f + i * 0.1f, 0), new(0.12f, 0.61f + i * 0.1f, 0), 0.4f - i * 0.02f, 0.4f - i * 0.02f, i % 2 == 0 ? s_steel : s_dark, 9,
                    depth: 0.85f);
            m.Limb(new(0.12f, 0.6f, -0.36f), new(0.12f, 0.6f, 0.36f), 0.2f, 0.2f, s_dark, 9);

            // Two exhaust pipes, on the side that the viewer sees.
            foreach (var low in (ReadOnlySpan<float>)[0, 0.17f])
            {
                // The second pipe is the first moved down by 0.17, except at its lowest bend,
                // which drops by only 0.6 of that. It passes 0.32 there instead of 0.25 and so
                // keeps more room above the snow.
                m.Curve(new(0.4f, 0.72f - low, -0.3f), new(0.7f, 0.5f - low, -0.5f), new(-0.1f, 0.42f - low * 0.6f, -0.46f), new(-1.2f, 0.68f - low, -0.42f),
                    0.07f, 0.1f, s_steel, 6);
                m.Limb(new(-1.2f, 0.68f - low, -0.42f), new(-1.3f, 0.71f - low, -0.42f), 0.13f, 0.13f, s_shade, 7);
            }

            // A snout with tusks where others have a lamp.
            m.Boulder(new(0.98f, 1.3f, 0), new(0.3f, 0.3f, 0.32f), s_paint, 3, 6, 9, 0);
            m.Limb(new(1.18f, 1.24f, 0), new(1.4f, 1.22f, 0), 0.17f, 0.15f, s_shade, 9);
            // Side is a sign here that mirrors Z, so each feature is written once for both halves.
            // In the loops over 0.16 for the fork it is the Z position itself.
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                m.Boulder(new(1.4f, 1.23f, side * 0.06f), new(0.02f, 0.05f, 0.035f), s_rubber, 1, 4, 6, 0);
                m.Curve(new(1.14f, 1.1f, side * 0.18f), new(1.34f, 1.02f, side * 0.28f), new(1.46f, 1.14f, side * 0.3f), new(1.42f, 1.38f, side * 0.26f), 0.06f,
                    0.01f, s_tusk, 5);
                m.Limb(new(0.86f, 1.5f, side * 0.2f), new(0.74f, 1.74f, side * 0.3f), 0.11f, 0.01f, s_shade, 5);
                m.Boulder(new(1.12f, 1.44f, side * 0.22f), new(0.06f, 0.07f, 0.05f), Palette.Flame, 1, 5, 7, 0);

                // Handlebars, high and wide.
                m.Limb(new(0.72f, 1.36f, side * 0.12f), new(0.5f, 1.78f, side * 0.52f), 0.04f, 0.04f, s_steel, 5);
                m.Limb(new(0.5f, 1.78f, side * 0.5f), new(0.3f, 1.76f, side * 0.66f), 0.055f, 0.055f, s_rubber, 6);
            }
        });
        // The origin of this node is the top of the fork, and the legs run from there to (0.34,
        // -0.9). The ski is a child placed at their lower end, so it follows whatever the
        // suspension does to the fork.
        var fork = bike.Node("front_suspension", new(1, 1.1f, 0)).Mesh(m =>
        {
            foreach (var side in (ReadOnlySpan<float>)[-0.16f, 0.16f]) m.Limb(new(0, 0, side), new(0.34f, -0.9f, side), 0.065f, 0.055f, s_steel, 6);
        });
        fork.Node("front_ski", new(0.36f, -0.92f, 0)).Mesh(m =>
        {
            m.Box(new(0.05f, -0.12f, 0), new(1.2f, 0.08f, 0.4f), s_paint);
            m.Box(new(0.78f, 0.02f, 0), new(0.46f, 0.08f, 0.4f), s_shade, 0.7f);
            m.Box(new(0, 0, 0), new(0.3f, 0.2f, 0.28f), s_dark);
        });
        // The contact is a child of the bike and not of the ski, so it does not move along with
        // the suspension. Its X of 1.36 is that of the ski at rest, 1 + 0.36.
        bike.Node("front_contact", new(1.36f, 0.1f, 0)).LocalEulerAngles = new(90, 0, 0);

        bike.Node("rear_swingarm", new(-0.2f, 0.62f, 0)).Mesh(m =>
        {
            ReadOnlySpan<Vector2> track = [new(-1.34f, -0.2f), new(-1.12f, -0.6f), new(0.1f, -0.6f), new(0.36f, -0.3f), new(0.1f, 0), new(-1.05f, 0.06f)];
            m.Prism(track, 0.5f, s_rubber);
            // The lugs reach across the lower edge of the track at -0.6 and are 0.04 wider than
            // it, so they show from below and from the sides. Seven at 0.19 apart cover the flat
            // stretch from -1.06 to 0.08.
            for (var i = 0; i < 7; i++) m.Box(new(-1.06f + i * 0.19f, -0.62f, 0), new(0.08f, 0.09f, 0.54f), s_dark);
            // These rollers are 0.58 long against a track of 0.5, which lets their ends show on
            // both sides.
            foreach (var x in (ReadOnlySpan<float>)[-1.02f, -0.5f, 0]) m.Limb(new(x, -0.3f, -0.29f), new(x, -0.3f, 0.29f), 0.17f, 0.17f, s_steel, 8);
        });
        bike.Node("rear_contact", new(-0.9f, 0.04f, 0)).LocalEulerAngles = new(90, 0, 0);
        // One emitter serves both pipes: its height of 0.66 is between their ends at 0.71 and
        // 0.54, and it sits 0.1 behind them.
        return bike.Particles("exhaust", new(-1.4f, 0.66f, -0.42f), Exhaust)
            .AddVehicleParts(new(-0.38f, 1.26f, 0), joints: ["front_suspension", "front_ski", "front_contact", "rear_swingarm", "rear_contact"])
            .With<ModelPhysics_Ski>(ski =>
            {
                // The ski reaches so far ahead that it meets every bump before the rider does.
                (ski.groundRaycastLayerMask, ski.suspensionRange) = (Layers.Underfoot, new(-0.9f, 0.2f));
                (ski.suspensionAnimLocalDir, ski.skiAnimRotationAxis) = (-Vector3.UnitY / DrawnSize.Figure, Vector3.UnitZ);
            })
            .With<ModelPhysics_Swingarm>(arm => (arm.groundRaycastLayerMask, arm.swingarmAnimRotationAxis, arm.suspensionRange) =
                (Layers.Underfoot, Vector3.UnitZ, new(-0.5f, 0.35f)))
            .With<EngineSounds>(engine => (engine.audioSourceSettings, engine.groundLoopSound) =
                (AssetStore.Load<AudioSourceSettings>("Sounds/settings_rider"), SoundTemplates.Load("snowbike")));
    }

    static void Exhaust(ParticleSystem p)
    {
        p.shape = ParticleShape.Lump;
        // At most 16 * 0.7 = 11.2 puffs are alive at once, within the limit of 14. Each swells
        // from 0.4 to full size and then shrinks to nothing.
        p.rate = 16; p.maxParticles = 14; p.lifetime = (0.3f, 0.7f);
        p.size = (0.14f, 0.32f); p.scale = (0.4f, 1, 0); p.spin = 160;
        p.direction = new(-1, 0.3f, 0); p.spread = 14; p.speed = (3, 5); p.inheritVelocity = 0.4f;
        (p.startColour, p.endColour) = (Colour.Hex("#8E93B8"), Colour.Hex("#D8DCF0"));
    }

    /// <summary>
    /// Cooks the engine loop from 20 strokes, 0.075 seconds apart, that alternate between 74 and 86
    /// at the start and fall to 58. They fill 1.5 seconds, which is the clip's 1.2 plus the 0.3 of
    /// the seam. The 1.2 seconds hold exactly 16 strokes, an even number, so the loop comes round
    /// on the same pitch it began with. Choose a new spacing or length so that this still holds, or
    /// the beat will stumble at each repeat.
    /// </summary>
    [Asset("Sounds/snowbike")]
    static Sound Engine() => Track.Cook("snowbike", 1.2f, -25, t =>
    {
        for (var i = 0; i < 20; i++)
            t.Tone(i * 0.075f, 0.1f, 74 + i % 2 * 12, 58, 0.4f, Wave.Saw, 0.004f, 3).Noise(i * 0.075f, 0.06f, 320, 210, 0.3f, 0.3f, 0.002f, 5);
    }, seam: 0.3f);

    /// <summary>
    /// The three keys are Item_Vehicle_Snowbike in capitals with an ending, so renaming the item
    /// means renaming these rows.
    /// </summary>
    [Asset("Texts/vehicle_snowbike")]
    static TextTable Texts() => new("""
        ITEM_VEHICLE_SNOWBIKE_NAME | Hog Wild | Wildsau | Sanglier mécanique | Cinghiale a motore | Jabalí a motor | 野猪摩托
        ITEM_VEHICLE_SNOWBIKE_DESC | Loud enough to scare itself. | So laut, dass sie sich selbst erschreckt. | Si bruyant qu’il se fait peur. | Così rumoroso che si spaventa da solo. | Tan ruidoso que se asusta solo. | 吵得把自己都吓到了。
        ITEM_VEHICLE_SNOWBIKE_FLAVOUR | Drinks acorns. No idea how. | Säuft Bucheckern. Keiner weiß, wie. | Carbure aux truffes. Mystère. | Va a ghiande. Non si sa come. | Funciona con bellotas. Nadie sabe cómo. | 喝橡果，没人知道怎么喝的。
        """);
}
