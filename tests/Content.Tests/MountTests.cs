/*
 * Lets riders change bodies and lose their passengers. The first test builds a bare slope and
 * notes the category of each body that PlayerAdded reports, so the order of the changes can be
 * compared; the second opens a whole ride and watches the booster clock.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

public sealed class MountTests : RideTest
{
    [Fact]
    public void A_rider_catches_a_penguin_jumps_on_and_is_thrown_by_a_rock()
    {
        Layers.SetUp();
        AssetStore.Register(System.Reflection.Assembly.Load("Vornhale.Content"));
        Make<PhysicsManager>();
        // The slope falls by 0.3 per metre: at x = 60 the ground lies at -18, so the penguin
        // spawned at -17 starts one above it.
        Ground(x => -0.3f * x).Object.Layer = Layers.Terrain;
        // Set on the loaded template before a penguin is spawned from it, so that the throw yields
        // the skier expected as third body.
        AssetStore.Load<Player_Mounted>("Players/penguin")!.dismountSettings.overridePrefab = AssetStore.Load<Player>("Players/skier");
        var bodies = new List<string>();
        PlayerManager.PlayerAdded += (body, _) => bodies.Add(body.Category);
        Pool.Spawn(AssetStore.Load<SceneObject>("Creatures/penguin"), new Vector3(60, -17, 0), Quaternion.Identity);
        Spawn(AssetStore.Load<Player>("Players/skier")!, 0, 1).Actor!.Velocity = new Vector2(35, -10);
        Seconds(6);
        Assert.Equal(["skier", "penguin"], bodies);

        // The rock goes 60 ahead of wherever he has got to, at the height of the slope there: for
        // x = 200 that is -60.
        var x = Player.Instance!.Object.Position.X + 60;
        AssetStore.Load<SceneObject>("Props/rock")!.Copy(new Vector3(x, -0.3f * x, 0), Quaternion.Identity);
        Seconds(2);
        Assert.Equal(["skier", "penguin", "skier"], bodies);
        Assert.IsType<Player_Skier>(Player.Instance);
    }
    [Fact]
    public void Whoever_has_no_passengers_left_sees_for_how_long_the_bear_still_waits()
    {
        AssetStore.Register(System.Reflection.Assembly.Load("Vornhale.Content"));
        OpenRide("polar_bear");
        for (var i = 0; i < 600 && Player.Instance is not { Category: "polar_bear" }; i++) Frames(1);
        Seconds(1);
        var clock = GUIPiece.Get<GUIPiece_GameBooster>()!;
        Assert.False(clock.IsShowing);
        foreach (var seat in Player.Instance!.attachmentSettings.seats) seat.nodes[0].Detach();
        Seconds(1);
        Assert.True(clock.IsShowing);
        Assert.Equal("icon polar_bear", clock.iconSprite!.spriteName);
    }
}
