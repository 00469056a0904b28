/*
 * Checks mounts, passengers and team animals in whole missions, together with the clock and the
 * challenges that depend on them. Each test opens a ride, waits for or brings about the wanted
 * mount and then looks at Player.Instance. Mounting replaces that instance, so a body kept from
 * before is no longer the one being played; the tests read it again after each change.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

public sealed class MountTests : GameTest
{
    [Fact]
    public void Whoever_has_no_passengers_left_sees_for_how_long_the_bear_still_waits()
    {
        OpenRide("polar_bear");
        // Waits up to ten seconds for the mission to put him on the bear. If it does not, the
        // checks below fail rather than the loop.
        for (var i = 0; i < 600 && Player.Instance is not { Category: "polar_bear" }; i++) Frames(1);
        Seconds(1);
        var clock = GUIPiece.Get<GUIPiece_GameBooster>()!;
        Assert.False(clock.IsShowing);
        // Empties the first place of each seat. The clock must be hidden before this and showing
        // one second after it.
        foreach (var seat in Player.Instance!.attachmentSettings.seats) seat.nodes[0].Detach();
        Seconds(1);
        Assert.True(clock.IsShowing);
        Assert.Equal("icon polar_bear", clock.iconSprite!.spriteName);
    }

    [Theory]
    [InlineData("Challenge_NorthPoleBus", 4)]
    [InlineData("Challenge_NorthPoleFullBus", 5)]
    public void On_the_bear_only_passengers_count_and_not_the_rider(string name, int passengers)
    {
        OpenRide("Main_NorthPole");
        // Works on a copy of the challenge that the mission holds, and loads it before the bear is
        // mounted.
        var goal = AssetStore.Load<Mission>("Missions/Main_NorthPole")!.challenges.Find(goal => goal.Name == name)!.Object.Copy().Get<Challenge>()!;
        goal.Load();
        var rider = Player.Instance!;
        rider.Mount(AssetStore.Load<Player>("Players/polar_bear")!, rider.Object.Position, Quaternion.Identity, false, Vector2.Zero, null, sendEvents: true);
        var bear = Player.Instance!;
        // Takes off whoever came along with the mount, so that the count starts at nobody.
        bear.DetachAll();
        Seconds(0.5f);
        foreach (var who in new[] { "rider", "chick", "seal_pup", "chick", "chick", "chick" })
        {
            // Stands before each boarding, so the goal may not be reached by the rider or by one
            // passenger too few. For 4 the names run rider, chick, seal_pup, chick, chick: five
            // aboard, less the one counted as "skier", and the loop ends there.
            Assert.False(goal.IsComplete);
            Assert.True(bear.TryAttach(AssetStore.Load<Attachment>("Attachments/" + who)!, true, true));
            if (bear.GetAttachmentCount() - bear.GetAttachmentCount("skier") == passengers) break;
        }
        Assert.True(goal.IsComplete);
    }

    [Fact]
    public void The_goats_words_leave_the_clock_of_a_mount_in_sight()
    {
        OpenRide("wolf");
        for (var i = 0; i < 600 && Player.Instance is not { Category: "wolf" }; i++) Frames(1);
        GUIPiece.Get<GUIPiece_Commentator>()!.ShowMessage(new CommentMessage { text = "He only wants to know the time." }, 5, false);
        // Gives the words time to appear; they stay for 5 seconds, so both are in sight when their
        // places are compared.
        Seconds(1.5f);
        var (clock, words) = (GUIPiece.Get<GUIPiece_GameBooster>()!, GUIPiece.Get<GUIPiece_Commentator>()!);
        Assert.True(clock.IsShowing && words.IsShowing);
        var canvas = GUIScreen.Get<GUIScreen_Game>()!.Object;
        // Both bounds are measured in the same canvas, where the top of the bubble has to lie
        // below the bottom of the clock.
        Assert.True(Widget.BoundsOf(words.speechBubbleRoot!, canvas).Max.Y < Widget.BoundsOf(clock.offsetNode!, canvas).Min.Y);
    }

    [Fact]
    public void Whoever_leaves_his_team_lets_all_of_it_run_and_jump_for_joy()
    {
        OpenRide("Main_FrostPeaks");
        for (var i = 0; i < 3; i++) Assert.NotNull(Player.Instance!.TryFollow(AssetStore.Load<Player>("Players/reindeer_" + i), Player.Instance.Object));

        // They run on one rope.
        Seconds(1);
        Assert.InRange(Player.Instance!.model!.FindNode("harness", true)!.LocalScale.Z, 3, 7);
        var rider = Player.Instance!;
        rider.Mount(AssetStore.Load<Player>("Players/yeti")!, rider.Object.Position, Quaternion.Identity, false, Vector2.Zero, null, sendEvents: true);
        // Adds up the tables of that name, as the three reindeer may be spread over several pools.
        Assert.Equal(3, Pool.Tables.Where(table => table.ToString() == "reindeer_free").Sum(table => table.ActiveCount));
        Seconds(0.3f);
        // Read 0.3 seconds after they were let go, while all three are in the air: the node "all"
        // has to be raised above 2.2 in each.
        Assert.Equal(3, All<Animator>(includeInactive: false).Count(reindeer => reindeer.Name == "reindeer" && reindeer.Object.FindBelow("all")!.LocalPosition.Y > 2.2f));
    }

    [Fact]
    public void Whoever_holds_on_to_a_reindeer_behind_the_track_stays_on_the_track()
    {
        OpenRide("Main_FrostPeaks");
        // The reindeer stands 2.6 behind the track. The new body has to take over its place in x
        // and y, but with z at 0.
        var place = Player.Instance!.Object.Position + new Vector3(3, 2, 2.6f);
        var rider = Player.Instance.TryFollow(AssetStore.Load<Player>("Players/reindeer_0"), new SceneObject("reindeer") { Position = place })!;
        Assert.Equal(place with { Z = 0 }, rider.Object.Position);
    }

    [Fact]
    public void A_reindeer_that_is_jumped_on_comes_up_from_where_it_ran()
    {
        OpenRide("Main_FrostPeaks");
        var (breath, breathes) = (Pool.GetTable(AssetStore.Load<SceneObject>("Effects/breath")!)!, false);
        for (var i = 0; i < 3; i++)
        {
            var start = Player.Instance!.Object.Position + new Vector3(30, 0, 0);
            PhysicsManager.Instance!.GetGroundHeight(start.X, out var ground);
            var reindeer = Pool.Spawn(AssetStore.Load<SceneObject>("Creatures/reindeer")!, start with { Y = ground + 1, Z = 2.6f }, Quaternion.Identity)!;
            // Lets the reindeer run for 70 frames without him, and notes whether its breath was
            // seen. One sighting in the three rounds is enough.
            for (var k = 0; k < 70; k++)
            {
                Keep();
                breathes |= breath.ActiveCount > 0;
            }
            var ran = reindeer.Position;
            for (var k = 0; k < 60 && Player.Instance.Object.Name != "reindeer_" + i; k++)
            {
                // Noted before he is moved above it, so after the loop it holds where the reindeer
                // was in the frame that made him its rider.
                ran = reindeer.Position;
                Player.Instance.Object.Position = ran with { Y = ran.Y + 4, Z = 0 };
                Keep();
            }
            var (body, figure) = (Player.Instance.Object, Player.Instance.model!.Object);
            Assert.Equal("reindeer_" + i, body.Name);
            // The figure starts near the spot where the animal ran, while the body is already more
            // than 1 above it. Within 20 frames the figure has to slide to the place it has in the
            // prefab.
            Assert.InRange(Vector3.Distance(figure.Position, ran), 0, 2);
            Assert.True(body.Position.Y > ran.Y + 1);
            for (var k = 0; k < 20; k++) Keep();
            Assert.Equal(0, Vector3.Distance(AssetStore.Load<Player>("Players/" + body.Name)!.model!.Object.LocalPosition, figure.LocalPosition), 0.001f);
        }
        Assert.True(breathes);

        static void Keep()
        {
            // Renewed in every frame, so that nothing on the course can throw him off during the
            // long runs.
            Player.Instance!.InvulnerabilityTimer = 1;
            Frames(1);
        }
    }
}
