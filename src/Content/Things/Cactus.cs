namespace Vornhale.Content;

/// <summary>Both arms up, as if it had seen what comes behind the rider.</summary>
static class Cactus
{
    public const string Kind = "cactus";
    const float Middle = 1.9f;

    static readonly Colour s_light = Colour.Hex("#5E8F6A"), s_dark = Colour.Hex("#4A7A64"), s_flower = Colour.Hex("#FF8FA0");

    [Asset("Course/cactus")]
    static SceneObject Build() => Make.Template(Kind, Layers.Hazard).With<Upright>()
        .With<Hazard_Rect>(hazard => (hazard.category, hazard.width, hazard.height, hazard.hitEffect) = (Kind, 1.7f, 7, AssetStore.Load<SceneObject>("Effects/cactus_bits")))
        .IsJumped(Kind, 1.6f)
        .CarriedOff("Effects/cactus_bits", new(0, Middle, 0), body => body.Node("shape", new(0, -Middle, 0)).Mesh(m =>
        {
            m.Limb(new(0, -0.6f, 0), new(0, 3.6f, 0), 0.56f, 0.5f, s_light, 9);
            m.Boulder(new(0, 3.6f, 0), new(0.5f), s_light, 1, 5, 9, 0);
            foreach (var (side, from, height) in (ReadOnlySpan<(float, float, float)>)[(1, 1.2f, 1.5f), (-1, 1.8f, 1.2f)])
            {
                m.Limb(new(side * 0.3f, from, 0), new(side * 1.25f, from + 0.15f, 0), 0.32f, 0.34f, s_dark, 8);
                m.Limb(new(side * 1.25f, from, 0), new(side * 1.3f, from + height, 0), 0.34f, 0.3f, s_light, 8);
                m.Boulder(new(side * 1.3f, from + height, 0), new(0.3f), s_light, 2, 5, 8, 0);
            }
            m.Boulder(new(0.1f, 4.1f, -0.1f), new(0.26f, 0.2f, 0.26f), s_flower, 3, 4, 6, 0);
        }));

    [Asset("Effects/cactus_bits")]
    static SceneObject Bits() => SnowEffects.Burst("cactus_bits", s_light, s_dark, 0.6f, 26).Sounds("powder");

    [Asset("Stunts/smash_cactus")]
    static Stunt_SmashHazard.HazardDescriptor Smashed() => StuntTemplates.Smash(Kind, "STUNT_SMASH_CACTUS");

    [Asset("Texts/cactus")]
    static TextTable Words() => new("""
        STUNT_SMASH_CACTUS | Point taken! | Spitze! | Ça pique ! | Che spina! | ¡Qué pinchazo! | 扎心了！
        """);
}
