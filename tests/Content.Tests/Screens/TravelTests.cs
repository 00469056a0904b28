/*
 * Checks what happens when the game moves to another place: the old slopes are released, the cover
 * shows the goal, and a place that fails to load leads back to the first. A journey is started
 * through MissionManager, and Arrive then runs frames until loading ends, the title is back and
 * the cover has opened. The static flag s_isBroken makes the asset declared here fail on demand.
 */
using System.Runtime.CompilerServices;

namespace Vornhale.Content.Tests;

public sealed class TravelTests : GameTest
{
    [Fact]
    public void The_next_place_is_built_behind_the_cover_and_the_last_one_is_let_go()
    {
        OpenGame();
        var home = MissionManager.Instance!.mainMissions[0];
        var away = SceneObject.NewTemplate("Mission_Away").Add<Mission_Escape>();
        away.locationName = "location_trial";
        // Thrown out of the store first, so that the journey has to load it and cannot find it
        // ready.
        AssetStore.Unload("Common/Locations/location_trial");

        var slopes = SlopesOf(home);
        Travel(away);
        // The trial is where one stands, yet the remembered place is still home.
        Assert.Equal(("location_trial", home.locationName), (Location.Instance!.Name, Preferences.GetText(Location.LastLocationKey)));
        GC.Collect();
        // Just a weak reference is held here, so this fails if anything in the game still clings
        // to the old slopes.
        Assert.False(slopes.IsAlive);

        // Nobody sets out on the old slope while the new one is on its way.
        MissionManager.Instance.LoadMission(home, false, false);
        // Called while the load is still under way, when Begin must have no effect.
        Mission.Instance!.Begin();
        Assert.False(Mission.Instance.IsRunning);

        // The badge on the cover tells where the journey goes.
        var cover = GUIPiece.Get<GUIPiece_ScreenOverlay>()!;
        for (var i = 0; i < 60 && !cover.IsShown; i++) Frames(1);
        Assert.Equal((true, home.transitionName), (cover.IsShown, cover.iconLoader!.TextureName));
        // Two places with the same picture would make the badge on the cover ambiguous.
        Assert.Distinct(MissionManager.Instance.mainMissions.Select(static place => place.transitionName));
        Arrive();
        Assert.Equal(home.locationName, Location.Instance.Name);
    }

    /// <summary>
    /// Static because the asset method that reads it is static. It goes up right before the journey
    /// and down after it, so the asset can be loaded at other times.
    /// </summary>
    static bool s_isBroken;

    [Asset("Common/Locations/location_broken")]
    static SceneObject Broken() => s_isBroken ? throw new InvalidOperationException("This slope ends in a wall.") : SceneObject.NewTemplate("location_broken");

    [Fact]
    public void A_place_that_cannot_be_built_leads_back_to_the_first()
    {
        // Makes the asset declared above known to the store, before the game starts.
        AssetStore.Register(typeof(TravelTests).Assembly);
        GUIScreen_Tutorials.SkipIntro();
        AssetStore.Load<SceneObject>("Scenes/Start")!.Copy();
        WaitFor<GUIScreen_Title>(2);
        var broken = SceneObject.NewTemplate("Mission_Main_Broken").Add<Mission_Escape>();
        broken.locationName = "location_broken";
        MissionManager.Instance!.mainMissions.Add(broken);
        s_isBroken = true;
        var errors = new List<string>();
        // Lets the error go to the log, where the handler below collects its text, instead of
        // breaking off the test.
        Log.ThrowExceptions = false;
        Log.Line += (_, text) => errors.Add(text);
        MissionManager.Instance.SelectMainMission(broken, false);
        Arrive();
        s_isBroken = false;
        Assert.Equal(("location_frost_peaks", "Mission_Main_FrostPeaks"), (Location.Instance!.Name, MissionManager.Instance.CurrentMainMission!.Name));
        Assert.Contains(errors, text => text.Contains("This slope ends in a wall.", StringComparison.Ordinal));
    }

    static void Travel(Mission mission)
    {
        MissionManager.Instance!.LoadMission(mission, false, false);
        Arrive();
    }

    static void Arrive()
    {
        for (var wait = 0; MissionManager.Instance!.IsLoadingMission; wait++)
        {
            // With 5 milliseconds of sleep in each round, this gives up after ten seconds at the
            // earliest. The sleep lets real time pass for work that does not advance with the
            // frames.
            Assert.True(wait < 2000, "The cover never opened.");
            Frames(1);
            Thread.Sleep(5);
        }
        WaitFor<GUIScreen_Title>(5);

        // Nothing waited for the slopes to be drawn, but nobody sees a hole.
        while (ScreenTransitionManager.Instance!.IsRunning) Frames(1);
        Assert.All(Terrain.Instance!.Object.GetAllBelow<MeshRenderer>().Where(piece => piece.Object.Position.X < 50), piece => Assert.NotNull(piece.mesh));
    }

    /// <summary>
    /// Kept out of line so that the strong reference ends with this call. Inlined, it could live on
    /// in the test's own frame and keep the slopes from being collected. "location_frost_peaks"
    /// becomes "Courses/frost_peaks".
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference SlopesOf(Mission mission) => new(AssetStore.Load<SceneObject>("Courses/" + mission.locationName["location_".Length..]));
}
