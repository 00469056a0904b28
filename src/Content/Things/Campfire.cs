/*
 * Puts together a campfire from a low stone edge to slide over, a burn trigger that needs no
 * contact time, and parts that are only seen. Hearth and Flames draw the stones, logs and tongues
 * when the mesh is made, and a looping clip then moves the tongues. Neither keeps any state, so
 * the look can change without altering what riders touch.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>A campfire. Anyone who slides through it is thrown up, burning, and cannot steer for a second.</summary>
static class Campfire
{
    [Asset("Course/campfire")]
    static SceneObject Build() => Make.Template("campfire", Layers.Platform_Player)
        .Edge(Surfaces.Stone, (-2.8f, -0.2f), (-0.6f, 0.35f), (0.6f, 0.35f), (2.8f, -0.2f))
        .With<BurnTrigger>(heat => (heat.category, heat.contactTimeBeforeBurn) = (Kinds.Campfire, 0))
        .SweptAway("Effects/snow_puff")
        .Child("hearth", Vector3.Zero, hearth => hearth.Scaled(DrawnSize.Thing)
            .Child("stones", Vector3.Zero, stones => stones.With<LiesOnSlope>().Mesh(Hearth))
            .Child("flames", new(0, 0.25f, 0), o => o.Mesh(Flames, Make.Shining).Plays(new Clip("burn", 0.5f, loops: true)
                .Scale("", (0, Vector3.One), (0.13f, new(0.86f, 1.25f, 0.9f)), (0.27f, new(1.1f, 0.86f, 1.06f)), (0.4f, new(0.92f, 1.14f, 0.94f)),
                    (0.5f, Vector3.One))
                .Turn("", (0, new(0, 0, 3)), (0.25f, new(0, 30, -4)), (0.5f, new(0, 0, 3))))))
        .Particles("sparks", new(0, 0.8f, 0), p =>
        {
            p.shape = ParticleShape.Lump;
            p.rate = 9; p.maxParticles = 20; p.lifetime = (0.7f, 1.4f);
            p.size = (0.1f, 0.22f); p.scale = (1, 1, 0); p.speed = (2, 4); p.spread = 25;
            (p.startColour, p.endColour) = (Flame, Ember); p.box = new Vector3(0.6f, 0, 0.5f);
        });

    static void Hearth(FacetMesh m)
    {
        for (var i = 0; i < 7; i++)
        {
            // Stones stand about 51 degrees apart on an oval. As seven is odd, the first and the
            // last, which are neighbours, are both Rock.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 7);
            m.Boulder(new(cos * 1.05f, 0.12f, sin * 0.9f), new(0.3f, 0.24f, 0.28f), i % 2 == 0 ? Rock : RockDark, i, 4, 6, 0.18f);
        }
        for (var i = 0; i < 3; i++)
        {
            // A log's top lies beyond the middle from its foot, so that the three cross: for i =
            // 0, x runs from 0.69 to -0.23.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 3 + 0.4f);
            m.Limb(new(cos * 0.75f, 0.1f, sin * 0.7f), new(-cos * 0.25f, 0.75f, -sin * 0.2f), 0.15f, 0.12f, Wood, 6);
        }
    }

    static void Flames(FacetMesh m)
    {
        // The cones stand on y = 0, so the clip's stretch lifts their tips but not their feet: at
        // 1.25 this one grows from 1.5 to about 1.88.
        m.Cone(new(0, 0, 0), 0.58f, 1.5f, Ember, 6);
        m.Cone(new(0.3f, 0, -0.2f), 0.34f, 0.95f, Ember, 5);
        m.Cone(new(-0.32f, 0, -0.1f), 0.32f, 1.05f, Amber, 5);
        m.Cone(new(0, 0, -0.42f), 0.32f, 0.85f, Flame, 5);
    }
}
