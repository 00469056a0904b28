/*
 * Plays rides opened from the scenes under Scenes/Ride and checks what they hold once the game
 * screen is up. Two of the theories copy the scene themselves and then restart the mission, so the
 * later runs show whether the chosen hunter, body and place survive a restart. The third lets the
 * rider be caught, buys him free and watches the twenty seconds that follow. Player.Instance and
 * Threat.Instance are read anew after each wait, because a restart or a rescue may put another
 * body there.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

/// <summary>Runs for a look begin at once, with what they are called after.</summary>
public sealed class TrialTests : GameTest
{
    /// <summary>
    /// Each name is a scene under Scenes/Ride, and one added here runs through both theories that
    /// take their data from this list.
    /// </summary>
    public static TheoryData<string> Hunters => ["avalanche", "lava_flow", "tornado", "dust_storm", "tsunami", "chomper", "police", "spaceship"];

    /// <summary>
    /// Looks among the children of the layer's first child and counts only active ones, so an
    /// object that is switched off is not taken for one that was met.
    /// </summary>
    static bool IsThere(SpawnLayer layer, string name) => SpawnManager.GetInstance(layer)!.Object.Children[0].Children.Any(o => o.IsActive && o.Name == name);

    [Theory]
    [InlineData("avalanche", "skier", "avalanche", "location_trial")]
    [InlineData("pylon", "skier", null, "location_trial")]
    [InlineData("yeti", "yeti", null, "location_trial")]
    [InlineData("Main_FrostPeaks", "skier", "avalanche", "location_frost_peaks")]
    [InlineData("Main_FossilValley", "skier", "lava_flow", "location_fossil_valley")]
    [InlineData("Main_StormCanyon", "skier", "tornado", "location_storm_valley")]
    [InlineData("Main_BeastMountain", "skier", "chomper", "location_beast_mountain")]
    [InlineData("Main_NorthPole", "skier", "tsunami", "location_north_pole")]
    [InlineData("Main_Moon", "skier", "spaceship", "location_moon")]
    public void One_thing_is_met_in_this_run_and_in_the_next(string name, string body, string? hunter, string place)
    {
        // Copied once, outside the loop, so the second run has to get the same body, hunter and
        // place from the restart alone.
        AssetStore.Load<SceneObject>("Scenes/Ride/" + name)!.Copy();
        for (var run = 0; run < 2; run++)
        {
            WaitFor<GUIScreen_Game>(10);
            // Three seconds cover the two that follow, so a mishap should not swap the body before
            // its name is compared.
            Player.Instance!.InvulnerabilityTimer = 3;
            Seconds(2);
            Assert.Equal((body, hunter, place), (Player.Instance!.Name, Threat.Instance?.Name, Location.Instance!.Name));
            if (place == "location_trial")
            {
                // Elsewhere they may come by on their own.
                Assert.Equal(name == "pylon", IsThere(SpawnLayer.Game, "pylon"));
                // Both checks work in both directions: the row "yeti" needs a yeti and no pylon,
                // the row "avalanche" needs neither.
                Assert.Equal(name == "yeti", IsThere(SpawnLayer.NPCs, "yeti"));
            }
            Mission.Instance!.Restart();
            Frames(30);
        }
    }

    [Theory]
    [MemberData(nameof(Hunters))]
    public void A_hunter_comes_along_when_the_world_is_shifted_and_leaves_nothing_behind(string name)
    {
        AssetStore.Load<SceneObject>("Scenes/Ride/" + name)!.Copy();
        var counts = new List<int>();
        for (var run = 0; run < 8; run++)
        {
            WaitFor<GUIScreen_Game>(10);

            // Whoever falls may be caught in the very frame that counts.
            Player.Instance!.InvulnerabilityTimer = 10;
            Seconds(4);
            // Thirty behind the rider, so that the hunter is close when the places are compared.
            Threat.Instance!.Object.Position = Player.Instance!.Object.Position - new Vector3(30, 0, 0);
            Seconds(1.5f);
            var before = Seen();
            ShiftWorld();
            Frames(1);
            var after = Seen();
            // At least two parts must appear in both views, or the loop below could pass without
            // comparing anything.
            Assert.True(after.Keys.Count(before.ContainsKey) > 1);
            // Places are relative to the rider, so a shift that moves everything alike cancels
            // out. A part that was left behind would be off by the whole shift, far more than the
            // 4 allowed for one frame of motion.
            foreach (var (part, place) in after)
                // Whatever is caught just now comes forward out of the hill.
                if (before.TryGetValue(part, out var last) && MathF.Abs(place.X) < 80) Assert.InRange(Vector3.Distance(last with { Z = place.Z }, place), 0, 4);
            Mission.Instance!.Restart();
            Frames(30);
            counts.Add(All<Component>().Count);
        }
        // The least of the last four runs may exceed the least of the first four by one per cent,
        // so 1000 components may become 1010. Taking the least keeps a single crowded run from
        // deciding.
        Assert.InRange(counts[4..].Min(), 0, counts[..4].Min() * 1.01);

        // Of the hunter and its prey, as the rider sees them.
        static Dictionary<Component, Vector3> Seen()
        {
            var seen = Threat.Instance!.Object.GetAllBelow<MeshRenderer>()
                .ToDictionary(part => (Component)part, part => part.Bounds.Centre - Player.Instance!.Object.Position);
            foreach (var thing in All<ThreatDestroyable>(includeInactive: false))
                seen[thing] = (thing.target ?? thing.Object).Position - Player.Instance!.Object.Position;
            return seen;
        }
    }

    [Theory]
    [MemberData(nameof(Hunters))]
    public void Whoever_is_rescued_gets_away_from_each_hunter_and_the_picture_glides_after_him(string name)
    {
        OpenRide(name);
        Seconds(4);
        // Made before he is caught, so that the fall, the dead screen and the rescue are all
        // measured.
        var picture = Make<MovingPicture>();
        LetYourselfBeCaught();
        WaitFor<GUIScreen_GameDead>(1);
        Seconds(1.5f);
        Press(GUIScreen.Get<GUIScreen_GameDead>()!.buyButton);
        WaitFor<GUIScreen_Game>(3);
        Seconds(1);
        Assert.IsType<Player_SecondChance>(Player.Instance);
        Assert.InRange(picture.Furthest, 0, 0.05f);
        for (var second = 0; second < 20; second++)
        {
            Seconds(1);
            Assert.False(Player.Instance is null or Player_Dead, $"Caught again after {second} s.");
        }
        // About 21 seconds after the game screen returned, the body of the second chance must have
        // given way to another.
        Assert.IsNotType<Player_SecondChance>(Player.Instance);
    }

    /// <summary>How far it has moved at most from one frame to the next, as a part of its width.</summary>
    sealed class MovingPicture : Component
    {
        /// <summary>
        /// Belongs together with m_x: where the rider was in the last frame, and where the camera
        /// then showed that spot.
        /// </summary>
        Vector3 m_place;
        float m_x;

        public float Furthest { get; private set; }

        protected override void OnAfterFrame()
        {
            var camera = Camera.Main!;
            // The old spot is seen again through the camera of this frame, so only the camera's
            // motion counts and not the rider's. If the spot stood at 0.40 and now stands at 0.37,
            // the picture moved by 0.03. While m_x is 0 there is no earlier frame to compare with.
            if (m_x != 0) Furthest = MathF.Max(Furthest, MathF.Abs(camera.WorldToViewport(m_place).X - m_x));
            m_place = Player.Instance!.Object.Position;
            m_x = camera.WorldToViewport(m_place).X;
        }
    }
}
