/*
 * Builds a chandelier that swings and rattles when a rider hits it, and that counts as a stunt.
 * Hanging ties mesh, hazard and clip together; a hit plays the clip and loads the effect from
 * Rattling, which names the sound from Clank. The pieces find each other by name alone, so asset
 * paths, hazard category and stunt must keep the same one. Cave places the template on the track
 * line, so the height of the ceiling is added here.
 */
using System.Numerics;

namespace Vornhale.Content;

// The chandelier that hangs in every crypt. It is only in the way of riders who jump.
static partial class BeastMountain
{
    const string Chandelier = "chandelier";

    /// <summary>How far the middle of the ring hangs below the ceiling. Only a high hop reaches it.</summary>
    const float Chain = 3;

    static readonly Colour s_ivory = Colour.Hex("#F2E8DC"), s_boneShade = Colour.Hex("#B8A4C0"), s_candle = Colour.Hex("#FFF6DA");

    [Asset("Course/" + Chandelier)]
    static SceneObject Hanging()
    {
        // Each turn is smaller than the last, and the clip ends at the 0 degrees it began with, so
        // it can play again without a jump. The arm turns about the ceiling: 42 degrees carry the
        // candles about 3 * sin 42 = 2 units aside.
        var swing = new Clip("swing", 3.4f).Ease(EaseKind.SineInOut)
            .Turn("arm", (0, 0), (0.25f, 42), (0.95f, -31), (1.6f, 21), (2.2f, -12), (2.8f, 5), (3.4f, 0));
        var thing = Make.Template(Chandelier);
        var hanging = thing.Node("hook", new(0, Ceiling, 0.9f)).Plays(swing);
        var arm = hanging.Node("arm", Vector3.Zero).Mesh(DrawChandelier, Make.Painted);
        arm.Node("flames", new(0, -Chain, 0)).Mesh(m =>
        {
            foreach (var candle in Lights()) m.Boulder(candle + new Vector3(0, 1.1f, 0), new(0.16f, 0.3f, 0.16f), s_lamplight, 1, 4, 7, 0);
        }, Make.Shining).Node("glow", new(0, 0.9f, -0.7f)).Mesh(m => Halo.Draw(m, Vector3.Zero, 3.6f, Colour.Hex("#FF9A4A")), Halo.Light);
        // Hangs from the hook and not from the arm, so the hazard stays put while the picture
        // swings. Its width of 3.8 is twice the radius in Lights.
        var ring = hanging.Node("ring", new(0, -Chain, 0));
        ring.Layer = Layers.Hazard;
        ring.With<Hazard_Rect>(hazard =>
        {
            (hazard.category, hazard.width, hazard.height, hazard.isCeilingHazard) = (Chandelier, 3.8f, 1.2f, true);
            (hazard.onHit, hazard.onHitAnimation) = (Hazard.OnHitBehaviour.PlayAnimation, hanging.Get<ClipPlayer>());
            hazard.hitEffect = AssetStore.Load<SceneObject>("Effects/" + Chandelier);
        });
        return thing;
    }

    /// <summary>
    /// Six places, 60 degrees apart. Candles and flames both read them, so they move together.
    /// </summary>
    static IEnumerable<Vector3> Lights()
    {
        for (var i = 0; i < 6; i++) yield return new(1.9f * MathF.Cos(i * MathF.Tau / 6), 0, 1.9f * MathF.Sin(i * MathF.Tau / 6));
    }

    static void DrawChandelier(FacetMesh m)
    {
        var middle = new Vector3(0, -Chain, 0);
        m.Limb(new(0, 0.2f, 0), new(0, 1.2f - Chain, 0), 0.09f, 0.09f, s_boneShade, 5);
        // Stops short of 3 - 1.6 = 1.4, which leaves two beads, at 0.4 and 1.02.
        for (var y = 0.4f; y < Chain - 1.6f; y += 0.62f) m.Boulder(new(0, -y, 0), new(0.2f, 0.26f, 0.2f), s_ivory, 1, 4, 7, 0.05f);
        m.Boulder(middle + new Vector3(0, 1.1f, 0), new(0.5f, 0.46f, 0.5f), s_ivory, 1, 6, 9, 0);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            m.Boulder(middle + new Vector3(side * 0.18f, 1.12f, -0.44f), new(0.13f, 0.15f, 0.1f), s_inside, 1, 4, 7, 0);
        foreach (var candle in Lights())
        {
            m.Limb(middle + new Vector3(0, 0.8f, 0), middle + candle, 0.12f, 0.15f, s_ivory, 6);
            m.Boulder(middle + candle, new(0.26f, 0.2f, 0.26f), s_boneShade, 1, 4, 7, 0);
            m.Limb(middle + candle, middle + candle + new Vector3(0, 0.85f, 0), 0.16f, 0.14f, s_candle, 7);
        }
    }

    [Asset("Effects/" + Chandelier)]
    static SceneObject Rattling() => SnowEffects.Burst(Chandelier, s_candle, s_lamplight, 0.4f, 14).Sounds(Chandelier, isPlaced: true);

    [Asset("Sounds/" + Chandelier)]
    static Sound Clank() => Track.Cook(Chandelier, 1.3f, -18, t =>
    {
        t.Tone(0, 0.16f, 190, 120, 0.5f, Wave.Sine, 0.002f, 5);
        // i * 5 % 7 runs through 0, 5, 3, 1, 6, 4, 2: seven different pitches, out of order.
        for (var i = 0; i < 7; i++) t.Note(i * 0.11f, 0.4f, Scale.Pitch(9 + i * 5 % 7), 0.24f - i * 0.025f, Wave.Bell, 0.001f, 7, pan: (i % 2 * 2 - 1) * 0.4f);
    });

    [Asset("Stunts/smash_" + Chandelier)]
    static Stunt_SmashHazard.HazardDescriptor SwungFrom() => StuntTemplates.Smash(Chandelier, "STUNT_SMASH_CHANDELIER");

    [Asset("Texts/" + Chandelier)]
    static TextTable ChandelierTexts() => new("""
        STUNT_SMASH_CHANDELIER | High society! | Bessere Kreise! | Haute société ! | Alta società! | ¡Alta sociedad! | 上流社会！
        """);
}
