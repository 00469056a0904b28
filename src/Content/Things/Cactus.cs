/*
 * Builds cacti as hazards that can be smashed, jumped over or carried off, and the effect, stunt
 * and words that belong to them. New does the work for the plain cactus and for variants: it sets
 * up the hazard, draws the plant, adds a flower that a poncho can replace, and hands the shape to
 * the caller for more.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>A cactus with both arms up, as if it had seen what comes behind the rider.</summary>
static class Cactus
{
    /// <summary>
    /// Variants made by New keep this category whatever their name, so goals and the smash stunt
    /// count them as cacti too.
    /// </summary>
    public const string Kind = "cactus";
    /// <summary>
    /// The body is raised by this much and the shape lowered again, so the mesh is drawn in heights
    /// above the ground while the body has its centre halfway up.
    /// </summary>
    const float Middle = 1.9f;

    static readonly Colour s_light = Colour.Hex("#5E8F6A"), s_dark = Colour.Hex("#4A7A64"), s_flower = Colour.Hex("#FF8FA0");

    [Asset("Course/cactus")]
    static SceneObject Build() => New(Kind, static _ => { });

    /// <param name="adorn">Puts something on the cactus.</param>
    public static SceneObject New(string name, Action<SceneObject> adorn) => Make.Template(name, Layers.Hazard).With<Upright>()
        .With<Hazard_Rect>(hazard => (hazard.category, hazard.width, hazard.height, hazard.hitEffect) =
            (Kind, 1.7f, 7, AssetStore.Load<SceneObject>("Effects/cactus_bits")))
        .AddHurdle(Kind, 1.6f)
        .CarriedOff("Effects/cactus_bits", new(0, Middle, 0), body => adorn(body.Node("shape", new(0, -Middle, 0)).Mesh(m =>
        {
            m.Limb(new(0, -0.6f, 0), new(0, 3.6f, 0), 0.56f, 0.5f, s_light, 9);
            m.Boulder(new(0, 3.6f, 0), new(0.5f), s_light, 1, 5, 9, 0);
            foreach (var (side, from, height) in (ReadOnlySpan<(float, float, float)>)[(1, 1.2f, 1.5f), (-1, 1.8f, 1.2f)])
            {
                m.Limb(new(side * 0.3f, from, 0), new(side * 1.25f, from + 0.15f, 0), 0.32f, 0.34f, s_dark, 8);
                // The upper arm starts 0.15 below the end of the lower one, so the elbow has no
                // gap. The arms end at 2.7 on one side and 3 on the other.
                m.Limb(new(side * 1.25f, from, 0), new(side * 1.3f, from + height, 0), 0.34f, 0.3f, s_light, 8);
                m.Boulder(new(side * 1.3f, from + height, 0), new(0.3f), s_light, 2, 5, 8, 0);
            }
        }).Child("flower", Vector3.Zero, top => top.Mesh(m => m.Boulder(new(0.1f, 4.1f, -0.1f), new(0.26f, 0.2f, 0.26f), s_flower, 3, 4, 6, 0)))
            .Mimics("poncho", Knitted, instead: "flower")));

    /// <summary>The poncho that the cactus sometimes wears when the player is dressed as Moss, who never takes hers off. The braids are wool.</summary>
    static void Knitted(FacetMesh m)
    {
        Colour moss = Colour.Hex("#4E9A5C"), rust = Colour.Hex("#E2733C"), cream = Colour.Hex("#FFE9BE"), hair = Colour.Hex("#B5522C");
        // Each band starts at the height where the last one ended, and the radius depends on
        // height alone, so the edges meet. It widens from 0.56 at 3.3 to 1.14 at 1.85.
        foreach (var (from, to, colour) in (ReadOnlySpan<(float, float, Colour)>)[(3.3f, 3, rust), (3, 2.75f, cream), (2.75f, 2.35f, moss),
            (2.35f, 2.15f, cream), (2.15f, 1.85f, rust)])
            m.Limb(new(0, from, 0), new(0, to, 0), 0.56f + 0.4f * (3.3f - from), 0.56f + 0.4f * (3.3f - to), colour, 10);
        m.Boulder(new(0, 4, 0), new(0.62f, 0.42f, 0.62f), hair, 4, 5, 9, 0.1f);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            // The lumps sit at 3.7, 3.36 and 3.02, and the tie at 2.7 continues the braid.
            for (var i = 0; i < 3; i++) m.Boulder(new(side * 0.56f, 3.7f - 0.34f * i, -0.36f), new(0.19f, 0.22f, 0.19f), hair, i, 5, 7, 0);
            m.Boulder(new(side * 0.56f, 2.7f, -0.36f), new(0.13f), rust, 1, 4, 6, 0);
        }
    }

    /// <summary>
    /// New asks for this path twice, for the hit and for being carried off, so rename all three
    /// together.
    /// </summary>
    [Asset("Effects/cactus_bits")]
    static SceneObject Bits() => SnowEffects.Burst("cactus_bits", s_light, s_dark, 0.6f, 26).Breaks("powder");

    [Asset("Stunts/smash_cactus")]
    static Stunt_SmashHazard.HazardDescriptor Smashed() => StuntTemplates.Smash(Kind, "STUNT_SMASH_CACTUS");

    [Asset("Texts/cactus")]
    static TextTable Words() => new("""
        STUNT_SMASH_CACTUS | Point taken! | Spitze! | Ça pique ! | Che spina! | ¡Qué pinchazo! | 扎心了！
        """);
}
