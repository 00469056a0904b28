/*
 * Checks two habits of buttons: the outline that labels get on their faces, and what a key does
 * under a resting pointer. The first test builds buttons on a page that is still switched off and
 * reads the labels once it is on.
 */
namespace Vornhale.Content.Tests;

public sealed class ButtonTests : GameTest
{
    /// <summary>Also what is written there later, as prices are. Who brings a face of his own says how its letters look.</summary>
    [Fact]
    public void White_letters_on_a_bright_button_have_an_edge()
    {
        var page = new SceneObject("Page") { Layer = Canvas.Layer };
        page.SetActive(false);
        var face = ScreenKit.Button<GUIButton>(page, "buy", 0, 0, 600, 200).content!;
        Label price = face.AddLabel("", 100), dark = face.AddLabel("dark", 100, colour: ScreenKit.Ink), framed = face.AddLabel("framed", 100).Outline(30);
        // The price is switched off by itself too, so it stays off when the page comes on, and
        // must have its edge of 10 nevertheless.
        price.Object.SetActive(false);
        var card = ScreenKit.Button<GUIButton>(page, "buy", 0, 0, 600, 200);
        card.Theme = new GUIButtonTheme("card");
        var name = card.content!.AddLabel("name", 100);
        page.SetActive(true);
        Assert.Equal((LabelEffect.Outline, 10), (price.effect, price.effectDistance.X));
        // Ink letters get no edge, one set by hand keeps its 30, and a button with its own theme
        // adds none.
        Assert.Equal((LabelEffect.None, 30, LabelEffect.None), (dark.effect, framed.effectDistance.X, name.effect));
    }

    [Theory]
    [InlineData(false, Difficulty.Hard)]
    [InlineData(true, Difficulty.Easy)]
    public void Space_in_the_mirror_makes_it_easy_only_if_the_mouse_has_moved_there(bool points, Difficulty expected)
    {
        OpenGame();
        RankManager.Instance!.CurrentDifficulty = Difficulty.Hard;
        var easy = GUIScreen.Get<GUIScreen_HubProfile>()!.profileTab.easyDifficultyButton!.Object;
        Open();
        PointAt(easy);
        // The pointer stays where it is, so the second opening finds it on the easy button without
        // any movement.
        Assert.True(GUIScreenManager.CurrentScreen!.OnBack());
        Seconds(2);
        Open();
        if (points)
        {
            PointAt(easy.Parent!);
            PointAt(easy);
        }
        Tap(isPad: false, Key.Space, PadButton.Action1);
        Assert.Equal(expected, RankManager.Instance.CurrentDifficulty);

        static void Open()
        {
            GUIScreenManager.PushScreen<GUIScreen_HubProfile>();
            Seconds(2);
        }
    }
}
