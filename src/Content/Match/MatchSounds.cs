/*
 * Makes the sounds of a match from code, with no recordings. Each method hands Track.Cook a name,
 * a length and a function that lays noises, tones and notes over each other at given times. The
 * name in the Asset attribute is the one by which other code asks for the sound, as the seats do
 * for the lamps and the flying powerup, so the two have to change together.
 */
namespace Vornhale.Content;

/// <summary>Sounds of a match, from lamps and chalk to applause.</summary>
static class MatchSounds
{
    [Asset("Sounds/lamp_on")]
    static Sound LampOn() => Track.Cook("lamp_on", 1, -15, t => t.Noise(0, 0.03f, 3000, 2200, 0.3f, 0.4f, 0.001f, 7)
        .Note(0.02f, 0.9f, Scale.Pitch(19), 0.6f, Wave.Bell, 0.001f, 4).Note(0.1f, 0.8f, Scale.Pitch(21), 0.4f, Wave.Bell, 0.001f, 4));

    /// <summary>A lamp fizzles out.</summary>
    [Asset("Sounds/lamp_off")]
    static Sound LampOff() => Track.Cook("lamp_off", 0.9f, -16, t => t.Noise(0, 0.06f, 1400, 700, 0.6f, 0.3f, 0.002f, 5)
        .Noise(0.05f, 0.6f, 3200, 500, 0.5f, 0.5f, 0.02f, 4).Tone(0.03f, 0.5f, 300, 90, 0.3f, Wave.Triangle, 0.005f, 3));

    [Asset("Sounds/slate_knock")]
    static Sound Knock() => Track.Cook("slate_knock", 0.4f, -17, t =>
    {
        // Two equal knocks, 0.11 seconds apart, each made of a short noise and a falling tone.
        for (var i = 0; i < 2; i++)
            t.Noise(i * 0.11f, 0.05f, 1900, 900, 0.7f, 0.25f, 0.001f, 7).Tone(i * 0.11f, 0.09f, 520, 380, 0.4f, Wave.Triangle, 0.001f, 6);
    });

    /// <summary>Chalk that squeaks when time is running out: it sets your teeth on edge.</summary>
    [Asset("Sounds/chalk_squeaks")]
    static Sound Squeaks() => Track.Cook("chalk_squeaks", 2.5f, -22, t =>
    {
        for (var i = 0; i < 7; i++)
        {
            // Each squeak starts 130 higher than the last, from 1500 to 2280. Even ones slide up
            // and odd ones down: the first goes from 1500 to 1875, the second from 1630 to about
            // 1337.
            float at = i * 0.35f, pitch = 1500 + 130 * i;
            t.Tone(at, 0.2f, pitch, pitch * (i % 2 == 0 ? 1.25f : 0.82f), 0.3f, Wave.Saw, 0.02f, 1.5f, tremble: 0.03f)
                .Noise(at, 0.2f, 3600, 3000, 0.25f, 0.3f, 0.02f, 2);
        }
    });

    [Asset("Sounds/dare_done")]
    static Sound Done() => Track.Cook("dare_done", 1.1f, -15, t =>
    {
        // Three plucked notes climb from 12 to 16, and the bell on 19 follows at 0.27, in the same
        // rhythm.
        for (var i = 0; i < 3; i++) t.Note(i * 0.09f, 0.6f, Scale.Pitch(12 + 2 * i), 0.5f, Wave.Pluck, 0.002f, 4);
        t.Note(0.27f, 0.8f, Scale.Pitch(19), 0.5f, Wave.Bell, 0.002f, 4);
    });

    /// <summary>A whistle from the lift: the dare is over, for better or worse.</summary>
    [Asset("Sounds/dare_over")]
    static Sound Over() => Track.Cook("dare_over", 0.8f, -18, t => t.Tone(0, 0.5f, 1250, 1180, 0.35f, Wave.Triangle, 0.02f, 1.6f, tremble: 0.05f)
        .Tone(0, 0.5f, 1560, 1490, 0.25f, Wave.Triangle, 0.02f, 1.6f, tremble: 0.05f));

    [Asset("Sounds/dare_failed")]
    static Sound Failed() => Track.Cook("dare_failed", 1, -15, t => t.Noise(0, 0.16f, 2800, 1400, 0.6f, 0.4f, 0.004f, 3)
        .Tone(0.16f, 0.24f, 233, 220, 0.4f, Wave.Saw, 0.01f, 2).Tone(0.42f, 0.5f, 175, 140, 0.4f, Wave.Saw, 0.01f, 2, tremble: 0.04f));

    /// <summary>
    /// The rushing noise rises until 0.75, and the pluck at 0.76 marks the landing.
    /// </summary>
    [Asset("Sounds/powerup_flies")]
    static Sound Flies() => Track.Cook("powerup_flies", 0.9f, -19, t => t.Noise(0, 0.75f, 500, 2600, 0.5f, 0.4f, 0.3f, 1.5f)
        .Note(0.76f, 0.14f, Scale.Pitch(9), 0.5f, Wave.Pluck, 0.002f, 5));

    /// <summary>Four people in mittens applaud.</summary>
    [Asset("Sounds/match_won")]
    static Sound Won() => Track.Cook("match_won", 2.6f, -14, t =>
    {
        int[] tune = [7, 9, 11, 14, 11, 14];
        // The last note of the tune is held for a second, the others for 0.3.
        for (var i = 0; i < tune.Length; i++)
            t.Note(i * 0.13f, i == tune.Length - 1 ? 1 : 0.3f, Scale.Pitch(tune[i]), 0.5f, Wave.Pluck, 0.003f, 3)
                .Note(i * 0.13f, 0.5f, Scale.Pitch(tune[i] + 7), 0.25f, Wave.Bell, 0.002f, 4);
        // The claps start during the tune. The remainders shift their times by up to 0.04 and vary
        // their pitch, so they do not sound like a machine. The last one ends at about 2.53,
        // within the 2.6 of the track.
        for (var i = 0; i < 26; i++) t.Noise(0.5f + i * 0.078f + 0.02f * (i % 3), 0.06f, 700 + i * 37 % 300, 400, 0.28f, 0.3f, 0.002f, 6);
    });
}
