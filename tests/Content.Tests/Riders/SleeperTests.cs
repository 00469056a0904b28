/*
 * Lets an animal pass a pooled sleeper and reads the bool sleep_stir of its model: it must be set
 * shortly after, fall back by itself, start again after a respawn, and the sleeper must vanish
 * once the player spawns.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

public sealed class SleeperTests : RideTest
{
    [Fact]
    public void He_stirs_when_something_passes_and_is_gone_once_he_rides()
    {
        Layers.SetUp();
        var sleeper = Pool.Spawn(AssetStore.Load<SceneObject>("Course/sleeper")!)!;
        var figure = sleeper.Get<SleepingTrigger>()!.model!;
        bool Stirs() => figure.GetBool("sleep_stir");

        Frames(5);
        Assert.False(Stirs());
        var animal = new SceneObject("animal") { Layer = Layers.Actor_NPC, Position = new Vector3(0, 1, 0) };
        animal.Add<CircleCollider>();
        // Nothing pulls the animal down, so only the positions set here bring it near or take it
        // away.
        animal.Add<Body>().gravityScale = 0;
        Seconds(0.4f);
        Assert.True(Stirs());
        Seconds(1);
        Assert.False(Stirs());

        // Switched off in the middle of it, he sleeps again the next time.
        animal.Position = new Vector3(50, 1, 0);
        Frames(5);
        animal.Position = new Vector3(0, 1, 0);
        Seconds(0.4f);
        Assert.True(Stirs());
        // He goes back to the pool while the bool is still set. The next spawn must hand out the
        // same object, so a leftover would show in the check after it.
        Pool.Despawn(sleeper);
        animal.Destroy();
        Frames(3);
        Assert.Same(sleeper, Pool.Spawn(AssetStore.Load<SceneObject>("Course/sleeper")!));
        Frames(5);
        Assert.False(Stirs());

        sleeper.Get<SleepingTrigger>()!.OnPlayerSpawned(Spawn(Skier(), 20));
        Assert.True(sleeper.IsActive);
        Frames(2);
        Assert.False(sleeper.IsActive);
    }
}
