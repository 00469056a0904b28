/*
 * Rides past one thing at a time and waits for an event, a state or a particle count to show that
 * it has answered. RideAlone comes first: it starts the run and switches off the spawner and the
 * threat. RideInto then finds straight ground ahead, spawns the thing there and steps until the
 * given check holds or five seconds have passed.
 */
using System.Numerics;
using Vornhale.Content.Tests;

namespace Vornhale.Playthrough;

/// <summary>Each thing that stands on the course and answers, ridden into once.</summary>
public sealed class CourseThingScenes : SceneTest
{
    static Player Rider => Player.Instance!;

    float m_place;

    /// <summary>Puts one ahead, where the ground is as straight as the course wants it for long things, and rides until it has answered.</summary>
    void RideInto(string thing, Func<bool> hasAnswered)
    {
        // Begins 50 ahead and moves on until the normals 15 before, at and 15 behind the place
        // nearly agree; a dot product of 0.99 allows about eight degrees.
        var x = Rider.Object.Position.X + 50;
        while (Vector2.Dot(Look(x - 15).Normal, Look(x + 15).Normal) < 0.99f || Vector2.Dot(Look(x - 15).Normal, Look(x).Normal) < 0.99f) x++;
        // The rail's check reads this during the ride, so it is set before the stepping begins.
        m_place = x;
        var (height, normal) = Look(x);
        Pool.Spawn(AssetStore.Load<SceneObject>("Course/" + thing), new Vector3(x, height, 0), GeometryUtils.QuaternionFromUp(normal));
        for (var i = 0; i < 150 && !hasAnswered(); i++) Stage.Step(1 / 30.0);
        // The check runs once more after the loop, so an answer has to last; the event handlers
        // therefore set flags that stay set.
        Assert.True(hasAnswered(), $"nothing came of the {thing}");
        Stage.Step(0.1);
        Picture(thing);
        Stage.Step(1.5);
    }

    static (float Height, Vector2 Normal) Look(float x)
    {
        var (height, normal) = (0f, Vector2.UnitY);
        Assert.True(PhysicsManager.Instance!.GetGroundHeightAndNormal(x, ref height, ref normal));
        return (height, normal);
    }

    static void RideAlone()
    {
        PlaceRun.SetUp();

        // Nothing else may stand in the way.
        SpawnManager.GetInstance(SpawnLayer.Game)!.Object.SetActive(false);
        Stage.Step(0.2);
        PlaceRun.Start();
        Threat.Instance!.Object.SetActive(false);
        Stage.Step(1.5);
    }

    [Scene]
    public void Everything_on_the_course_answers()
    {
        RideAlone();
        var (passed, boosted, hurt) = (false, false, false);
        InteractionTrigger.Passed += (_, _) => passed = true;
        BoostTrigger.Boosted += () => boosted = true;
        Player.DamageTaken += (_, _) => hurt = true;

        RideInto("snowman", () => passed);
        RideInto("boost", () => boosted);
        RideInto("campfire", () => Rider.Object.GetBelow<FXBurnEffects>()?.flameParticles is { Emission: true });
        Stage.Step(3);
        // Puts out what the campfire lit, so that he does not come to the spikes burning.
        Rider.Douse();
        RideInto("spikes", () => hurt);
        // Fetched before the geyser is spawned but read in the check, when RideInto has put one
        // there for index 0.
        var geysers = Pool.GetTable(AssetStore.Load<SceneObject>("Course/geyser")!)!.ActiveObjects;
        RideInto("geyser", () => geysers[0].FindBelow("spray")!.Get<ParticleSystem>() is { Count: > 0 });
    }

    [Scene]
    public void A_rail_carries_whoever_lands_on_it()
    {
        RideAlone();
        var score = 0;
        StuntManager.Instance!.PointsAdded += (points, _, _, _) => score += points;
        var isAbove = false;
        RideInto("rail", () =>
        {
            // Lifts him by 3 once, from 16 before the rail's middle, so that he comes down on it;
            // without the flag he would be lifted again at each step.
            if (!isAbove && Rider.Object.Position.X > m_place - 16)
            {
                isAbove = true;
                Rider.Object.Get<Body>()!.Position += new Vector2(0, 3);
            }
            return Rider.Actor!.OnGround && ReferenceEquals(Rider.Actor.LastGroundContactMaterial, Surfaces.Wood);
        });
        Picture("after the rail");
        Assert.True(score > 0);
    }
}
