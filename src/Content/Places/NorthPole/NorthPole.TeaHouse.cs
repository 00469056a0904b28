/*
 * Builds an igloo for the course, the ball that a rider rolls in afterwards, and the burst and
 * sounds that go with them. TeaHouse makes one template with two children, the whole house and the
 * tea scene that remains of it, and hands the tea node to RollsUp with the kettle sound and the
 * burst of blocks. AddBlocks lays the snow for both the standing dome and the ball. The pieces
 * find each other by asset key, and the clips find what they move by node name, so a rename has to
 * be made on both sides.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

// The igloo that rolls riders up, and leaves its owner behind at his tea.
static partial class NorthPole
{
    /// <summary>
    /// Radius of the dome. The doorway, chimney, window and ring of broken blocks are placed from
    /// it and follow a change; the table, teapot and seal stand at fixed places and do not.
    /// </summary>
    const float DomeSize = 3.5f;

    static readonly Colour s_block = Colour.Hex("#EAFBFF"), s_blockShade = Colour.Hex("#BFE4F4"), s_mortar = Colour.Hex("#7FB4DC");

    /// <summary>Snow lets the light of the lamp inside shine through.</summary>
    static readonly Material s_lit = new("Igloo") { Emission = 0.45f };

    [Asset(Scenery + "tea_house")]
    static SceneObject TeaHouse()
    {
        var thing = Make.Template("tea_house", Layers.Hazard);
        var house = thing.Node("house", new(0.6f, -0.3f, 0)).Mesh(m =>
        {
            AddBlocks(m, DomeSize, 0, 4, 15);

            // The way in, facing whoever comes.
            for (var i = 0; i < 2; i++)
                m.Limb(new(-DomeSize - 0.9f + i * 1.2f, 0.3f, 0), new(-DomeSize + 0.2f + i * 1.2f, 0.3f, 0), 1.75f, 1.75f, i == 0 ? s_block : s_blockShade, 10);
            // The pipe starts at 0.9 of the radius, 3.15 up, where the dome's surface is at about
            // 3.36, so no gap shows at its foot.
            m.Limb(new(0.9f, DomeSize * 0.9f, 0.4f), new(0.9f, DomeSize + 1.5f, 0.4f), 0.34f, 0.34f, Dark, 8);
            m.Cone(new(0.9f, DomeSize + 1.6f, 0.4f), 0.62f, 0.5f, Dark, 8);
        }, s_lit);
        house.Node("light", Vector3.Zero).Mesh(m =>
        {
            // The glowing disc reaches 0.08 beyond the outer end of the tunnel, or the snow would
            // cover it. Being 1.25 wide against 1.75, it leaves a rim of snow around the light.
            m.Limb(new(-DomeSize - 0.98f, 0.25f, 0), new(-DomeSize - 0.88f, 0.25f, 0), 1.25f, 1.25f, Amber, 10);
            m.Boulder(new(0.5f, 1.5f, -DomeSize * 0.86f), new(0.75f, 0.75f, 0.3f), Flame, 1, 6, 10, 0);
        }, Make.Shining);
        house.ChimneySmoke(new(0.9f, DomeSize + 2.2f, 0.4f));
        // The light node has its origin in the middle of the house, so growing by 3% also pushes
        // the door's disc and the window slightly outward. Equal first and last keys let the loop
        // close without a jump.
        house.Plays(new Clip("cosy", 1, loops: true).Ease(EaseKind.SineInOut).Scale("light", (0, Vector3.One), (0.4f, new(1.03f)), (1, Vector3.One)));

        // The owner and his teapot, in what is left of the house.
        var tea = thing.Node("tea", new(0.6f, 0, 0)).Sounds("seal_huh").Mesh(m =>
        {
            for (var i = 0; i < 12; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
                // Blocks stand 30 degrees apart, and those from 210 to 330 degrees are left out,
                // as their sine is -0.5 or less. Seven remain, from 0 to 180 degrees, and the side
                // with negative z stays open to show the tea.
                if (sin > -0.4f)
                    m.Box(new(cos * DomeSize, 0.3f, sin * DomeSize * 0.8f), new(1.4f, 0.7f + i % 3 * 0.25f, 0.8f), i % 2 == 0 ? s_block : s_blockShade);
            }
            m.Limb(new(1.7f, 0, -0.4f), new(1.7f, 1.25f, -0.4f), 0.2f, 0.2f, WoodDark, 6);
            m.Limb(new(1.7f, 1.25f, -0.4f), new(1.7f, 1.45f, -0.4f), 1.2f, 1.2f, Wood, 12);
            // The pot is 0.48 high from its middle at 1.95, so it rests on the table top at 1.45.
            m.Boulder(new(2, 1.95f, -0.4f), new(0.55f, 0.48f, 0.5f), Coat, 2, 6, 9, 0);
            m.Limb(new(2.4f, 1.9f, -0.4f), new(2.85f, 2.25f, -0.4f), 0.12f, 0.08f, Coat, 5);
            m.Boulder(new(2, 2.45f, -0.4f), new(0.14f), Sun, 1, 5, 7, 0);
        });
        var seal = tea.Node("seal", new(-0.9f, 0.3f, 0)).Place("Figures/seal_pup", new(0, -0.2f, 0), scale: 2.1f);
        seal.LocalEulerAngles = new(0, 0, 34);

        // Like the pups, it has a football for somebody in a football shirt.
        seal.With<UnlockableObject>(mimic =>
            (mimic.requiredItem, mimic.chance, mimic.unlockedObject) = (AssetStore.Load<Item>("Items/costume/jersey"), 1, seal.FindBelow("joke")));
        // The hat is a child of the leaning seal. Its odd offset, turned by the seal's 34 degrees,
        // ends up almost straight above the seal's origin.
        seal.Node("hat", new(1.75f, 2.35f, 0)).Mesh(m =>
        {
            m.Limb(new(0, -0.1f, 0), new(0.1f, 0.3f, 0), 0.85f, 0.82f, Cream, 10);
            m.Boulder(new(0.08f, 0.5f, 0), new(0.78f, 0.7f, 0.78f), Token, 2, 6, 9, 0);
            m.Boulder(new(0.1f, 1.25f, 0), new(0.3f), Cream, 3, 5, 7, 0.1f);
        });
        tea.Plays(new Clip("huh", 1.2f, loops: true).Ease(EaseKind.BackOut)
            .Move("seal", (0, Vector3.Zero), (0.14f, new(0, 0.9f, 0)), (0.36f, Vector3.Zero), (1.2f, Vector3.Zero))
            .Turn("hat", (0, 0), (0.14f, 16), (0.4f, -6), (0.6f, 0), (1.2f, 0)));
        return thing.RollsUp(tea, "kettle", "Effects/blocks", 6).SweptAway("Effects/powder");
    }

    /// <summary>The igloo as a ball. The rider's head sticks out.</summary>
    [Asset("Figures/ball_igloo")]
    static SceneObject Rolling() => Make.Template("ball_igloo").Mesh(m =>
    {
        // Starting at row -3 leaves the lowest cap of the ball without blocks, as bare mortar.
        AddBlocks(m, 0.98f, -3, 4, 11);
        m.Limb(new(0.2f, 0.9f, 0), new(0.26f, 1.4f, 0), 0.13f, 0.13f, Dark, 7);
        m.Boulder(new(-0.1f, -0.1f, -0.9f), new(0.34f, 0.34f, 0.14f), Flame, 1, 6, 10, 0);
    }, s_lit).With<ModelMesh>();

    /// <summary>Rows of blocks around a ball, with gaps between the blocks.</summary>
    /// <param name="low">Where the rows begin and end: 0 is the middle of the ball, 4 its top, and the lower half is below 0.</param>
    static void AddBlocks(FacetMesh m, float radius, int low, int high, int around)
    {
        const float step = MathF.PI / 2 / 4;
        // The mortar is a slightly smaller ball, seen through the gaps between the blocks.
        m.Boulder(Vector3.Zero, new(radius * 0.94f), s_mortar, 1, 9, 14, 0);
        for (var row = low; row < high; row++)
        {
            // Rows get shorter towards the poles, so the count shrinks with the cosine at the
            // middle of the row. With 15 around, rows 0 to 3 get 14, 12, 8 and 4 blocks; the last
            // would come to 2 without the minimum.
            var count = Math.Max(4, (int)(around * MathF.Cos((row + 0.5f) * step)));
            for (var i = 0; i < count; i++)
            {
                // Odd rows are shifted by half a block, as in a brick wall, and this works for
                // negative rows too. A block fills 92% of its share, and the rest is the gap.
                float from = (i + row % 2 * 0.5f) * MathF.Tau / count, to = from + MathF.Tau / count * 0.92f;
                float below = row * step + 0.02f, above = (row + 1) * step - 0.02f;
                var colour = (i + row) % 3 == 0 ? s_blockShade : s_block;
                Vector3 a = At(from, below), b = At(to, below), c = At(to, above), d = At(from, above);
                m.Quad(a, b, c, d, colour, a + c);
                // The underside runs in to 0.92 of the radius, below the mortar's surface at 0.94,
                // so that the block looks solid from beneath.
                m.Quad(a, b, b * 0.92f, a * 0.92f, s_mortar, -Vector3.UnitY);
            }
        }

        // Turns two angles in radians into a point on the ball: turn goes around the vertical
        // axis, and rise goes up from the middle, so that a quarter turn of rise is the top.
        Vector3 At(float turn, float rise)
        {
            var (sin, cos) = MathF.SinCos(turn);
            var (up, flat) = MathF.SinCos(rise);
            return new Vector3(cos * flat, up, sin * flat) * radius;
        }
    }

    [Asset("Effects/blocks")]
    static SceneObject Blocks() => SnowEffects.Burst("blocks", s_block, s_blockShade, 1, 30).Sounds("blocks");

    /// <summary>The water is ready.</summary>
    [Asset("Sounds/kettle")]
    static Sound Kettle() => Track.Cook("kettle", 1.8f, -18, t => t.Tone(0, 1.7f, 1150, 1760, 0.3f, Wave.Sine, 0.5f, 0.4f, tremble: 0.012f)
        .Tone(0.2f, 1.5f, 2300, 3510, 0.08f, Wave.Sine, 0.5f, 0.5f, tremble: 0.012f).Noise(0, 1.7f, 2600, 4200, 0.25f, 0.5f, 0.4f, 0.5f));

    /// <summary>The sound of somebody who goes in through the door, and takes the door along.</summary>
    [Asset("Sounds/blocks")]
    static Sound Crunch() => Track.Cook("blocks", 0.9f, -14.5f, t =>
    {
        // The thud is followed by seven knocks, 0.08 apart. The remainder scatters their pitch
        // without chance: 340, 423, 506, 419 and so on. The last one ends at 0.7, within the
        // clip's 0.9.
        t.Tone(0, 0.3f, 150, 55, 0.8f, fall: 5).Noise(0, 0.3f, 1300, 600, 0.7f, 0.3f, 0.002f, 5);
        for (var i = 0; i < 7; i++) t.Tone(0.12f + i * 0.08f, 0.1f, 340 + i * 83 % 170, 220, 0.4f, Wave.Triangle, 0.001f, 6);
    });

    /// <summary>A cup, a saucer, and a question.</summary>
    [Asset("Sounds/seal_huh")]
    static Sound Huh() => Track.Cook("seal_huh", 1.3f, -16.5f, t => t.Note(0.2f, 0.4f, 2093, 0.2f, Wave.Bell).Note(0.3f, 0.4f, 2489, 0.2f, Wave.Bell)
        .Tone(0.5f, 0.42f, 260, 560, 0.5f, Wave.Saw, 0.03f, 1, tremble: 0.03f));
}
