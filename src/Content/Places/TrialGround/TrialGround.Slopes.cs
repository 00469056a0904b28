using System.Numerics;

namespace Vornhale.Content;

static partial class TrialGround
{
    static readonly Land s_bare = new()
    {
        Ground = new(Surfaces.Snow, Light: Colour.Hex("#ECEEFC"), Shade: Colour.Hex("#CDD6F6"), Lip: Colour.Hex("#FAF8FF")),
        Layers = [Colour.Hex("#DEE8FF"), Colour.Hex("#96B2EC"), Colour.Hex("#708CD6"), Colour.Hex("#566CB8")],
        Shadow = Colour.Hex("#A2ACE8"),
    };

    /// <summary>Slopes that a hunter or a mount has to cope with: a ledge, a hollow, a kicker and a cave.</summary>
    static TerrainChunkSet Slopes() => Lay(s_bare, new Slope("start").To(80, -30, -0.3f).To(80, -18, -0.15f).End(60, -16),
        new Slope("ledge").To(50, -18, -0.3f).Lip(20, -5, -0.2f, -7).Lip(2, -14, -7, -0.5f).To(48, -30, -0.65f).End(60, -32),
        new Slope("hollow").To(50, -34, -0.7f).To(50, -22, 0.1f).To(30, 4, 0.12f).To(40, -6, -0.45f).End(50, -22),
        new Slope("kicker").To(50, -27, -0.6f).To(30, -11, 0).Lip(12, 1, 0.2f, -1.3f).To(14, -14, -0.8f).To(54, -36, -0.6f).End(40, -20),
        new Slope("cave").End(180, 180 * s_bare.Joint).At(90, AddRoof));

    /// <summary>Hardly a bump: whatever happens here is the thing's own doing.</summary>
    static TerrainChunkSet Lawn() => Lay(s_bare, new Slope("start").End(220, 220 * s_bare.Joint), new Slope("lawn").To(60, -22, -0.34f).End(60, -24));

    /// <summary>Tracks with gaps to jump, a bridge over a hollow, and a track that ends on bare ground.</summary>
    static TerrainChunkSet Railway() => Lay(s_bare, new Slope("start").End(220, 220 * s_bare.Joint).Track(-16, 196),
        new Slope("line").To(120, -40, -0.3f).To(40, -6, -0.1f).End(60, -20).Track(0, 90).Track(98, 150).Track(160, 216),
        new Slope("trestle").To(50, -24, -0.6f).To(40, 2, 0.3f).To(40, -4, -0.4f).End(50, -20).Track(6, 30).Track(40, 130, isBridge: true).Track(140, 174),
        new Slope("terminus").To(80, -26, -0.2f).End(160, -50).Track(8, 70).Track(130, 230, hasCart: true));

    static TerrainChunkSet Lay(Land land, Slope start, params Slope[] slopes) => Courses.Lay("trial", land, start, new Stretch("trial", land, slopes))
        .Get<TerrainChunkSet>()!;

    /// <summary>A tunnel a hundred units long. Anyone who comes through the air can land on its roof, which leads up and away.</summary>
    static void AddRoof(SceneObject middle)
    {
        const float half = 50, ceiling = 11, tip = 11.6f, rise = 0.26f;
        middle.Layer = Layers.Cave;
        middle.Edge(Surfaces.Stone, (-half, ceiling), (half, ceiling));
        middle.Node("top", Vector3.Zero).Edge(Surfaces.Snow, (-half, tip), (half, tip + 2 * half * rise)).Mesh(m =>
        {
            for (var x = -half; x < half; x += 5)
            {
                float low = tip + (x + half) * rise, high = low + 5 * rise;
                m.Quad(new(x, ceiling, -5), new(x + 5, ceiling, -5), new(x + 5, high, -5), new(x, low, -5), (int)x % 10 == 0 ? Palette.Rock : Palette.RockDark,
                    -Vector3.UnitZ);
                m.Quad(new(x, low, -5), new(x + 5, high, -5), new(x + 5, high, 30), new(x, low, 30), s_bare.Ground.Light, Vector3.UnitY);
                m.Quad(new(x, -2, 5), new(x + 5, -2, 5), new(x + 5, ceiling, 5), new(x, ceiling, 5), Palette.Dark, -Vector3.UnitZ);
                m.Quad(new(x, ceiling, -5), new(x + 5, ceiling, -5), new(x + 5, ceiling, 5), new(x, ceiling, 5), Palette.Trousers, -Vector3.UnitY);
            }
        });
    }
}
