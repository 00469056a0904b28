namespace Vornhale.Content;

/// <summary>
/// What all rides have in common. One is called alike everywhere: "Figures/NAME" with a joint "saddle", "Players/NAME" for the player's body, "Creatures/NAME"
/// for what waits or runs on the slope, "Stunts/mount_NAME" for what mounting it is called. <see cref="Horse"/> shows all of it.
/// </summary>
static class Mounts
{
    static readonly string[] s_joints = ["all", "saddle", "head", "harness", "footrest"];

    /// <summary>Whatever has a name for being mounted can be mounted: from skis, and mostly from each other's backs.</summary>
    /// <param name="except">Whose back it is.</param>
    public static List<string> All(string except = "") =>
        [.. AssetStore.LoadAll<Stunt_Mount.MountDescriptor>("Stunts/").Select(row => row.modelCategory)
            .Where(category => category != except && (except.Length == 0 || !Traits.Of(category).OnlyFromSkis))];

    /// <summary>A body that slides and jumps like skis, at its own speed. It throws the rider at the first hit.</summary>
    public static Player_Mounted Ride(string name, float radius, float topSpeed, string trick) => Ride<Player_Mounted>(name, radius, topSpeed, trick);

    /// <typeparam name="T">For rides with rules of their own.</typeparam>
    public static T Ride<T>(string name, float radius, float topSpeed, string trick) where T : Player_Skier, new()
    {
        var player = Ride<T, Actor_Skier>(name, radius, topSpeed, trick);
        SkierTemplates.Slide(player.Skier!);
        player.Skier!.basePhysics.maxSpeed = topSpeed;
        player.Skier.modelEventSettings.jumpEvents = [Breath.Snort];
        return player;
    }

    /// <summary>A body that flies where its nose points.</summary>
    public static T Flight<T>(string name, float radius, float topSpeed, string trick) where T : Player_Mounted, new() =>
        Ride<T, Actor_Flyer>(name, radius, topSpeed, trick);

    static T Ride<T, TActor>(string name, float radius, float topSpeed, string trick) where T : Player_Skier, new() where TActor : Actor, new()
    {
        var player = SkierTemplates.Make<T, TActor>(name, "Figures/" + name, radius);
        player.category = name;
        player.Actor!.basePhysics.maxSpeed = topSpeed;
        player.invulnerabilitySettings.flamePowerupPrefab = AssetStore.Load<FlamePowerup>("Effects/flames");
        player.mountSettings.allowedCategories = All(except: name);
        player.tricks = Creatures.Tricks(trick);
        Passengers.AddSaddle(player);
        if (Traits.Of(name).Seats == Seating.OnHisBack) Passengers.ClingToRider(player);
        if (player.model!.model!.mesh is { iconName: "" } figure && figure.FindNode("head", allowNullReturn: true) is not null) AddIcon(figure, name);
        return player;
    }

    /// <summary>For what is so heavy that the mountain feels it, as long as it is on the ground.</summary>
    public static void ShakesTheGround(this Player player, float magnitude)
    {
        var tremble = player.Object.Node("tremble", default).Add<FXCameraShake>();
        (tremble.magnitude, tremble.duration, tremble.radius, tremble.persistent) = (magnitude, 0.1f, 0, true);
        player.Object.Get<ActorEffects>()!.groundCameraShake = tremble;
    }

    /// <summary>Its head, for the display that counts down how long it stays.</summary>
    internal static void AddIcon(ModelMesh figure, string name)
    {
        figure.iconName = "icon " + name;
        SpriteAtlas.Add(figure.iconName, Likeness.Of(name, () => AssetStore.MakeAnother<SceneObject>("Figures/" + name)!.FindBelow("head")!));
    }

    /// <summary>
    /// The rest of a figure that has joints "all", "saddle" and "head", "harness" if others than the rider sit on it, and "footrest" if he does not sit
    /// astride: how it moves, and its two sounds, of which all its <see cref="Answers"/> are made.
    /// </summary>
    public static SceneObject AddMountParts(this SceneObject figure, string name, AnimatorRules rules, string joy, string woe) =>
        figure.LooksAround(back: 0.3f).With<Animator>(a => a.rules = rules).AddFootsteps().With<ModelMesh>(mesh =>
        {
            (mesh.category, mesh.animator) = (name, figure.Get<Animator>());
            mesh.nodes = FigureParts.Nodes(figure, [.. s_joints.Where(joint => figure.FindBelow(joint) is not null)]);
        }).Speaks(says => says.Answer(joy, woe));

    /// <summary>How far above a beast's middle one lands on its back, and how near that is to it.</summary>
    const float Above = 4.2f, Back = 3;

    /// <summary>Only who jumps gets on: below, a rider rolls past on the viewer's side.</summary>
    public static InteractionTrigger FromAbove(this InteractionTrigger touch, float above = Above, float reach = Back)
    {
        (touch.Object.LocalPosition, touch.radius) = (new(0, above, 0), reach);
        return touch;
    }

    /// <param name="speed">0 for what waits.</param>
    public static SceneObject Alone(string name, float radius, float speed, params string[] flags) =>
        Alone(AssetStore.Load<Player>("Players/" + name)!, radius, speed, flags);

    /// <param name="ride">What he becomes who touches it.</param>
    public static SceneObject Alone(Player ride, float radius, float speed, params string[] flags)
    {
        var (name, traits) = (ride.category, Traits.Of(ride.category));
        var creature = traits.Flies ? Creatures.MakeWinged(name, "Figures/" + name, radius, speed, flags)
            : Creatures.Make(name, "Figures/" + name, radius, speed, 1, flags);

        // What has wings comes to meet him half-way.
        var touch = Creatures.AddTrigger(creature, name, Back).FromAbove(traits.Flies ? 2.2f : Above);
        touch.mountConfig.prefab = ride;
        touch.mountConfig.effect = AssetStore.Load<SceneObject>(traits.IsLarge ? "Effects/snow_thump" : "Effects/snow_puff");
        return creature;
    }
}
