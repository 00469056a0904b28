/*
 * Dresses the churchyard with lights. Railed() is called on the slopes in Churchyard(); it adds a
 * fence and then a line of candles and pumpkins, which it names by the asset paths of the two
 * methods below it. The rope of pumpkins and bats is an asset of its own.
 */
using System.Numerics;

namespace Vornhale.Content;

// Railings, candles and little pumpkins, lit for the dead.
static partial class BeastMountain
{
    /// <summary>Iron railings, and on them what people leave behind in such places.</summary>
    static Slope Railed(this Slope slope, float from, float to)
    {
        const float depth = 5, top = 2.9f;
        // The line starts 1 after the fence and ends 1 before it, so nothing stands on the very
        // ends: Railed(12, 104) fills 13 to 103.
        return slope.Fenced(Railings, from, to, depth).Lined(from + 1, to - 1, depth - 0.1f, top, Scenery + "vigil_candle", Scenery + "vigil_pumpkin");
    }

    [Asset(Scenery + "vigil_candle")]
    static SceneObject VigilCandle()
    {
        var o = Make.Template("vigil_candle").Mesh(m =>
        {
            m.Limb(new(0, -0.1f, 0), new(0, 0.8f, 0), 0.24f, 0.2f, Colour.Hex("#C9546E"), 6);
            m.Boulder(new(0.14f, 0.5f, -0.12f), new(0.09f, 0.26f, 0.08f), Colour.Hex("#F0A0A8"), 1, 4, 6, 0);
            m.Cone(new(0, 0.84f, 0), 0.17f, 0.66f, Palette.Flame, 5);
        }, Make.Shining);
        o.Node("glow", new(0, 1.1f, -0.3f)).Mesh(m => Halo.Draw(m, Vector3.Zero, 1.9f, Colour.Hex("#FFA24A")), Halo.Light);
        return o.InRow(5, 13, often: 2);
    }

    [Asset(Scenery + "vigil_pumpkin")]
    static SceneObject VigilPumpkin()
    {
        var o = Make.Template("vigil_pumpkin");
        // Shell and grin are separate nodes because each has its own material. They share one
        // position and size, and the grin would leave the shell if only one were changed.
        o.Node("shell", Vector3.Zero).Mesh(m => DrawPumpkin(m, new(0, -0.15f, 0), 0.62f), s_glowing);
        o.Node("grin", Vector3.Zero).Mesh(m => DrawGrin(m, new(0, -0.15f, 0), 0.62f), Make.Shining);
        return o.InRow(6, 15);
    }

    [Asset("Course/pumpkin_line")]
    static SceneObject PumpkinLine() => Ropes.Between("pumpkin_line", Ropes.BonePost, Ropes.Line("little_pumpkins", 26,
        Ropes.Hanging("pumpkin", 1.1f, m =>
        {
            DrawPumpkin(m, new(0, -1.5f, 0), 0.6f);
            DrawGrin(m, new(0, -1.5f, 0), 0.6f);
        }),
        Ropes.Hanging("bat", 0.8f, m =>
        {
            m.Boulder(new(0, -0.8f, 0), new(0.3f, 0.5f, 0.24f), s_eyes, 1, 5, 8, 0);
            // Mirroring a wing turns the order of its corners round, so the direction it faces is
            // given outright and is the same for both.
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                m.Triangle(new(side * 0.1f, -0.2f, 0), new(side * 0.16f, -1.3f, 0), new(side * 0.7f, -0.9f, 0), s_thorn, -Vector3.UnitZ);
        })), "raven");
}
