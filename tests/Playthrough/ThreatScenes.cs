/*
 * Tries a tendril, a wall and a ground plane, each on the slope of a ride without its usual
 * threat. BeginRide prepares that ride; each scene then adds its own object and checks its place
 * against the ground, the rider or the camera.
 */
using System.Numerics;
using Vornhale.Content.Tests;

namespace Vornhale.Playthrough;

/// <summary>Parts of the hunt and of the far ground that the first mountain does not use, each on its slope.</summary>
public sealed class ThreatScenes : SceneTest
{
    /// <summary>Everything behind it is lost.</summary>
    sealed class Wall : WallThreat
    {
        /// <summary>
        /// The distance is signed: a point that the wall has passed gives a negative one.
        /// </summary>
        public override bool Contains(Vector3 point) => GetDistanceToPoint(point) < 0;
    }

    static void BeginRide()
    {
        PlaceRun.SetUp();
        Stage.Step(0.2);
        PlaceRun.Start();
        Threat.Instance!.Object.DestroyNow();
    }

    [Scene]
    public void A_tendril_shoots_ahead_along_the_snow_each_time_anew()
    {
        BeginRide();
        // The second round spawns from the same pool after the first tendril has become inactive,
        // so a copy used again must start afresh from its new place.
        for (var time = 0; time < 2; time++)
        {
            var start = Player.Instance!.Object.Position.X - 20;
            var tendril = Pool.Spawn(AssetStore.Load<SceneObject>("Effects/tendril"), new Vector3(start, Ground(start), 0), Quaternion.Identity)!;
            Stage.Step(1);
            Picture("tendril " + time);
            Assert.InRange(tendril.Position.X - start, 50, 75);
            Assert.InRange(tendril.Position.Y - Ground(tendril.Position.X), -1, 6);
            Stage.Step(4.2);
            Assert.False(tendril.IsActive);
        }
    }

    [Scene]
    public void A_wall_follows_the_ground_until_it_has_the_rider()
    {
        BeginRide();
        var o = new SceneObject("wall") { Position = new Vector3(-40, Ground(-40), 0) };
        // The object stays inactive until the wall has its ground layer, so it does not run half
        // set up.
        o.SetActive(false);
        var wall = o.Add<Wall>();
        for (var i = 0; i < 5; i++) AssetStore.Load<SceneObject>("Props/cloud_1")!.Copy(o).LocalPosition = new Vector3(-4, i * 4, 0);
        wall.groundLayerMask = LayerMask.Of(Layers.Terrain);
        o.SetActive(true);
        var rider = Player.Instance!;
        Stage.Step(1.5);
        Assert.False(wall.Contains(rider.Object.Position));
        // The rider is stopped so that the wall can catch up; it has 80 steps of 0.1, or eight
        // seconds.
        rider.Object.Get<Body>()!.Simulated = false;
        for (var i = 0; i < 80 && !wall.Contains(rider.Object.Position); i++)
        {
            Stage.Step(0.1);
            Assert.InRange(o.Position.Y - Ground(o.Position.X), -3, 6);
            if (i == 10) Picture("wall");
        }
        Assert.True(wall.Contains(rider.Object.Position));
    }

    [Scene]
    public void A_ground_plane_lies_behind_the_course_from_edge_to_edge()
    {
        BeginRide();
        var plane = new SceneObject("plane") { Position = new Vector3(0, Player.Instance!.Object.Position.Y - 20, 0) };
        plane.SetActive(false);
        plane.Add<GroundPlane>().planeMaterial = new Material("Plane", Shading.Plain) { Colour = Colour.Hex("#7C8CE0") };
        plane.SetActive(true);
        Stage.Step(1);
        Picture("ground plane");
        var eye = MainCamera.Instance!;
        var mesh = plane[0].Get<MeshRenderer>()!.Bounds;
        Assert.Equal(eye.Object.Position.X, plane.Position.X, 2f);
        // Sides 0 and 1 are the left and right edges of the view. The depth is counted from the
        // camera, so the subtraction puts the point at z = 180: from an eye at -20 it is 200 away.
        foreach (var side in new[] { 0, 1 })
            Assert.InRange(eye.Camera!.ViewportToWorld(new Vector3(side, 0.5f, 180 - eye.Object.Position.Z)).X, mesh.Min.X, mesh.Max.X);
    }
}
