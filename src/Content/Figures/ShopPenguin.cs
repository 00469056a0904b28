/*
 * Builds a penguin that stands and poses by itself, with a single looping clip instead of animator
 * rules. Figure hangs the head and both wings on "body", and Pose moves these parts by those
 * names. Because the feet belong to the body's mesh, they rock along with it in the shuffle.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>A penguin on its feet, who models scarves and takes that seriously. Its neck is 2.2 above the ground.</summary>
static class ShopPenguin
{
    [Asset("Figures/shop_penguin")]
    static SceneObject Figure()
    {
        var figure = Make.Template("shop_penguin");
        var body = figure.Node("body", Vector3.Zero).Mesh(m =>
        {
            m.Boulder(new(0, 1.22f, 0), new(0.92f, 1.15f, 0.9f), Trousers, 3, 8, 12, 0.01f);
            // The white belly reaches forward to x = 1, past the dark body's 0.92, but is narrower
            // at the sides, so the flanks and the back stay dark.
            m.Boulder(new(0.24f, 1.14f, 0), new(0.76f, 0.98f, 0.66f), Snow, 2, 8, 12, 0.01f);
            m.Limb(new(-0.6f, 0.5f, 0), new(-1.1f, 0.22f, 0), 0.24f, 0.06f, Trousers, 6);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                m.Box(new(0.3f, 0.08f, side * 0.4f), new(0.8f, 0.16f, 0.42f), Glass);
                m.Limb(new(0.1f, 0.3f, side * 0.4f), new(0.16f, 0.1f, side * 0.4f), 0.17f, 0.17f, Amber, 6);
            }
        });
        // Each wing is drawn from its node's origin at the shoulder, so turning the node lifts the
        // wing from there.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            body.Node(side < 0 ? "wing_l" : "wing_r", new(0, 1.95f, side * 0.68f))
                .Mesh(m => m.Limb(Vector3.Zero, new(0.05f, -1.05f, side * 0.5f), 0.28f, 0.12f, Trousers, 7, 0.6f));
        body.Node("head", new(0.02f, 2.3f, 0)).Mesh(m =>
        {
            m.Boulder(new(0, 0.55f, 0), new(0.68f, 0.66f, 0.68f), Trousers, 4, 8, 12, 0.01f);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                m.Boulder(new(0.36f, 0.58f, side * 0.25f), new(0.34f, 0.38f, 0.3f), Snow, 5, 7, 10, 0);
                m.Boulder(new(0.66f, 0.64f, side * 0.24f), new(0.07f, 0.13f, 0.1f), Dark, 1, 6, 8, 0);
                m.Boulder(new(0.72f, 0.69f, side * 0.21f), new(0.025f, 0.04f, 0.035f), Snow, 1, 4, 6, 0);
            }
            m.Limb(new(0.56f, 0.42f, 0), new(1.08f, 0.36f, 0), 0.17f, 0.02f, Glass, 7);
        });
        // Plays has to come before the ModelMesh, whose setup fetches the ClipPlayer from the
        // figure.
        return figure.Plays(Pose()).With<ModelMesh>(mesh => mesh.anim = figure.Get<ClipPlayer>());
    }

    /// <summary>Chin up, a look to either side, and a shuffle.</summary>
    static Clip Pose() => new Clip("pose", 5, loops: true).Ease(EaseKind.SineInOut)
        .Turn("body", (0, Vector3.Zero), (1.6f, Vector3.Zero), (1.9f, new(4, 0, 3)), (2.2f, new(-4, 0, 3)), (2.6f, Vector3.Zero), (5, Vector3.Zero))
        .Turn("head", (0, new Vector3(0, 0, 8)), (1, new(0, 24, 12)), (2, new(0, 24, 10)), (2.8f, new(0, -26, 14)), (4, new(0, -26, 10)), (5, new(0, 0, 8)))
        .Turn("wing_l", (0, Vector3.Zero), (1.6f, Vector3.Zero), (1.9f, new(28, 0, 0)), (2.3f, Vector3.Zero), (5, Vector3.Zero))
        .Turn("wing_r", (0, Vector3.Zero), (1.6f, Vector3.Zero), (1.9f, new(-28, 0, 0)), (2.3f, Vector3.Zero), (5, Vector3.Zero));
}
