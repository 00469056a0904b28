/*
 * Puts the rider together from boxes, limbs and boulders in a single mesh. AddTo does the work on
 * a mesh that the caller owns, so he can also become part of a larger figure, while Skier gives
 * him a mesh of his own and builds it. Legs and arms are made once per side, mirrored by the sign
 * of z.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>The rider in his crouch: big head, red coat, golden scarf. He looks along x; the soles of his skis are at the origin.</summary>
static class SkierFigure
{
    static readonly Colour s_coat = Colour.Hex("#E8483A"), s_coatShade = Colour.Hex("#BE3038"), s_trousers = Colour.Hex("#2C3462"), s_skin = Colour.Hex("#FAC4A0");
    static readonly Colour s_cream = Colour.Hex("#FFECC8"), s_gold = Colour.Hex("#FFBE34"), s_dark = Colour.Hex("#202242"), s_glass = Colour.Hex("#FFA83C");

    [Asset("Figures/skier")]
    static Mesh Skier()
    {
        var mesh = new FacetMesh();
        AddTo(mesh);
        return mesh.Build("skier");
    }

    public static void AddTo(FacetMesh mesh, bool hasSkis = true)
    {
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            AddLeg(mesh, side * 0.34f, hasSkis);
            AddArm(mesh, side * 0.5f);
        }
        mesh.Limb(new(-0.38f, 1.22f, 0), new(0.28f, 2.12f, 0), 0.46f, 0.5f, s_coat, 9);
        // A band around the coat. Its radius of 0.53 has to exceed the coat's, at most 0.5, or it
        // would vanish inside.
        mesh.Limb(new(-0.14f, 1.52f, 0), new(-0.05f, 1.66f, 0), 0.53f, 0.53f, s_coatShade, 9);
        AddHead(mesh);
    }

    static void AddLeg(FacetMesh mesh, float z, bool hasSkis)
    {
        // Leaves out only the skis: boots stay, and so do the poles, which belong to the arms.
        if (hasSkis)
        {
            mesh.Box(new(0.25f, 0.08f, z), new(3.3f, 0.09f, 0.22f), s_gold);
            mesh.Box(new(2.02f, 0.25f, z), new(0.5f, 0.09f, 0.22f), s_gold, 0.7f);
        }
        mesh.Box(new(-0.1f, 0.25f, z), new(0.62f, 0.34f, 0.3f), s_dark);
        mesh.Limb(new(-0.1f, 0.35f, z), new(0.42f, 0.95f, z * 1.1f), 0.2f, 0.24f, s_trousers);
        // Starts at the very point where the shin ends, so that the knee has no gap. Move both
        // together.
        mesh.Limb(new(0.42f, 0.95f, z * 1.1f), new(-0.32f, 1.28f, z * 0.8f), 0.25f, 0.3f, s_trousers);
    }

    static void AddArm(FacetMesh mesh, float z)
    {
        mesh.Limb(new(0.2f, 1.98f, z), new(0.1f, 1.45f, z * 1.35f), 0.19f, 0.17f, s_coat);
        mesh.Limb(new(0.1f, 1.45f, z * 1.35f), new(0.75f, 1.45f, z * 1.2f), 0.17f, 0.14f, s_coatShade);
        mesh.Boulder(new(0.82f, 1.46f, z * 1.2f), new(0.2f, 0.18f, 0.18f), s_cream, 2, 4, 6, 0);
        mesh.Limb(new(0.9f, 1.55f, z * 1.2f), new(-1.5f, 0.62f, z * 1.45f), 0.035f, 0.03f, s_dark, 5);
    }

    static void AddHead(FacetMesh mesh)
    {
        mesh.Boulder(new(0.52f, 2.62f, 0), new(0.56f, 0.54f, 0.54f), s_skin, 1, 7, 10, 0);
        mesh.Boulder(new(0.46f, 2.84f, 0), new(0.62f, 0.44f, 0.6f), s_coat, 1, 6, 10, 0);
        mesh.Boulder(new(0.2f, 3.3f, 0), new(0.2f, 0.2f, 0.2f), s_cream, 4, 5, 7, 0.1f);
        mesh.Limb(new(0.24f, 2.72f, 0), new(0.66f, 2.72f, 0), 0.58f, 0.56f, s_dark, 10);
        mesh.Boulder(new(0.92f, 2.72f, 0), new(0.2f, 0.19f, 0.44f), s_glass, 1, 5, 8, 0);
        mesh.Limb(new(0.1f, 2.2f, 0), new(0.5f, 2.25f, 0), 0.46f, 0.42f, s_gold, 8);

        var end = new Vector3(0, 2.25f, 0);
        for (var i = 0; i < 7; i++)
        {
            // Each piece starts where the last one ended, and also with its end radius: 0.19 to
            // 0.178, then 0.178 to 0.166. Seven steps of 0.42 carry the scarf back to x = -2.94,
            // while the sine makes it wave: step 1 rises by about 0.16, step 4 falls by about
            // 0.13.
            var next = end + new Vector3(-0.42f, 0.02f + MathF.Sin(i * 1.1f) * 0.16f, 0);
            mesh.Limb(end, next, 0.19f - 0.012f * i, 0.178f - 0.012f * i, s_gold, 4);
            end = next;
        }
    }
}
