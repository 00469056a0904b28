using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// The eagle as a mount. It really flies: hold to climb, let go to dive for speed, and warm air lifts it. It can land, run and take off again, but shakes off a
/// rider who wants to go too high.
/// </summary>
static class Eagle
{
    public const string Name = "eagle";

    /// <summary>Tell its figure how steeply it flies, from a dive, -1, to a climb, 1, and how little it likes the height, 0 to 1.</summary>
    public const string Pitch = "pitch", Unease = "unease";

    /// <summary>Tells its figure that it is alone: it keeps low then, but never sets a foot on the snow.</summary>
    public const string Skimming = "skimming";

    const float Radius = 1;

    [Asset("Traits/eagle")]
    static Traits About() => new() { Flies = true };

    [Asset("Players/eagle")]
    static SceneObject Ride()
    {
        var player = Mounts.Flight<Soaring>(Name, Radius, 78, "STUNT_TRICK_EAGLE");
        player.Object.Name = "Player_Eagle";
        var actor = (Actor_Flyer)player.Actor!;

        // Height is speed, and speed is height: by its own strength it climbs slowly.
        actor.basePhysics.gravityScale = 0.75f;
        (actor.defaultSpeed, actor.acceleration) = (52, 30);
        player.Object.Get<Body>()!.drag = 0.5f;
        (actor.minLateralDrag, actor.maxLateralDrag) = (70, 400);
        (actor.minInputRotationSpeed, actor.maxInputRotationSpeed) = (95, 170);
        (actor.minGravityRotationSpeed, actor.maxGravityRotationSpeed) = (70, 90);

        // Once it has its feet on the ground it runs, until it is told to climb.
        (actor.groundAcceleration, actor.groundSuction, actor.groundRotationFilter, actor.groundRotationOffset) = (12, 12, 9, 0);
        (player.hardLandingSettings.angle, player.hardLandingSettings.speed) = (180, 1000);
        (player.autoDismountSettings.height, player.autoDismountSettings.heightLookAhead) = (72, 10);
        player.dismountSettings.mounteePrefab = Creatures.MakeWinged("eagle_free", "Figures/eagle", Radius, 20, Skimming);
        return player.Object.FindsWarmAir().With<StingPlayer>(music => music.stings = [SoundTemplates.Load("music_eagle")]);
    }

    /// <summary>Up here there is time for long notes.</summary>
    [Asset("Sounds/music_eagle")]
    static Sound Music() => new("music_eagle", new Tune("music_eagle", 104,
    [
        new("03043044", "7---b--- c-----a- b---e--- d---b--- c---e-g- e-----b- d-----c- b-------", Instrument.Flute) { Bass = "0---4---", Figure = "04794794",
            Chords = 1.6f, Beat = new("x.......", "", "..x...x."), BeginsWithCymbal = true },
        new("53045344", "e---c-e- g---e--- b---e--- f-----d- e---c-e- g-----e- d---f--- e-------", Instrument.Flute) { Bass = "0---4---", Figure = "04794794",
            Chords = 1.6f, Beat = new("x...x...", "", "..x...x."), Second = 0.6f },
    ])
    { Home = -2, Room = 0.34f }.Clip());

    sealed class Soaring : Player_Mounted
    {
        /// <summary>Degrees above and below level beyond which it turns no further.</summary>
        const float Steepest = 16, Deepest = -56;

        bool m_isClimbing;
        float m_pitch;

        public override float LiftInput
        {
            get => base.LiftInput;
            set
            {

                // If the lesson about the wind comes next, it climbs by itself, as the lesson only starts high above the ground.
                m_isClimbing = value > 0 || (OrvikTutorialManager.Step == OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_EAGLE
                    && OrvikTutorialManager.Instance?.ifShowOrvikTutorial() == true);
                var angle = GeometryUtils.NormaliseAngle180(Mover.Rotation);
                base.LiftInput = m_isClimbing ? Math.Clamp((Steepest - angle) / 18, -1, 1) : Math.Clamp((Deepest - angle) / 18, 0, 1);
            }
        }

        protected override void OnEnabled()
        {
            base.OnEnabled();
            (m_isClimbing, m_pitch) = (false, 0);
        }

        protected override void OnFixedStep()
        {
            base.OnFixedStep();
            if (IsDisabling || model is null) return;
            m_pitch = MathUtils.Lerp(m_pitch, m_isClimbing ? 1 : Math.Clamp((GeometryUtils.NormaliseAngle180(Mover.Rotation) + 22) / 30, -1, 0), 0.2f);
            model.SetFloat(Pitch, m_pitch);
            model.SetFloat(Unease, MathUtils.Ratio(Mover.HeightAboveGround - 0.65f * autoDismountSettings.height, 0.35f * autoDismountSettings.height));
        }
    }

    [Asset("Creatures/eagle")]
    static SceneObject Alone() => Alone(speed: 26).With<Rescuer>();

    /// <summary>An eagle for newcomers. It dawdles, and takes along any rider who comes near, on the snow or in the air.</summary>
    [Asset("Creatures/eagle_low")]
    static SceneObject Low()
    {
        var eagle = Alone(speed: 16);
        var touch = eagle.GetBelow<InteractionTrigger>(includeInactive: true)!.FromAbove(above: 0, reach: 5);
        return eagle.With<MeetsHim>(meets => meets.parts = [touch.Object, eagle.GetBelow<ModelRenderer>(includeInactive: true)!.Object]);
    }

    /// <summary>Rises to the height of a rider who is near.</summary>
    sealed class MeetsHim : Component
    {
        const float Sight = 40, Highest = 30, Haste = 7;

        public SceneObject[] parts = [];

        float m_height;

        protected override void OnEnabled() => m_height = 0;

        protected override void OnFrame()
        {
            if (Player.Instance is not { } rider) return;
            var away = rider.Object.Position - Object.Position;
            var wanted = MathF.Abs(away.X) < Sight ? Math.Clamp(away.Y, 0, Highest) : 0;
            m_height += (wanted - m_height) * (1 - MathF.Exp(-Haste * Time.Delta));
            foreach (var part in parts) part.Position = Object.Position + new Vector3(0, m_height, 0);
        }
    }

    static SceneObject Alone(float speed) => Mounts.Alone(Name, Radius, speed, Skimming);

    [Asset("Stunts/mount_eagle")]
    static Stunt_Mount.MountDescriptor Mounted() => StuntTemplates.Mount(Name, "STUNT_MOUNT_EAGLE");

    [Asset("Texts/eagle")]
    static TextTable Texts() => new("""
        STUNT_MOUNT_EAGLE | The eagle has landed! | Adlerhorst! | Regard d’aigle ! | Occhio d’aquila! | ¡Águila real! | 雄鹰展翅！
        STUNT_MOUNT_EAGLE_TRANSFER | Bird’s-eye view! | Vogelperspektive! | Vue d’en haut ! | Vista dall’alto! | ¡A vista de pájaro! | 鸟瞰大地！
        STUNT_MOUNT_EAGLE_AIR | Air traffic! | Luftverkehr! | Trafic aérien ! | Traffico aereo! | ¡Tráfico aéreo! | 空中交通！
        STUNT_MOUNT_EAGLE_AIRTRANSFER | Frequent flyer! | Vielflieger! | Grand voyageur ! | Viaggiatore abituale! | ¡Viajero frecuente! | 飞行常客！
        STUNT_TRICK_EAGLE | Barrel roll! | Rolle in der Luft! | Tonneau ! | Tonneau! | ¡Tonel aéreo! | 桶滚！
        """);
}
