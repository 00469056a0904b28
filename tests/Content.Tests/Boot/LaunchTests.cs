namespace Vornhale.Content.Tests;

/// <summary>With terms to accept, a post stands before the game.</summary>
public sealed class LaunchTests : GameTest
{
    [Fact]
    public void Whoever_has_ticked_the_box_rides_and_is_never_asked_again()
    {
        Assert.False(AndroidLaunch.IsNeeded);
        Directory.CreateDirectory(Path.Combine(Platform.DataPath, "Config"));
        File.WriteAllText(Path.Combine(Platform.DataPath, "Config/services.json"), """{ "links": { "terms": "https://example.org/terms" } }""");
        Platform.PackagePath = Platform.DataPath;
        NextGame();
        Assert.True(AndroidLaunch.IsNeeded);
        AssetStore.Load<SceneObject>("Scenes/Launch")!.Copy().SetActive(true);
        Frames(2);
        var post = All<AndroidLaunch>().Single();
        post.gameScene = "Sheets/goat";
        var games = SceneRoots.All.Count;

        Press(post.StartButon);
        Assert.Equal((true, games), (post.TipsCtrl!.Object.ActiveSelf, SceneRoots.All.Count));
        Seconds(4);
        Assert.False(post.TipsCtrl.Object.ActiveSelf);

        Press(post.PolicyMask);
        Press(post.StartButon);
        Assert.Contains(SceneRoots.All, root => root.Name == "Goat");
        Assert.Empty(All<AndroidLaunch>());
        NextGame();
        Assert.False(AndroidLaunch.IsNeeded);
    }

    static void Press(GUIButton? button)
    {
        Road.Click(button);
        Frames(2);
    }
}
