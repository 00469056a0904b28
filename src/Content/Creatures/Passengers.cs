using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// Whoever sits on a back: passengers, such as small animals, which hop on and take a hit each, and the rider himself while he is on a mount.
/// </summary>
static class Passengers
{
    const float Scale = 0.4f;

    /// <summary>How many passengers fit on the rider's own back.</summary>
    public const int OnHisBack = 2;

    /// <summary>Until they hop on, passengers are drawn this much larger than on a back, or nobody would recognise them in time.</summary>
    const float Afoot = 1.35f;

    [Asset("Traits/chick")]
    static Traits About() => new() { Swims = true };

    [Asset("Creatures/chick")]
    static SceneObject Chick() => Alone("chick", "Figures/penguin", Kinds.Penguin);

    [Asset("Attachments/chick")]
    static SceneObject ChickAboard() => Aboard("chick", "Figures/penguin", Kinds.Penguin);

    /// <summary>A small animal on the slope. When the rider touches it, it hops onto his back, as "Attachments/NAME".</summary>
    public static SceneObject Alone(string name, string figure, string category, float scale = Scale)
    {
        var creature = Creatures.Make(name, figure, 0.35f, 20, scale * Afoot);
        creature.Get<Actor_Skier>()!.waterPhysics = Swimming.AsPup();
        var trigger = Creatures.AddTrigger(creature, category, 1.5f);
        trigger.attachConfig.prefab = AssetStore.Load<Attachment>("Attachments/" + name);
        trigger.attachConfig.effect = AssetStore.Load<SceneObject>("Effects/snow_puff");

        trigger.tumbleConfig.categories = [.. Traits.NamesWhere(static ride => ride.Seats == Seating.None)];
        trigger.tumbleConfig.prefab = trigger.attachConfig.prefab?.detachedPrefab;
        trigger.tumbleConfig.kickVelocity = new(70, 40, 0);
        return creature;
    }

    /// <summary>
    /// Lets a small figure hop onto backs. It must have the joints "all" and "head". Unless it sits upright on them, it must lie along x with its belly at the
    /// origin, so that it can hold on to any back.
    /// </summary>
    public static SceneObject AddPassengerParts(this SceneObject figure, string name, Clip run, Clip aboard) =>
        figure.LooksAround().With<Animator>(a => a.rules = new AnimatorRules(name).Parameter("speed").Parameter("rotation")
            .State("run", run).State("aboard", aboard)
                .State("tumble", new Clip("tumble", 0.55f, loops: true).Ease(EaseKind.Linear).Turn("all", (0, 0), (0.55f, -360)))
            .Go(null, "tumble", "tumble", 0.1f).Go(null, "tumble", "flail", 0.1f).Go("tumble", "run", "!tumble & !flail", 0.2f)
                .Go("run", "aboard", "aboard", 0.1f)
            .AddLayer("asleep").State("nods", new Clip("nods", 3, loops: true).Turn("head", (0, -52), (1.9f, -40), (2.2f, -8), (2.5f, -8), (3, -52))))
        .With<ModelMesh>(mesh =>
        {
            (mesh.category, mesh.animator) = (name, figure.Get<Animator>());
            mesh.nodes = FigureParts.Nodes(figure, "all", "head");
        }).With<FreezesWithHim>().Speaks(says =>
        {
            says.attach.sounds = says.attachmentIgnite.sounds = says.chatter.sounds = says.attachmentChatter.sounds = [SoundTemplates.Load(name + "_joy")];
            says.detach.sounds = says.knockOver.sounds = says.burn.sounds = [SoundTemplates.Load(name + "_woe")];
            says.chatter.chance = says.attachmentChatter.chance = 0.3f;
        });

    /// <param name="isUpright">It sits upright on the back instead of lying along it.</param>
    public static SceneObject Aboard(string name, string figure, string category, float scale = Scale, bool isUpright = false)
    {
        var seated = Make.Template(name + "_seated").Add<Attachment>();
        seated.attachmentCategory = category;
        seated.model = seated.Object.Node("figure", Vector3.Zero).Add<ModelRenderer>();
        seated.model.model = Worn.ModelOf(figure);
        seated.model.scale = scale * DrawnSize.Figure;
        seated.model.initialBooleans = [new() { name = "aboard", value = true }, new() { name = "asleep", value = false }];

        // In a bed even a hen nods off.
        seated.model.modelAnimationCustoms = [new() { modelName = Bed.Name, animationParam = "asleep", value = true }];
        if (isUpright) seated.model.Object.Add<Perch>();
        seated.voSettings.enableChatterVO = true;

        // Once knocked off, it rolls on alone, and has had enough of being a passenger.
        seated.detachedPrefab = Creatures.Make(name + "_lost", figure, 0.35f, 16, scale, "tumble");
        seated.detachEffectPrefab = AssetStore.Load<SceneObject>("Effects/snow_puff");
        return seated.Object;
    }

    /// <summary>Keeps an upright passenger as level as the body that carries it, even if that body bends its back.</summary>
    sealed class Perch : Component
    {
        protected override void OnAfterFrame()
        {
            if (Object.Parent?.GetAbove<ModelRenderer>() is { } carrier) Object.Rotation = carrier.Object.Rotation;
        }
    }

    /// <summary>Stops a passenger's movements while it is frozen with the rider, as nobody paddles in ice.</summary>
    public sealed class FreezesWithHim : Component
    {
        Animator m_animator = null!;

        protected override void OnCreated() => m_animator = Object.Get<Animator>()!;

        /// <summary>Called by name when the passenger is put on the back of a rider in ice.</summary>
        public void FreezeStiff()
        {
            m_animator.Play("aboard");
            m_animator.Speed = 0;
        }

        protected override void OnDisabled() => m_animator.Speed = 1;
    }

    /// <summary>The passengers that may sit on any back: all that have a row for hopping on, except for grown penguins.</summary>
    static List<string> All() =>
        [.. AssetStore.LoadAll<Stunt_Attach.AttachmentDescriptor>("Stunts/").Select(row => row.attachmentCategory)
            .Where(category => category != PenguinTemplates.Grown)];

    /// <summary>What a passenger's hop pays. The term of its text is "STUNT_ATTACH_" and the category.</summary>
    public static Stunt_Attach.AttachmentDescriptor Hop(string category) =>
        new() { attachmentCategory = category, description = "STUNT_ATTACH_" + category.ToUpperInvariant(), score = 30 };

    [Asset("Stunts/attach_penguin")]
    static Stunt_Attach.AttachmentDescriptor Hopped() => Hop(Kinds.Penguin);

    /// <summary>The rider, who sits on whatever has a saddle, and is never knocked off as passengers are.</summary>
    [Asset("Attachments/rider")]
    static SceneObject Rider()
    {
        var rider = Make.Template("rider_seated").Add<Attachment>();
        (rider.attachmentCategory, rider.isPlayer) = (Kinds.Skier, true);
        rider.model = rider.Object.Node("figure", Vector3.Zero).Add<ModelRenderer>();
        rider.model.model = Worn.Seated;
        rider.model.scale = DrawnSize.Figure;
        rider.voSettings.enableChatterVO = true;
        return rider.Object;
    }

    /// <summary>Adds the saddle, a node on which only the rider can sit.</summary>
    public static void AddSaddle(Player mount)
    {
        var saddle = mount.Object.Node("saddle", Vector3.Zero).Add<ModelExternalNode>();
        (saddle.model, saddle.nodeName) = (mount.model, "saddle");
        var node = saddle.Object.Add<AttachNode>();
        node.allowedCategories = [Kinds.Skier];
        mount.attachmentSettings.nodes = [node];
    }

    /// <summary>Adds seats one above the other on the figure's back.</summary>
    public static AttachmentSeat[] AddSeats(SceneObject body, ModelRenderer model, int count) =>
        AddSeats(body, model, count, new(-0.2f, -0.35f, 0), new(-0.16f, 0.75f, 0));

    /// <summary>
    /// For temporary bodies, such as the rider in ice: his passengers stay on his back, but nobody else gets on, and none of them takes a hit for him.
    /// </summary>
    public static AttachmentSeat[] HoldTight(Player body) => HoldTight(body, AddSeats(body.Object, body.model!, OnHisBack));

    /// <param name="seats">The passengers' seats on this body.</param>
    public static AttachmentSeat[] HoldTight(Player body, AttachmentSeat[] seats)
    {
        (body.attachmentSettings.preventNewAttachments, body.attachmentSettings.useAttachmentsAsShields) = (true, false);
        return body.attachmentSettings.seats = seats;
    }

    /// <summary>
    /// Lets passengers go on clinging to the rider while he is on this mount. They have to be on his back already, as nobody hops on during the ride.
    /// </summary>
    public static void ClingToRider(Player mount)
    {
        mount.attachmentSettings.preventNewAttachments = true;
        mount.attachmentSettings.seats = AddSeatsOnHisBack(mount);
    }

    /// <summary>Adds seats on the back of whoever sits in the saddle.</summary>
    public static AttachmentSeat[] AddSeatsOnHisBack(Player mount) =>
        AddSeats(mount.Object, mount.model!, OnHisBack, new(-0.62f, 0.5f, 0), new(-0.2f, 0.75f, 0), "saddle");

    /// <param name="first">Position of the first seat, relative to the figure's joint.</param>
    /// <param name="step">From each seat to the next.</param>
    public static AttachmentSeat[] AddSeats(SceneObject body, ModelRenderer model, int count, Vector3 first, Vector3 step, string joint = "harness")
    {
        var back = body.Node("back", Vector3.Zero).Add<ModelExternalNode>();
        (back.model, back.nodeName) = (model, joint);
        var seats = new AttachmentSeat[count];
        for (var i = 0; i < count; i++)
        {
            // Belly to the back, beak over the shoulder.
            var node = back.Object.Node("seat_" + i, first + step * i);
            node.LocalEulerAngles = new Vector3(0, 0, 62);
            var seat = node.Add<AttachNode>();
            seat.allowedCategories = All();
            seats[i] = new AttachmentSeat { name = node.Name, nodes = [seat] };
        }
        return seats;
    }
}
