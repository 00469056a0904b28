using static Vornhale.Game.FlamePowerup;

namespace Vornhale.Content;

/// <summary>
/// The stunts, and what they pay: a lot for what takes skill, next to nothing for what happens to everybody. What stunts with a thing or a body pay is in the
/// file of that thing or body, as assets in "Stunts/". The methods here make the common ones.
/// </summary>
static class StuntTemplates
{
    [Asset("Managers/StuntManager")]
    static SceneObject Manager() => Make.Template("StuntManager").With<StuntManager>(manager => manager.stunts = [.. AssetStore.LoadAll<Stunt>("Stunts/")]);

    internal static T Detect<T>(Action<T> setUp) where T : Stunt, new()
    {
        var stunt = SceneObject.NewTemplate(typeof(T).Name).Add<T>();
        setUp(stunt);
        return stunt;
    }

    static T[] Rows<T>() where T : class => [.. AssetStore.LoadAll<T>("Stunts/")];

    // ---- the detectors, in the order in which events reach them ----

    [Asset("Stunts/Trick", Order = 1)]
    static Stunt_Trick Tricks() => Detect<Stunt_Trick>(s => s.consecutiveTricks =
    [
        new() { comboIncrease = 1, sound = SoundTemplates.Load("trick_1") },
        new() { comboIncrease = 1, sound = SoundTemplates.Load("trick_2") },
        new() { comboIncrease = 1, sound = SoundTemplates.Load("trick_3") },
        new() { comboIncrease = 1, ignitionLevel = Level.Yellow, sound = SoundTemplates.Load("trick_4") },
    ]);

    [Asset("Stunts/Backflip", Order = 2)]
    static Stunt_Backflip Backflips() => Detect<Stunt_Backflip>(s => s.defaultDescriptor = new()
    {
        descriptions = ["STUNT_BACKFLIP_1", "STUNT_BACKFLIP_2", "STUNT_BACKFLIP_3", "STUNT_BACKFLIP_4"],
        multiDescription = "STUNT_BACKFLIP_MULTI",
        score = 300,
    });

    [Asset("Stunts/Glide", Order = 3)]
    static Stunt_Glide Glides() => Detect<Stunt_Glide>(s => s.descriptors = Rows<Stunt_Glide.GlideDescriptor>());

    [Asset("Stunts/Mount", Order = 4)]
    static Stunt_Mount Mounting() => Detect<Stunt_Mount>(s => s.mountDescriptors = Rows<Stunt_Mount.MountDescriptor>());

    [Asset("Stunts/Attach", Order = 5)]
    static Stunt_Attach Passengers() => Detect<Stunt_Attach>(s => s.attachmentDescriptors = Rows<Stunt_Attach.AttachmentDescriptor>());

    [Asset("Stunts/Follow", Order = 6)]
    static Stunt_Follow Teams() => Detect<Stunt_Follow>(s => s.leaderDescriptors = Rows<Stunt_Follow.LeaderDescriptor>());

    [Asset("Stunts/Collect", Order = 7)]
    static Stunt_Collect Collecting() => Detect<Stunt_Collect>(s => s.chainScores = Rows<Stunt_Collect.ChainScore>());

    [Asset("Stunts/InteractionPass", Order = 8)]
    static Stunt_InteractionPass Passing() =>
        Detect<Stunt_InteractionPass>(s => s.interactionDescriptors = Rows<Stunt_InteractionPass.InteractionDescriptor>());

    [Asset("Stunts/SmashHazard", Order = 9)]
    static Stunt_SmashHazard Smashing() => Detect<Stunt_SmashHazard>(s => s.hazardDescriptors = Rows<Stunt_SmashHazard.HazardDescriptor>());

    [Asset("Stunts/TriggerEffect", Order = 10)]
    static Stunt_TriggerEffect Triggering() => Detect<Stunt_TriggerEffect>(s => s.triggerDescriptors = Rows<Stunt_TriggerEffect.TriggerDescriptor>());

    [Asset("Stunts/RailSlide", Order = 11)]
    static Stunt_RailSlide Rails() => Detect<Stunt_RailSlide>(s => s.lineDescriptors = Rows<Stunt_RailSlide.LineDescriptor>());

    [Asset("Stunts/LineSlide", Order = 12)]
    static Stunt_LineSlide Lines() => Detect<Stunt_LineSlide>(s => s.lineDescriptors = Rows<Stunt_LineSlide.LineDescriptor>());

    [Asset("Stunts/BreakLine", Order = 13)]
    static Stunt_BreakLine BrokenLines() => Detect<Stunt_BreakLine>(s => s.lineDescriptors = Rows<Stunt_BreakLine.LineDescriptor>());

    [Asset("Stunts/BypassMount", Order = 14)]
    static Stunt_BypassMount Dodging() => Detect<Stunt_BypassMount>(s => s.mountDescriptors = Rows<Stunt_BypassMount.MountDescriptor>());

    [Asset("Stunts/NarrowEscape", Order = 15)]
    static Stunt_NarrowEscape Escapes() => Detect<Stunt_NarrowEscape>(s => s.threatDescriptors = Rows<Stunt_NarrowEscape.ThreatDescriptor>());

    [Asset("Stunts/BreakSnowball", Order = 16)]
    static Stunt_BreakSnowball Strikes() => Detect<Stunt_BreakSnowball>(s => s.snowballDescriptors = Rows<Stunt_BreakSnowball.SnowballDescriptor>());

    // ---- rows that several things or bodies need ----

    /// <summary>
    /// A row for gliding: what it pays, and after how many seconds each flame lights. Anyone who keeps his nose in the wind on purpose can reach the yellow
    /// one. A body with such a row is also paid for grinding.
    /// </summary>
    public static Stunt_Glide.GlideDescriptor Glide(string category, float toYellow = 1.2f, float toRed = 2, float toBlue = 2.5f) => new()
    {
        category = category,
        glideLevels =
        [
            new() { description = "STUNT_GLIDE_1", minGlideDuration = toYellow, score = 200 },
            new() { description = "STUNT_GLIDE_2", minGlideDuration = toRed, score = 400 },
            new() { description = "STUNT_GLIDE_3", minGlideDuration = toBlue, score = 600 },
        ],
    };

    /// <param name="description">The term for mounting on the ground. The other three terms add "_TRANSFER", "_AIR" and "_AIRTRANSFER" to it.</param>
    public static Stunt_Mount.MountDescriptor Mount(string category, string description, int score = 50) => new()
    {
        modelCategory = category,
        ground = new() { description = description, score = score },
        groundTransfer = new() { description = description + "_TRANSFER", score = score * 2 },
        air = new() { description = description + "_AIR", score = score * 6 },
        airTransfer = new() { description = description + "_AIRTRANSFER", score = score * 8 },
    };

    public static Stunt_SmashHazard.HazardDescriptor Smash(string hazard, string description) => new()
    {
        hazardCategory = hazard,
        defaultDescriptor = new() { description = description, score = 30 },

        // A rider on one of these mounts is paid if the mount is immune to the hazard, even without flames.
        mountDescriptors = Array.ConvertAll<string, Stunt_SmashHazard.MountDescriptor>(Traits.NamesWhere(static ride => ride.Tramples),
            category => new() { category = category, description = description, score = 20, immunitiesOnly = true }),
    };

    /// <summary>What grinding along this kind of rail pays. Every body that is paid for gliding is paid for this, too.</summary>
    public static Stunt_RailSlide.LineDescriptor Grind(string rail, string description) => new()
    {
        lineCategory = rail,
        playerDescriptors = Array.ConvertAll(Rows<Stunt_Glide.GlideDescriptor>(), glider =>
            new Stunt_RailSlide.PlayerDescriptor { playerCategory = glider.category, description = description }),
    };

    public static Stunt_LineSlide.LineDescriptor Slide(string line, string description, int score, float minSpeed = 20) =>
        new() { colliderCategory = line, minSpeed = minSpeed, defaultDescriptor = new() { description = description, score = score } };
}
