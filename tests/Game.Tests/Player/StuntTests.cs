/*
 * Checks how stunts turn into points and combo. Watch sets up a StuntManager with the detectors a
 * test asks for and writes each PointsAdded into m_reports as one line, such as "100 x2 two lit",
 * which the tests compare. What a player does is either announced through Feats, without any
 * movement, or really ridden over ground and rails. Where points are expected, TestMission.Begin
 * has to come first, since a score added without a mission is dropped.
 */
using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class StuntTests : RideTest
{
    /// <summary>Tells what players do without doing it.</summary>
    sealed class Feats : Player
    {
        public static void Land(Player player) => TellLanded(player);

        public static void Backflip(Player player, int count)
        {
            for (var i = 0; i < count; i++) TellBackflipped(player);
        }

        public static void Crash(Player from, Player to) => TellDamageTaken(from, to);
    }

    sealed class NearThreat : Threat
    {
        public float distance = 50;

        /// <summary>
        /// The threat can come near but doesn't catch anybody, so distance alone decides what the
        /// detector sees.
        /// </summary>
        public override bool Contains(Vector3 point) => false;

        public override float GetDistanceToPoint(Vector3 point) => distance;
    }

    readonly List<string> m_reports = [];

    StuntManager Watch(params Stunt[] stunts)
    {
        var o = new SceneObject("Stunts");
        // Held inactive until the detectors and the listener are in place, so that the manager
        // starts with both.
        o.SetActive(false);
        var manager = o.Add<StuntManager>();
        manager.stunts = stunts;
        manager.PointsAdded += (points, combo, description, ignited) => m_reports.Add($"{points} x{combo} {description}{(ignited ? " lit" : "")}");
        o.SetActive(true);
        Frames(1);
        return manager;
    }

    static T Detector<T>(Action<T>? setUp = null) where T : Stunt, new()
    {
        var stunt = SceneObject.NewTemplate(typeof(T).Name).Add<T>();
        setUp?.Invoke(stunt);
        return stunt;
    }

    /// <summary>
    /// The cap is raised to 5 and not lowered by the 3 that follows. Increases of 0, 1, 2, 3 and 1
    /// then give 0, 2, 4, 5 and 5: the first step from nothing lands on two, and 4 + 3 is cut to 5.
    /// Asking for 20 stops at 12, Hard makes that 48, and a temporary cap overrides it.
    /// </summary>
    [Fact]
    public void The_combo_starts_at_two_grows_to_its_cap_and_breaks_once()
    {
        var manager = Watch();
        var breaks = 0;
        manager.ComboBroken += () => breaks++;
        manager.AddScore(10, "too early", 1, false);
        Assert.Empty(m_reports);

        TestMission.Begin();
        manager.IncreaseMaxCombo(5);
        manager.IncreaseMaxCombo(3);
        foreach (var increase in new[] { 0, 1, 2, 3, 1 }) manager.AddScore(10, "a", increase, false);
        Assert.Equal(["10 x0 a", "10 x2 a", "10 x4 a", "10 x5 a", "10 x5 a"], m_reports);
        manager.BreakCombo();
        manager.BreakCombo();
        Assert.Equal((1, 0), (breaks, manager.Combo));

        manager.IncreaseMaxCombo(20);
        Assert.Equal(12, manager.MaxCombo);
        manager.UpdateComboMultiplier(Difficulty.Hard);
        Assert.Equal(48, manager.MaxCombo);
        manager.SetTemporaryMaxCombo(12);
        Assert.Equal(12, manager.MaxCombo);
    }

    /// <summary>
    /// Damage that leaves the same player in place is a scratch; damage that turns him into a
    /// Player_Tumble is a crash.
    /// </summary>
    [Fact]
    public void A_crash_breaks_the_combo_and_a_scratch_does_not()
    {
        var manager = Watch();
        manager.Combo = 5;
        var rider = Spawn(Skier());
        Feats.Crash(rider, rider);
        Assert.Equal(5, manager.Combo);
        Feats.Crash(rider, Become(Template<Player_Tumble, Actor_Skier>("skier")));
        Assert.Equal(0, manager.Combo);
    }

    /// <summary>
    /// The number of flips picks the description, so two flips give "two". The four that follow are
    /// lost through the damage before the landing, although he remains the same player.
    /// </summary>
    [Fact]
    public void Backflips_pay_on_landing_unless_the_rider_crashes()
    {
        TestMission.Begin();
        Watch(Detector<Stunt_Backflip>(s => s.defaultDescriptor = new() { descriptions = ["one", "two"] }));
        var rider = Spawn(Skier());
        Feats.Backflip(rider, 2);
        Feats.Land(rider);
        Feats.Backflip(rider, 4);
        Feats.Crash(rider, rider);
        Feats.Land(rider);
        Assert.Equal(["100 x2 two lit"], m_reports);
    }

    /// <summary>
    /// Each success pays 51 × 1.5 = 76.5, reported as 76. The failed third trick pays nothing, and
    /// the fourth pays again.
    /// </summary>
    [Fact]
    public void Tricks_in_one_jump_count_up_until_one_fails()
    {
        TestMission.Begin();
        Watch(Detector<Stunt_Trick>(s =>
        {
            s.consecutiveTricks = [new() { comboIncrease = 1 }, new() { comboIncrease = 3 }];
            s.scoreMultiplier = 1.5f;
        }));
        var template = Skier();
        template.tricks = [new() { description = "star", score = 51 }];
        var rider = Spawn(template, y: 100);
        foreach (var success in new[] { true, true, false, true })
        {
            rider.StartTrick(Player.TrickDirection.Left);
            rider.StopTrick(success);
        }

        // The save game allows no more than 2.
        Assert.Equal(["76 x2 star", "76 x2 star", "76 x2 star"], m_reports);
    }

    /// <summary>
    /// He starts at 5 on a rail that ends at 30, so about 25 metres are left. With 100 to begin
    /// with and 20 for each metre that makes about 600, reported once; the range allows for 23 to
    /// 26 metres.
    /// </summary>
    [Fact]
    public void A_grind_pays_by_the_metre()
    {
        TestMission.Begin();
        Watch(Detector<Stunt_RailSlide>(s => s.lineDescriptors = [new() { lineCategory = "rail", playerDescriptors = [new() { playerCategory = "skier" }] }]));
        Ground(_ => -20);
        Ground(_ => 0, 0, 30, name: "rail").Object.Add<CollisionHandler>().category = "rail";
        var rider = Spawn(Skier(), 5, 0.8f);
        rider.Actor!.Velocity = new Vector2(20, 0);
        Seconds(3);
        Assert.Single(m_reports);
        Assert.InRange(int.Parse(m_reports[0].Split(' ')[0]), 100 + 20 * 23, 100 + 20 * 26);
    }

    /// <summary>
    /// Two slides are cut off, one by removing the player and resetting the manager, the other by
    /// the change to a dead player and back. Each time he goes on over plain ground from -90 for a
    /// second, far from the rail, so a late report could only stem from the slide before.
    /// </summary>
    [Fact]
    public void What_the_end_of_a_run_cut_off_pays_nothing_in_the_next()
    {
        TestMission.Begin();
        var manager = Watch(
            Detector<Stunt_RailSlide>(s => s.lineDescriptors = [new() { lineCategory = "rail", playerDescriptors = [new() { playerCategory = "skier" }] }]),
            Detector<Stunt_LineSlide>(s => s.lineDescriptors = [new() { colliderCategory = "rail", minSpeed = 0 }]));
        Ground(_ => 0, to: -10);
        Ground(_ => 0, 0, 500, name: "rail").Object.Add<CollisionHandler>().category = "rail";
        Ride(5);
        PlayerManager.RemovePlayer(PlayerManager.PlayerType.Human_Local);
        manager.Reset();
        Ride(-90);

        // Caught on the rail, dug out beside it.
        Player.Instance!.Object.Position = new Vector3(5, 0.8f, 0);
        Seconds(1);
        Become(Template<Player_Dead, Actor_Skier>("caught"));
        Seconds(0.1f);
        Player.Instance!.Object.Position = new Vector3(-90, 0.8f, 0);
        Become(Skier());
        Seconds(1);
        Assert.Empty(m_reports);

        static void Ride(float x)
        {
            Spawn(Skier(), x, 0.8f).Actor!.Velocity = new Vector2(20, 0);
            Seconds(1);
            // Makes sure he really touched the rail or the ground; otherwise an empty report list
            // would prove nothing.
            Assert.True(Player.Instance!.Actor!.OnGround);
        }
    }

    /// <summary>
    /// Being near for 0.3 seconds is too short and 0.6 is enough. After the rescue the first escape
    /// of 0.6 seconds still pays nothing, and the second one pays again.
    /// </summary>
    [Fact]
    public void A_narrow_escape_takes_nerves()
    {
        TestMission.Begin();
        Watch(Detector<Stunt_NarrowEscape>(s => s.threatDescriptors = [new() { description = "close" }]));
        Spawn(Skier());
        var threat = Make<NearThreat>();
        threat.category = "avalanche";
        Escape(after: 0.3f);
        Escape(after: 0.6f);
        Assert.Equal(["400 x2 close"], m_reports);

        // The rescue carries him out of it; from then on his own nerves count again.
        Become(Template<Player_Dead, Actor_Skier>("caught"));
        Seconds(0.1f);
        Become(Skier());
        Escape(after: 0.6f);
        Assert.Single(m_reports);
        Escape(after: 0.6f);
        Assert.Equal(2, m_reports.Count);

        void Escape(float after)
        {
            threat.distance = 5;
            Seconds(after);
            threat.distance = 20;
            Seconds(0.1f);
        }
    }
}
