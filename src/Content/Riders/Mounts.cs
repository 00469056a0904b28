namespace Vornhale.Content;

/// <summary>
/// What all mounts have in common. Each goes by the same name everywhere: "Figures/NAME" with a joint "saddle", "Players/NAME" for the player's body,
/// "Creatures/NAME" for the one that waits or runs on the slope, if there is one, "Stunts/mount_NAME" for the stunt of mounting it. <see cref="Horse"/> and
/// <see cref="HorseFigure"/> show all of it.
/// </summary>
static class Mounts
{
    static readonly string[] s_joints = ["all", "saddle", "head", "harness", "footrest"];

    /// <summary>
    /// The names of everything that can be mounted, that is, everything with a row for the stunt of mounting it. If the rider is already on a mount, those that
    /// can only be mounted from skis are left out.
    /// </summary>
    /// <param name="except">The mount that the rider is on, which is left out, too. Empty if he is on skis.</param>
    public static List<string> All(string except = "") =>
        [.. AssetStore.LoadAll<Stunt_Mount.MountDescriptor>("Stunts/").Select(row => row.modelCategory)
            .Where(category => category != except && (except.Length == 0 || !Traits.Of(category).OnlyFromSkis))];

    /// <summary>A body that slides and jumps like skis, at its own speed. A hit throws the rider off, unless something protects him.</summary>
    public static Player_Mounted Ride(string name, float radius, float topSpeed, string trick) => Ride<Player_Mounted>(name, radius, topSpeed, trick);

    /// <typeparam name="T">The class of the body, for mounts with rules of their own.</typeparam>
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

    /// <summary>Makes the mountain shake while this heavy body is on the ground.</summary>
    public static void ShakesTheGround(this Player player, float magnitude)
    {
        var tremble = player.Object.Node("tremble", default).Add<FXCameraShake>();
        (tremble.magnitude, tremble.duration, tremble.radius, tremble.persistent) = (magnitude, 0.1f, 0, true);
        player.Object.Get<ActorEffects>()!.groundCameraShake = tremble;
    }

    /// <summary>Draws the mount's head, for the display that counts down how long the mount stays.</summary>
    internal static void AddIcon(ModelMesh figure, string name)
    {
        figure.iconName = "icon " + name;
        SpriteAtlas.Add(figure.iconName, Likeness.Of(name, () => AssetStore.MakeAnother<SceneObject>("Figures/" + name)!.FindBelow("head")!));
    }

    /// <summary>
    /// Lets a figure be ridden: adds its movements, and the two sounds of which all its <see cref="Answers"/> are made. The rider sits on its joint "saddle".
    /// It can also have a "head", a "harness" for anyone else who sits on it, and a "footrest" if he does not sit astride.
    /// </summary>
    public static SceneObject AddMountParts(this SceneObject figure, string name, AnimatorRules rules, string joy, string woe) =>
        figure.LooksAround(back: 0.3f).With<Animator>(a => a.rules = rules).AddFootsteps().With<ModelMesh>(mesh =>
        {
            (mesh.category, mesh.animator) = (name, figure.Get<Animator>());
            mesh.nodes = FigureParts.Nodes(figure, [.. s_joints.Where(joint => figure.FindBelow(joint) is not null)]);
        }).Speaks(says => says.Answer(joy, woe));

    /// <summary>
    /// A rider lands on a beast's back if he touches a circle above it: <see cref="Above"/> is the height of its centre over the beast's middle,
    /// <see cref="Back"/> its radius.
    /// </summary>
    const float Above = 4.2f, Back = 3;

    /// <summary>Places the trigger, by default above the animal's back, so that only a rider who jumps gets on. On the ground he slides past.</summary>
    public static InteractionTrigger FromAbove(this InteractionTrigger touch, float above = Above, float reach = Back)
    {
        (touch.Object.LocalPosition, touch.radius) = (new(0, above, 0), reach);
        return touch;
    }

    /// <param name="speed">Its top speed; 0 if it waits for the rider.</param>
    public static SceneObject Alone(string name, float radius, float speed, params string[] flags) =>
        Alone(AssetStore.Load<Player>("Players/" + name)!, radius, speed, flags);

    /// <param name="ride">The body that the rider gets when he touches the mount.</param>
    public static SceneObject Alone(Player ride, float radius, float speed, params string[] flags)
    {
        var (name, traits) = (ride.category, Traits.Of(ride.category));
        var creature = traits.Flies ? Creatures.MakeWinged(name, "Figures/" + name, radius, speed, flags)
            : Creatures.Make(name, "Figures/" + name, radius, speed, 1, flags);

        // The trigger is lower on anything with wings, which comes to meet him half-way.
        var touch = Creatures.AddTrigger(creature, name, Back).FromAbove(traits.Flies ? 2.2f : Above);
        touch.mountConfig.prefab = ride;
        touch.mountConfig.effect = AssetStore.Load<SceneObject>(traits.IsLarge ? "Effects/snow_thump" : "Effects/snow_puff");
        return creature;
    }
}
