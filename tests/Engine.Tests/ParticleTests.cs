/*
 * Checks how particle systems emit, move between world and local space, and pass play and clear on
 * to their children. Snow builds an inactive system, the tests adjust it and switch it on, and
 * then advance frames of a sixtieth of a second before counting.
 */
using System.Numerics;

namespace Vornhale.Engine.Tests;

public sealed class ParticleTests : EngineTest
{
    static ParticleSystem Snow(SceneObject? parent = null)
    {
        var o = new SceneObject("snow", parent);
        // Kept inactive so that a test can set its fields before the system is enabled and begins
        // to play.
        o.SetActive(false);
        var snow = o.Add<ParticleSystem>();
        snow.rate = 60;
        snow.lifetime = (0.5f, 0.5f);
        return snow;
    }

    [Fact]
    public void Emission_can_pause_and_a_reused_object_starts_anew()
    {
        var snow = Snow();
        snow.burst = 5;
        snow.maxParticles = 20;
        snow.Object.SetActive(true);
        Assert.Equal(5, snow.Count);
        Frames(10);
        // The burst of 5 and about one particle per frame make 15. After 25 frames it would be 30,
        // but the limit holds it at 20.
        Assert.InRange(snow.Count, 14, 16);
        Frames(15);
        Assert.Equal(20, snow.Count);

        snow.Emission = false;
        Frames(1);
        Assert.NotEqual(0, snow.Count);
        // Longer than the half second, 30 frames, that a particle lives.
        Frames(40);
        Assert.Equal(0, snow.Count);
        Assert.True(snow.IsPlaying);

        snow.Emission = true;
        Frames(5);
        snow.Object.SetActive(false);
        snow.Object.SetActive(true);
        // Exactly the burst: the old particles are gone and the emission begins again.
        Assert.Equal(5, snow.Count);
        snow.Stop();
        Frames(40);
        Assert.False(snow.IsPlaying);
    }

    [Fact]
    public void Live_particles_keep_their_place_when_the_space_changes()
    {
        var snow = Snow();
        snow.rate = 0;
        snow.speed = (0, 0);
        snow.lifetime = (100, 100);
        snow.Object.SetActive(true);
        snow.Object.Position = new Vector3(10, 0, 0);
        snow.Emit(1);
        Frames(1);
        snow.worldSpace = false;
        Frames(1);
        Assert.Equal(10, snow.Bounds.Centre.X, 0.01);
        snow.Object.Position = new Vector3(20, 0, 0);
        Frames(1);
        Assert.Equal(20, snow.Bounds.Centre.X, 0.01);

        // Within one frame, as when the whole world is moved back.
        snow.worldSpace = true;
        snow.worldSpace = false;
        // No frame runs between the switches, so each must convert the particles at once;
        // otherwise this move would not carry them from 20 to 0.
        snow.Object.Position = Vector3.Zero;
        snow.worldSpace = true;
        Frames(1);
        Assert.Equal(0, snow.Bounds.Centre.X, 0.01);
    }

    [Fact]
    public void Children_join_in()
    {
        var fire = Snow();
        var smoke = Snow(fire.Object);
        fire.playOnEnable = smoke.playOnEnable = false;
        // Its parent is still inactive, so smoke wakes only together with fire, and neither may
        // play by itself.
        smoke.Object.SetActive(true);
        fire.Object.SetActive(true);
        Assert.False(smoke.IsPlaying);
        fire.Play();
        Frames(5);
        Assert.NotEqual(0, smoke.Count);
        fire.Clear();
        Assert.Equal(0, smoke.Count);
    }
}
