/*
 * Synthesises the lift's sounds from tones and noise, each under the asset path in its attribute,
 * by which other code loads it, as the lobby does for the pylon, stop and refused sounds.
 */
namespace Vornhale.Content;

/// <summary>Sounds of the chairlift: old iron, old wood.</summary>
static class LiftSounds
{
    [Asset("Sounds/lift_creak")]
    static Sound Creak() => Track.Cook("lift_creak", 0.9f, -20, t => t.Tone(0, 0.32f, 210, 330, 0.22f, Wave.Saw, 0.02f, 2, tremble: 0.09f)
        .Tone(0.34f, 0.4f, 300, 180, 0.16f, Wave.Saw, 0.03f, 2, tremble: 0.12f).Noise(0, 0.12f, 500, 200, 0.3f, 0.3f, 0.002f, 5));

    [Asset("Sounds/lift_pylon")]
    static Sound Pylon() => Track.Cook("lift_pylon", 0.8f, -17, t =>
    {
        // Two clanks, 0.13 apart. The first rings at 392 and the second at 392 - 60 = 332, so the
        // pair falls in pitch.
        for (var i = 0; i < 2; i++) t.Noise(i * 0.13f, 0.07f, 1400, 500, 0.5f, 0.3f, 0.001f, 7).Note(i * 0.13f, 0.5f, 392 - i * 60, 0.3f, Wave.Bell, 0.001f, 7);
    });

    [Asset("Sounds/lift_stop")]
    static Sound Stop() => Track.Cook("lift_stop", 1, -18, t => t.Tone(0, 0.7f, 420, 90, 0.25f, Wave.Saw, 0.01f, 2, tremble: 0.05f)
        .Noise(0.62f, 0.2f, 400, 120, 0.6f, 0.3f, 0.002f, 6));

    [Asset("Sounds/lift_refused")]
    static Sound Refused() => Track.Cook("lift_refused", 0.8f, -18, t => t.Tone(0, 0.25f, 190, 150, 0.3f, Wave.Triangle, 0.005f, 3)
        .Tone(0.24f, 0.4f, 140, 90, 0.3f, Wave.Triangle, 0.005f, 3));
}
