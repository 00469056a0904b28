namespace Vornhale.Content;

static class MissionTemplates
{
    /// <summary>Seconds that players may try by themselves before they get a tip. The small value is for tips that come early.</summary>
    const float TipAfter = 50, TipAtOnce = 8;

    /// <summary>Missions are found by the beginnings of their names, and the table of prices gives the order of the main ones.</summary>
    [Asset("Managers/MissionManager")]
    static SceneObject Manager() => Make.Template("MissionManager").With<MissionManager>(manager =>
    {
        manager.mainMissions = AssetStore.LoadAll<Mission>("Missions/Main_");
        manager.eventMissions = [.. AssetStore.LoadAll<Mission>("Missions/Event_")
            .Where(static mission => AssetStore.Exists(Place.Folder + mission.locationName))];
        manager.creditsMission = AssetStore.Load<Mission>("Missions/Special_Credits");
        manager.multiplayerMissions = AssetStore.LoadAll<Mission>("Missions/Multiplayer_");
    });

    /// <summary>Makes the main ride of a place: an escape from what hunts there, for as long as it lasts.</summary>
    /// <param name="name">The name that the tables use. The template is called "Mission_Main_" and this name.</param>
    public static SceneObject Escape(string name, string location, string icon, string music, params Challenge[] goals)
    {
        var o = Ride<Mission_Escape, RunDisplay_Escape>("Mission_Main_" + name, location, icon, music);
        var mission = o.Get<Mission_Escape>()!;
        if (AssetStore.Load<Texture>("Common/Textures/" + mission.imageName) is { } picture)
        {
            // The icon shows the place as the small world that it is on the map. Only the first mountain has a different icon on buttons, which stands for all
            // mountains.
            if (mission.mapCameraNode != "frost_peaks") SpriteAtlas.Add(mission.iconName = "icon " + mission.mapCameraNode.Replace('_', ' '), picture);
            SpriteAtlas.Add(mission.iconName + "_circle", picture);
        }

        // Metres come by themselves, so they earn little even on Hard. What the player does has to count for more.
        (mission.challengeIncrementEffectPrefab, mission.challengeIncrementEffectDuration) = (AssetStore.Load<ParticleSystem>("Effects/goal_stars"), 0.18f);
        mission.scorePerDistanceHard = 2;
        mission.hardModeModifiers = [Harder()];
        mission.startingBoosters = AssetStore.LoadAll<Item_Booster>("Items/booster/");
        mission.secondChanceBoosters = [AssetStore.Load<Item_Booster>("Items/second_chance")!];
        mission.collectableChainsTrickShots = [AssetStore.Load<CollectableChain>("Chains/winged_camera")!];
        mission.challenges = [.. goals];
        (mission.comments, mission.badScoreThreshold) = (Remarks.Of(name), 10000);
        return o.AddUsualMounts();
    }

    /// <summary>Sets how far behind the rider the hunter starts. The hunter should first come into view after a fall.</summary>
    public static SceneObject HuntedFrom(this SceneObject ride, float distance)
    {
        ride.Get<Mission_Escape>()!.threatStartDistance = -distance;
        return ride;
    }

    /// <summary>Sets how much faster the hunter is on Hard, for places that the usual value does not suit.</summary>
    public static SceneObject HardBy(this SceneObject ride, float speed)
    {
        foreach (var harder in ride.Get<Mission_Escape>()!.hardModeModifiers.OfType<Modifier_ThreatSpeed>())
            harder.closeSpeedIncrease = harder.farSpeedIncrease = speed;
        return ride;
    }

    /// <summary>For Hard: a hunter that is harder to shake off, and more obstacles.</summary>
    static Modifier Harder()
    {
        var o = SceneObject.NewTemplate("harder");
        var haste = o.Add<Modifier_ThreatSpeed>();
        (haste.heightIncrease, haste.closeSpeedMultiplier, haste.farSpeedMultiplier, haste.closeSpeedIncrease, haste.farSpeedIncrease) = (0, 1, 1, 4, 4);
        foreach (var kind in (ReadOnlySpan<string>)[Kinds.Rock, Kinds.Fence, Kinds.Spikes, "cactus", "eggs", "thorns", "hurdle"])
            o.With<Modifier_SpawnParamsSeparationMultiplier>(more => (more.category, more.separationMultiplier, more.spawnLayer) =
                (kind, 0.5f, SpawnLayer.Game));
        return haste;
    }

    /// <summary>Makes a ride with what most rides have in common, whatever their rules.</summary>
    public static SceneObject Ride<TMission, TDisplay>(string name, string location, string icon, string music) where TMission : Mission, new()
        where TDisplay : RunDisplay, new()
    {
        var o = Make.Template(name);
        var mission = o.Add<TMission>();
        o.Add<TDisplay>();
        var place = location["location_".Length..];
        (mission.locationName, mission.mapCameraNode, mission.iconName) = (location, place, icon);
        (mission.imageName, mission.transitionName) = ("gui_place_" + place, TravelCover.NameFor(place));
        mission.lastFallDuration = 1.1f;
        mission.collectableChains = [.. new[] { "coins_low", "coins_high", "coins_hoop", "tokens", "easter_eggs" }.Select(name =>
            AssetStore.Load<CollectableChain>("Chains/" + name)!)];
        mission.startSound = AssetStore.Load<Sound>("Sounds/run_start");
        mission.finishStings = [AssetStore.Load<Sound>("Sounds/caught")!, AssetStore.Load<Sound>("Sounds/caught_again")!];
        mission.musicTracks = Bundles.Tracks(music);
        return o;
    }

    /// <summary>For rides where slopes hardly pull him along: skis move by themselves, and a jump costs less speed.</summary>
    /// <param name="push">Acceleration that is added on the ground.</param>
    /// <param name="drag">Share of the air's drag that is left.</param>
    public static List<Modifier> Gliding(float push, float drag)
    {
        var (wax, air) = (SceneObject.NewTemplate("wax").Add<Modifier_PlayerGroundAcceleration>(), SceneObject.NewTemplate("thin air")
            .Add<Modifier_PlayerAirDrag>());
        (wax.accelerationToAdd, air.dragMultiplier) = (push, drag);
        return [wax, air];
    }

    /// <summary>For goals that ask for this many of something, in as many runs as it takes.</summary>
    public static Challenge_Count.CountRequirements Altogether(int count) =>
        new() { count = count, persistentMode = Challenge_Count.PersistentMode.MultipleRuns };

    /// <summary>Makes a goal. Its row in the table of goals, if it has one, has the same name.</summary>
    public static T Goal<T>(string name, string description, Action<T> tune) where T : Challenge, new()
    {
        var goal = Make.Template(name).With<TipNowAndThen>().Add<T>();
        goal.description = description;
        goal.completionMessages = [PraiseTexts.For(name, description)];

        // Players who get nowhere with the goal hear what the goat knows about it.
        var tip = description + "_TIP";
        if (Localisation.TryGet(tip, out _))
            goal.tipMessages = new() { displayAfterTime = TipAfter, messages = [new() { text = tip, expression = CommentExpression.Talk_Half }] };
        tune(goal);
        return goal;
    }

    /// <summary>
    /// While the goal is open, things of this kind come this many times as often, and from the first metre on. Aim for two in half a minute: that is enough.
    /// </summary>
    /// <param name="kind">The word by which the rules of the place know these things.</param>
    public static T Brings<T>(this T goal, string kind, float times) where T : Challenge
    {
        goal.modifiers.Add(Make.Template("more of " + kind).With<Modifier_SpawnParamsIgnoreRequiredDistance>(early => early.category = kind)
            .With<Modifier_SpawnParamsMaxActiveSpawns>(crowd => crowd.category = kind)
            .With<Modifier_SpawnParamsSeparationMultiplier>(more => (more.category, more.separationMultiplier, more.spawnLayer) =
                (kind, 1 / times, LayerOf(kind))).Get<Modifier>()!);
        return goal;
    }

    /// <summary>While the goal is open, this piece of the course comes this many times as often, and from the first stretch on.</summary>
    public static T Lays<T>(this T goal, string slope, float times) where T : Challenge
    {
        goal.modifiers.Add(Make.Template("more of " + slope).With<Modifier_TerrainChunk>(more =>
            (more.chunkCategories, more.occurancesMultiplier, more.ignoreRequiredDistance) = ([slope], times, true)).Get<Modifier>()!);
        return goal;
    }

    /// <summary>Gives the goat's tip only to riders with one of these bodies, as it helps nobody else.</summary>
    public static T ToldOn<T>(this T goal, params string[] bodies) where T : Challenge
    {
        goal.tipMessages.playerCategories = bodies;
        return goal;
    }

    /// <summary>Gives the goat's tip only to riders who last touched this kind of ground.</summary>
    public static T ToldAbove<T>(this T goal, SurfaceMaterial ground) where T : Challenge
    {
        goal.tipMessages.lastContactMaterial = ground;
        return goal;
    }

    /// <summary>
    /// Gives the tip early. For goals on which players make progress by reaching the first mount: once there is any progress, the tip is no longer given.
    /// </summary>
    public static T ToldAtOnce<T>(this T goal) where T : Challenge
    {
        goal.tipMessages.displayAfterTime = TipAtOnce;
        return goal;
    }

    /// <summary>While the goal is open, things of these kinds come more rarely: the distance between them is this many times as long.</summary>
    public static T KeepsAway<T>(this T goal, float times, params string[] kinds) where T : Challenge
    {
        foreach (var kind in kinds)
            goal.modifiers.Add(Make.Template("fewer of " + kind)
                .With<Modifier_SpawnParamsSeparationMultiplier>(fewer => (fewer.category, fewer.separationMultiplier, fewer.spawnLayer) =
                (kind, times, LayerOf(kind))).Get<Modifier>()!);
        return goal;
    }

    /// <summary>The spawn layer that has the rules for this kind. Creatures have a layer to themselves.</summary>
    public static SpawnLayer LayerOf(string kind) => AssetStore.Exists("Creatures/" + kind) ? SpawnLayer.NPCs : SpawnLayer.Game;

    /// <summary>Gives a goal's tip only now and then, as players who have heard an explanation in one run want a rest from it in the next ones.</summary>
    sealed class TipNowAndThen : Component
    {
        /// <summary>Runs with the goal open from one tip to the next. The first run has a tip.</summary>
        const int Runs = 4;

        /// <summary>Seconds that the goat leaves between two tips. On a new mountain, where all goals are new, they would otherwise come all at once.</summary>
        const float Pause = 15;

        // Runs before the goal itself wakes up, as the goal is the next component.
        protected override void OnCreated()
        {
            var tip = Object.Get<Challenge>()!.tipMessages;
            if (tip.displayAfterTime <= 0) return;
            var run = SaveGameManager.GetProperty(Name + "_runs");
            SaveGameManager.SetProperty(Name + "_runs", run + 1);
            tip.displayAfterTime = run % Runs == 0 ? tip.displayAfterTime + Pause * Others() : 0;
        }

        /// <summary>How many of the goals made before this one will explain themselves in this run.</summary>
        int Others() => Object.Parent is not { } run ? 0 : run.GetAllBelow<TipNowAndThen>()
            .Count(other => other != this && other.Object.Get<Challenge>() is { tipMessages.displayAfterTime: > 0 });
    }
}
