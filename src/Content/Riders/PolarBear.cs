namespace Vornhale.Content;

/// <summary>
/// The polar bear as a mount, or rather as a bus: slow, with five seats. Small animals on the way hop on, and each takes a hit for the rider. Once the last
/// passenger has gone, it ends its shift.
/// </summary>
static class PolarBear
{
    public const string Name = "polar_bear";

    public const float Radius = 1.25f;
    const int Seats = 5;

    [Asset("Traits/polar_bear")]
    static Traits About() => new() { Swims = true, IsLarge = true, BurstsBalls = true, Seats = Seating.Own };

    [Asset("Players/polar_bear")]
    static SceneObject Ride()
    {
        var player = Mounts.Ride<Bus>(Name, Radius, 60, "STUNT_TRICK_POLAR_BEAR");
        Footprints.Behind(player, 0.5f);
        var actor = player.Skier!;
        (actor.minJumpImpulse, actor.maxJumpImpulse) = (20, 26);
        actor.rotateTowardsVelocity = true;
        actor.airPhysics.airRotationFilter = 5;
        actor.groundPhysics.acceleration = 10;
        (player.hardLandingSettings.angle, player.hardLandingSettings.speed) = (180, 70);
        player.ShakesTheGround(0.07f);

        // The seats are in a row from the shoulders to the tail. The bus is never empty when the rider gets on.
        player.attachmentSettings.seats = Passengers.AddSeats(player.Object, actor.model!, Seats, new(0, 0.55f, 0), new(-0.56f, -0.02f, 0));
        player.attachmentSettings.seats[0].nodes[0].initialAttachment = AssetStore.Load<Attachment>("Attachments/" + SealPup.Name);
        player.attachmentSettings.seats[1].nodes[0].initialAttachment = AssetStore.Load<Attachment>("Attachments/chick");
        player.attachmentSettings.kickAngleOnDetach = 12;

        player.dismountSettings.speedKick = 10;
        player.dismountSettings.offset = new(0, 1.5f);
        player.dismountSettings.mounteePrefab = Creatures.Make("polar_bear_off_duty", "Figures/polar_bear", Radius, 3, 1, "stopped");
        return player.Object;
    }

    sealed class Bus : Player_Mounted
    {
        /// <summary>After the last passenger has gone, the next one has this many seconds to get on.</summary>
        const float LastCall = 2.5f;

        float m_timeLeft;

        public override bool HasTimeToLive => m_timeLeft < LastCall;

        public override float TimeToLiveRatio => m_timeLeft / LastCall;

        protected override void OnEnabled()
        {
            base.OnEnabled();
            m_timeLeft = LastCall;
        }

        protected override void OnFixedStep()
        {
            base.OnFixedStep();
            if (IsDisabling) return;
            if (HasPassengers())
            {
                m_timeLeft = LastCall;
                return;
            }
            var isFirst = m_timeLeft == LastCall;
            m_timeLeft -= Time.FixedDelta;
            if (isFirst)
            {
                SendVOEvent(VOEvent.DismountWarning);
                GUIPiece.Get<GUIPiece_GameBooster>()?.ShowIfNeeded();
            }
            if (m_timeLeft <= 0) SayGoodbye(Dismount(true, true, true));
        }

        bool HasPassengers()
        {
            foreach (var seat in attachmentSettings.seats)
                if (seat.nodes[0].Attached is not null) return true;
            return false;
        }
    }

    [Asset("Creatures/polar_bear")]
    static SceneObject Alone() => Mounts.Alone(Name, Radius, 20).With<Rescuer>();

    [Asset("Stunts/mount_polar_bear")]
    static Stunt_Mount.MountDescriptor Mounted() => StuntTemplates.Mount(Name, "STUNT_MOUNT_POLAR_BEAR");

    [Asset("Texts/polar_bear")]
    static TextTable Texts() => new("""
        STUNT_MOUNT_POLAR_BEAR | Tickets, please! | Fahrscheine, bitte! | Vos billets ! | Biglietti, prego! | ¡Billetes, por favor! | 请买票！
        STUNT_MOUNT_POLAR_BEAR_TRANSFER | Rush hour! | Stoßzeit! | Heure de pointe ! | Ora di punta! | ¡Hora punta! | 早高峰！
        STUNT_MOUNT_POLAR_BEAR_AIR | Top deck! | Oberdeck! | À l’impériale ! | Piano di sopra! | ¡Piso de arriba! | 上层座位！
        STUNT_MOUNT_POLAR_BEAR_AIRTRANSFER | Express bus! | Schnellbus! | Bus express ! | Bus espresso! | ¡Autobús exprés! | 特快巴士！
        STUNT_TRICK_POLAR_BEAR | Bear hug! | Bärenumarmung! | Câlin d’ours ! | Abbraccio d’orso! | ¡Abrazo de oso! | 熊抱！
        """);
}
