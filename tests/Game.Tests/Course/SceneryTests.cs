/*
 * Checks the things around the course: scenery, sky, splines, fences, tumbleweeds and birds.
 * Templates are built in code with ranges whose ends are equal, so that chance drops out and
 * positions and times can be worked out. Several tests start 9000 metres out and then call
 * Recentre, to show that spawned things move along with the world instead of being lost or spawned
 * anew.
 */
using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class SceneryTests : RideTest
{
    /// <summary>
    /// Holds everything to the left of x, so a test moves the hunter by setting one number.
    /// </summary>
    sealed class Wall : Threat
    {
        public float x;

        public override bool Contains(Vector3 point) => point.X < x;
    }

    static BackgroundObject Scenery(string name, BackgroundLayer layer, float width, float gap)
    {
        var thing = SceneObject.NewTemplate(name).Add<BackgroundObject>();
        (thing.layer, thing.separation, thing.LocalBounds) =
            (layer, new FloatRange(gap, gap), new Bounds(new Vector3(-width / 2, 0, 30), new Vector3(width / 2, 5, 30)));
        return thing;
    }

    [Fact]
    public void Scenery_stands_side_by_side_ahead_of_the_view_and_goes_when_it_was_passed()
    {
        var eye = new SceneObject("eye") { Position = new Vector3(0, 5, -100) };
        eye.Add<Camera>();
        eye.Add<MainCamera>();
        Make<BackgroundSpawnManager>();
        Make<AssetManager>();
        var place = SceneObject.NewTemplate("scenic").Add<Location>();
        // Width and gap add up to 50 for both kinds, 10 + 40 and 50 + 0, which is why the same
        // spacing is expected of barns and masts.
        place.spawnSettings.backgroundObjects = [Scenery("barn", BackgroundLayer.Near, 10, 40), Scenery("mast", BackgroundLayer.Far, 50, 0)];
        AssetManager.AddBundleAsset("Locations/scenic", place.Object, null!, 1);
        Assert.True(Location.Load("scenic"));

        var (masts, barns) = (Positions("mast"), Positions("barn"));
        Assert.True(masts[^1] > 100 && masts[0] < -100);
        Assert.All(masts.Zip(masts.Skip(1)), pair => Assert.Equal(50, pair.Second - pair.First, 0.1f));
        Assert.All(barns.Zip(barns.Skip(1)), pair => Assert.Equal(50, pair.Second - pair.First, 0.1f));

        eye.Position += new Vector3(9000, 0, 0);
        // Noted before the shift, so that the very same mast can be looked for 9000 metres further
        // back.
        var last = Positions("mast")[^1];
        Assert.DoesNotContain(masts[0], Positions("mast"));
        Recentre(Make<Location>(), new(9000, 0, 0));
        Assert.Contains(Positions("mast"), x => MathF.Abs(x - (last - 9000)) < 0.1f);

        float[] Positions(string name)
        {
            // The wait gives the manager time to spawn ahead and clear behind before the positions
            // are read. Inactive children are left out, since passed scenery no longer counts.
            Seconds(3);
            return [.. BackgroundSpawnManager.Instance!.Object[0].Children.Where(child => child.Name == name && child.IsActive)
                .Select(child => child.Position.X).Order()];
        }
    }

    [Fact]
    public void Birds_in_the_sky_fly_on_when_the_world_is_shifted_back()
    {
        var eye = new SceneObject("eye") { Position = new Vector3(9000, 5, -100) };
        eye.Add<Camera>();
        eye.Add<MainCamera>();
        Make<SkyBox>();
        var prefab = SceneObject.NewTemplate("bird").Add<SkyObject>();
        (prefab.spawnDelay, prefab.spawnEdge, prefab.speed) = (new FloatRange(0.5f, 0.5f), SkyObject.SpawnEdge.Left, new FloatRange(0, 0));
        var sky = new SceneObject("sky");
        // The spawner has to find its prefabs when it wakes, so the object is switched on only
        // after they are set.
        sky.SetActive(false);
        sky.Add<SkyObjectSpawner>().prefabs = [prefab];
        sky.SetActive(true);
        // With a delay of 0.5 seconds exactly one bird is out after 0.7. It has no speed, so only
        // the shift moves it.
        Seconds(0.7f);
        var bird = Assert.Single(Pool.GetTable(prefab.Object)!.ActiveObjects);
        Recentre(Make<Location>(), new(9000, 0, 0));
        Frames(2);
        Assert.Contains(bird, Pool.GetTable(prefab.Object)!.ActiveObjects);
    }

    [Fact]
    public void A_sky_brings_its_own_shade_or_leaves_that_of_the_place()
    {
        var eye = new SceneObject("eye");
        eye.Add<Camera>();
        eye.Add<MainCamera>();
        var (own, red) = (Lighting.World.shadeAbove, new Colour(1, 0, 0));
        var sky = Make<SkyBox>();
        Frames(1);
        Assert.Equal(own, Lighting.World.shadeAbove);
        sky.Object.Destroy();
        Make<SkyBox>().ambientColour = red;
        Frames(1);
        Assert.Equal(red, Lighting.World.shadeAbove);
    }

    /// <summary>
    /// Beyond the ends the height stays that of the nearest node, 0 on the left and 5 on the right.
    /// Halfway up the first stretch it is 2.5, and between the two nodes of equal height the curve
    /// doesn't bulge.
    /// </summary>
    [Theory]
    [InlineData(-5, 0)]
    [InlineData(5, 2.5f)]
    [InlineData(10, 5)]
    [InlineData(15, 5)]
    [InlineData(40, 5)]
    public void A_spline_runs_smoothly_from_node_to_node(float x, float height)
    {
        var spline = Make<Spline>();
        spline.nodes = [new() { autoTangent = true }, new() { pos = new Vector2(10, 5), autoTangent = true },
            new() { pos = new Vector2(20, 5), autoTangent = true }];
        Assert.Equal(height, spline.EvaluateSpline(x), 0.01f);
    }

    [Fact]
    public void A_fence_is_eaten_picket_by_picket_where_the_hunter_is()
    {
        var wall = Make<Wall>();
        var effect = SceneObject.NewTemplate("splinters");
        var template = SceneObject.NewTemplate("fence").Add<MeshSpline>();
        var config = SceneObject.NewTemplate("picket").Add<MeshSplineConfig>();
        var picket = new Mesh("picket") { bounds = new Bounds(-Vector3.One, Vector3.One) };
        config.meshes = [new() { mesh = picket, material = new Material("wood"), destroyable = true }];
        new SceneObject("eye") { Position = new Vector3(10, 0, -50) }.Add<Camera>();
        (template.config, template.destroyEffectPrefab, template.destroySegmentSkip) = (config, effect, new IntRange(0, 0));
        for (var i = 0; i < 20; i++) template.segments.Add(new() { pos = new Vector3(i, 0, 0) });
        // At 9000 the pickets are far to the right of the hunter, whose x is still 0. After the
        // shift the first stands at 0, which is not less than 0, so all 20 are still drawn.
        var fence = Pool.Spawn(template, new Vector3(9000, 0, 0), Quaternion.Identity)!;
        Frames(10);
        Assert.DoesNotContain(fence.segments, segment => segment.IsDestroyed);

        Recentre(Make<Location>(), new(9000, 0, 0));
        Frames(1);
        Assert.Equal(20, Drawing.ItemsDrawn);
        // The pickets at 0 to 5 lie left of 5.5, which leaves 14 of 20. With a skip of 0 each of
        // the six gets its own splinters.
        wall.x = 5.5f;
        Frames(60);
        Assert.Equal(14, Drawing.ItemsDrawn);
        Assert.Equal([0, 1, 2, 3, 4, 5], fence.segments.Where(segment => segment.IsDestroyed).Select(segment => (int)segment.pos.X));
        Assert.Equal([0, 1, 2, 3, 4, 5], Pool.GetTable(effect)!.ActiveObjects.Select(splinters => (int)MathF.Round(splinters.Position.X)).Order());

        // Whole again when it is needed anew.
        Pool.Despawn(fence);
        Frames(2);
        // The hunter steps back first, or the new fence would be eaten as well.
        wall.x = -100;
        Assert.DoesNotContain(Pool.Spawn(template)!.segments, segment => segment.IsDestroyed);
    }

    /// <summary>
    /// The sign turns at a lead of 100: below it the throttle is negative, down to -1 at 20 and
    /// less, and above it positive, up to 1. A lead of 60 lies halfway between 20 and 100 and gives
    /// -0.5.
    /// </summary>
    [Theory]
    [InlineData(-30, -1)]
    [InlineData(20, -1)]
    [InlineData(60, -0.5f)]
    [InlineData(100, 0)]
    [InlineData(150, 0.5f)]
    [InlineData(900, 1)]
    public void Tumbleweeds_flee_from_a_distant_threat_and_into_a_near_one(float lead, float throttle) =>
        Assert.Equal(throttle, SceneObject.NewTemplate("weed").Add<Tumbleweed>().Throttle(lead), 0.001f);

    [Fact]
    public void A_bird_on_a_rope_takes_off_once_and_is_gone_in_the_end()
    {
        var startled = 0;
        RopeNPC.PlayerInteracted += () => startled++;
        var template = SceneObject.NewTemplate("bird").Add<RopeNPCBird>();
        (template.flyAngle, template.flySpeed, template.flyLifetime) = (new FloatRange(90, 90), new FloatRange(10, 10), 2);
        var bird = Pool.Spawn(template, new Vector3(3, 4, 0), Quaternion.Identity)!;
        Seconds(1);
        Assert.Equal(new Vector3(3, 4, 0), bird.Object.Position);
        // The second call must change nothing, so the event is heard once. At 90 degrees and speed
        // 10 the bird climbs from 4 to about 14 in a second; two seconds later its lifetime of 2
        // is over.
        bird.StartFlying();
        bird.StartFlying();
        Seconds(1);
        Assert.Equal(1, startled);
        Assert.True(bird.Object.Position.Y > 9);
        Seconds(2);
        Assert.False(bird.Object.IsActive);
    }
}
