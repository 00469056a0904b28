using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// Up to three reindeer, which tow the rider. Each new one runs in front of the others. Each position in the team has a player's body of its own, which knows
/// who may run ahead of it; nobody may run ahead of the third.
/// </summary>
static class ReindeerTemplates
{
    const float Radius = 0.75f;
    const int TeamSize = 3;

    [Asset("Traits/reindeer")]
    static Traits About() => new() { BurstsBalls = true };

    [Asset("Creatures/reindeer")]
    static SceneObject Alone()
    {
        var reindeer = Creatures.Make("reindeer", "Figures/reindeer", Radius, 26);
        Creatures.AddTrigger(reindeer, Kinds.Reindeer, 0).FromAbove().followConfig.leaderPrefabs = [.. Enumerable.Range(0, TeamSize).Select(Leader)];
        return reindeer;
    }

    [Asset("Players/reindeer_0")]
    static SceneObject First() => Build(0);

    [Asset("Players/reindeer_1")]
    static SceneObject Second() => Build(1);

    [Asset("Players/reindeer_2")]
    static SceneObject Third() => Build(2);

    static Player Leader(int place) => AssetStore.Load<Player>("Players/reindeer_" + place)!;

    /// <summary>Makes the player's body for when the reindeer in this position runs at the front.</summary>
    static SceneObject Build(int place)
    {
        var player = SkierTemplates.Make<Player_Mounted>("reindeer_" + place, "Figures/reindeer_harnessed", Radius);
        player.category = Kinds.Reindeer;
        var actor = player.Object.Get<Actor_Skier>()!;
        SkierTemplates.Slide(actor);
        actor.basePhysics.maxSpeed = 66 + 4 * place;
        actor.groundPhysics.minSpeed = 24;
        actor.groundPhysics.acceleration = 14;
        actor.modelEventSettings.jumpEvents = [Breath.Snort];
        player.invulnerabilitySettings.flamePowerupPrefab = AssetStore.Load<FlamePowerup>("Effects/flames");
        player.tricks = Creatures.Tricks("STUNT_TRICK_PRANCE");
        player.followSettings.maxDistance = 40;
        player.followSettings.followerPrefab = Towed("reindeer_towed", "Figures/reindeer_harnessed", player, 8.5f);
        if (place + 1 < TeamSize) player.followSettings.allowedLeaders = [Leader(place + 1)];

        // Lets the reindeer collect things with its chest, too, as its body is only a small circle on the ground.
        player.Object.Add<CollectReach>().offset = new Vector2(0.9f, 0.9f);

        // A reindeer that is let loose runs off, whether it was at the front of the team or further back. It is replaced by one without a harness, so the jump
        // for joy has to be set on that one.
        var free = Creatures.Make("reindeer_free", "Figures/reindeer", Radius, 18);
        free.Get<Actor>()!.model!.initialEvents = [player.dismountSettings.modelEvent];
        player.dismountSettings.mounteePrefab = player.followSettings.followerPrefab.detachedPrefab = free;
        return player.Object;
    }

    /// <summary>Lets a rider on his own feet hold on to the first reindeer of a team.</summary>
    public static void LetHitch(Player skier)
    {
        skier.followSettings.allowedLeaders = [Leader(0)];
        skier.followSettings.followerPrefab = Towed("skier_towed", "Figures/skier", skier, 7.5f);

        // The player steers a reindeer that runs far ahead of the rider, and wants to see where it is going.
        skier.followSettings.followerPrefab.cameraOffset = new Vector3(4, 1, 0);
    }

    static Follower Towed(string name, string figurePath, Player body, float distance)
    {
        var towed = Make.Template(name).Add<Follower>();
        towed.followerCategory = body.category;
        towed.Object.Add<CollectReach>().offset = new Vector2(0, 0.5f);
        towed.leaderPrefab = body;
        towed.followDistance = distance;
        towed.model = towed.Object.Node("figure", new Vector3(0, 0.08f - Radius, 0)).Add<ModelRenderer>();
        towed.model.model = Worn.ModelOf(figurePath);
        towed.model.scale = DrawnSize.Figure;
        towed.model.initialBooleans = [new() { name = "on_ground", value = true }];
        if (body is not Player_Mounted) towed.seats = Passengers.AddSeats(towed.Object, towed.model, 2);
        return towed;
    }

    [Asset("Stunts/glide_reindeer")]
    static Stunt_Glide.GlideDescriptor Glide() => StuntTemplates.Glide(Kinds.Reindeer);

    [Asset("Stunts/team_reindeer")]
    static Stunt_Follow.LeaderDescriptor Team() => new()
    {
        category = Kinds.Reindeer,
        followDescriptors =
        [
            new() { description = "STUNT_TEAM_1", score = 100 },
            new() { description = "STUNT_TEAM_2", score = 200 },
            new() { description = "STUNT_TEAM_3", score = 400 },
        ],
        makeupDescriptors = [new() { variant = Reindeer.Rudolf, description = "STUNT_TEAM_RUDOLF", score = 600 }],
    };

    [Asset("Texts/rudolf")]
    static TextTable Texts() => new("""
        STUNT_TEAM_RUDOLF | Follow the nose! | Der Nase nach! | Suivez le nez rouge ! | Segui quel naso! | ¡Sigue esa nariz! | 跟着红鼻子走！
        """);
}
