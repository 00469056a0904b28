/*
 * Rides a real course and pictures tracks, the three flames, a glide and a backflip. Glide and
 * flip can't be called up directly, so Space is pressed in a rhythm until both have been seen.
 */
using Vornhale.Content.Tests;

namespace Vornhale.Playthrough;

/// <summary>What a rider leaves behind, on the course and in the air.</summary>
public sealed class RideEffectScenes : SceneTest
{
    static Player Rider => Player.Instance!;

    /// <summary>
    /// Also false while the rider has no actor.
    /// </summary>
    static bool IsInAir => Rider.Actor is { OnGround: false };

    [Scene]
    public void Tracks_flames_glide_and_backflip()
    {
        PlaceRun.SetUp();
        Stage.Step(0.2);
        PlaceRun.Start();
        // Without the avalanche the ride can't end early.
        Threat.Instance!.Object.SetActive(false);
        Stage.Step(2);
        Picture("tracks");
        foreach (var level in (ReadOnlySpan<FlamePowerup.Level>)[FlamePowerup.Level.Yellow, FlamePowerup.Level.Red, FlamePowerup.Level.Blue])
        {
            Rider.Ignite(level);
            Stage.Step(0.6);
            Picture($"flames {level}");
        }
        Stage.Step(6);

        var (glided, turned) = (false, false);
        // At most 900 rounds of 0.1 seconds. In each 30 the key is down for the first 12, so 1.2
        // seconds held and 1.8 released.
        for (var i = 0; i < 900 && !(glided && turned); i++)
        {
            // Held until he comes down on his skis again, as a player would.
            if (i % 30 < 12) Stage.Hands.Hold(Key.Space);
            else Stage.Hands.Release(Key.Space);
            Stage.Step(0.1);
            if (!glided && Rider.IsGliding)
            {
                Stage.Step(0.3);
                Picture("glide");
                glided = true;
            }
            // Only an angle from 150 to 250 degrees, roughly head down, counts as a flip.
            if (turned || !IsInAir || Rider.Object.EulerAngles.Z is < 150 or > 250) continue;
            Picture("backflip");
            turned = true;
        }
        Assert.True(glided && turned, $"glided {glided}, turned {turned}");
    }
}
