/*
 * Follows the tutorial pages from the title through their links and back. A page set is due until
 * it is marked as viewed, and the tests steer this through TutorialManager before they open the
 * screen. WaitForPage comes before each press on a page, since the screen takes a while to reach
 * ShowingPage. The last test checks that the rank screen still follows when a drawing has led to
 * the shop.
 */
namespace Vornhale.Content.Tests;

/// <summary>The yeti's drawings come once, on the way home, and can be asked for again.</summary>
public sealed class DrawingTests : GameTest
{
    public DrawingTests()
    {
        OpenGame();
        // The constructor runs before each test, so all of them start at the title with the pages
        // at their normal pace.
        GUIScreen_Tutorials.IsInHurry = false;
        Seconds(0.5f);
    }

    static GUIScreen_Tutorials Screen => GUIScreen.Get<GUIScreen_Tutorials>()!;

    static TutorialManager Pages => TutorialManager.Instance!;

    static void WaitForPage()
    {
        // Gives up after 120 frames, and the assertion then names the state it got stuck in. The
        // half second afterwards lets the page settle before it is pressed.
        for (var i = 0; i < 120 && Screen.CurrentState != GUIScreen_Tutorials.State.ShowingPage; i++) Frames(1);
        Assert.Equal(GUIScreen_Tutorials.State.ShowingPage, Screen.CurrentState);
        Seconds(0.5f);
    }

    [Fact]
    public void What_is_new_is_told_once_and_only_to_whoever_comes_home()
    {
        SaveGameManager.AddCoins(100_000);
        Assert.Equal(["clothes"], Pages.GetPageSetsToShow().Select(pages => pages.name));
        Go();
        // A restart must lead straight back into the game although "clothes" is due. Only giving
        // up the ride leads home, and there the page appears.
        Mission.Instance!.Restart();
        WaitFor<GUIScreen_Game>(9);
        Mission.Instance.Abort();
        WaitFor<GUIScreen_Tutorials>(9);
        WaitForPage();
        Press(Screen.continueButton);
        WaitFor<GUIScreen_Title>(3);
        Assert.False(GUIScreen_Tutorials.HasNewTutorials);
    }

    [Fact]
    public void A_link_leads_on_and_back_to_the_next_page_and_the_last_one_has_them_all_seen()
    {
        // With everything marked as viewed, the screen has to be opened by hand and then starts at
        // the first drawing.
        foreach (var pages in Pages.pageSets) Pages.MarkPageSetViewed(pages);
        GUIScreenManager.PushScreen<GUIScreen_Tutorials>();
        WaitFor<GUIScreen_Tutorials>(2);
        WaitForPage();
        Assert.Equal("yeti_stars", Screen.pageTextureLoader!.TextureName);

        // Whoever clicks on the page as well, while it leaves, misses none.
        Platform.Devices.mouse = new(640, 360);
        Frames(2);
        Press(Screen.pageButton);
        // This click lands while the page is already leaving. If it counted as well, the way back
        // would show the penguin instead of the coat.
        foreach (var isHeld in new[] { true, false })
        {
            Platform.Devices.leftButton = isHeld;
            Frames(3);
        }
        WaitFor<GUIScreen_HubProfile>(3);
        Assert.True(GUIScreen.Get<GUIScreen_HubProfile>()!.challengesTab.transition is { IsShowing: true });
        GUIScreenManager.Instance!.OnBack();
        WaitFor<GUIScreen_Tutorials>(4);
        WaitForPage();
        Assert.Equal("yeti_coat", Screen.pageTextureLoader.TextureName);

        // Here, too, the drawing follows the hand.
        var place = Screen.pagePivot!.LocalPosition.X;
        Platform.Devices.leftButton = true;
        Frames(2);
        Platform.Devices.mouse = new(740, 360);
        Seconds(0.5f);
        // The mouse has moved 100 pixels to the right, and the drawing must have gone at least 100
        // units with it.
        Assert.InRange(Screen.pagePivot.LocalPosition.X, place + 100, place + 400);
        Platform.Devices.leftButton = false;
        Seconds(1);

        // Forgets what was viewed, so that the check at the end proves what this walk alone has
        // marked.
        Pages.ResetViewedPageSets();
        // The coat is in view, so one step back gives the stars, and four steps on end at the
        // rocket.
        foreach (var (button, drawing) in new[] { (Screen.prevButton, "stars"), (Screen.nextButton, "coat"), (Screen.nextButton, "penguin"),
            (Screen.nextButton, "map"), (Screen.nextButton, "rocket") })
        {
            Press(button);
            Frames(3);
            WaitForPage();
            Assert.Equal("yeti_" + drawing, Screen.pageTextureLoader.TextureName);
        }
        Press(Screen.pageButton);
        WaitFor<GUIScreen_HubShop>(4);
        Assert.All(Pages.pageSets, pages => Assert.True(Pages.HasPageSetBeenViewed(pages)));
        GUIScreenManager.Instance!.OnBack();
        WaitFor<GUIScreen_Title>(4);
    }

    [Fact]
    public void Stars_that_nobody_was_told_of_wait_behind_the_last_drawing_though_it_leads_elsewhere()
    {
        SaveGameManager.AddRewardItem("Item_Booster_PocketRocket", 1);
        // The value is high enough to earn stars, which the rank screen has yet to announce after
        // the shop.
        SaveGameManager.SetChallengeValue(Mission.Instance!.challenges[0].Name, 1_000_000);
        GUIScreenManager.SetScreen<GUIScreen_TitleLoad>();
        WaitFor<GUIScreen_Tutorials>(6);
        WaitForPage();
        Press(Screen.pageButton);
        WaitFor<GUIScreen_HubShop>(4);
        GUIScreenManager.Instance!.OnBack();
        WaitFor<GUIScreen_Rank>(4);
    }
}
