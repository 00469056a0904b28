using static Vornhale.Game.FlamePowerup;

namespace Vornhale.Content;

/// <summary>What counts as a feat, and what it pays: a lot for what takes a thumb, next to nothing for what happens to everybody. Kinds of bodies and things are the words that their templates carry.</summary>
static class StuntTemplates
{
    [Asset("Managers/StuntManager")]
    static SceneObject Manager()
    {
        var o = SceneObject.NewTemplate("StuntManager");
        o.Add<StuntManager>().stunts =
        [
            Tricks(), Backflips(), Glides(), Mounting(), Passengers(), Team(), Coins(), Passing(), Smashing(), Hats(), Rails(), Lines(),
            BrokenLines(), Dodging(), Escapes(),
        ];
        return o;
    }

    static T Make<T>(Action<T> setUp) where T : Stunt, new()
    {
        var stunt = SceneObject.NewTemplate(typeof(T).Name).Add<T>();
        setUp(stunt);
        return stunt;
    }

    static Stunt_Trick Tricks() => Make<Stunt_Trick>(s => s.consecutiveTricks =
    [
        new() { comboIncrease = 1, sound = SoundTemplates.Load("trick_1") },
        new() { comboIncrease = 1, sound = SoundTemplates.Load("trick_2") },
        new() { comboIncrease = 1, sound = SoundTemplates.Load("trick_3") },
        new() { comboIncrease = 1, ignitionLevel = Level.Yellow, sound = SoundTemplates.Load("trick_4") },
    ]);

    static Stunt_Backflip Backflips() => Make<Stunt_Backflip>(s => s.defaultDescriptor = new()
    {
        descriptions = ["STUNT_BACKFLIP_1", "STUNT_BACKFLIP_2", "STUNT_BACKFLIP_3", "STUNT_BACKFLIP_4"],
        multiDescription = "STUNT_BACKFLIP_MULTI",
        score = 300,
    });

    static Stunt_Glide Glides() => Make<Stunt_Glide>(s => s.descriptors =
    [
        Gliding(Kinds.Skier, 1.5f, 2, 2.5f),
        Gliding(Kinds.Penguin, 1.5f, 2, 2.5f),
        Gliding(Kinds.Reindeer, 1.5f, 2, 2.5f),
        Gliding(Kinds.Yeti, 2, 2.5f, 3),
    ]);

    static Stunt_Glide.GlideDescriptor Gliding(string category, float toYellow, float toRed, float toBlue) => new()
    {
        category = category,
        glideLevels =
        [
            new() { description = "STUNT_GLIDE_1", minGlideDuration = toYellow, score = 200 },
            new() { description = "STUNT_GLIDE_2", minGlideDuration = toRed, score = 400 },
            new() { description = "STUNT_GLIDE_3", minGlideDuration = toBlue, score = 600 },
        ],
    };

    static Stunt_Mount Mounting() => Make<Stunt_Mount>(s => s.mountDescriptors = [Mount(Kinds.Penguin, "STUNT_MOUNT", 50), Mount(Kinds.Yeti, "STUNT_MOUNT_YETI", 50)]);

    static Stunt_Mount.MountDescriptor Mount(string category, string description, int score) => new()
    {
        modelCategory = category,
        ground = new() { description = description, score = score },
        groundTransfer = new() { description = description + "_TRANSFER", score = score * 2 },
        air = new() { description = description + "_AIR", score = score * 6 },
        airTransfer = new() { description = description + "_AIRTRANSFER", score = score * 8 },
    };

    static Stunt_Attach Passengers() => Make<Stunt_Attach>(s => s.attachmentDescriptors = [new() { attachmentCategory = Kinds.Penguin, description = "STUNT_ATTACH_PENGUIN", score = 30 }]);

    static Stunt_Follow Team() => Make<Stunt_Follow>(s => s.leaderDescriptors =
    [
        new()
        {
            category = Kinds.Reindeer,
            followDescriptors =
            [
                new() { description = "STUNT_TEAM_1", score = 100 },
                new() { description = "STUNT_TEAM_2", score = 200 },
                new() { description = "STUNT_TEAM_3", score = 400 },
            ],
        },
    ]);

    static Stunt_Collect Coins() => Make<Stunt_Collect>(s => s.chainScores =
    [
        new() { category = Kinds.Coin, description = "STUNT_COLLECT_COIN", score = 200 },
        new() { category = Kinds.Token, description = "STUNT_COLLECT_COIN", score = 400 },
    ]);

    static Stunt_InteractionPass Passing() => Make<Stunt_InteractionPass>(s => s.interactionDescriptors = [new() { category = Kinds.Snowman, description = "STUNT_PASS_SNOWMAN", score = 10 }]);

    static Stunt_SmashHazard Smashing() => Make<Stunt_SmashHazard>(s => s.hazardDescriptors = [Smash(Kinds.Rock, "STUNT_SMASH_ROCK"), Smash(Kinds.Fence, "STUNT_BREAK_FENCE")]);

    static Stunt_SmashHazard.HazardDescriptor Smash(string hazard, string description) => new()
    {
        hazardCategory = hazard,
        defaultDescriptor = new() { description = description, score = 30 },

        // Nothing stops a yeti, burning or not.
        mountDescriptors = [new() { category = Kinds.Yeti, description = description, score = 20, immunitiesOnly = true }],
    };

    static Stunt_TriggerEffect Hats() => Make<Stunt_TriggerEffect>(s => s.triggerDescriptors = [new() { category = Kinds.Hat, description = "STUNT_HAT", score = 50 }]);

    static Stunt_RailSlide Rails() => Make<Stunt_RailSlide>(s => s.lineDescriptors =
    [
        new()
        {
            lineCategory = Kinds.Rail,
            playerDescriptors = [Grind(Kinds.Skier), Grind(Kinds.Penguin), Grind(Kinds.Reindeer), Grind(Kinds.Yeti)],
        },
    ]);

    static Stunt_RailSlide.PlayerDescriptor Grind(string category) => new() { playerCategory = category, description = "STUNT_GRIND_RAIL" };

    static Stunt_LineSlide Lines() => Make<Stunt_LineSlide>(s => s.lineDescriptors =
    [
        new() { colliderCategory = Kinds.Roof, defaultDescriptor = new() { description = "STUNT_SLIDE_ROOF", score = 150 } },
        new() { colliderCategory = Kinds.Wire, minSpeed = 10, defaultDescriptor = new() { description = "STUNT_WIRE", score = 200 } },
    ]);

    static Stunt_BreakLine BrokenLines() => Make<Stunt_BreakLine>(s => s.lineDescriptors =
    [
        new() { colliderCategory = Kinds.Wire, defaultDescriptor = new() { description = "STUNT_WIRE_BROKEN" } },
    ]);

    static Stunt_BypassMount Dodging() => Make<Stunt_BypassMount>(s => s.mountDescriptors = [new() { category = Kinds.Yeti, description = "STUNT_BYPASS_YETI" }]);

    static Stunt_NarrowEscape Escapes() => Make<Stunt_NarrowEscape>(s => s.threatDescriptors = [new() { threatCategory = Kinds.Avalanche }]);
}
