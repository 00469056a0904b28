using System.Collections.Concurrent;

namespace Vornhale.Content;

/// <summary>
/// How somebody without words talks: a throat of a certain size that hums, mumbles, grunts and yelps. Each costume says which voice its wearer has.
/// </summary>
/// <param name="pitch">Pitch of a quiet word, in hertz.</param>
/// <param name="throat">Raises the pitches that the mouth lets through: above 1, the voice sounds brighter, as if from a smaller throat.</param>
sealed class Voice(string name, float pitch, float throat, bool clucks = false)
{
    /// <summary>The rider's voice, a girl's voice, and what feathers do to a voice.</summary>
    public static readonly Voice Warm = new("warm", 138, 1), Bright = new("bright", 262, 1.2f), Clucks = new("clucks", 430, 1.45f, clucks: true);

    /// <summary>
    /// One sound of the mouth: "a", "e", "i", "o", "u", or "ui" for two that melt into each other; "m" is a closed mouth, "n" one full of snow.
    /// </summary>
    /// <param name="From">Pitch at the beginning of the syllable, as a multiple of the voice's own.</param>
    readonly record struct Syllable(float At, string Mouth, float Length, float From, float To);

    readonly ConcurrentDictionary<string, Sound> m_lines = [];

    // ---- said with a gesture ----

    public Sound Yawn => Line("yawn", -25, new(0, "u", 0.3f, 0.95f, 1.25f), new(0.26f, "a", 0.42f, 1.25f, 1.6f), new(0.62f, "ao", 0.6f, 1.6f, 0.75f));

    /// <summary>Groans of somebody who is dizzy, or has just been woken up.</summary>
    public Sound[] Groans => [Line("ooh", -25, new Syllable(0, "uo", 0.55f, 1.3f, 0.8f)),
        Line("urgh", -25, new(0, "u", 0.22f, 0.9f, 1.15f), new(0.2f, "om", 0.4f, 1.1f, 0.7f))];

    public Sound Hello => Line("hello", -24, new(0, "a", 0.12f, 1.2f, 1.3f), new(0.14f, "o", 0.34f, 1.75f, 1.3f));

    public void Learn(VOSource.VOEventMap says)
    {
        says.jump.sounds = [Line("hup", -25, new Syllable(0, "u", 0.11f, 1.15f, 1.5f)), Line("hop", -25, new Syllable(0, "e", 0.13f, 1.15f, 1.5f)),
            Line("hoi", -25, new Syllable(0, "oi", 0.2f, 1.05f, 1.5f))];
        says.jump.chance = 0.55f;
        says.badLand.sounds = [Line("oof", -22, new Syllable(0, "uo", 0.2f, 1.35f, 0.8f)),
            Line("umph", -22, new(0, "o", 0.12f, 1.3f, 0.95f), new(0.12f, "m", 0.16f, 0.95f, 0.75f))];
        says.collide.sounds = says.knockOver.sounds = [Line("yelp", -19, new Syllable(0, "ea", 0.42f, 2.3f, 1.05f)),
            Line("waah", -19, new(0, "ua", 0.24f, 1.4f, 2.2f), new(0.22f, "a", 0.4f, 2.2f, 0.9f))];
        says.burn.sounds = [Line("hot", -20, new(0, "a", 0.11f, 1.7f, 1.9f), new(0.15f, "a", 0.11f, 1.8f, 2), new(0.3f, "ai", 0.3f, 1.9f, 2.4f))];
        says.ignite.sounds = says.attachmentIgnite.sounds = [Line("woohoo", -21, new(0, "u", 0.2f, 1.3f, 1.9f), new(0.2f, "u", 0.42f, 1.7f, 2.1f))];
        says.ignite.chance = says.attachmentIgnite.chance = 0.7f;
        says.attach.sounds = [Line("hey", -22, new Syllable(0, "ei", 0.26f, 1.25f, 1.6f))];
        says.addAttachment.sounds = [Line("aww", -23, new Syllable(0, "ao", 0.4f, 1.45f, 1.05f))];
        says.select.sounds = [Line("hm", -22, new(0, "m", 0.15f, 1, 1.02f), new(0.2f, "m", 0.26f, 1.08f, 1.45f)),
            Line("aha", -22, new(0, "a", 0.1f, 1, 1.05f), new(0.15f, "a", 0.26f, 1.35f, 1.15f))];
        says.tumbleTap.sounds = says.piledriveTap.sounds = [Line("push", -27, new Syllable(0, "n", 0.1f, 1.3f, 1.45f)),
            Line("pull", -27, new Syllable(0, "n", 0.1f, 1.2f, 1.05f))];
        says.tumbleRecover.sounds = says.autoDismount.sounds = [Line("phew", -23, new(0, "iu", 0.2f, 1.5f, 1), new(0.27f, "a", 0.16f, 1.15f, 1.35f))];
        says.piledrive.sounds = [Line("muffled", -20, new(0, "n", 0.18f, 2, 1.7f), new(0.2f, "n", 0.3f, 1.8f, 1.2f))];
        says.piledriveRecover.sounds = [Line("paah", -21, new Syllable(0, "a", 0.42f, 1.5f, 0.95f))];
        says.chatter.sounds = says.attachmentChatter.sounds = says.titleChatter.sounds =
        [
            Mumble("mumble_1", "mo", "a", "mu", "e", "mo"), Mumble("mumble_2", "u", "me", "ma", "o"), Mumble("mumble_3", "e", "mu", "mo", "mi", "a", "m"),
        ];
        says.chatter.chance = says.attachmentChatter.chance = says.titleChatter.chance = 0.3f;
    }

    /// <summary>What he mumbles to himself now and then.</summary>
    Sound Mumble(string line, params string[] words)
    {
        var syllables = new Syllable[words.Length];
        for (var i = 0; i < words.Length; i++)
        {
            var height = 1 + 0.14f * MathF.Sin(i * 2.4f + words.Length);
            syllables[i] = new(i * 0.155f, words[i], i == words.Length - 1 ? 0.24f : 0.15f, height, height * (i == words.Length - 1 ? 0.82f : 1.04f));
        }
        return Line(line, -28, syllables);
    }

    Sound Line(string line, float loudness, params Syllable[] syllables) => m_lines.GetOrAdd(line, _ =>
    {
        var end = syllables[^1];
        return Track.Cook($"{name} {line}", end.At + end.Length + 0.05f, loudness, t =>
        {
            foreach (var syllable in syllables)
                if (clucks) Cluck(t, syllable, syllable == end);
                else Speak(t, syllable);
        });
    });

    void Speak(Track t, Syllable s)
    {
        // A single vowel is spoken as it is; two melt into each other.
        if (s.Mouth.Length == 1)
        {
            Vowel(t, s.Mouth[0], s.At, s.Length, s.From, s.To);
            return;
        }
        var middle = s.From + (s.To - s.From) * 0.5f;
        Vowel(t, s.Mouth[0], s.At, s.Length * 0.58f, s.From, middle);
        Vowel(t, s.Mouth[1], s.At + s.Length * 0.42f, s.Length * 0.58f, middle, s.To);
    }

    /// <summary>The throat hums in many overtones, and the mouth mostly lets through those near its own two pitches.</summary>
    void Vowel(Track t, char mouth, float at, float length, float from, float to)
    {
        var (first, second, open) = mouth switch
        {
            'a' => (760f, 1250f, 1f),
            'e' => (500, 1850, 0.9f),
            'i' => (310, 2300, 0.8f),
            'o' => (480, 860, 0.9f),
            'u' => (340, 760, 0.75f),
            'm' => (270, 1000, 0.12f),
            _ => (230, 420, 0.05f),
        };
        var height = pitch * (from + to) / 2;
        for (var overtone = 1; overtone <= 16 && height * overtone < 3600 * throat; overtone++)
        {
            var heard = height * overtone / throat;
            var volume = Near(heard, first, 110) + open * (0.6f * Near(heard, second, 150) + 0.12f * Near(heard, 2700, 300)) + 0.03f * open / overtone;
            t.Tone(at, length, pitch * from * overtone, pitch * to * overtone, volume * 0.5f, Wave.Sine, MathF.Min(0.03f, length / 4), 1.4f, tremble: 0.012f);
        }
        if (open > 0.5f) t.Noise(at, MathF.Min(0.07f, length), second, second * 0.8f, 0.035f, 0.5f, 0.01f, 4);

        static float Near(float heard, float peak, float width) => 1 / (1 + (heard - peak) * (heard - peak) / (width * width));
    }

    /// <summary>Clucks are short: the beak snaps. A long one at the end of a line is an egg.</summary>
    void Cluck(Track t, Syllable s, bool isLast)
    {
        var length = isLast && s.Length > 0.2f ? s.Length : 0.07f;
        t.Noise(s.At, 0.02f, 2600, 1800, 0.3f, 0.3f, 0.001f, 4);
        Vowel(t, s.Mouth[0] is 'm' or 'n' ? s.Mouth[0] : 'a', s.At + 0.008f, length * 0.5f, s.From, s.From * 1.5f);
        Vowel(t, s.Mouth[0] is 'm' or 'n' ? s.Mouth[0] : 'a', s.At + length * 0.45f, length * 0.6f, s.From * 1.5f, s.To);
    }
}
