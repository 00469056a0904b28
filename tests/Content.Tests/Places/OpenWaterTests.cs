/*
 * Sends riders, mounts and creatures across the water of the north pole course and checks how they
 * come out. The constructor sets up physics and a mission without a whole game; each test first
 * calls Lay, which builds the ground and the water of one piece and sets the shores. Cross then
 * brings a body up to the shore, lets the test step in there and counts the time until it stands
 * on the far side. The bodies the rider has had on the way are noted in m_bodies.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

/// <summary>All that can happen between two shores of the real course.</summary>
public sealed class OpenWaterTests : RideTest
{
    /// <summary>
    /// How far the piece is raised. Ground and water get the same lift, while the sea stays at 0.
    /// </summary>
    const float Ice = 3;

    /// <summary>
    /// In the order in which the rider took them, so the first is the one that Cross has spawned.
    /// </summary>
    readonly List<string> m_bodies = [];
    /// <summary>
    /// Set by Lay. Cross and the tests measure from them, so a piece has to be laid first.
    /// </summary>
    float m_shore, m_farShore;
    SceneObject m_piece = null!;

    public OpenWaterTests()
    {
        Layers.SetUp();
        Make<PhysicsManager>();
        Physics.Gravity = new(0, -60);
        TestMission.Begin();
        TestMission.RideAs(new PlayerReference("rider") { playerPrefab = AssetStore.Load<Player>("Players/skier") });
        // The modifiers of the mission are copied too, so that the crossing follows the rules of
        // this mountain and not only bare physics.
        foreach (var modifier in AssetStore.LoadAll<Mission>("Missions/Main_NorthPole").Single().modifiers) modifier.Object.Copy();
        PlayerManager.PlayerAdded += (body, _) => m_bodies.Add(body.Name);
    }

    static Player Rider => Player.Instance!;

    /// <summary>The ground and the cold of a piece of the course, with nothing else on it.</summary>
    void Lay(string name)
    {
        // Searches the set and all that can follow it for the piece of this name, and takes its
        // last variant.
        var piece = Pieces(AssetStore.Load<TerrainChunkSet>("Courses/north_pole")!, []).First(chunk => chunk.Name == name).variants[^1].mesh!;
        m_piece = piece;
        var line = piece.GetBelow<EdgeCollider>(includeInactive: true)!.points;
        var ground = Ground(x => Ice + HeightAt(line, x), -200, 900, step: 1);
        (ground.material, ground.Object.Layer) = (Surfaces.Ice, Layers.Terrain);
        new SceneObject("sea").Add<Ocean>();
        var cold = piece.GetBelow<Water>(includeInactive: true)!;
        var here = new SceneObject("water") { Position = cold.Object.Position + new Vector3(0, Ice, 0) };
        // The water gets its measures while it is inactive, so it wakes with them in place.
        here.SetActive(false);
        var water = here.Add<Water>();
        (water.width, water.height, water.wading) = (cold.width, cold.height, cold.wading);
        // The position is the middle of the water: at 150 with a width of 100, the shores lie at
        // 100 and 200.
        here.SetActive(true);
        (m_shore, m_farShore) = (here.Position.X - cold.width / 2, here.Position.X + cold.width / 2);
    }

    /// <summary>
    /// Sets can lead back to one another. Add returns false for a set that was met before, and that
    /// ends the recursion.
    /// </summary>
    static HashSet<TerrainChunk> Pieces(TerrainChunkSet set, HashSet<TerrainChunkSet> seen) =>
        seen.Add(set) ? [.. set.chunks, .. set.nextChunkSets.SelectMany(next => Pieces(next, seen))] : [];

    static float HeightAt(Vector2[] line, float x)
    {
        // Takes the points on either side of x: between (0, 0) and (10, -2), x = 5 gives -1. Left
        // of the first point the index 0 becomes 1 and the factor 0, so the height of the first
        // point holds.
        var next = Math.Clamp(Array.FindIndex(line, point => point.X >= x), 1, line.Length - 1);
        Vector2 a = line[next - 1], b = line[next];
        return MathUtils.Lerp(a.Y, b.Y, MathUtils.Clamp01((x - a.X) / (b.X - a.X)));
    }

    /// <summary>Seconds from shore to shore.</summary>
    /// <param name="tap">So long after each touch he presses; never if it is below 0.</param>
    float Cross(string body, float pace, float tap = -1, Action? atShore = null)
    {
        // The body is spawned at 20 and kept at its pace up to 14 metres before the shore. Then
        // atShore runs, and from there he is on his own.
        Spawn(AssetStore.Load<Player>("Players/" + body)!, 20, Ice + 1.5f);
        // Ends the protection he may have from spawning, so that nothing on the way is spared him.
        Rider.InvulnerabilityTimer = 0;
        while (Rider.Object.Position.X < m_shore - 14)
        {
            Frames(1);
            // Only the speed along the course is forced. The vertical part is kept, so that he
            // still falls and follows the ground.
            Rider.Object.Get<Body>()!.Velocity = new(pace, Rider.Actor!.Velocity.Y);
        }
        atShore?.Invoke();
        var (frames, touched, wasWet) = (0, 0f, false);
        // He has arrived when he is 8 metres past the far shore and on the ground. After 15
        // seconds the loop gives up, and as the tests allow ten at most, whoever is stuck fails
        // there. Frames that pass inside atShore are not counted.
        for (; frames < 15 * 60 && (Rider.Object.Position.X < m_farShore + 8 || !Rider.Actor!.OnGround); frames++)
        {
            Frames(1);
            // Only the change from dry to wet sets the clock, so staying in the water is one touch
            // and each new skip is another.
            var isWet = Rider.Actor!.HeightAboveWater < 0.8f && Rider.Object.Position.X > m_shore;
            if (isWet && !wasWet) touched = Time.Now;
            wasWet = isWet;
            // The button is held for a tenth of a second: after a touch at 5.0 and with a tap of
            // 0.25, from 5.25 to 5.35. While touched is 0 there has been no touch, and nothing is
            // pressed.
            if (tap >= 0) Rider.LiftInput = touched > 0 && Time.Now >= touched + tap && Time.Now < touched + tap + 0.1f ? 1 : 0;
        }
        Assert.InRange(Rider.Object.Position.Y, Ice - 2, Ice + 6);
        return frames / 60f;
    }

    [Theory]
    [InlineData("skier", 34)]
    [InlineData("skier", 8)]
    [InlineData("skier_frozen", 30)]
    [InlineData("skier_frozen", 5)]
    [InlineData("skier_tumble", 20)]
    [InlineData("skier_rolled", 8)]
    [InlineData("ice_cube", 20)]
    [InlineData("polar_bear", 12)]
    [InlineData("polar_bear", 45)]
    [InlineData("walrus", 8)]
    [InlineData("walrus", 50)]
    [InlineData("penguin", 20)]
    [InlineData("eagle", 30)]
    [InlineData("flapper", 20)]
    [InlineData("coffin", 15)]
    [InlineData("buggy", 20)]
    [InlineData("minecart", 20)]
    [InlineData("vehicle", 20)]
    [InlineData("jetpack", 20)]
    [InlineData("roller", 20)]
    [InlineData("skier_rocket", 20)]
    public void Whoever_does_nothing_comes_out_on_the_far_shore_within_ten_seconds(string body, float pace)
    {
        Lay("widest water");
        Assert.InRange(Cross(body, pace), 1, 10);
    }

    [Theory]
    [InlineData("open water", 34, 0, false)]
    [InlineData("open water", 16, 0.1f, false)]
    [InlineData("open water", 28, 0.25f, false)]
    [InlineData("open water", 34, -1, true)]
    [InlineData("widest water", 34, 0.05f, false)]
    [InlineData("widest water", 24, 0.2f, false)]
    [InlineData("widest water", 34, 0.6f, true)]
    public void Whoever_taps_at_each_touch_crosses_dry(string water, float pace, float tap, bool freezes)
    {
        Lay(water);
        var skips = 0;
        Player.Skimmed += _ => skips++;
        Assert.InRange(Cross("skier", pace, tap), 1, 8);
        Assert.Equal(freezes, m_bodies.Contains("skier_frozen"));
        // At least one skip is wanted even where he freezes in the end: at such a pace the water
        // carries him once before it takes him.
        Assert.InRange(skips, 1, 9);
    }

    [Theory]
    [InlineData("skier", 0.1f, 1)]
    [InlineData("skier", -1, 0)]
    [InlineData("polar_bear", -1, 0)]
    public void Whoever_skips_across_has_jumped_it_and_whoever_swims_has_not(string body, float tap, int count)
    {
        Lay("open water");
        var meant = m_piece.GetBelow<Hurdle>(includeInactive: true)!;
        // The piece itself is not in the scene, so the lines of its hurdle are copied to an object
        // at the near shore.
        var lines = new SceneObject("lines") { Position = new(m_shore, 0, 0) }.Add<Hurdle>();
        (lines.line1Start, lines.line1End, lines.line2Start, lines.line2End) = (meant.line1Start, meant.line1End, meant.line2Start, meant.line2End);
        var goal = new SceneObject("goal").Add<Challenge_Hurdle>();
        // Five are wanted, so that one jump does not complete the goal.
        goal.countRequirements.count = 5;
        Cross(body, 34, tap);
        Assert.Equal(count, goal.Count);
    }

    [Fact]
    public void Under_water_the_music_is_muffled_until_he_is_out()
    {
        Lay("open water");
        AssetStore.Load<SceneObject>("Managers/SoundManager")!.Copy();
        var sounds = SoundManager.Instance!;
        // Stays at this value if he never freezes, and then the range check below fails.
        var underWater = float.MaxValue;
        Player.Frozen += (_, _) => underWater = sounds.GetMixerParameter(sounds.musicLowpassParameter);
        Cross("skier", 34);
        Seconds(2);
        Assert.InRange(underWater, 0, sounds.musicLowpassDisabledValue - 1);
        Assert.Equal(sounds.musicLowpassDisabledValue, sounds.GetMixerParameter(sounds.musicLowpassParameter));
    }

    [Fact]
    public void A_pup_leaps_out_again_and_again_by_itself()
    {
        Lay("widest water");
        Spawn(AssetStore.Load<Player>("Players/skier")!, m_shore - 40, Ice + 1);
        var pup = Pool.Spawn(AssetStore.Load<SceneObject>("Creatures/bathing_pup")!, new(m_shore + 14, 0, 0), Quaternion.Identity)!.Get<Actor>()!;
        // Begins as true, so a pup that is spawned above the water does not count as having leapt.
        // After that each change from in to out is one leap.
        var (leaps, wasOut) = (0, true);
        for (var i = 0; i < 60 * 8 && pup.Object.Position.X < m_farShore - 20; i++)
        {
            // The rider is held above the pup in each frame, so that neither leaves the other
            // behind.
            Rider.Object.Position = pup.Object.Position with { Y = 9 };
            Frames(1);
            var isOut = pup.HeightAboveWater > 1;
            if (isOut && !wasOut) leaps++;
            wasOut = isOut;
        }
        Assert.InRange(leaps, 2, 20);
    }

    [Fact]
    public void The_parcel_is_carried_across_on_the_surface_where_it_can_be_reached()
    {
        Lay("widest water");
        Spawn(AssetStore.Load<Player>("Players/skier")!, m_shore - 50, Ice + 1);
        var driver = Pool.Spawn(AssetStore.Load<SceneObject>("Creatures/sleigh_driver")!, new(m_shore - 20, Ice + 1, 0), Quaternion.Identity)!;
        var lowest = float.MaxValue;
        for (var i = 0; i < 60 * 12 && driver.Position.X < m_farShore + 5; i++)
        {
            // He is kept 15 metres behind the driver and well above the water, so that he neither
            // catches the parcel nor sinks.
            Rider.Object.Position = driver.Position with { X = driver.Position.X - 15, Y = 9 };
            Frames(1);
            lowest = MathF.Min(lowest, driver.Position.Y);
        }
        // The driver starts on the ice at about 4, so a lowest point of 0.5 or less proves that he
        // was down on the water, and -3 is as deep as he may dip.
        Assert.InRange(lowest, -3, 0.5f);
        Assert.InRange(driver.Position.X, m_farShore, m_farShore + 10);
    }

    [Fact]
    public void A_trick_that_ends_on_water_has_failed_and_none_begins_in_it()
    {
        Lay("widest water");
        List<bool> ended = [];
        Player.TrickFinished += (_, _, success) => ended.Add(success);
        Cross("skier", 30, atShore: () =>
        {
            // He is set down in the air, 12 high, so there is time to begin a trick before the
            // water ends it. The second attempt comes when he is in the water, and must not begin
            // at all.
            var body = Rider.Object.Get<Body>()!;
            (body.Position, body.Velocity) = (new(m_shore + 12, 12), new(14, 0));
            while (!Rider.Actor!.InAir) Frames(1);
            Rider.StartTrick(Player.TrickDirection.Up);
            Assert.True(Rider.IsPerformingTrick);
            while (ended.Count == 0) Frames(1);
            Assert.Equal([false], ended);
            while (!Rider.Actor!.InWater) Frames(1);
            Rider.StartTrick(Player.TrickDirection.Up);
            Assert.False(Rider.IsPerformingTrick);
        });
    }

    [Fact]
    public void Head_first_he_sinks_at_once_however_fast_he_is()
    {
        Lay("open water");
        Cross("skier", 40, atShore: () =>
        {
            var body = Rider.Object.Get<Body>()!;
            (body.Position, body.Velocity) = (new(m_shore + 2, 6), new(34, 0));
            // He is turned on his head again in each frame, as he might right himself otherwise.
            // At 34 a second, 40 frames would carry him over 22 metres further, from 2 past the
            // shore to beyond the limit of 22, so he has to be stopped by the water.
            for (var i = 0; i < 40 && m_bodies.Count == 1; i++)
            {
                body.Rotation = 180;
                Frames(1);
            }
            Assert.InRange(Rider.Object.Position.X, m_shore, m_shore + 22);
        });
        // Only the first two bodies are compared, as he may change again on his way out.
        Assert.Equal(["skier", "skier_frozen"], m_bodies[..2]);
    }

    [Theory]
    [InlineData(FlamePowerup.Level.Yellow)]
    [InlineData(FlamePowerup.Level.SuperBlue)]
    public void Fire_keeps_off_the_cold_but_not_for_long(FlamePowerup.Level flames)
    {
        Lay("widest water");
        Assert.InRange(Cross("skier", 30, atShore: () => Rider.Ignite(flames)), 1, 10);
    }

    [Fact]
    public void Whoever_is_rescued_in_the_middle_of_it_flies_over_the_water()
    {
        Lay("widest water");
        Cross("skier", 20, atShore: () =>
        {
            while (Rider is not Player_Frozen) Frames(1);
            // The rescue starts from the frozen body, so the loop above has to see it first. He
            // then gets a second and a half to rise before his height is checked, and is released
            // past the far shore, because Cross waits until he is on the ground.
            Become(AssetStore.Load<Player>("Players/jetpack")!);
            Seconds(1.5f);
            while (Rider.Object.Position.X < m_farShore)
            {
                Assert.InRange(Rider.Object.Position.Y, 0.5f, 12);
                Frames(1);
            }
            ((Player_SecondChance)Rider).ReleasePlayer();
        });
    }

    [Fact]
    public void Passengers_stay_on_a_bear_that_swims()
    {
        Lay("widest water");
        var before = 0;
        Cross("polar_bear", 30, atShore: () => before = Rider.GetAttachmentCount());
        Assert.Equal(["polar_bear"], m_bodies);
        // At least one passenger has to be there at the shore, or the comparison below would prove
        // nothing.
        Assert.InRange(before, 1, 9);
        Assert.Equal(before, Rider.GetAttachmentCount());
    }
}
