/*
 * Puts a skier on a bare slope, has him do one deed after another and checks that each is paid
 * under its name at the expected flame level. The constructor starts the mission, names the rider
 * and listens to the stunt manager, whose PointsAdded event fills one shared list. Each deed only
 * sets the scene or steers; the test then runs frames until the awaited entry turns up in that
 * list.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

/// <summary>The feats that he is paid for on the slope, and which of them set him on fire.</summary>
public sealed class FeatTests : BareSlopeTest
{
    /// <summary>
    /// One entry per award, such as "STUNT_COLLECT_COIN Yellow". The level is read while the event
    /// is raised, so it is the flame he has at that very moment.
    /// </summary>
    readonly List<string> m_feats = [];

    public FeatTests()
    {
        m_ground.material = Surfaces.Snow;
        TestMission.Begin();
        TestMission.RideAs(new PlayerReference("rider") { playerPrefab = AssetStore.Load<Player>("Players/skier") });
        AssetStore.Load<SceneObject>("Managers/StuntManager")!.Copy().Get<StuntManager>()!.PointsAdded += (_, _, feat, _) =>
            m_feats.Add($"{feat} {Rider.IgnitionLevel}");
    }

    [Fact]
    public void Each_feat_has_its_name_and_some_light_a_flame()
    {
        (Action Deed, string Feat)[] feats =
        [
            (() => Meet("Course/parked", 40), "STUNT_MOUNT_VEHICLE None"),
            (() => Meet("Creatures/chick", 12), "STUNT_ATTACH_PENGUIN None"),
            (() => Meet("Course/snowman", 40), "STUNT_PASS_SNOWMAN None"),
            (() => MeetHoopOfCoins(40), "STUNT_COLLECT_COIN Yellow"),
            (() => LeapOnto(Meet("Creatures/reindeer", 40)), "STUNT_TEAM_1 None"),
            (DodgeYeti, "STUNT_BYPASS_YETI None"),
            (BurstOnYeti, "STUNT_BREAK_SNOWBALL None"),
            (TurnOver, "STUNT_BACKFLIP_1 Yellow"),
            (() => DoTricks(150), "STUNT_TRICK_STAR Yellow"),
            (GoThroughRope, "STUNT_WIRE_BROKEN None"),
        ];
        for (var i = 0; i < feats.Length; i++)
        {
            // Each further down, where nothing is left from the one before.
            var (x, (deed, feat)) = (700f * i, feats[i]);
            // The start height follows the slope and stays 1 above it: the second deed begins at x
            // = 700, y = 1 - 700 * Slope.
            Spawn(AssetStore.Load<Player>("Players/skier")!, x, 1 - Slope * x);
            Seconds(1.5f);
            // Drops whatever the start itself may have paid.
            m_feats.Clear();
            deed();
            // Waits two seconds at most. Other awards may come in between, since the list need
            // only contain the right one.
            for (var frame = 0; frame < 120 && !m_feats.Contains(feat); frame++) Frames(1);
            Assert.Contains(feat, m_feats);
        }
    }

    static void Rise(float height)
    {
        Rider.Object.Get<Body>()!.Position += new Vector2(0, height);
        Seconds(0.3f);
    }

    static void DodgeYeti()
    {
        var yeti = Meet("Creatures/yeti", 40);
        Rise(40);
        Rider.StartTrick(Player.TrickDirection.Up);
        // Puts the yeti 4 below him, so that he is passing over it with the trick already begun.
        yeti.Position = Rider.Object.Position - new Vector3(0, 4, 0);
    }

    static void BurstOnYeti()
    {
        Become(AssetStore.Load<Player>("Players/skier_rolled")!);
        ((Actor_Snowball)Rider.Actor!).Grow(9);
        Meet("Creatures/yeti", 40);
    }

    static void TurnOver()
    {
        Rise(80);
        for (var frame = 0; frame < 600 && !Rider.Actor!.OnGround; frame++)
        {
            // Turns him until 300 degrees and then lets go, so that the rest of the turn brings
            // him down on his skis.
            Rider.LiftInput = Rider.Actor.Rotation < 300 ? 1 : 0;
            Frames(1);
        }
    }

    static void GoThroughRope()
    {
        Meet("Course/rope", 40);
        DoTricks(20);
    }

    /// <summary>Does one trick after another: the fourth in one jump lights a flame.</summary>
    static void DoTricks(float height)
    {
        Rise(height);
        for (var frame = 0; frame < 150; frame++)
        {
            // Asked for in every frame, so the next trick can begin as soon as the last one is
            // over.
            Rider.StartTrick(Player.TrickDirection.Up);
            Frames(1);
        }
    }
}
