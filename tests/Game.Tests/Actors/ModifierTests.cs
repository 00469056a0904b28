/*
 * Checks that modifiers change a player's values and give them back when they are disabled or when
 * the body is replaced. Most tests spawn a skier, add a modifier, let frames pass where it needs
 * them and compare values before and after. MaxSpeed asks the current player each time, so it
 * follows a change of body.
 */
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class ModifierTests : RideTest
{
    static float MaxSpeed => Player.Instance!.Actor!.basePhysics.maxSpeed;

    /// <summary>
    /// The plain speed is 100 and each modifier adds 10. The yeti is in neither category and gets
    /// nothing, and the body left behind returns to 100.
    /// </summary>
    [Fact]
    public void A_change_follows_the_player_from_body_to_body_as_far_as_their_kinds_allow()
    {
        var modifier = Make<Modifier_PlayerMaxSpeed>();
        modifier.playerCategories = ["skier", "eagle"];
        Spawn(Skier());
        var skier = Player.Instance!;
        Assert.Equal(110, MaxSpeed);
        Become(Skier("yeti"));
        Assert.Equal(100, MaxSpeed);
        Assert.Equal(100, (float)skier.Actor!.basePhysics.maxSpeed);
        Become(Skier("eagle"));
        Assert.Equal(110, MaxSpeed);

        var second = Make<Modifier_PlayerMaxSpeed>();
        // A one-shot modifier acts only after some frames, which gives 120. It stays with the body
        // it met, so the next one has 110 again.
        second.oneShot = true;
        Assert.Equal(110, MaxSpeed);
        Frames(2);
        Assert.Equal(120, MaxSpeed);
        Become(Skier("skier"));
        Assert.Equal(110, MaxSpeed);
        modifier.Enabled = false;
        Assert.Equal(100, MaxSpeed);
    }

    /// <summary>
    /// Finds the modifiers by reflection, so a new subclass is tested without being listed. One
    /// that has no effect here lands in idle and must be added to the expected names.
    /// </summary>
    [Fact]
    public void Every_modifier_of_values_takes_off_what_it_put_on()
    {
        var player = Spawn(Skier());
        var actor = (Actor_Skier)player.Actor!;
        // Given a value of its own because a factor applied to a drag of zero would not show.
        actor.airPhysics.drag = 0.1f;
        var before = Read();
        var idle = new List<string>();
        foreach (var type in typeof(Modifier_PlayerValue).Assembly.GetTypes())
        {
            if (type.IsAbstract || !type.IsSubclassOf(typeof(Modifier_PlayerValue))) continue;
            var modifier = new SceneObject(type.Name).Add(type);
            if (modifier is Modifier_PlayerRotateSpeedOrvik scale) scale.scale = 2;
            Frames(2);
            // Cuts off the 15 characters of "Modifier_Player". The names are sorted later, since
            // reflection promises no order.
            if (Read() == before) idle.Add(type.Name[15..]);
            modifier.Enabled = false;
            Assert.Equal(before, Read());
        }

        // These need a seat, a threat, flames or another body.
        Assert.Equal(["AttachNode", "EscapeBoost", "FlameDuration", "FlameMaxSpeed", "Snowball"], idle.Order());

        // Puts the watched values into one string, so a single comparison covers them all. A
        // modifier of any other value would count as idle.
        string Read() => string.Join(' ', (float)actor.basePhysics.maxSpeed, (float)actor.groundPhysics.acceleration, (float)actor.minJumpImpulse,
            (float)actor.maxJumpImpulse,
            (float)actor.airPhysics.minLateralDrag, (float)actor.airPhysics.maxLateralDrag, (float)actor.airPhysics.minInputRotationSpeed,
                (float)actor.airPhysics.maxInputRotationSpeed,
            (float)actor.airPhysics.rotateScale, (float)actor.airPhysics.drag, (float)((Player_Skier)player)
                .hardLandingSettings.speed, (bool)player.burnSettings.igniteOnBurn, (bool)actor.burnSettings.immuneToBurn);
    }

    /// <summary>
    /// The radius grows from 0.75 to 1.2 and the offset rises by the same 0.45, which keeps the
    /// lowest point at -0.75.
    /// </summary>
    [Fact]
    public void Another_size_of_the_body_is_given_back()
    {
        var circle = Spawn(Skier()).Object.Get<CircleCollider>()!;
        var modifier = Make<Modifier_PlayerCliderScale>();
        modifier.oneShot = true;
        Frames(2);
        Assert.Equal(1.2f, circle.radius);

        // It stands where it stood.
        Assert.Equal(-0.75f, circle.offset.Y - circle.radius, 0.001f);

        // The next body was never changed, so nothing is taken off it.
        var big = Skier("yeti");
        big.Object.Get<CircleCollider>()!.radius = 1.1f;
        var next = Become(big).Object.Get<CircleCollider>()!;
        modifier.Enabled = false;
        Assert.Equal((0.75f, 1.1f), (circle.radius, next.radius));
    }

    sealed class Skis : Component
    {
        public ModifiableFloat speed = 10;
    }

    /// <summary>
    /// The callback belongs to the first object: 10 + 5 = 15 there, while the copy starts from the
    /// plain 10.
    /// </summary>
    [Fact]
    public void A_copy_waits_for_modifiers_of_its_own()
    {
        var skis = Make<Skis>();
        skis.speed.addCallback += static (ref float speed) => speed += 5;
        Assert.Equal((15, 10), (skis.speed.Value, skis.Object.Copy().Get<Skis>()!.speed.Value));
    }
}
