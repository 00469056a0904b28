using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class MountTests : RideTest
{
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
}
