/*
 * Builds the barrel hazard, the stunt for smashing it and the words for that stunt. The hazard and
 * the stunt find each other through the shared category, and the stunt finds its words through the
 * text key. The mesh is drawn around its own centre and then raised.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>A barrel that stands in the way.</summary>
static class Barrel
{
    /// <summary>
    /// The asset paths below are spelled out and do not follow a change here.
    /// </summary>
    const string Kind = "barrel";

    [Asset("Course/barrel")]
    static SceneObject Build() => Make.Template(Kind, Layers.Hazard)
        .With<Hazard_Rect>(hazard => (hazard.category, hazard.width, hazard.height, hazard.hitEffect) =
            (Kind, 1.9f, 4.8f, AssetStore.Load<SceneObject>("Effects/splinters")))
        .CarriedOff("Effects/splinters", new(0, 1.1f, 0), body => body.Mesh(m =>
        {
            // Staves of two colours, widest in the middle.
            const int staves = 12;
            ReadOnlySpan<(float Height, float Radius)> rings = [(-1.25f, 0.78f), (-0.5f, 1.02f), (0.5f, 1.02f), (1.25f, 0.78f)];
            for (var i = 0; i < staves; i++)
            {
                // Each stave covers 30 degrees. At i = 11 the second angle is a full turn, which
                // meets stave 0 again apart from rounding, so the barrel closes without a modulo.
                var (sinA, cosA) = MathF.SinCos(i * MathF.Tau / staves);
                var (sinB, cosB) = MathF.SinCos((i + 1) * MathF.Tau / staves);
                Vector3 a = new(cosA, 0, sinA), b = new(cosB, 0, sinB);
                for (var k = 0; k + 1 < rings.Length; k++)
                {
                    Vector3 low = new(0, rings[k].Height, 0), high = new(0, rings[k + 1].Height, 0);
                    m.Quad(low + a * rings[k].Radius, low + b * rings[k].Radius, high + b * rings[k + 1].Radius, high + a * rings[k + 1].Radius, i % 2 == 0
                        ? WoodLight : Wood, a + b);
                }
                // The lids lie at 1.12, short of the staves' ends at 1.25, so a rim stands out.
                foreach (var end in (ReadOnlySpan<float>)[-1, 1])
                    m.Triangle(new(0, end * 1.12f, 0), new Vector3(0, end * 1.12f, 0) + a * 0.72f, new Vector3(0, end * 1.12f, 0) + b * 0.72f, WoodDark,
                        new(0, end, 0));
            }
            // The radii swap so that each hoop is wider towards the belly. At height 0.8 the
            // staves measure about 0.92, just inside the smaller 0.93.
            foreach (var height in (ReadOnlySpan<float>)[-0.8f, 0.8f])
                m.Ring(new(0, height, 0), height < 0 ? 0.93f : 1.01f, height < 0 ? 1.01f : 0.93f, 0.22f, RockDark, staves);
        }));

    [Asset("Stunts/smash_barrel")]
    static Stunt_SmashHazard.HazardDescriptor Smashed() => StuntTemplates.Smash(Kind, "STUNT_SMASH_BARREL");

    [Asset("Texts/barrel")]
    static TextTable Words() => new("""
        STUNT_SMASH_BARREL | Last round! | Letzte Runde! | Dernière tournée ! | Ultimo giro! | ¡Última ronda! | 最后一桶！
        """);
}
