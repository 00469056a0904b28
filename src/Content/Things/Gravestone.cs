using System.Numerics;

namespace Vornhale.Content;

/// <summary>A gravestone, which breaks easily, and out of which a ghost may rise.</summary>
static class Gravestone
{
    const string Kind = "gravestone";

    static readonly Colour s_stone = Colour.Hex("#F2ECFF"), s_shade = Colour.Hex("#7A6AA8"), s_moss = Colour.Hex("#8CCC62"), s_earth = Colour.Hex("#2C2148"),
        s_flower = Colour.Hex("#FFB84A");

    /// <summary>Bleached by the moon, so that nobody can say they did not see it.</summary>
    static readonly Material s_bleached = new("Grave") { Emission = 0.34f };

    [Asset("Course/" + Kind)]
    static SceneObject Build() => New(Kind, static _ => { });

    /// <param name="adorn">Puts something on the stone, or beside it.</param>
    public static SceneObject New(string name, Action<SceneObject> adorn) => Make.Template(name, Layers.Hazard).With<Upright>()
        .With<Hazard_Rect>(hazard => (hazard.category, hazard.width, hazard.height, hazard.hitEffect) =
            (Kind, 1.8f, 5.4f, AssetStore.Load<SceneObject>("Effects/rubble")))
        .Haunted().AddHurdle(Kind, 1.6f).SweptAway("Effects/rubble")
        .Child("stone", Vector3.Zero, stone => adorn(stone.Mesh(Draw, s_bleached).Mimics("sunday", InTails).Scaled(DrawnSize.Thing)));

    /// <summary>A top hat and a bow tie, which the stone sometimes wears when a rider comes by in evening dress.</summary>
    static void InTails(FacetMesh m)
    {
        Colour black = Colour.Hex("#34365E"), red = Colour.Hex("#E2374A"), gold = Colour.Hex("#FFC93E");
        m.Limb(new(0.1f, 2.76f, 0), new(0.08f, 2.88f, 0), 0.86f, 0.84f, black, 12);
        m.Limb(new(0.08f, 2.86f, 0), new(0, 3.8f, 0), 0.54f, 0.6f, black, 12);
        m.Limb(new(0.08f, 2.88f, 0), new(0.06f, 3.1f, 0), 0.57f, 0.57f, red, 12);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Limb(new(0.04f, 1.1f, -0.36f), new(0.04f + side * 0.5f, 1.1f, -0.36f), 0.06f, 0.26f, red, 6);
        m.Boulder(new(0.04f, 1.1f, -0.42f), new(0.12f), gold, 1, 5, 7, 0);
    }

    /// <summary>A ghost may rise when this hazard breaks.</summary>
    public static SceneObject Haunted(this SceneObject o) =>
        o.With<GhostSpawner>(grave => (grave.hazard, grave.ghostPrefab) = (o.Get<Hazard_Rect>(), AssetStore.Load<GhostBehaviour>("Creatures/ghost")));

    static void Draw(FacetMesh m)
    {
        m.Boulder(new(0, -0.1f, 0), new(1.3f, 0.36f, 0.9f), s_earth, 3, 5, 9, 0.1f);
        m.Prism([new(-0.72f, 0), new(0.7f, 0), new(0.82f, 1.9f), new(0.66f, 2.5f), new(0.2f, 2.84f), new(-0.28f, 2.8f), new(-0.66f, 2.44f), new(-0.74f, 1.9f)],
            0.5f, s_stone);

        // Two skis, crossed, above two lines of writing.
        foreach (var lean in (ReadOnlySpan<float>)[-0.7f, 0.7f]) m.Box(new(0.04f, 1.85f, -0.27f), new(0.13f, 1.15f, 0.06f), s_shade, lean);
        m.Box(new(0.02f, 0.95f, -0.27f), new(0.86f, 0.1f, 0.06f), s_shade);
        m.Box(new(0.02f, 0.72f, -0.27f), new(0.6f, 0.1f, 0.06f), s_shade);
        m.Boulder(new(-0.6f, 2.3f, -0.06f), new(0.34f, 0.3f, 0.34f), s_moss, 2, 5, 7, 0.15f);
        m.Boulder(new(0.62f, 0.2f, -0.2f), new(0.4f, 0.26f, 0.3f), s_moss, 5, 5, 7, 0.15f);
        for (var i = 0; i < 3; i++)
        {
            Vector3 head = new(-0.5f + i * 0.22f, 0.46f + i % 2 * 0.16f, -0.56f);
            m.Limb(head with { Y = 0.05f }, head, 0.03f, 0.03f, s_moss, 4);
            m.Boulder(head, new(0.12f, 0.1f, 0.12f), s_flower, i, 4, 6, 0);
        }
    }

    [Asset("Stunts/smash_" + Kind)]
    static Stunt_SmashHazard.HazardDescriptor Smashed() => StuntTemplates.Smash(Kind, "STUNT_SMASH_GRAVESTONE");

    [Asset("Texts/" + Kind)]
    static TextTable Words() => new("""
        STUNT_SMASH_GRAVESTONE | Rest in pieces! | Ruhe in Stücken! | Repose en morceaux ! | Riposa a pezzi! | ¡Descansa en pedazos! | 碎得安息！
        """);
}
