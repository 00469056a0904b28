/*
 * Both tests ride on until the world is moved back towards the origin and check that nothing
 * around the player jumps when that happens. They step the game with Frames and read
 * Location.AccumulatedOriginOffset, whose change over one frame is exactly the shift that
 * positions taken in that frame have undergone. One test compares player, camera and distance
 * across three shifts; the other watches followers, ribbons and particles in the sixty frames
 * after a shift.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

public sealed class LongRunTests : GameTest
{
    [Fact]
    public void The_ride_goes_on_smoothly_when_the_world_is_shifted_back()
    {
        // Neither a crash nor a ball shall shake the view just then.
        AssetStore.Load<Player_Skier>("Players/skier")!.collisionSettings.cameraShake = 0;
        AssetStore.Load<Player_Snowball>("Players/skier_rolled")!.snowballEffectsSettings.cameraShake!.magnitude = 0;
        PlaceRun.SetUp();
        Frames(12);
        PlaceRun.Start();
        Threat.Instance!.cameraShake!.magnitude = 0;
        var last = Player.Instance!.Object.Position;
        var (eye, glide) = (MainCamera.Instance!.Object.Position, Vector3.Zero);
        var (distance, shifts, pieces) = (0f, 0, new HashSet<string>());
        // The bound of 90000 frames only stops a ride that never gets there; the third shift
        // normally ends the loop.
        for (var i = 0; i < 60 * 1500 && shifts < 3; i++)
        {
            // The offset must be read before the frame runs, since only the difference to its
            // value afterwards tells whether this frame shifted the world, and by how much.
            var before = Location.Instance!.AccumulatedOriginOffset;
            Frames(1);
            var shift = new Vector3(Location.Instance.AccumulatedOriginOffset - before, 0);
            var position = Player.Instance!.Object.Position;

            // Whoever gets out of a whole ball stands three metres higher.
            Assert.InRange((position - last - shift).Length(), 0, 4);
            var view = MainCamera.Instance.Object.Position;
            if (shift != Vector3.Zero)
            {
                shifts++;
                // The camera is expected where it was, plus the shift, plus the way it glided in
                // the previous frame, give or take 0.2.
                Assert.InRange((view - eye - shift - glide).Length(), 0, 0.2f);
            }
            (last, eye, glide) = (position, view, view - eye - shift);

            // The offset turns negative as the world moves back, so subtracting it restores the
            // whole way: position 200 at offset -10000 gives 10200.
            var travelled = position.X - Location.Instance.AccumulatedOriginOffset.X;
            Assert.InRange(travelled, distance - 3, distance + 3);
            distance = travelled;
            // Add is true only at a piece's first appearance, so the distance is checked once for
            // it.
            foreach (var chunk in Terrain.Instance!.Chunks)
                if (pieces.Add(chunk.chunk.Name) && chunk.chunk.Name == "giant stairs") Assert.True(distance > 11000);
        }
        Assert.Equal(3, shifts);
        Assert.Superset(new HashSet<string> { "giant stairs", "forest path", "big air" }, pieces);
        Seconds(5);
        Assert.True(Player.Instance!.Object.Position.X > 50);
        Assert.True(Player.Instance.Actor!.HeightAboveGround < 80);
    }

    [Fact]
    public void A_burning_team_crosses_the_shift_without_a_streak()
    {
        PlaceRun.SetUp();

        // A rocket would take him away from his team.
        Make<Modifier_SpawnParamsPreventSpawning>().category = "launcher";
        Frames(12);
        PlaceRun.Start();
        Threat.Instance!.Object.SetActive(false);
        Seconds(1);
        for (var i = 0; i < 2; i++) Assert.NotNull(Player.Instance!.TryFollow(AssetStore.Load<Player>("Players/reindeer_" + i), Player.Instance.Object));
        Assert.True(Player.Instance!.TryAttach(AssetStore.Load<Attachment>("Attachments/chick")!, true, true));

        var ribbons = new List<RibbonRenderer>();
        var clouds = new List<ParticleSystem>();
        var flakes = 0;
        for (var i = 0; i < 60 * 400 && Location.Instance!.AccumulatedOriginOffset.X > -10000; i++)
        {
            // Counted before the ride, so that after the loop this holds the number from just
            // before the shifting frame.
            flakes = CountFlakes();
            Ride();
        }
        // With 100 flakes before the shift, 51 to 200 may be left after it. The count at i = 0
        // also refills clouds, and the later rounds measure those same systems again.
        for (var i = 0; i < 60; i++)
        {
            // The fire behind him and the snow in the air have come along.
            if (i == 0) Assert.InRange(CountFlakes(), flakes / 2 + 1, 2 * flakes);
            foreach (var cloud in clouds) Assert.InRange(Vector3.Distance(cloud.Bounds.Centre, Player.Instance!.Object.Position), 0, 100);
            Ride();
            var front = Player.Instance!.Object.Position;
            // Each follower is measured against the one ahead of him, the first against the
            // player.
            foreach (var follower in Player.Instance.Followers)
            {
                Assert.InRange(Vector3.Distance(front, follower.Object.Position), 0, 9);
                front = follower.Object.Position;
            }
            ribbons.Clear();
            Player.Instance.Object.GetAllBelow(ribbons);
            Assert.Contains(ribbons, ribbon => ribbon.Count > 5);
            // A point left behind at its old coordinates would lie thousands away from its
            // neighbour.
            foreach (var ribbon in ribbons)
                for (var k = 1; k < ribbon.Points.Length; k++) Assert.InRange(Vector3.Distance(ribbon.Points[k - 1], ribbon.Points[k]), 0, 10);
        }
        Assert.Equal((2, 1), (Player.Instance!.Followers.Count, Player.Instance.GetAttachmentCount()));

        int CountFlakes()
        {
            clouds.Clear();
            Player.Instance!.Object.GetAllBelow(clouds);
            return clouds.Sum(cloud => cloud.Count);
        }

        static void Ride()
        {
            // Flame and invulnerability are renewed before each frame, so neither runs out during
            // the ride.
            Player.Instance!.Ignite(FlamePowerup.Level.Red);
            Player.Instance.InvulnerabilityTimer = 1;
            Frames(1);
        }
    }
}
