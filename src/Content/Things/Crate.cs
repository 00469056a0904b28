using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>A crate that breaks when the rider runs into it. Now and then there is somebody in it.</summary>
static class Crate
{
    const string Kind = "crate";
    const float Half = 1.15f;

    [Asset("Course/crate")]
    static SceneObject Build() => Make.Template(Kind, Layers.Hazard)
        .With<Hazard_Rect>(hazard => (hazard.category, hazard.width, hazard.height, hazard.hitEffect) =
            (Kind, 2 * Half, 4 * Half, AssetStore.Load<SceneObject>("Effects/splinters")))
        .Child("inside", new(0, Half, 0), inside => inside.With<HazardOnHitSpawner>(who => (who.hazard, who.spawnPrefab, who.spawnChance) =
            (inside.Parent!.Get<Hazard>(), AssetStore.Load<SceneObject>("Creatures/stowaway"), 0.35f)))
        .CarriedOff("Effects/splinters", new(0, Half - 0.15f, 0), body => body.Mesh(m =>
        {
            m.Box(Vector3.Zero, new(2 * Half - 0.24f), WoodDark);
            for (var i = -1; i <= 1; i++) m.Box(new(0, i * 0.66f, 0), new(2 * Half - 0.1f, 0.6f, 2 * Half - 0.1f), Wood);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                foreach (var end in (ReadOnlySpan<float>)[-1, 1])
                {
                    m.Box(new(side * (Half - 0.14f), 0, end * (Half - 0.14f)), new(0.3f, 2 * Half, 0.3f), WoodLight);
                    m.Box(new(0, side * (Half - 0.14f), end * (Half - 0.14f)), new(2 * Half, 0.3f, 0.3f), WoodLight);
                    m.Box(new(side * (Half - 0.14f), end * (Half - 0.14f), 0), new(0.3f, 0.3f, 2 * Half), WoodLight);
                }
                m.Box(new(0, 0, side * (Half - 0.06f)), new(2.5f, 0.28f, 0.12f), WoodLight, 0.78f);
            }
        }));

    /// <summary>
    /// The chick in a crate. It has a template of its own, as the place counts all other chicks, and would send fewer of them to a rider who has broken a
    /// crate.
    /// </summary>
    [Asset("Creatures/stowaway")]
    static SceneObject Stowaway()
    {
        var chick = AssetStore.MakeAnother<SceneObject>("Creatures/chick")!;

        // It leaps out, and is quicker than a rider who has fallen over its crate. Once he is on his feet again, he catches up with it.
        var actor = chick.Get<Actor_Skier>()!;
        (actor.basePhysics.maxSpeed, actor.basePhysics.initialVelocity) = (28, new(20, 19));
        return chick;
    }

    [Asset("Stunts/smash_crate")]
    static Stunt_SmashHazard.HazardDescriptor Smashed() => StuntTemplates.Smash(Kind, "STUNT_SMASH_CRATE");

    [Asset("Texts/crate")]
    static TextTable Words() => new("""
        STUNT_SMASH_CRATE | Express delivery! | Eilzustellung! | Livraison express ! | Consegna lampo! | ¡Entrega exprés! | 特快专递！
        """);
}
