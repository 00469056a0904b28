/*
 * Looks at the scenery that goes along with the camera: mountains, snowfall, airship, clouds and
 * sea. Each test notes positions, lets the ride go on for three seconds and compares how far
 * things have moved, against the camera or against their parent.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

/// <summary>What is around the rider wherever he goes, and what he leaves behind only slowly.</summary>
public sealed class HorizonTests : GameTest
{
    [Fact]
    public void Whoever_flies_high_hears_the_wind_and_looks_down_on_the_mountains()
    {
        OpenRide("Main_FrostPeaks");
        Seconds(2);
        var mountains = Assert.Single(All<AltitudeParallax>(includeInactive: false)).Object;
        var height = mountains.LocalPosition.Y;
        // He is lifted by 150 at one stroke. The mountains have to sink by at least 20 for it, but
        // by no more than he rose.
        Player.Instance!.Object.Get<Body>()!.Position += new Vector2(0, 150);
        Seconds(3);
        Assert.InRange(height - mountains.LocalPosition.Y, 20, 150);
        Assert.True(SceneObject.FindActive("high wind")!.GetBelow<AudioSource>()!.IsPlaying);
        foreach (var name in new[] { "ridges", "snowfall" })
            Assert.Equal(MainCamera.Instance!.Object.Position.X, SceneObject.FindActive(name)!.Position.X, 1f);
    }

    [Fact]
    public void At_the_Pole_an_airship_stays_in_sight_for_long_and_thin_clouds_drift()
    {
        OpenRide("Main_NorthPole");
        Seconds(2);
        var (eye, airship, cloud) = (MainCamera.Instance!.Object, SceneObject.FindActive("airship")!, SkyPlane.Instance!.Object.Children[^1]);
        var (start, away, drift) = (eye.Position.X, airship.Position.X, cloud.LocalPosition.X);
        Seconds(3);
        // The way of the airship divided by the way of the camera. At 0.9 the camera covers 100
        // metres while the ship covers 90, so it falls back by only 10.
        Assert.InRange((airship.Position.X - away) / (eye.Position.X - start), 0.8f, 0.95f);
        Assert.NotEqual(Vector3.Zero, airship.FindBelow("ship")!.LocalPosition);
        Assert.InRange(drift - cloud.LocalPosition.X, 0.001f, 0.01f);
        Assert.Equal(eye.Position.X, Ocean.Instance!.Object.Position.X, 2f);
    }
}
