namespace Vornhale.Content;

/// <summary>Sounds of a rider who stands and waits. His movements say when to play them, and when his head stops following what he looks at.</summary>
static class Gestures
{
    public const string Cloth = "cloth", Yawn = "yawn", Groan = "groan", Hello = "hello", LooksAway = "looks_away", LooksBack = "looks_back";

    /// <summary>
    /// Chance that a yawn or a greeting can be heard. A rider who stands in a shop for minutes yawns and greets many times, mostly without a word.
    /// </summary>
    const float SpeechChance = 0.25f;

    /// <summary>Adds the sounds of these movements. Call this after <see cref="Footsteps.AddFootsteps"/>, which adds the component that plays them.</summary>
    public static SceneObject AddGestureSounds(this SceneObject figure, Voice voice)
    {
        var says = figure.Get<AnimatorEventHandler>()!;
        says.audioSourceSettings = AssetStore.Load<AudioSourceSettings>("Sounds/settings_rider");
        says.soundEvents =
        [
            new() { name = Cloth, sounds = [SoundTemplates.Load("cloth")] }, new() { name = Yawn, sounds = [voice.Yawn], chance = SpeechChance },
            new() { name = Groan, sounds = voice.Groans }, new() { name = Hello, sounds = [voice.Hello], chance = SpeechChance },
        ];
        says.modelLookEvents = [new() { name = LooksAway }, new() { name = LooksBack, enabled = true }];
        return figure;
    }

    /// <param name="gesture">One of the constants of this class, such as <see cref="Cloth"/>.</param>
    public static Clip Says(this Clip clip, float time, string gesture) => clip.At(time, nameof(AnimatorEventHandler.HandleEvent), gesture);

    /// <summary>A sleeve brushes along a coat, and back.</summary>
    [Asset("Sounds/cloth")]
    static Sound Sleeve() => Track.CookThree("cloth", 0.42f, -29, t => t.Noise(0, 0.2f, 1300, 2600, 0.4f, 0.25f, 0.06f, 4)
        .Noise(0.16f, 0.24f, 2400, 1100, 0.3f, 0.25f, 0.05f, 4));
}
