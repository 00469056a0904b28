/*
 * Builds a StuntManager template and hands it the stunts of the game, each with its categories,
 * descriptions, scores and thresholds. Manager is the entry point: it calls one builder after
 * another while filling the array, and Make turns each into a template of its own that carries one
 * Stunt component. Small helpers such as Mount, Smash and Grind spell out descriptors that differ
 * in a few values only. Nothing is cached, so each call of Manager makes new templates.
 * Descriptions are keys in capitals, in the form that heads the rows of the text tables.
 */
using static Vornhale.Game.FlamePowerup;

namespace Vornhale.Content;

/// <summary>What counts as a feat, and what it pays. Kinds of bodies and things are the words that their templates carry.</summary>
static class StuntTemplates
{
    /// <summary>
    /// The path in the attribute names the asset that this method produces. A new kind of stunt has
    /// to be put into the array below, since a builder that is not called here adds nothing to the
    /// manager.
    /// </summary>
    [Asset("Managers/StuntManager")]
    static SceneObject Manager()
    {
        var o = SceneObject.NewTemplate("StuntManager");
        o.Add<StuntManager>().stunts =
        [
            Tricks(), Backflips(), Glides(), Mounting(), Passengers(), Team(), Coins(), Passing(), Smashing(), Doors(), Hats(),
            Rails(), Lines(), BrokenLines(), Dodging(), Snowballs(), Escapes(), Make<Stunt_TrickShot>(s => s.description = "STUNT_TRICKSHOT"),
        ];
        return o;
    }

    /// <summary>
    /// The template is named after the type T, and setUp runs at once, before the stunt is
    /// returned. The manager's array therefore only receives stunts whose descriptors are already
    /// filled in.
    /// </summary>
    static T Make<T>(Action<T> setUp) where T : Stunt, new()
    {
        var stunt = SceneObject.NewTemplate(typeof(T).Name).Add<T>();
        setUp(stunt);
        return stunt;
    }

    /// <summary>
    /// Each of the four entries raises the combo by 1 and has its own sound; only the fourth also
    /// sets an ignition level. The order of the array is the order of consecutive tricks.
    /// </summary>
    static Stunt_Trick Tricks() => Make<Stunt_Trick>(s => s.consecutiveTricks =
    [
        new() { comboIncrease = 1, sound = SoundTemplates.Load("trick_1") },
        new() { comboIncrease = 1, sound = SoundTemplates.Load("trick_2") },
        new() { comboIncrease = 1, sound = SoundTemplates.Load("trick_3") },
        new() { comboIncrease = 1, ignitionLevel = Level.Yellow, sound = SoundTemplates.Load("trick_4") },
    ]);

    static Stunt_Backflip Backflips() => Make<Stunt_Backflip>(s => s.defaultDescriptor = new()
    {
        descriptions = ["STUNT_BACKFLIP_1", "STUNT_BACKFLIP_2", "STUNT_BACKFLIP_3"],
        multiDescription = "STUNT_BACKFLIP_MANY",
        score = 100,
    });

    static Stunt_Glide Glides() => Make<Stunt_Glide>(s => s.descriptors =
    [
        Gliding("skier", 1.5f, 2, 2.5f),
        Gliding("penguin", 1.5f, 2, 2.5f),
        Gliding("yeti", 2, 2.5f, 3),
        Gliding("eagle", 3, 4, 5),
    ]);

    /// <summary>
    /// Descriptions and scores of 100, 200 and 300 are the same for each category; only the
    /// durations differ. The 200 points need 2 from a skier but 4 from an eagle. Keep the three
    /// durations rising, as the scores do.
    /// </summary>
    static Stunt_Glide.GlideDescriptor Gliding(string category, float toYellow, float toRed, float toBlue) => new()
    {
        category = category,
        glideLevels =
        [
            new() { description = "STUNT_GLIDE_1", minGlideDuration = toYellow, score = 100 },
            new() { description = "STUNT_GLIDE_2", minGlideDuration = toRed, score = 200 },
            new() { description = "STUNT_GLIDE_3", minGlideDuration = toBlue, score = 300 },
        ],
    };

    static Stunt_Mount Mounting() => Make<Stunt_Mount>(s => s.mountDescriptors = [Mount("penguin", 100), Mount("yeti", 150), Mount("eagle", 200)]);

    /// <summary>
    /// One base score yields four: a transfer or a mount in the air pays double, and both together
    /// pay triple. A yeti, with a base of 150, gives 150, 300, 300 and 450.
    /// </summary>
    static Stunt_Mount.MountDescriptor Mount(string category, int score) => new()
    {
        modelCategory = category,
        ground = new() { description = "STUNT_MOUNT", score = score },
        groundTransfer = new() { description = "STUNT_MOUNT_TRANSFER", score = score * 2 },
        air = new() { description = "STUNT_MOUNT_AIR", score = score * 2 },
        airTransfer = new() { description = "STUNT_MOUNT_AIR_TRANSFER", score = score * 3 },
    };

    /// <summary>
    /// Only the category and the description are set, so anything else in these descriptors keeps
    /// the default of its class.
    /// </summary>
    static Stunt_Attach Passengers() => Make<Stunt_Attach>(s => s.attachmentDescriptors =
    [
        new() { attachmentCategory = "penguin", description = "STUNT_PASSENGER" },
        new() { attachmentCategory = "skier", description = "STUNT_TAXI" },
    ]);

    /// <summary>
    /// The single leader descriptor names no category. Its steps double the score each time: 250,
    /// 500, 1000.
    /// </summary>
    static Stunt_Follow Team() => Make<Stunt_Follow>(s => s.leaderDescriptors =
    [
        new()
        {
            followDescriptors =
            [
                new() { description = "STUNT_TEAM_1", score = 250 },
                new() { description = "STUNT_TEAM_2", score = 500 },
                new() { description = "STUNT_TEAM_3", score = 1000 },
            ],
        },
    ]);

    static Stunt_Collect Coins() => Make<Stunt_Collect>(s => s.chainScores = [new() { description = "STUNT_COINS" }]);

    static Stunt_InteractionPass Passing() => Make<Stunt_InteractionPass>(s => s.interactionDescriptors = [new() { description = "STUNT_SNOWMAN" }]);

    static Stunt_SmashHazard Smashing() => Make<Stunt_SmashHazard>(s => s.hazardDescriptors =
    [
        Smash("rock", "STUNT_SMASH_ROCK"), Smash("tree", "STUNT_SMASH_TREE"), Smash("fence", "STUNT_SMASH_FENCE"),
    ]);

    /// <summary>
    /// The same description serves the default and the yeti, so only the score and the immunity
    /// setting tell them apart. The default sets no score and keeps that of its class.
    /// </summary>
    static Stunt_SmashHazard.HazardDescriptor Smash(string hazard, string description) => new()
    {
        hazardCategory = hazard,
        defaultDescriptor = new() { description = description },

        // Nothing stops a yeti, burning or not.
        mountDescriptors = [new() { category = "yeti", description = description, score = 50, immunitiesOnly = true }],
    };

    /// <summary>
    /// The yeti's entry is the only one that sets destroy, and it has its own description to match.
    /// </summary>
    static Stunt_PassThroughDoor Doors() => Make<Stunt_PassThroughDoor>(s => s.mountDescriptors =
    [
        new() { modelCategory = "skier", description = "STUNT_DOOR", score = 200 },
        new() { modelCategory = "penguin", description = "STUNT_DOOR", score = 300 },
        new() { modelCategory = "yeti", description = "STUNT_DOOR_SMASHED", score = 500, destroy = true },
    ]);

    static Stunt_TriggerEffect Hats() => Make<Stunt_TriggerEffect>(s => s.triggerDescriptors =
    [
        new() { description = "STUNT_HAT" },
        new() { category = "sign", description = "STUNT_SIGN", score = 50 },
        new() { category = "owl", description = "STUNT_OWL", score = 100 },
    ]);

    /// <summary>
    /// Skier, penguin and yeti have an entry here; the eagle, which has its own glides and mount
    /// scores, has none.
    /// </summary>
    static Stunt_RailSlide Rails() => Make<Stunt_RailSlide>(s => s.lineDescriptors =
    [
        new()
        {
            lineCategory = "rail",
            playerDescriptors = [Grind("skier"), Grind("penguin"), Grind("yeti")],
        },
    ]);

    static Stunt_RailSlide.PlayerDescriptor Grind(string category) => new() { playerCategory = category, description = "STUNT_GRIND" };

    /// <summary>
    /// The cloud's minSpeed of 0 is written out to replace whatever the class starts with, while
    /// the roof leaves that default in place. The wire asks for 10.
    /// </summary>
    static Stunt_LineSlide Lines() => Make<Stunt_LineSlide>(s => s.lineDescriptors =
    [
        new() { colliderCategory = "roof", defaultDescriptor = new() { description = "STUNT_ROOF", score = 100 } },
        new() { colliderCategory = "wire", minSpeed = 10, defaultDescriptor = new() { description = "STUNT_WIRE", score = 150 } },
        new() { colliderCategory = "cloud", minSpeed = 0, defaultDescriptor = new() { description = "STUNT_CLOUD" } },
    ]);

    /// <summary>
    /// "wire" is also a category in Lines, so sliding on a wire and breaking it are two separate
    /// feats. Renaming the word means changing both.
    /// </summary>
    static Stunt_BreakLine BrokenLines() => Make<Stunt_BreakLine>(s => s.lineDescriptors =
    [
        new() { colliderCategory = "wire", defaultDescriptor = new() { description = "STUNT_WIRE_BROKEN" } },
        new() { colliderCategory = "ice", defaultDescriptor = new() { description = "STUNT_ICE_BROKEN", score = 100 } },
    ]);

    static Stunt_BypassMount Dodging() => Make<Stunt_BypassMount>(s => s.mountDescriptors = [new() { description = "STUNT_DODGE" }]);

    static Stunt_BreakSnowball Snowballs() => Make<Stunt_BreakSnowball>(s => s.snowballDescriptors = [new() { description = "STUNT_STRIKE" }]);

    /// <summary>
    /// The list holds one descriptor with nothing but defaults; it is not an empty list.
    /// </summary>
    static Stunt_NarrowEscape Escapes() => Make<Stunt_NarrowEscape>(s => s.threatDescriptors = [new()]);
}
