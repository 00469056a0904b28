/*
 * Drives visual effects frame by frame and reads the result from what they control: ribbon points,
 * widths and colours, particle emission, shadow tint and sound volume. Most tests tune a template,
 * copy it and work on the live copy, since that is how the effects come into the world. Several
 * switch an object off and on again, because a reused copy must not show anything of its earlier
 * use.
 */
using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

/// <summary>Trails, and effects that follow a body.</summary>
public sealed class EffectTests : GameTest
{
    /// <summary>
    /// The tuning is done on the template before it is copied, so the copy has these values from
    /// its first moment.
    /// </summary>
    static T Trail<T>(Action<T>? tune = null) where T : Component, new()
    {
        var template = SceneObject.NewTemplate(typeof(T).Name).Add<T>();
        tune?.Invoke(template);
        return template.Object.Copy().Get<T>()!;
    }

    static RibbonRenderer Ribbon(Component trail) => trail.Object.Get<RibbonRenderer>()!;

    [Fact]
    public void A_ribbon_keeps_the_last_points_newest_first()
    {
        var trail = Trail<FXTrail>(t => t.maxSegments = 5);
        // Three frames without movement leave a single point, so points are added by movement and
        // not by time.
        Frames(3);
        Assert.Equal((1, true), (Ribbon(trail).Count, Ribbon(trail).Enabled));
        for (var i = 1; i <= 8; i++)
        {
            trail.Object.Position = new Vector3(i, 0, 0);
            Frames(1);
        }
        // Nine places were visited, 0 to 8, and five fit, so 0 to 3 have dropped off the old end.
        Assert.Equal([8, 7, 6, 5, 4], Ribbon(trail).Points.ToArray().Select(p => p.X));

        // From the pool: nothing of its last life is drawn.
        trail.Object.SetActive(false);
        trail.Object.Position = new Vector3(100, 0, 0);
        trail.Object.SetActive(true);
        // No frame has run since the switch, so the old points must be cleared and the new place
        // entered on activation itself.
        Assert.Equal([100], Ribbon(trail).Points.ToArray().Select(p => p.X));
    }

    [Fact]
    public void Mud_goes_on_dripping_for_two_seconds_and_dust_stirs_only_below_who_is_near()
    {
        var drops = SceneObject.NewTemplate("drops").Add<ParticleSystem>();
        var dust = SceneObject.NewTemplate("dust").Add<ParticleSystem>();
        var body = new SceneObject("body");
        var ground = new SurfaceEffectInstance();
        ground.Initialise(new SurfaceEffect { stickyParticles = drops, hoverParticles = dust }, null, body, body);
        // Child 0 holds the drops and child 1 the dust, so the checks depend on the order in which
        // Initialise attaches them.
        bool Emits(int which) => body[which].Get<ParticleSystem>()!.Emission;
        Assert.False(Emits(0) || Emits(1));

        // The limit of 7 is inclusive, and the last case shows that dust which has stopped starts
        // again.
        foreach (var (height, isNear) in new[] { (7, true), (7.01f, false), (0, true) })
        {
            ground.HeightAboveGround = height;
            Assert.Equal(isNear, Emits(1));
        }
        ground.IsMovingOnSurface = true;
        ground.Deactivate();
        Assert.Equal((true, false), (Emits(0), Emits(1)));
        // After 1.9 of the two seconds the drops still fall. Clear then ends them at once instead
        // of waiting for the rest.
        ground.UpdateEffects(1.9f);
        Assert.True(Emits(0));
        ground.Clear();
        Assert.False(Emits(0));
    }

    [Fact]
    public void A_shadow_fades_with_the_height_and_never_hangs_over_a_chasm()
    {
        Make<PhysicsManager>().groundLayerMask = LayerMask.All;
        var ground = new SceneObject("ground").Add<EdgeCollider>();
        ground.points = [new(-10, 0), new(10, 0)];
        ground.Rebuild();
        var shadow = Make<FXBlobShadow>();
        shadow.sprite = new SceneObject("patch", shadow.Object).Add<MeshRenderer>();
        // The figures fit a loss of 0.02 for each unit of height: 5 gives 0.9 and 0.5 gives 0.99,
        // while 80 is held at 0. At x = 30 the ground, which ends at 10, is missing. The third
        // case shows that the shadow comes back after that.
        foreach (var (x, y, strength) in new[] { (0f, 5f, 0.9f), (30, 5, 0), (5, 0.5f, 0.99f), (5, 80, 0) })
        {
            shadow.Object.Position = new Vector3(x, y, 0);
            Frames(1);
            Assert.Equal(strength, shadow.sprite.tint.A, 0.001f);
        }
    }

    [Fact]
    public void A_boost_trail_fades_and_ends()
    {
        var trail = Trail<FXBoostTrail>();
        Seconds(0.5f);
        // Half gone after half a second means a life of one second, so 1.05 seconds is just past
        // its end.
        Assert.Equal(0.5f, Ribbon(trail).startColour.A, 0.02f);
        Seconds(0.55f);
        Assert.False(trail.Object.ActiveSelf);
        trail.Object.SetActive(true);
        // Full strength is back without a frame in between, so the clock of the fade restarts on
        // activation.
        Assert.Equal(1, Ribbon(trail).startColour.A);
    }

    [Fact]
    public void A_backflip_trail_is_there_at_once_and_goes_slowly()
    {
        var template = SceneObject.NewTemplate("backflip").Add<FXBackflipEffect>();
        template.backflipTrail = new SceneObject("line", template.Object).Add<FXTrail>();
        var effect = template.Object.Copy().Get<FXBackflipEffect>()!;
        var trail = effect.backflipTrail!;
        Frames(1);
        Assert.False(trail.Object.ActiveSelf);
        effect.SetBackflipRatio(1);
        Frames(1);
        Assert.Equal((true, 1), (trail.Object.ActiveSelf, trail.StartWidth));
        effect.SetBackflipRatio(0);
        Seconds(0.25f);
        // The width falls by 2 a second: 0.5 is left after 0.25 seconds, and nothing after 0.55.
        Assert.Equal(0.5f, trail.StartWidth, 0.02f);
        Seconds(0.3f);
        Assert.False(trail.Object.ActiveSelf);

        // Across the seam between 360 and 0, and only while he pulls.
        effect.minTurn = 100;
        // From 10 to 330 is a turn of 40 across the seam, not 320, and 280 makes it 90, still
        // under 100. Letting go at 270 starts the count anew: 220 gives 50, and 160 gives 110,
        // which is enough. Had the release not cleared it, the trail would already show at 220.
        foreach (var (ratio, angle, isShown) in ((float, float, bool)[])[(0, 10, false), (1, 330, false), (1, 280, false), (0, 270, false), (1, 220, false),
            (1, 160, true)])
        {
            effect.SetBackflipRatio(ratio);
            effect.Object.LocalEulerAngles = new Vector3(0, 0, angle);
            Frames(1);
            Assert.Equal(isShown, trail.Object.ActiveSelf);
        }
    }

    [Fact]
    public void The_wind_of_a_glide_is_silent_on_the_ground()
    {
        var template = SceneObject.NewTemplate("glide").Add<FXAirEffect>();
        template.Object.Add<SoundEffect>();
        template.glideTrail = new SceneObject("line", template.Object).Add<FXTrail>();
        template.glideTrailMaxStartWidth = 3;
        var effect = template.Object.Copy().Get<FXAirEffect>()!;
        var wind = effect.Object.Get<SoundEffect>()!.AudioSource!;
        (float Ratio, bool Shown, float Volume)[] cases = [(0, false, 0), (0.5f, true, 0.5f), (0.1f, true, 0.1f), (0, false, 0), (1, true, 1)];
        foreach (var (ratio, shown, volume) in cases)
        {
            // No frame runs before the checks, so the call itself must set trail, width and
            // volume.
            effect.SetGlidingRatio(ratio);
            Assert.Equal((shown, volume), (effect.glideTrail!.Object.ActiveSelf, wind.volume));
            if (shown) Assert.Equal(3 * ratio, effect.glideTrail.StartWidth, 0.001f);
        }
        // The last case left the ratio at 1, so silence here comes from the switch and not from an
        // earlier zero.
        effect.Object.SetActive(false);
        effect.Object.SetActive(true);
        Assert.Equal((false, 0), (effect.glideTrail!.Object.ActiveSelf, wind.volume));
    }

    [Fact]
    public void A_puff_goes_back_to_the_pool_when_its_last_flake_is_gone()
    {
        Make<Pool>();
        var puff = SceneObject.NewTemplate("puff").Add<ParticleSystem>();
        // All eight flakes come in one burst and live exactly half a second. At 0.4 seconds they
        // are still there, and at 0.7 the last one has gone.
        puff.rate = 0; puff.burst = 8; puff.duration = 0.1f; puff.lifetime = (0.5f, 0.5f);
        for (var round = 0; round < 3; round++)
        {
            Pool.Spawn(puff.Object);
            Seconds(0.4f);
            Assert.Equal(1, Pool.Instance!.GetActiveCount(puff.Object));
            Seconds(0.3f);
            Assert.Equal(0, Pool.Instance.GetActiveCount(puff.Object));
        }
        // One free copy after three rounds means the same copy was used each time.
        Assert.Equal(1, Pool.GetTable(puff.Object)!.FreeCount);
    }
}
