/*
 * Rides on a mountain from which the constructor has removed spawned things, collectables and the
 * hunter, so that each test meets only what it puts down itself. Place sets a thing on the ground
 * ahead, and Meet sees to it that a creature is really touched. The results are read from the
 * PointsAdded event of StuntManager and from the body the rider has in the end.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

/// <summary>What there is to win on an otherwise empty mountain.</summary>
public sealed class LifeTests : GameTest
{
    static Player Rider => Player.Instance!;

    public LifeTests()
    {
        PlaceRun.SetUp();
        // Switched off before the run starts, so that nothing is spawned ahead. The hunter can
        // only be switched off after the start.
        SpawnManager.GetInstance(SpawnLayer.Game)!.Object.SetActive(false);
        CollectableManager.Instance!.Clear();
        Frames(12);
        PlaceRun.Start();
        Threat.Instance!.Object.SetActive(false);
        Seconds(1.5f);
    }

    static SceneObject Place(string thing, float ahead)
    {
        var x = Rider.Object.Position.X + ahead;
        var (height, normal) = (0f, Vector2.UnitY);
        // Gives the height and the tilt of the ground at that spot, so the thing stands upright on
        // the slope.
        PhysicsManager.Instance!.GetGroundHeightAndNormal(x, ref height, ref normal);
        return Pool.Spawn(AssetStore.Load<SceneObject>(thing), new Vector3(x, height, 0), GeometryUtils.QuaternionFromUp(normal))!;
    }

    [Theory]
    [InlineData(100, 700)]
    [InlineData(3, 420)]
    public void A_log_is_one_grind_and_pays_by_its_length(float hopsOffAt, int wanted)
    {
        var grinds = new List<int>();
        StuntManager.Instance!.PointsAdded += (points, _, what, _) =>
        {
            if (what == "STUNT_GRIND_RAIL") grinds.Add(points);
        };
        var log = Place("Course/rail", 65);
        // Hung below the terrain, so that it moves along when the world is shifted.
        log.SetParent(Terrain.Instance!.Object);
        // Begins 14.5 before the middle of the log and 2.2 above it, in the log's own directions.
        Rider.Object.Position = log.TransformPoint(new Vector3(-14.5f, 2.2f, 0));
        Rider.Actor!.Velocity = new Vector2(log.Right.X, log.Right.Y) * 32;
        for (var i = 0; i < 150; i++)
        {
            // Ten kilometres down the slope the world is shifted back, also under whoever slides there.
            if (i == 15) Recentre(Location.Instance!, new Vector3(10_000, 0, 0));
            // Measured along the log from its middle. With 3 he leaves after 14.5 + 3 = 17.5, and
            // 420 points for that are 24 a unit; 700 at this rate are about 29. With 100 he slides
            // on to the end.
            Rider.LiftInput = Vector3.Dot(Rider.Object.Position - log.Position, log.Right) > hopsOffAt ? 1 : 0;
            Frames(1);
        }
        // Exactly one payment: the shift of the world must not cut the grind in two.
        Assert.InRange(Assert.Single(grinds), wanted - 60, wanted + 40);
    }

    /// <summary>Rides on until the creature has been met.</summary>
    static void Meet(string creature)
    {
        var met = Place("Creatures/" + creature, 12);
        met.Position += Vector3.UnitY;
        Seconds(1.2f);
        // If the creature was missed, it is put beside the rider again and again until it goes
        // inactive, which is the sign that it was met.
        for (var i = 0; i < 60 && met.IsActive; i++)
        {
            met.Position = Rider.Object.Position + new Vector3(2, -4, 0);
            Frames(2);
        }
    }

    [Fact]
    public void A_yeti_goes_through_rocks_and_puts_its_rider_down_on_skis_at_the_spikes()
    {
        var feats = new List<string>();
        StuntManager.Instance!.PointsAdded += (_, _, feat, _) => feats.Add(feat);
        Meet("yeti");
        Seconds(1);
        Place("Props/rock", 25);
        Seconds(1.2f);
        // The last feat must be the smashed rock, and the rider must still be on the yeti after
        // it.
        Assert.Equal(("yeti", "STUNT_SMASH_ROCK"), (Rider.Category, feats[^1]));
        Place("Course/spikes", 25);
        Seconds(1.2f);
        Assert.Equal("skier", Rider.Object.Name);
    }
}
