/*
 * Covers what the hunters have in their assets and how they behave in a ride. Most tests call
 * RideAndStop, which opens the hunter's ride and holds the rider still, then place hunter and
 * rider relative to each other and run frames until something happens or a limit is reached.
 * Threat.Instance and Player.Instance are read anew because the player is replaced when he is
 * caught. The lightning is tested without a ride, on a copy of its own node.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

public sealed class HunterTests : GameTest
{
    /// <summary>What one of them lacks is named here.</summary>
    [Fact]
    public void Every_hunter_is_seen_heard_and_felt_and_has_its_words()
    {
        var escapes = AssetStore.Load<Stunt_NarrowEscape>("Stunts/NarrowEscape")!.threatDescriptors;
        var missing = new List<string>();
        foreach (var name in AssetStore.NamesIn("Threats/"))
        {
            var hunter = AssetStore.Load<Threat>("Threats/" + name)!;
            Want(hunter.category == name, "category of its name");
            Want(hunter.deadPlayerPrefab is Player_Dead, "deadPlayerPrefab");
            Want(hunter.cameraShake is not null, "cameraShake");
            Want(hunter.Object.Get<SoundEffect>() is { loop: true, sound: not null }, "sound without end");
            Want(AssetStore.Load<SpriteDrawing>("Signs/" + name) is not null, "picture Signs/" + name);
            WantText("GAME_DEAD_" + name.ToUpperInvariant());
            var escape = Array.Find(escapes, row => row.threatCategory == name);
            Want(escape is not null, "row in Stunts/ for an escape");
            // Without a row there is no text to look for, and the missing row has already been
            // noted.
            if (escape is not null) WantText(escape.description);

            void WantText(string term) => Want(Localisation.TryGet(term, out _), "text " + term);

            // Collects instead of asserting, so that one run lists what all hunters lack.
            void Want(bool isThere, string what)
            {
                if (!isThere) missing.Add($"{name} has no {what}");
            }
        }
        Assert.Empty(missing);
    }

    /// <summary>Rides out far enough for the hunter to take him, and stays there.</summary>
    static void RideAndStop(string hunter)
    {
        OpenRide(hunter);
        // Ends after 900 frames even if he does not get that far; a mission that is not there yet
        // counts as not far enough.
        for (var i = 0; i < 900 && Mission.Instance is not { CurrentDistance: > 40 }; i++) Frames(1);
        // Without simulation the body stays where it is, so distances to the hunter depend on the
        // hunter alone.
        var rider = Player.Instance!.Object.Get<Body>()!;
        (rider.Velocity, rider.Simulated) = (default, false);
    }

    [Theory]
    [InlineData("avalanche")]
    [InlineData("chomper")]
    [InlineData("dust_storm")]
    [InlineData("lava_flow")]
    [InlineData("police")]
    [InlineData("spaceship")]
    [InlineData("tornado")]
    [InlineData("tsunami")]
    public void Whoever_rests_behind_it_is_fetched(string name)
    {
        RideAndStop(name);
        // The hunter starts 60 units ahead of him, so one that merely pressed on would not reach
        // him.
        Threat.Instance!.Object.Position = Player.Instance!.Object.Position + new Vector3(60, 0, 0);
        for (var i = 0; i < 40 * 60 && Player.Instance is not Player_Dead; i++) Frames(1);
        Assert.IsType<Player_Dead>(Player.Instance);

        // The saucer keeps him inside once he has been drawn up.
        if (Threat.Instance is not Spaceship ship) return;
        // Being caught comes before being drawn up, so this waits on. If the player vanished the
        // loop would end too, and the comparison below would fail on null.
        for (var i = 0; i < 5 * 60 && Player.Instance is { } caught && caught.Object.Position != ship.SaucerPosition; i++) Frames(1);
        Assert.Equal(ship.SaucerPosition, Player.Instance?.Object.Position);
    }

    [Theory]
    [InlineData("chomper", "crate")]
    [InlineData("dust_storm", "spikes")]
    public void What_stood_in_its_way_is_gone(string name, string thing)
    {
        RideAndStop(name);
        var x = Player.Instance!.Object.Position.X - 20;
        Assert.True(PhysicsManager.Instance!.GetGroundHeight(x, out var ground));
        var o = Pool.Spawn(AssetStore.Load<SceneObject>("Course/" + thing)!, new Vector3(x, ground, 0), Quaternion.Identity)!;
        Frames(1);
        // Shows that there was something to see; otherwise finding no renderers at the end would
        // prove nothing.
        Assert.NotEmpty(o.GetAllBelow<Renderer>());
        // The thing stands 20 behind the rider and the hunter starts 40 behind, so it must pass
        // the thing to get to him.
        Threat.Instance!.PlaceBehind(Player.Instance, 40);
        for (var i = 0; i < 300 && Player.Instance is not Player_Dead; i++) Frames(1);
        Assert.Empty(o.GetAllBelow<Renderer>());
    }

    [Theory]
    [InlineData("chomper", true)]
    [InlineData("police", true)]
    [InlineData("tsunami", true)]
    [InlineData("dust_storm", false)]
    public void It_hurries_after_whoever_does_nothing_but_for_the_dust_storm(string name, bool hurries)
    {
        RideAndStop(name);
        var usual = Pace();
        // Lets about twenty seconds of idling go by. The hunter is put back in each call, so it
        // does not reach him meanwhile.
        for (var second = 0; second < 20; second++) Pace();
        Assert.Equal(hurries, Pace() > usual + 10);

        // The way covered in one second, which is the speed. The frame after placing comes before
        // the first reading, so that the jump to the new place is not measured.
        static float Pace()
        {
            Threat.Instance!.PlaceBehind(Player.Instance!, 90);
            Frames(1);
            var from = Threat.Instance.Object.Position.X;
            Seconds(1);
            return Threat.Instance.Object.Position.X - from;
        }
    }

    [Theory]
    [InlineData("avalanche")]
    [InlineData("lava_flow")]
    public void It_pours_over_a_ledge_as_fast_on_every_screen(string name)
    {
        RideAndStop(name);
        var usual = SecondsInAir(60);
        // Rules out a hunter that drops at once or hangs in the air, for which all rates would
        // agree just as well.
        Assert.InRange(usual, 0.2f, 1);
        // The tolerance of 0.08 seconds is a little over two frames at 30 a second, as a landing
        // can be noticed a frame late.
        foreach (var rate in new[] { 30, 120, 180 }) Assert.Equal(usual, SecondsInAir(rate), 0.08f);

        static float SecondsInAir(int rate)
        {
            var head = Threat.Instance!.Object;
            Threat.Instance.PlaceBehind(Player.Instance!, 40);
            PhysicsManager.Instance!.GetGroundHeight(head.Position.X, out var ground);
            head.SetPose(head.Position with { Y = ground + 8 }, Quaternion.Identity);
            // Without a landing it gives up after three seconds, at 60 a second with frame 181,
            // and returns about 3.02, which the range above refuses.
            for (var frames = 1; ; frames++)
            {
                Runtime.Frame(1.0 / rate);
                PhysicsManager.Instance.GetGroundHeight(head.Position.X, out ground);
                if (head.Position.Y < ground + 0.1f || frames > 3 * rate) return frames / (float)rate;
            }
        }
    }

    /// <summary>More than three flashes in a second can harm people who are sensitive to light.</summary>
    [Fact]
    public void Lightning_in_the_dust_storm_is_slow_enough_for_everybody()
    {
        var flashes = AssetStore.Load<SceneObject>("Threats/dust_storm")!.FindBelow("lightning")!.Copy().Children.ToList();
        var starts = new List<int>();
        var wasLight = false;
        for (var frame = 0; frame < 20 * 60; frame++)
        {
            Frames(1);
            var isLight = flashes.Exists(flash => flash.LocalScale.X > 0.5f);
            // Counts the change from dark to light, so a long flash, or two that overlap, is one
            // start.
            if (isLight && !wasLight) starts.Add(frame);
            wasLight = isLight;
        }
        Assert.True(starts.Count > 20);
        // Compares each start with the third after it, so four starts within 60 frames fail: 0,
        // 15, 30, 45 lie 45 apart, while 0, 25, 50, 75 lie 75 apart and pass.
        Assert.DoesNotContain(starts.Zip(starts.Skip(3)), pair => pair.Second - pair.First <= 60);
    }
}
