/*
 * Builds the boost strip from a low ramp with a trigger, a flat mesh and three arrows, and one
 * looping clip that makes the arrows jump in turn from left to right.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>A strip, six units long, with arrows that run to the right. It ignites a rider who slides over it.</summary>
static class BoostStrip
{
    [Asset("Course/boost")]
    static SceneObject Build()
    {
        var strip = Make.Template("boost", Layers.Platform_Player).Edge(Surfaces.Ice, (-0.6f, -0.2f), (0.2f, 0.12f), (6, 0.12f), (6.6f, -0.2f))
            .With<BoostTrigger>(boost => (boost.category, boost.oneWay, boost.contactTimeBeforeBoost) = (Kinds.Boost, true, 0))
            .SweptAway("Effects/snow_puff")
            .Mesh(m =>
            {
                m.Box(new(3, 0.03f, 0), new(6, 0.14f, 3), Coat);
                foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Box(new(3, 0.08f, side * 1.45f), new(6.2f, 0.24f, 0.24f), Cream);
            });
        var run = new Clip("run", 0.6f, loops: true);
        for (var i = 0; i < 3; i++)
        {
            strip.Node("arrow_" + i, new(1 + i * 1.8f, 0.14f, 0)).Mesh(m =>
            {
                foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                    m.Quad(new(-0.5f, 0, side * 1.1f), new(0.3f, 0, side * 1.1f), new(0.9f, 0, 0), new(0.1f, 0, 0), Flame, Vector3.UnitY);
            }, Make.Shining);
            // The clip finds each arrow by the name given to its node above. Arrow 0 peaks at 0.15
            // and rests from 0.36; arrow 2 peaks at 0.39 and rests at 0.6, just as the loop ends,
            // so a fourth would overrun it.
            run.Move("arrow_" + i, (0, Vector3.Zero), (0.15f + i * 0.12f, new(0.16f, 0.12f, 0)), (0.36f + i * 0.12f, Vector3.Zero), (0.6f, Vector3.Zero));
        }
        return strip.Plays(run);
    }
}
