using System.Numerics;

namespace Vornhale.Content;

/// <summary>Tumbleweeds that roll down the course, away from the rider's hunter. Once the hunter is near, it draws them in.</summary>
static class Tumbleweeds
{
    [Asset("Course/tumbleweed")]
    static SceneObject Build()
    {
        var weed = Make.Template("tumbleweed", Layers.Actor_NPC).Circle(1.2f).With<Body>(body => body.mass = 0.2f);
        weed.Get<CircleCollider>()!.material = Surfaces.Snow;
        var pivot = weed.Node("pivot", Vector3.Zero).Mesh(m =>
        {
            Colour twig = Colour.Hex("#B9925E"), dry = Colour.Hex("#8E6B48");
            for (var i = 0; i < 26; i++)
            {
                // Bent twigs, each at a tilt of its own.
                var turn = Rotations.FromEuler(360 * FacetMesh.Hash(i), 360 * FacetMesh.Hash(i, 2), 0);
                var radius = 0.85f + 0.4f * FacetMesh.Hash(i, 5);
                for (var part = 0; part < 5; part++) m.Limb(On(part), On(part + 1), 0.045f, 0.045f, i % 3 == 0 ? dry : twig, 3);

                Vector3 On(int part)
                {
                    var (sin, cos) = MathF.SinCos(part * 0.7f);
                    return Vector3.Transform(new Vector3(cos * radius, sin * radius, 0.2f), turn);
                }
            }
        });
        return weed.With<Tumbleweed>(roll => (roll.pivot, roll.maxSpeed, roll.acceleration, roll.randomRadius) = (pivot, 24, 70, new FloatRange(1, 1.7f)))
            .SweptAway("Effects/splinters");
    }
}
