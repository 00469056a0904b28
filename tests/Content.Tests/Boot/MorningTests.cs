/*
 * Plays the intro from an empty save, in which a newcomer picks a language if need be, then a bed,
 * a name, his board and a difficulty. Open loads the start scene; Answer waits for a question and
 * presses a button, and Strike taps a key. BeginToType goes as far as the name and leaves it
 * unconfirmed, for the tests about typing. Several tests call NextGame and Open again to see what
 * was saved when the window closed.
 */
namespace Vornhale.Content.Tests;

/// <summary>The very first start, up to the slope.</summary>
public sealed class MorningTests : GameTest
{
    /// <summary>
    /// Looked up at each use, since NextGame and Open bring a new screen.
    /// </summary>
    static GUIScreen_Tutorials Screen => GUIScreen.Get<GUIScreen_Tutorials>()!;

    static void Open() => AssetStore.Load<SceneObject>("Scenes/Start")!.Copy();

    /// <summary>
    /// Holds the key for three frames and lets go for three, so that two strikes in a row count as
    /// two.
    /// </summary>
    void Strike(Key key)
    {
        Platform.Devices.keys[(int)key] = true;
        Frames(3);
        Platform.Devices.keys[(int)key] = false;
        Frames(3);
    }

    [Fact]
    public void Nothing_but_Return_leads_onto_the_slope()
    {
        Open();
        var seconds = 0f;
        // Each round takes half a second: six frames for the strike and 0.4 seconds of waiting. So
        // at most 20 strikes may be needed.
        for (; seconds < 10 && GUIScreenManager.CurrentScreen is not GUIScreen_Game; seconds += 0.5f)
        {
            Strike(Key.Return);
            Seconds(0.4f);
        }
        Assert.True(seconds < 10, $"Still at {GUIScreenManager.CurrentScreen}, {Screen.CurrentState}, {UiInput.Selected?.Name}");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_looks_out_of_his_bed_for_the_first_time_or_is_chosen_before_he_does_so_does_not_stand_in_it(bool isHasty)
    {
        Open();
        Until(() => Screen.CurrentState == GUIScreen_Tutorials.State.ChoosingCostume);
        var sleeper = Screen.femaleModel!.Object;
        // The hasty one presses the bed at once; the other only selects it, as by looking there.
        if (isHasty) Press(Screen.femaleButton);
        else UiInput.Selected = Screen.femaleButton!.Object;
        Frames(1);
        Until(() => sleeper.IsActive);
        // Checked as soon as the model is active, so that a first moment upright would be caught;
        // a Z angle of 70 counts as lying.
        Assert.Equal(70, sleeper.FindBelow("all")!.LocalEulerAngles.Z, 0.1f);
    }

    /// <summary>
    /// Waits up to 300 frames for the question and fails with both states if another one is still
    /// open. If the question is there already, the answer follows after three frames.
    /// </summary>
    void Answer(GUIScreen_Tutorials.State question, GUIButton? answer)
    {
        for (var i = 0; i < 300 && Screen.CurrentState != question; i++) Frames(1);
        Assert.Equal(question, Screen.CurrentState);
        Frames(3);
        Press(answer);
    }

    [Theory]
    [InlineData(true, "Item_Costume_Skier", "avatar_skier", "Ember", "Item_Equipment_Ski", Difficulty.Easy)]
    [InlineData(false, "Item_Costume_Poncho", "avatar_poncho", "Moss", "Item_Equipment_Snowboard", Difficulty.Hard)]
    public void What_is_answered_is_there_in_the_run_and_nobody_asks_again(bool isFirst, string costume, string face, string name, string board,
        Difficulty difficulty)
    {
        Open();
        Answer(GUIScreen_Tutorials.State.ChoosingCostume, isFirst ? Screen.maleButton : Screen.femaleButton);

        // The goat speaks below, for above are heads.
        Assert.True(Screen.commentatorPosition!.LocalPosition.Y < 0);
        Answer(GUIScreen_Tutorials.State.PlayName, Screen.SureEditName);

        // The window is closed in between: it asks again, and nothing is broken.
        NextGame();
        Open();
        Answer(GUIScreen_Tutorials.State.ChoosingCostume, isFirst ? Screen.maleButton : Screen.femaleButton);
        Answer(GUIScreen_Tutorials.State.PlayName, Screen.SureEditName);
        Answer(GUIScreen_Tutorials.State.ChoosingEquipment, isFirst ? Screen.skisButton : Screen.snowboardButton);
        Answer(GUIScreen_Tutorials.State.ChoosingDifficulty, isFirst ? Screen.easyButton : Screen.hardButton);
        WaitFor<GUIScreen_Game>(8);
        // The restart in the middle of the questions must not count as a run.
        Assert.Equal(1, SaveGameManager.PlayGameCount);
        // Checked twice, in the first run and after a restart, to show that the answers were
        // saved.
        Check();
        Mission.Instance!.Abort();
        Seconds(1);
        NextGame();
        OpenGame();
        Check();

        void Check() => Assert.Equal((costume, face, name, name, board, difficulty),
            (ItemManager.Instance!.GetItemSet("costume")!.EquippedItem!.Name, SaveGameManager.LocalPlayerAvatar!.Name, SaveGameManager.LocalPlayerName,
                OnlineManager.Instance!.PlayerName,
                ItemManager.Instance.GetItemSet("equipment")!.EquippedItem!.Name, RankManager.Instance!.CurrentDifficulty));
    }

    /// <summary>The one that is spoken already is an answer, too.</summary>
    [Theory]
    [InlineData("German"), InlineData("English")]
    public void Whose_own_language_the_game_does_not_have_is_asked_for_another(string language)
    {
        // Has to be set before Open, so that the intro begins with the question of the language.
        Platform.LanguageCode = "pl";
        Open();
        Answer(GUIScreen_Tutorials.State.ChoosingLanguage, Array.Find(Screen.languageButtons, button => button.languageName == language));
        Answer(GUIScreen_Tutorials.State.ChoosingCostume, Screen.maleButton);
        Assert.True(LocManager.IsCurrentLanguage(language));
    }

    [Theory]
    [InlineData("Uwe", "Uwe")]
    [InlineData("...", "Ember")]
    [InlineData("abcdefghijklmnopqrstuvwxyzabcdefghijklmnopqrstuvwxyzabcdefgh", "abcdefghijklmnopqrstuvwx")]
    public void Whoever_types_has_burnt_his_name_without_pressing_anything_before(string typed, string name)
    {
        BeginToType(typed);
        Strike(Key.Return);
        for (var i = 0; i < 200 && Screen.CurrentState != GUIScreen_Tutorials.State.ChoosingEquipment; i++) Frames(1);
        Assert.Equal((GUIScreen_Tutorials.State.ChoosingEquipment, name), (Screen.CurrentState, SaveGameManager.LocalPlayerName));
    }

    /// <summary>An input method keeps the letters, and Space chooses the word.</summary>
    [Theory]
    [InlineData(Key.N, "李"), InlineData(Key.LeftControl, "李")]
    [InlineData(Key.None, "Ember")]
    public void Space_means_the_word_once_one_is_begun_and_else_the_tick(Key begun, string name)
    {
        BeginToType("");
        // The key is struck but no letter arrives, as when an input method keeps it; that alone
        // counts as a word begun.
        if (begun != Key.None) Strike(begun);
        Strike(Key.Space);
        // With a word begun, Space leaves the question open and the letter that follows becomes
        // the name. With none, Space has confirmed Ember, and the letter comes too late.
        Assert.Equal(begun == Key.None, Screen.CurrentState != GUIScreen_Tutorials.State.PlayName);
        Platform.Devices.typed.Add('李');
        Frames(1);
        Platform.Devices.typed.Clear();
        Strike(Key.Return);
        Assert.Equal(name, SaveGameManager.LocalPlayerName);
    }

    /// <summary>
    /// Wakes the first bed and types one letter each frame, clearing the list after it so that no
    /// letter counts twice. Nothing is confirmed.
    /// </summary>
    void BeginToType(string typed)
    {
        Open();
        Answer(GUIScreen_Tutorials.State.ChoosingCostume, Screen.maleButton);
        Seconds(0.5f);
        foreach (var letter in typed)
        {
            Platform.Devices.typed.Add(letter);
            Frames(1);
            Platform.Devices.typed.Clear();
        }
    }

    // What was typed until the window was closed, and what is burnt into the bed of whoever is woken at the next start.
    [Theory]
    [InlineData("Uw", "Uw")]
    [InlineData("", "Moss")]
    public void Whoever_closes_the_window_over_his_name_is_asked_anew_and_finds_it(string typed, string name)
    {
        BeginToType(typed);
        NextGame();
        Open();
        // The other bed is chosen this time: a typed name outlasts that, while without one the
        // default changes from Ember to Moss.
        Answer(GUIScreen_Tutorials.State.ChoosingCostume, Screen.femaleButton);
        Seconds(0.5f);
        Assert.Equal((GUIScreen_Tutorials.State.PlayName, name, name, name),
            (Screen.CurrentState, Screen.playerName!.nameInput!.Value, SaveGameManager.LocalPlayerName, OnlineManager.Instance!.PlayerName));
    }

    [Fact]
    public void Until_the_tick_the_other_one_can_still_be_woken()
    {
        Open();
        Answer(GUIScreen_Tutorials.State.ChoosingCostume, Screen.maleButton);
        Seconds(1);
        // Goes to the second bed and back to the first, so that name and costume have to follow in
        // both directions.
        foreach (var (bed, name, costume) in new[] { (Screen.femaleButton, "Moss", "Item_Costume_Poncho"), (Screen.maleButton, "Ember", "Item_Costume_Skier") })
        {
            // Neither bed lies over the tick.
            foreach (var button in new[] { Screen.SureEditName!, bed! })
            {
                var centre = GUIButton.GetCenter(button.Object);
                Assert.Same(button.Object, UiInput.Hit(new(centre.X, centre.Y)));
            }
            // The question for the name is open already and stays so: pressing a bed only swaps
            // who is awake.
            Answer(GUIScreen_Tutorials.State.PlayName, bed);
            Seconds(1);
            Assert.Equal((name, name, costume), (SaveGameManager.LocalPlayerName, Screen.playerName!.nameInput!.Value,
                ItemManager.Instance!.GetItemSet("costume")!.EquippedItem!.Name));
        }

        // Whoever rests the pointer there and presses a key means that he is done.
        UiInput.Selected = Screen.maleButton!.Object;
        Strike(Key.Space);
        Answer(GUIScreen_Tutorials.State.ChoosingEquipment, Screen.skisButton);
    }

    [Fact]
    public void Whoever_only_looks_at_his_name_is_shown_where_it_goes_on()
    {
        Open();
        Until(() => Screen.CurrentState == GUIScreen_Tutorials.State.ChoosingCostume);

        // The pointer stays where the bed was that he has clicked.
        var bed = GUIButton.GetCenter(Screen.femaleButton!.Object);
        Platform.Devices.mouse = new(bed.X, bed.Y);
        // A click made by hand, since the pointer has to stay on the bed afterwards and must not
        // keep the hand there.
        foreach (var isHeld in new[] { false, true, false })
        {
            Platform.Devices.leftButton = isHeld;
            Frames(3);
        }
        Seconds(3);
        var hand = Screen.maleButton!.Object.Parent!.FindBelow("Mitten")!;
        PointsAt(Screen.SureEditName!);

        // By keys he may go back to the beds, and then wakes whoever lies there.
        Strike(Key.Left);
        Seconds(0.5f);
        Assert.Same(Screen.maleButton.Object, UiInput.Selected);
        PointsAt(Screen.maleButton);

        void PointsAt(GUIButton button)
        {
            // From the middle of the touch area to the hand: at most half a unit aside and less
            // than 4 above. (0.3, 2) passes, (0.3, -1) does not.
            var way = hand.Position - button.Object.TransformPoint(new(button.Object.Get<TouchArea>()!.LocalRect.Centre, 0));
            Assert.True(hand.IsActive && MathF.Abs(way.X) < 0.5f && way.Y is > 0 and < 4, $"{button.Object.Name}: {hand.IsActive} {way}");
        }
    }

    [Fact]
    public void Whoever_has_ridden_before_finds_the_title_and_no_lessons()
    {
        Open();
        // On an empty save the lessons do come first, which shows that the saved count makes the
        // difference below.
        WaitFor<GUIScreen_Tutorials>(3);
        SaveGameManager.PlayGameCount = 3;
        SaveGameManager.Save();
        NextGame();
        Open();
        Frames(2);
        var intro = Assert.IsType<GUIScreen_Launcher>(GUIScreenManager.CurrentScreen);
        Assert.All([intro.logo, intro.logoOrvik], static logo => Assert.NotNull(logo!.Get<Picture>()!.texture));
        WaitFor<GUIScreen_Title>(3);
        Assert.Equal(OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_EAGLEDone, OrvikTutorialManager.Step);
    }
}
