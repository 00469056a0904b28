/*
 * Checks what happens when one body carries, replaces or tows another: passengers, mounts, teams
 * and the backpack. Player.Instance is read anew after each change, because mounting, getting off
 * and joining a team put another player in its place. The tests of the view share a pattern: Throw
 * sends a player through the air at a steady 60, Ways measures how far the view moves in each
 * frame while something happens, and AsHeTouches makes it happen inside a collision callback.
 */
using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class MountTests : RideTest
{
    /// <summary>
    /// Each seat has two nodes but takes one hen, so two seats hold two. All four attempts succeed,
    /// which leaves 4 - 2 = 2 hens fallen; a higher count would mean that a hen pushed out had
    /// pushed out another.
    /// </summary>
    [Fact]
    public void Equal_passengers_push_each_other_out_once_and_not_for_ever()
    {
        Ground(_ => 0);
        var template = Skier();
        AttachNode Node()
        {
            var node = new SceneObject("node", template.Object).Add<AttachNode>();
            node.allowedCategories = ["hen"];
            return node;
        }

        template.attachmentSettings.seats = [new() { nodes = [Node(), Node()] }, new() { nodes = [Node(), Node()] }];
        var hen = SceneObject.NewTemplate("hen").Add<Attachment>();
        hen.attachmentCategory = "hen";
        var fallen = 0;
        Player.AttachmentRemoved += (_, _) => fallen++;
        var rider = Spawn(template);
        for (var i = 0; i < 4; i++) Assert.True(rider.TryAttach(hen, true, true));
        Assert.Equal((2, 2), (rider.GetAttachmentCount(), fallen));
    }

    /// <summary>
    /// The ride lasts one second, but getting off waits for a standstill. At 0.9 seconds the horse
    /// still runs at about 20; at 2.1 its time is used up and the drag has slowed it to 3 or less,
    /// yet it is still ridden; at 4.1 the skier is back.
    /// </summary>
    [Fact]
    public void A_tired_mount_runs_out_before_its_rider_gets_off()
    {
        Ground(_ => 0);
        var template = Template<Player_Mounted, Actor_Skier>("horse");
        template.dismountSettings.overridePrefab = Skier();
        template.autoDismountSettings.delay = 1;
        template.autoDismountSettings.onlyWhenStopped = true;
        template.autoDismountSettings.groundDragWhenSlowing = 5;
        template.Object.Get<Actor_Skier>()!.groundPhysics.minSpeed = 20;
        Spawn(template, y: 0.8f);
        Seconds(0.9f);
        Assert.InRange(Player.Instance!.Actor!.Velocity.X, 15, 25);
        Assert.InRange(Player.Instance.TimeToLiveRatio, 0, 0.3f);
        Seconds(1.2f);
        Assert.Equal(("horse", 0), (Player.Instance!.Category, Player.Instance.TimeToLiveRatio));
        Assert.InRange(Player.Instance.Actor!.Velocity.X, 0, 3);
        Seconds(2);
        Assert.Equal("skier", Player.Instance!.Category);
    }

    [Fact]
    public void A_mount_may_fly_and_is_left_like_any_other()
    {
        Ground(_ => 0);
        var template = Template<Player_Mounted, Actor_Flyer>("eagle");
        template.dismountSettings.overridePrefab = Skier();
        template.autoDismountSettings.onlyWhenStopped = true;
        // Set far above the speeds flown here, so that coming down isn't taken for a hard landing
        // and the eagle is still the player when the damage comes.
        template.hardLandingSettings.speed = 1000;
        template.Actor!.basePhysics.initialVelocity = new Vector2(60, 0);
        var events = new List<string>();
        Player.LeftGround += _ => events.Add("left");
        Player.Landed += _ => events.Add("landed");
        Spawn(template, y: 20);
        Player.Instance!.LiftInput = 1;
        Seconds(0.5f);
        Assert.InRange(Player.Instance.Actor!.Rotation, 10, 90);
        Player.Instance.LiftInput = 0;
        Seconds(5);
        Assert.Equal(["left", "landed"], events.Take(2));
        Player.Instance.TakeDamage(Player.DamageFlags.IgnoreInvulnerability);
        Assert.Equal("skier", Player.Instance!.Category);
    }

    /// <summary>
    /// The way of what the view follows, frame by frame, over a moment in which something happens to him. Leaps over which the view glides don't count.
    /// </summary>
    static List<float> Ways(Action what)
    {
        // The first five frames show the undisturbed way. A leap is added to the last position and
        // so drops out of the difference: with last at 100, a leap of 3 and the view now at 104,
        // the way is 104 - 103 = 1.
        var ways = new List<float>();
        var last = Player.Instance!.LookAtPos.X;
        Player.LookAtPosJumped += leap => last += leap.X;
        for (var frame = 0; frame < 40; frame++)
        {
            if (frame == 5) what();
            Frames(1);
            ways.Add(Player.Instance.LookAtPos.X - last);
            last = Player.Instance.LookAtPos.X;
        }
        return ways;
    }

    /// <summary>
    /// High enough to stay clear of any landing during the 50 frames that a single Ways measures. A
    /// speed of 60 gives ways of about 1 a frame, which is what the ranges in the tests are built
    /// around.
    /// </summary>
    static void Throw(Player template)
    {
        Spawn(template, y: 500);
        Player.Instance!.Actor!.Velocity = new Vector2(60, 0);
        Frames(10);
    }

    [Fact]
    public void Who_mounts_neither_leaps_ahead_nor_stands_still()
    {
        var (skier, horse) = (Skier(), Template<Player_Mounted, Actor_Skier>("horse"));
        skier.mountSettings.allowedCategories = ["horse"];
        Throw(skier);
        var ways = Ways(() =>
        {
            var touch = Make<InteractionTrigger>();
            (touch.category, touch.mountConfig.prefab, touch.initialDelay) = ("horse", horse, 0);
            // Six ahead at about 1 a frame, so he reaches it well within the frames that Ways
            // still has to run.
            touch.Object.Position = Player.Instance!.Object.Position + new Vector3(6, 0, 0);
        });
        Assert.Equal("horse", Player.Instance!.Category);
        Assert.All(ways, way => Assert.InRange(way, 0.95f, 1.05f));
    }

    /// <summary>Bodies are exchanged as they touch something, within a step.</summary>
    sealed class Touch : Component
    {
        public Action? what;

        protected override void OnTriggerEnter(Collider own, Collider other)
        {
            // Cleared before the call, because the action may put a new body inside the circle,
            // and that body's entry must not set it off again.
            var happens = what;
            what = null;
            happens?.Invoke();
        }
    }

    static void AsHeTouches(Action what)
    {
        var touch = Make<Touch>();
        touch.what = what;
        touch.Object.Position = Player.Instance!.Object.Position;
        var circle = touch.Object.Add<CircleCollider>();
        (circle.isTrigger, circle.radius) = (true, 5);
        circle.Rebuild();
    }

    /// <summary>
    /// The skier appears 3 behind the horse. A view that simply went with him would show one way of
    /// about 1 - 3 = -2. Both paths are tried: getting off within a collision callback, and a ride
    /// that runs out after 0.1 seconds.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_gets_off_behind_his_mount_takes_the_view_along_gently(bool touches)
    {
        var horse = Template<Player_Mounted, Actor_Skier>("horse");
        (horse.dismountSettings.overridePrefab, horse.dismountSettings.offset) = (Skier(), new(-3, 1));
        Throw(horse);
        var ways = Ways(() =>
        {
            if (touches) AsHeTouches(() => Player.Instance!.Dismount(false, false, false));
            else ((Player_Mounted)Player.Instance!).LimitRide(0.1f);
        });
        Assert.Equal("skier", Player.Instance!.Category);
        Assert.All(ways, way => Assert.InRange(way, 0.95f, 1.05f));
    }

    [Fact]
    public void A_team_falls_into_line_over_a_moment_whoever_joins_or_is_lost()
    {
        var deer = new[] { "first", "second" }.Select(Template<Player_Mounted, Actor_Skier>).ToArray();
        var skier = Skier();
        // Builds a chain in which the skier may follow the first deer and the first deer the
        // second. Two joins make the whole team, and losing the leader takes the second deer away
        // again, which leaves one follower to check.
        foreach (var (body, leader) in new[] { (skier, deer[0]), (deer[0], deer[1]) })
        {
            var towed = SceneObject.NewTemplate("towed").Add<Follower>();
            (towed.followDistance, towed.leaderPrefab) = (8, body);
            (body.followSettings.followerPrefab, body.followSettings.allowedLeaders, leader.followSettings.maxDistance) = (towed, [leader], 40);
        }

        // It comes up from behind, below him.
        void Join(Player leader)
        {
            var source = new SceneObject("source") { Position = Player.Instance!.Object.Position - new Vector3(1, 2, 0) };
            Assert.NotNull(Player.Instance.TryFollow(leader, source));
        }

        Throw(skier);
        foreach (var what in new Action[] { () => Join(deer[0]), () => Join(deer[1]), () => Assert.NotNull(Player.Instance!.TryLoseLeader()) })
            Assert.All(Ways(() => AsHeTouches(what)), way => Assert.InRange(way, 0.3f, 1.2f));

        // He is where he belongs, and upright.
        Seconds(1);
        var towedSkier = Assert.Single(Player.Instance!.Followers).Object;
        Assert.InRange(Vector3.Distance(towedSkier.Position, Player.Instance.Object.Position), 7.5f, 8.1f);
        Assert.True(towedSkier.Right.X > 0);
    }

    /// <summary>
    /// Both bodies exist from the start, so in the second round the player's pack still hangs on
    /// him and the follower's newer one has to win. A loose pack made later, or one switched off,
    /// must not take its place.
    /// </summary>
    [Fact]
    public void A_backpack_hangs_on_whoever_rides_or_is_towed_whoever_else_is_dressed_meanwhile()
    {
        foreach (var body in new Component[] { Make<Player>(), Make<Follower>() })
        {
            // Figures are made first and hung up afterwards.
            var his = Make<BackpackNode>();
            his.Object.SetParent(body.Object);
            Make<BackpackNode>();
            Make<BackpackNode>().Object.SetActive(false);
            Assert.Same(his, BackpackNode.Instance);
        }
    }
}
