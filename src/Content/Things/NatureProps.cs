/*
 * Draws the scenery of the slope from cones, limbs and boulders, and registers most of it as
 * templates under "Props/". DrawStone is only a drawing routine, for callers that bring their own
 * mesh and size. Irregular shapes take their variety from FacetMesh.Hash and from seeds, so a
 * changed seed or hash argument changes the look of the prop. Clouds share one recipe and are then
 * varied by Drifts, while Birds also gives its figures a clip that moves their wings by node name.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>
/// Spruces, stones, spikes of ice, clouds and birds: only their shapes, to which courses add the rules. Whatever stands on the ground has its feet at the
/// origin.
/// </summary>
static class NatureProps
{
    [Asset("Props/spruce_2")]
    static SceneObject Broad() => Make.Template("spruce_2").Mesh(m =>
    {
        // The trunk starts half a unit below the origin, so that no gap shows on a slope, and ends
        // at 1.2, inside the lowest tier, which begins at 0.9.
        m.Cone(new(0, -0.5f, 0), 0.4f, 1.7f, Trunk, 6, 0, 0.32f);
        for (var i = 0; i < 3; i++)
        {
            // A tier is 2 high but the next starts 1.3 further up, so they overlap by 0.7. Their
            // radii are 2.2, 1.62 and 1.04.
            var foot = new Vector3(i * 0.06f, 0.9f + i * 1.3f, 0);
            m.Cone(foot, 2.2f - i * 0.58f, 2, Colour.Lerp(Spruce, SpruceLight, i / 2f), 8, i * 0.5f);
            // The snow must be wider than the green cone where it begins. At 0.68 up, the lowest
            // tier has shrunk to 2.2 * 0.66 = 1.45, and the snow there is 2.2 * 0.72 = 1.58 wide.
            // Its tip ends 0.08 above the green one.
            m.Cone(foot + new Vector3(0.05f, 0.68f, -0.06f), (2.2f - i * 0.58f) * 0.72f, 1.4f, Snow, 8, i * 0.5f);
        }
    });

    /// <summary>A young and slender spruce.</summary>
    [Asset("Props/spruce_3")]
    static SceneObject Young() => Make.Template("spruce_3").Mesh(m =>
    {
        m.Cone(new(0, -0.5f, 0), 0.24f, 1.6f, Trunk, 5, 0, 0.2f);
        for (var i = 0; i < 3; i++)
        {
            m.Cone(new(0, 0.9f + i * 0.95f, 0), 1.2f - i * 0.32f, 1.5f, Colour.Lerp(Spruce, SpruceLight, i / 2f), 7, i * 0.5f);
            // Begins 0.55 above its tier and ends 0.05 above the tier's tip. On the lowest tier it
            // is 0.8 wide where the green has shrunk to 0.76, so it lies on top.
            m.Cone(new(0, 1.45f + i * 0.95f, 0), 0.8f - i * 0.22f, 1, Snow, 7, i * 0.5f);
        }
    });

    /// <summary>
    /// Draws a stone, a smaller one leaning on it and a cap of snow. Offsets are shares of size,
    /// which holds half the extents, so the group keeps its proportions at any size. With size.Y =
    /// 1 the big stone reaches from about -0.58 to 1.42, which buries its foot, and the snow from
    /// 0.58 to 1.58. The three seeds differ, or the dents would repeat.
    /// </summary>
    internal static void DrawStone(FacetMesh m, Vector3 size, int seed)
    {
        m.Boulder(new(0, size.Y * 0.42f, 0), size, Rock, seed, 5, 7, 0.24f);
        m.Boulder(new(size.X * 0.45f, size.Y * 0.12f, -size.Z * 0.4f), size * 0.5f, RockDark, seed + 2, 4, 6, 0.25f);
        m.Boulder(new(-0.06f * size.X, size.Y * 1.08f, 0), size * new Vector3(0.86f, 0.5f, 0.86f), Snow, seed + 6, 5, 8, 0.12f);
    }

    [Asset("Props/ice_spikes")]
    internal static SceneObject Spikes() => Make.Template("ice_spikes").Mesh(m =>
    {
        for (var i = 0; i < 7; i++)
        {
            var x = (i - 3) * 0.55f;
            // The middle spike, i = 3, gets 0.9 extra so that it towers over the others: with a
            // hash of 0.5 it is 1.2 + 0.85 + 0.9 = 2.95 long.
            var height = 1.2f + 1.7f * FacetMesh.Hash(i, 3) + (i == 3 ? 0.9f : 0);
            // The sideways lean grows with the distance from the middle, from -0.48 to 0.48, so
            // that the spikes fan out.
            var lean = new Vector3((i - 3) * 0.16f, height, (FacetMesh.Hash(i, 5) - 0.5f) * 0.5f);
            var foot = new Vector3(x, -0.2f, (FacetMesh.Hash(i, 9) - 0.5f) * 1.1f);
            // The body takes 72 percent of the spike and the pale tip the rest. Both have a radius
            // of 0.22 where they meet, or a step would show.
            m.Limb(foot, foot + lean * 0.72f, 0.42f, 0.22f, i % 2 == 0 ? Ice : DeepIce, 5);
            m.Limb(foot + lean * 0.72f, foot + lean, 0.22f, 0.01f, Colour.Hex("#E2F4FF"), 5);
        }
        m.Boulder(new(0, -0.1f, 0), new(2.3f, 0.4f, 1.1f), Snow, 5, 4, 9, 0.1f);
    });

    /// <summary>Gives each cloud a size of its own, and turns it a little, as the sky has only one or two kinds of clouds.</summary>
    public static SceneObject Drifts(this SceneObject cloud) =>
        cloud.With<RandomScale>(r => r.scale = new FloatRange(0.55f, 1.25f)).With<RandomEulerRotation>(r => r.rotationRange = new(0, -32, -3, 0, 32, 3));

    /// <summary>The light shines through the clouds.</summary>
    static readonly Material s_cloud = new("Cloud") { Emission = 0.7f };

    /// <summary>A cloud: heaped up above, flat below, with the low sun shining through it.</summary>
    static SceneObject Cloud(string name, int seed) => Make.Template(name).Mesh(m =>
    {
        m.HasNoBack = true;
        for (var i = 0; i < 7; i++)
        {
            // Runs from 0.25 at the ends to 1 in the middle. Dividing by 4 rather than 3 keeps the
            // outermost heaps above zero, so they still vary with the hash and are not quite in
            // the shade colour.
            var middle = 1 - MathF.Abs(i - 3) / 4f;
            var size = 1.2f + 2.4f * middle * (0.7f + 0.5f * FacetMesh.Hash(i, seed));
            // The hash arguments are swapped here, so that depth does not follow size. Only where
            // i equals the seed, as in the middle of cloud_1, are both the same.
            var at = new Vector3((i - 3) * 2.3f, size * 0.4f, 1.6f * (FacetMesh.Hash(seed, i) - 0.5f));
            m.Boulder(at, new(size * 1.3f, size * 0.85f, size), Colour.Lerp(s_cloudShade, s_cloudLight, middle), seed + i, 5, 8, 0.06f);
        }
        m.Boulder(new(0, 0.1f, 0), new(8.6f, 0.7f, 2), s_cloudShade, seed, 4, 10, 0.05f);
    }, s_cloud).Drifts();

    static readonly Colour s_cloudLight = Colour.Hex("#FFF0EE"), s_cloudShade = Colour.Hex("#E4D0F0");

    [Asset("Props/cloud_1")]
    static SceneObject CloudA() => Cloud("cloud_1", 3);

    [Asset("Props/cloud_2")]
    static SceneObject CloudB() => Cloud("cloud_2", 12);

    /// <summary>Five birds in a wedge, each of which beats its wings at its own pace.</summary>
    [Asset("Props/birds")]
    internal static SceneObject Birds()
    {
        var flock = Make.Template("birds");
        for (var i = 0; i < 5; i++)
        {
            // Rows are 0, 1, 1, 2, 2 and sides -1, 1, -1, 1, -1. The leader has row 0, which
            // cancels its side. Bird 3, in row 2 on side 1, flies 4.2 behind and 3.2 to the side.
            // Height follows the side too, so the wedge is tilted.
            var (row, side) = ((i + 1) / 2, i % 2 * 2 - 1);
            var bird = flock.Node("bird", new(-row * 2.1f, row * side * 0.75f + 0.2f * FacetMesh.Hash(i), row * side * 1.6f)).Mesh(m =>
            {
                m.Limb(new(-0.55f, 0, 0), new(0.35f, 0.05f, 0), 0.05f, 0.17f, s_plumage, 6);
                m.Limb(new(0.35f, 0.05f, 0), new(0.72f, 0.02f, 0), 0.14f, 0.01f, Amber, 5);
            });
            foreach (var wing in (ReadOnlySpan<int>)[-1, 1])
                bird.Node(wing < 0 ? "left" : "right", Vector3.Zero).Mesh(m =>
                {
                    Vector3 root = new(0.25f, 0, 0), back = new(-0.28f, 0, 0), elbow = new(0.2f, 0, wing * 0.7f), tip = new(-0.45f, -0.06f, wing * 1.45f);
                    // A wing is two sheets, 0.015 above and below its plane, to have a dark back
                    // and a grey belly. The shift also tells Quad which way the sheet faces.
                    foreach (var (up, colour) in (ReadOnlySpan<(float, Colour)>)[(0.015f, s_plumage), (-0.015f, RockDark)])
                    {
                        var shift = new Vector3(0, up, 0);
                        m.Quad(root + shift, elbow + shift, tip + shift, back + shift, colour, shift);
                    }
                });
            var beat = 0.46f + 0.08f * FacetMesh.Hash(i, 7);
            // The clip is played on the bird, whose own children are called left and right. The
            // wings lie on opposite sides, so they need opposite angles to beat together. First
            // and last keys are equal, or the loop would jerk.
            bird.Plays(new Clip("fly", beat, loops: true)
                .Turn("left", (0, new(-42, 0, 0)), (beat / 2, new(34, 0, 0)), (beat, new(-42, 0, 0)))
                    .Turn("right", (0, new(42, 0, 0)), (beat / 2, new(-34, 0, 0)), (beat, new(42, 0, 0))));
        }
        return flock;
    }

    static readonly Colour s_plumage = Colour.Hex("#3E4478");
}
