/*
 * Tests the scene that comes before the game when links or a publisher are set up, and the links
 * in the title's info panel. Package writes the links as a config file and starts another game
 * that finds them; the tests then open the launch scene or the title and press buttons through
 * Press. MadeUp plays the publisher and answers at once, inside the call.
 */
namespace Vornhale.Content.Tests;

/// <summary>With terms to accept, a post stands before the game.</summary>
public sealed class LaunchTests : GameTest
{
    /// <summary>Refuses the first login.</summary>
    sealed class MadeUp : IPublisher
    {
        /// <summary>
        /// Counts the attempts: the first makes it 1 and fails, the second makes it 2 and succeeds.
        /// </summary>
        public int logins;

        bool IPublisher.HasNetwork => true;

        void IPublisher.LogIn(int type) => OrvikSDKManager.Instance!.OnLogin(++logins > 1 ? OrvikSDKManager.AccountResult.Succeeded
            : OrvikSDKManager.AccountResult.Failed, new() { playerId = "p" });

        void IPublisher.CheckAge(string playerId, Action<OrvikSDKManager.PlayAction> answered) => answered(OrvikSDKManager.PlayAction.Resume);

        void IPublisher.ReportOnline(Action<bool, string> answered) => answered(true, "");
    }

    /// <summary>
    /// Takes the links as a JSON object. The file has to be written and PackagePath set before
    /// NextGame, so that the new game starts with them. With two dollar signs only the double
    /// braces are filled in; the single ones are JSON.
    /// </summary>
    void Package(string links)
    {
        Directory.CreateDirectory(Path.Combine(Platform.DataPath, "Config"));
        File.WriteAllText(Path.Combine(Platform.DataPath, "Config/services.json"), $$"""{ "links": {{links}} }""");
        Platform.PackagePath = Platform.DataPath;
        NextGame();
    }

    [Fact]
    public void A_publisher_is_asked_for_a_login_and_his_services_live_on_in_the_game()
    {
        Package("""{ "privacy": "https://example.org/privacy" }""");
        // Counts the terms as accepted, so that the first press goes straight to the login.
        AndroidLaunch.IsReadPolicyAndTerms = true;
        var publisher = new MadeUp();
        OrvikSDKManager.Publisher = publisher;
        AssetStore.Load<SceneObject>("Scenes/Launch")!.Copy().SetActive(true);
        Frames(2);
        var post = All<AndroidLaunch>().Single();

        // The only link stands in the middle.
        Assert.Equal((false, true, 0f), (post.termsButton!.Object.ActiveSelf, post.policyButton!.Object.ActiveSelf, post.policyButton.Object.LocalPosition.X));
        Press(post.StartButon);
        // The failed login shows the notice; it has to be closed before the second try, which
        // leads into the game.
        Assert.True(post.notice!.IsActive);
        Press(post.closeNoticeButton);
        Press(post.StartButon);
        Seconds(4);
        Assert.Equal(2, publisher.logins);
        Assert.Single(All<OrvikSDKManager>());
        Assert.NotNull(GUIScreenManager.Instance);
    }

    [Fact]
    public void About_has_a_button_for_each_link_that_somebody_has_filled_in()
    {
        Package("""{ "terms": "https://example.org/terms", "moreGames": "https://example.org", "legal": "https://example.org/{0}" }""");
        Road.OpenGame();
        var title = GUIScreen.Get<GUIScreen_Title>()!;
        Press(title.settingsButton);
        Seconds(1);
        Press(title.info.button);
        // There is no privacy link in this package, so of the three buttons only the policy one is
        // hidden.
        Assert.Equal((true, false, true), (title.info.termsButton!.Object.ActiveSelf, title.info.policyButton!.Object.ActiveSelf,
            title.GMGButton!.Object.ActiveSelf));
        Assert.Contains(AppInfo.Version, title.info.versionLabel!.text);
    }

    [Fact]
    public void Whoever_has_ticked_the_box_rides_and_is_never_asked_again()
    {
        Assert.False(AndroidLaunch.IsNeeded);
        Package("""{ "terms": "https://example.org/terms" }""");
        Assert.True(AndroidLaunch.IsNeeded);
        AssetStore.Load<SceneObject>("Scenes/Launch")!.Copy().SetActive(true);
        Frames(2);
        var post = All<AndroidLaunch>().Single();
        post.gameScene = "Sheets/goat";
        // Counted once the post is there, so that the same number after the press means that no
        // scene was opened.
        var games = SceneRoots.All.Count;

        Press(post.StartButon);
        // Without the tick a press only shows the tip, which is gone again four seconds later.
        Assert.Equal((true, games), (post.TipsCtrl!.Object.ActiveSelf, SceneRoots.All.Count));
        Seconds(4);
        Assert.False(post.TipsCtrl.Object.ActiveSelf);

        Press(post.PolicyMask);
        Press(post.StartButon);
        Assert.Contains(SceneRoots.All, root => root.Name == "Goat");
        Assert.Empty(All<AndroidLaunch>());
        // A new game on the same data shows that the consent was saved and not just held in
        // memory.
        NextGame();
        Assert.False(AndroidLaunch.IsNeeded);
    }

    static void Press(GUIButton? button)
    {
        Road.Click(button);
        Frames(2);
    }
}
