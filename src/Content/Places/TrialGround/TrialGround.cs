using static Vornhale.Content.Rules;

namespace Vornhale.Content;

/// <summary>
/// Bare ground to try one thing on, be it a hunter, a body or something that stands on a course. The thing is found by the path of its template, so that new
/// ones need no entry here.
/// </summary>
static partial class TrialGround
{
    const string Name = "location_trial";

    /// <summary>What hunters like to take.</summary>
    static readonly string[] s_prey = ["Course/crate", "Course/cow", "Course/barrel", "Course/cactus"];

    static string s_subject = "";

    /// <summary>Makes a run on which the rider meets this thing.</summary>
    public static Mission RunWith(string subject)
    {
        s_subject = subject;
        AssetStore.Unload(Place.Folder + Name);
        var run = MissionTemplates.Escape("Trial", Name, "icon mountain snow", "Music/frost_peaks").Get<Mission_Escape>()!;

        // The hunter is so close that it can be heard as soon as the rider is on his way. There are no rows of coins that could lead him around things.
        run.threatStartDistance = subject == Tendril.Name ? -30 : -110;
        run.collectableChains = [];
        if (IsOfTheSea) run.modifiers = MissionTemplates.Gliding(push: 14, drag: 0.1f);
        return run;
    }

    [Asset(Place.Folder + Name)]
    static SceneObject Location()
    {
        if (IsOfTheSea) return Coast();

        // The arm that reaches for the rider needs an avalanche behind it.
        var hunterName = "Threats/" + (s_subject == Tendril.Name ? Kinds.Avalanche : s_subject);
        var hunter = AssetStore.Load<Threat>(hunterName);
        var (thing, creature) = ("Course/" + s_subject, "Creatures/" + s_subject);
        var body = AssetStore.Load<Player>("Players/" + s_subject);
        return new Place(Name)
        {
            Light = AssetStore.Load<Lighting>("Light/frost_peaks")!,
            Course = AssetStore.Exists(thing) ? Lawn() : s_subject == Minecart.Name ? Railway() : Slopes(),
            Hunter = hunterName,
            Things = hunter switch
            {
                not null => [OneOf("prey", 60, 100, s_prey).From(60).Room(4, 6).Slope(-20, 42), Thing("Props/hut", 350, 350).From(200).Room(8, 11).Level(14, 12)
                    .Upright()],
                _ when AssetStore.Exists(thing) => [Thing(thing, 120, 120).From(60).Slope(-90, 90)],

                // Bodies that break things get some to break.
                _ => body is { invulnerabilitySettings.hazardImmunities.Length: > 0 }
                    ? [OneOf("obstacle", 50, 90, "Props/rock", "Props/fence").From(100).Room(4, 6).Upright()] : [],
            },
            Creatures =
            [
                .. AssetStore.Exists(creature) && s_subject != Minecart.Name ? [Creature(s_subject, 100, 100).AtMost(3)] : Array.Empty<SpawnParams>(),

                // If the body on trial has seats, there are chicks that can hop on. There are also chicks if a hunter is on trial.
                .. hunter is not null || body is { attachmentSettings.seats.Length: > 0 } ? [Creature("chick", 150, 150).From(80)] : Array.Empty<SpawnParams>(),
            ],

            Around = s_subject == "hurdle" ? [Bench.Lines()] : [],

            // The trial ground has no sounds of its own.
            With = ground => ground.assetSettings.environmentBundles = [AssetStore.Load<Bundle>("Bundles/location_frost_peaks")!],
        }.Build();
    }
}
