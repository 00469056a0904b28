/*
 * Checks groups of animals that a spawner makes when its template is copied. Birds must appear
 * beyond the right edge of the picture and gather at their goal, fish must stay within their
 * water. Positions are compared with ranges, as the single paths are not fixed.
 */
using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class FlockTests : GameTest
{
    [Fact]
    public void A_flock_comes_from_out_of_view_and_stays_together_at_its_goal()
    {
        var eye = new SceneObject("eye") { Position = new Vector3(0, 0, -100) };
        eye.Add<Camera>();
        eye.Add<MainCamera>();
        var bird = SceneObject.NewTemplate("bird").Add<Boid>();
        var template = SceneObject.NewTemplate("flock").Add<BoidSpawner>();
        (template.prefab, template.count, template.spawnRadius, template.spawnTargetOffsetX) = (bird, 7, 4, new FloatRange(-60, -60));

        // The list is made once, so the later asserts look at the same birds.
        var flock = template.Object.Copy(new Vector3(0, 20, 0), Quaternion.Identity).GetAllBelow<Boid>().ToList();
        var edge = MainCamera.Instance!.GetCameraRightPosX(0);
        Assert.Equal(7, flock.Count);
        Assert.All(flock, one => Assert.True(one.Position.X > edge));

        Seconds(20);
        Assert.All(flock, one => Assert.InRange(Vector3.Distance(one.Position, one.CarrotPosition), 0, 40));
        Assert.All(flock, one => Assert.InRange(one.Velocity.Length(), 0.1f, bird.maxSpeed));
        // Equal positions would mean that birds have collapsed into one another.
        Assert.Equal(7, flock.Select(one => one.Position).Distinct().Count());
    }

    [Fact]
    public void Fish_turn_where_their_water_ends()
    {
        var template = SceneObject.NewTemplate("school").Add<FishSchool>();
        (template.prefab, template.minFishCount, template.maxFishCount) = (SceneObject.NewTemplate("fish"), 6, 6);
        var school = template.Object.Copy(Vector3.Zero, Quaternion.Identity);
        // Looks every half second for six seconds, because a single look at the end could miss a
        // fish that strayed and came back.
        for (var i = 0; i < 12; i++)
        {
            Seconds(0.5f);
            Assert.All(school.Children, fish => Assert.InRange(fish.LocalPosition.X, -5.2f, 5.2f));
        }
        Assert.Equal(6, school.Children.Count);
    }
}
