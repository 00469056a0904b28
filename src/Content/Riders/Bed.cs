using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>The body of the rider in his bed: he snores and slides, with his skis under the bed. The first hit only throws him out of it.</summary>
static class Bed
{
    public const string Name = "bed";

    /// <summary>Tells the rider's figure that he lies on his back.</summary>
    public const string Asleep = "asleep";

    /// <summary>Tells his figure that something disturbs his sleep.</summary>
    public const string Stirring = "sleep_stir";

    const string Waking = "sleep_wake";

    const float Radius = 0.9f;

    [Asset("Players/bed")]
    static SceneObject Body()
    {
        var player = SkierTemplates.Make<Player_Sleeping>(Name, "Figures/bed", Radius);
        player.category = Name;
        var actor = player.Skier!;
        SkierTemplates.Slide(actor);
        (actor.basePhysics.maxSpeed, actor.minJumpImpulse, actor.maxJumpImpulse) = (58, 18, 24);
        (actor.rotateTowardsVelocity, actor.airPhysics.airRotationFilter) = (true, 5);
        (player.hardLandingSettings.angle, player.hardLandingSettings.speed) = (180, 1000);
        player.invulnerabilitySettings.flamePowerupPrefab = AssetStore.Load<FlamePowerup>("Effects/flames");

        var rider = player.playerModel = player.Object.Node("sleeper", player.model!.Object.LocalPosition + new Vector3(0.1f, -0.03f, 0) * DrawnSize.Figure)
            .Add<ModelRenderer>();
        (rider.model, rider.scale) = (Worn.Rider, DrawnSize.Figure);
        rider.initialBooleans = [new() { name = Asleep, value = true }];
        rider.initialEvents = [new() { name = Stance.OnFoot }];
        Eyes.OpenOne(player, rider, Waking);

        // There is room for his passengers on the quilt.
        Passengers.HoldTight(player, Passengers.AddSeats(player.Object, player.model, Passengers.OnHisBack, new(0.2f, 1.75f, 0), new(0.8f, -0.1f, 0), "all"));
        player.breakOutEffect = AssetStore.Load<SceneObject>("Effects/pillow");
        player.Object.Add<Snoring>().snores = Snores.Above(Name, new(-2.4f, 4, -3));
        return player.Object;
    }

    /// <summary>Lets the snores rise as soon as he lies in bed. They end by themselves.</summary>
    sealed class Snoring : Component
    {
        public SceneObject? snores;

        protected override void OnEnabled() => Pool.Spawn(snores, Object.Position, Quaternion.Identity);
    }

    [Asset("Moves/asleep")]
    static RiderMove Lying() => Lie(Asleep, 0, $"{Asleep} & !{Waking} & !{Stirring}");

    /// <summary>He looks where he is going, with one eye, and would rather not know.</summary>
    [Asset("Moves/half_awake")]
    static RiderMove Peeping() => Lie("half_awake", 26, $"{Asleep} & {Waking}", (0.05f, Gestures.Cloth));

    [Asset("Moves/stir")]
    static RiderMove StartUp() => Lie("stir", 54, $"{Asleep} & {Stirring}", (0.05f, Gestures.Cloth), (0.5f, Gestures.Groan));

    /// <summary>A move for the bed: he lies on his back, and one arm has escaped from under the quilt.</summary>
    /// <param name="heard">When each sound is heard, and which of the <see cref="Gestures"/> it is.</param>
    static RiderMove Lie(string name, float raised, string when, params ReadOnlySpan<(float Time, string Gesture)> heard)
    {
        var clip = new Clip(name, 2.4f, loops: true);
        foreach (var (time, gesture) in heard) clip.Says(time, gesture);
        return new(clip.Turn("all", 0, 0, 70)
            .Turn("torso", (0, 8 - raised), (1, 14 - raised), (2.4f, 8 - raised)).Turn("head", (0, -12 - raised), (1, -4 - raised), (2.4f, -12 - raised))
                .Turn("scarf", -56)
            .Turn("arm_l", 30, 0, 20).Turn("elbow_l", 20).Turn("arm_r", (0, new Vector3(-30, 0, 96)), (1, new(-30, 0, 108)), (2.4f, new(-30, 0, 96)))
                .Turn("elbow_r", 40)
            .Move("ski_l", 0.1f, -0.42f).Move("ski_r", 0.1f, -0.42f), when, "!" + Asleep)
        { Blend = 0.25f, CanBeFirst = true };
    }

    [Asset("Figures/bed")]
    static SceneObject Figure()
    {
        Colour wood = Colour.Hex("#B4705A"), dark = Colour.Hex("#8A5450"), sheet = Colour.Hex("#FFFDF8");
        var figure = Make.Template(Name);
        var all = figure.Node("all", Vector3.Zero).Mesh(m =>
        {
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                foreach (var x in (ReadOnlySpan<float>)[-1.9f, 1.8f])
                {
                    m.Box(new(x, 0.85f, side * 0.95f), new(0.2f, x < 0 ? 1.7f : 1.4f, 0.2f), dark);
                    m.Boulder(new(x, x < 0 ? 1.95f : 1.62f, side * 0.95f), new(0.17f), Sun, 1, 5, 7, 0);
                }
            m.Box(new(-1.92f, 1.25f, 0), new(0.14f, 1, 1.8f), wood);
            m.Box(new(1.82f, 1, 0), new(0.14f, 0.72f, 1.8f), wood);
            m.Box(new(-0.05f, 0.66f, 0), new(3.6f, 0.26f, 1.9f), wood);
            m.Box(new(-0.05f, 0.9f, 0), new(3.5f, 0.3f, 1.75f), sheet);
            m.Boulder(new(-1.35f, 1.28f, 0), new(0.5f, 0.28f, 0.8f), sheet, 3, 6, 9, 0.03f);
            AddQuilt(m);
        });
        foreach (var side in (ReadOnlySpan<float>)[-1, 1]) all.Node("ski", new(0, 0, side * 0.8f)).Wears(Worn.Board);
        return figure.With<ModelMesh>(mesh =>
        {
            mesh.category = Name;
            mesh.nodes = FigureParts.Nodes(figure, "all");
        }).With<ModelEventRelay>(relay => relay.pieces = [.. figure.GetAllBelow<ModelRenderer>(includeInactive: true)]);
    }

    /// <summary>A patchwork quilt over his legs, which hangs down towards the viewer.</summary>
    static void AddQuilt(FacetMesh m)
    {
        const int across = 5, along = 6;
        Colour blue = Colour.Hex("#5A78E6");
        Colour[] patches = [blue, Sun, Coat, Colour.Hex("#8FB4FF"), Cream, blue];
        for (var i = 0; i < across; i++)
            for (var k = 0; k < along; k++)
                m.Quad(At(i, k), At(i + 1, k), At(i + 1, k + 1), At(i, k + 1), patches[(i * 2 + k) % patches.Length], new(0, 1, k < 2 ? -1 : 0));

        static Vector3 At(int i, int k)
        {
            const float hanging = 0.22f;
            float x = -0.62f + i * 0.47f, t = (float)k / along, over = (t - hanging) / (1 - hanging);
            return t < hanging ? new(x, 0.62f + t / hanging * 0.5f, -0.98f)
                : new(x, 1.12f + 0.62f * MathF.Sqrt(MathF.Max(0, MathF.Sin(over * MathF.PI))) * (1 - 0.1f * i), -0.98f + over * 1.96f);
        }
    }

    /// <summary>Feathers that fly from the pillow when the bed is hit.</summary>
    [Asset("Effects/pillow")]
    static SceneObject Feathers() => Make.Template("pillow").With<ParticleSystem>(p =>
    {
        p.shape = ParticleShape.Lump;
        p.rate = 0; p.burst = p.maxParticles = 40; p.duration = 0.1f; p.lifetime = (1.2f, 2.6f);
        p.size = (0.2f, 0.7f); p.scale = (1, 1, 0); p.spread = 110; p.speed = (6, 20); p.gravity = 5; p.drag = 3; p.spin = 260;
        (p.startColour, p.endColour) = (Colour.Hex("#FFFDF8"), SnowShade); p.box = new Vector3(3, 1.5f, 2);
    }).Sounds("yawn");

    [Asset("Sounds/yawn")]
    static Sound Yawn() => Track.Cook("yawn", 0.7f, -16.5f, t =>
        t.Noise(0, 0.3f, 700, 1500, 0.5f, 0.2f, 0.004f, 5).Tone(0, 0.16f, 330, 620, 0.3f, Wave.Saw, 0.01f, 2)
            .Tone(0.16f, 0.45f, 620, 240, 0.3f, Wave.Saw, 0.02f, 3, tremble: 0.05f));
}
