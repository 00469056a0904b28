/*
 * Checks the drinks that can be bought before a run, what they do in it and how long they last,
 * and the gift that offers itself at the title. No constructor opens the game here: a test calls
 * either OpenGame, for the settings as they are, or Start, which turns named switches on first.
 * Samovar is the dialog that sells the drinks and RunBonuses holds what has been bought until a
 * run takes it. Drink pays for one cup, and the local Ride functions wait for a run to begin.
 */
namespace Vornhale.Content.Tests;

/// <summary>What sleeps behind switches: extras before a run, and gifts that offer themselves.</summary>
public sealed class SamovarTests : GameTest
{
    static GUIPiece_OrvikVideo Samovar => GUIPiece.Get<GUIPiece_OrvikVideo>()!;

    /// <summary>The game with some of its switches on.</summary>
    void Start(params string[] switches)
    {
        // The settings are changed in a copy under the test's data folder, so the real package
        // stays as it is for other tests.
        var package = Path.Combine(Platform.DataPath, "package");
        Directory.CreateDirectory(Path.Combine(package, "Config"));
        foreach (var file in Directory.GetFiles(Path.Combine(Platform.PackagePath, "Config")))
            File.Copy(file, Path.Combine(package, "Config", Path.GetFileName(file)));
        var settings = Path.Combine(package, "Config", "services.json");
        var text = File.ReadAllText(settings);
        // The switch is turned on by replacing its exact text in the file. A name that is not
        // there as off changes nothing and raises no error.
        foreach (var name in switches) text = text.Replace($"\"{name}\": \"off\"", $"\"{name}\": \"on\"", StringComparison.Ordinal);
        File.WriteAllText(settings, text);
        // The new path has to be set before the game opens, since the game is to read its settings
        // from there.
        Platform.PackagePath = package;
        OpenGame();
    }

    /// <summary>Pays for the next cup, with a second click before he can have read what that one costs.</summary>
    static void Drink()
    {
        // The two clicks are 0.3 s apart and only one cup may be paid for. The coins that the
        // callers check would show a second purchase.
        Click(Samovar.m_AndroidGoinButton);
        Seconds(0.3f);
        Click(Samovar.m_AndroidGoinButton);
        Seconds(0.3f);
    }

    [Fact]
    public void Four_cups_cost_more_and_more_and_each_is_felt_in_the_run()
    {
        Start("LuckyViewSwitch");
        SaveGameManager.AddCoins(29);
        Press(GUIPiece.Get<GUIPiece_CommonGoButton>()!.button);
        Seconds(1);
        // The first cup costs 30, so with 29 coins the button is shown but disabled, and pressing
        // it only tells him that the coins are not enough.
        Assert.True(Samovar.IsShown && Samovar.m_AndroidGoinButton!.IsDisabled);
        Press(Samovar.m_AndroidGoinButton);
        Assert.Equal((29, Terms.Translate("COIN_NOT_ENOUGH")), (SaveGameManager.Coins, Samovar.m_AndroidCoinDescribe2!.text));

        // Back, and the title is as it was.
        Samovar.OnBack();
        Seconds(1);
        SaveGameManager.AddCoins(81);
        SaveGameManager.AddTokens(15);
        var before = SaveGameManager.GetItem("Item_Booster_SuperBlueBoost").Count;
        Press(GUIPiece.Get<GUIPiece_CommonGoButton>()!.button);
        Seconds(1);
        // 29 and 81 make 110 coins. The cups cost 30 and 80 coins, then 5 and 10 tokens, which
        // leaves 80, 0, 0 and 0 coins beside 15, 15, 10 and 0 tokens. The fifth try finds nothing
        // more to buy.
        foreach (var (coins, tokens) in new[] { (80, 15), (0, 15), (0, 10), (0, 0), (0, 0) })
        {
            Drink();
            Assert.Equal((coins, tokens), (SaveGameManager.Coins, SaveGameManager.Tokens));
        }
        Assert.Equal(Terms.Translate("BUFF_ALL"), Samovar.m_AndroidCoinDescribe2.text);
        Press(Samovar.m_GOButton);
        WaitFor<GUIScreen_Game>(9);
        MoveAFinger();
        var run = Mission.Instance!;
        // The run starts at the highest combo and with 1.2 times the score. The factor is a float,
        // so the tuples are compared through Near.
        Assert.Equal((StuntManager.Instance!.MaxCombo, 1.2f), (StuntManager.Instance.Combo, run.ratio_Score), new Near());
        var pending = run.PendingCoinCount;
        var rider = Player.Instance!;
        Pool.Spawn(AssetStore.Load<SceneObject>("Props/coin_thick")!, rider.Object.Position, rider.Object.Rotation)!.Get<Collectable>()!.Collect(rider);
        Assert.Equal((pending + 6, "+6"), (run.PendingCoinCount, GUIPiece.Get<GUIPiece_GameCoinCount>()!.addedCoinCountText!.text));
        Seconds(2);
        // The flame from the cup is either burning by now or still lies in stock as one more than
        // before; both are right at this moment.
        Assert.True(Item_Booster.Instance is not null || SaveGameManager.GetItem("Item_Booster_SuperBlueBoost").Count > before);

        // The flame has burnt, and no button offers it once more.
        Seconds(8);
        // Stock and button are back at the number from before the purchase, so the flame was used
        // up and was not added to his own.
        Assert.Equal((before, before), (SaveGameManager.GetItem("Item_Booster_SuperBlueBoost").Count, GUIPiece.Get<GUIPiece_GameProp>()!.OwnedCount));

        // They last for one run.
        run.Finish();
        Assert.Equal((1, 0), (RunBonuses.ScoreFactor, RunBonuses.MoreCoins));
        WaitFor<GUIScreen_GameOver>(9);
        // The bonuses are cleared as soon as the run finishes, yet the screen that follows still
        // has to name the doubling that applied.
        Assert.Contains("x2", GUIScreen.Get<GUIScreen_GameOver>()!.new_RewardCoin!.text, StringComparison.Ordinal);
    }

    [Fact]
    public void Whoever_can_pay_is_asked_once_a_day_before_he_sets_out_from_home()
    {
        OpenGame();
        var go = GUIPiece.Get<GUIPiece_CommonGoButton>()!.button;
        // Exactly the price of the first cup, so he counts as somebody who can pay. No switch is
        // turned on in this test.
        SaveGameManager.AddCoins(30);
        Press(go);
        Seconds(1);
        Assert.True(Samovar.IsShown);
        Samovar.OnBack();
        Seconds(1);
        Press(go);
        // The second press on the same day goes straight into the run, although the coins are
        // still there.
        WaitFor<GUIScreen_Game>(9);
        Assert.False(Samovar.IsShowing);
    }

    [Theory]
    [InlineData("Minute", 170, RunBonuses.Kind.Coin), InlineData("Dares", 90, RunBonuses.Kind.Coin, RunBonuses.Kind.Score)]
    public void Only_what_helps_in_a_ride_is_sold_before_it(string ride, int coinsLeft, params RunBonuses.Kind[] useful)
    {
        Start("LuckyViewSwitch");
        SaveGameManager.AddCoins(200);
        SaveGameManager.AddTokens(20);
        MissionManager.Instance!.CreateMissionInstance(AssetStore.Load<Mission>("Missions/Event_" + ride)!);
        Frames(2);
        Samovar.Show();
        Seconds(1);
        for (var i = 0; i < 4; i++) Drink();
        // Four tries buy only what is useful: 200 - 30 = 170 for one cup, and 200 - 30 - 80 = 90
        // for two. The tokens stay at 20, since the third and fourth cups are not on sale here.
        Assert.Equal((coinsLeft, 20, Terms.Translate("BUFF_ALL")), (SaveGameManager.Coins, SaveGameManager.Tokens, Samovar.m_AndroidCoinDescribe2!.text));
        var kinds = Enum.GetValues<RunBonuses.Kind>();
        // buffs is indexed by the number of the kind, so the cups on show can be compared with the
        // useful kinds in enum order.
        Assert.Equal(useful, kinds.Where(kind => Samovar.buffs[(int)kind].cup!.IsActive));
        Assert.Equal(useful, kinds.Where(RunBonuses.Works));
    }

    [Fact]
    public void A_drink_waits_over_night_for_the_next_run_and_no_other_one_has_any_however_it_begins()
    {
        OpenGame();
        WantNoOtherPlace();
        SaveGameManager.AddCoins(30);
        var go = GUIPiece.Get<GUIPiece_CommonGoButton>()!.button;
        Press(go);
        Seconds(1);
        Click(Samovar.m_AndroidGoinButton!);
        Samovar.OnBack();
        NextGame();
        OpenGame();

        // Each is still there, and the next one costs what it did.
        Samovar.Show();
        Assert.Equal((1, "80"), (Samovar.buffs.Count(buff => buff.effect!.ActiveSelf), Samovar.m_AndroidGoinLabel!.text));
        // The remaining kinds are switched on without paying, so that the next run has something
        // to show for each one that Ride looks at.
        foreach (var kind in Enum.GetValues<RunBonuses.Kind>()) RunBonuses.Set(kind, true);
        Samovar.Hide();
        Seconds(1);

        // So are they when the window is closed before the rider has come.
        Mission.Instance!.Begin();
        WaitFor<GUIScreen_GameLoad>(2);
        NextGame();
        OpenGame();
        Mission.Instance!.Begin();
        // The run that was broken off while loading has used nothing up, so score, coins and combo
        // are still raised in this one.
        Assert.Equal((true, 2, true), Ride());

        // What is bought in a pause is for the next run, even if this one goes on first.
        Mission.Instance.Pause();
        WaitFor<GUIScreen_GamePause>(2);
        RunBonuses.Set(RunBonuses.Kind.Max, true);
        Mission.Instance.Resume();
        Seconds(1);
        // Take is still true after Resume, so the running game has left the drink alone. Asking
        // also uses it up, which is why the restarted run below has none.
        Assert.True(RunBonuses.Take(RunBonuses.Kind.Max));

        Mission.Instance.Pause();
        WaitFor<GUIScreen_GamePause>(2);
        Seconds(1);
        Press(GUIScreen.Get<GUIScreen_GamePause>()!.restartButton);
        Seconds(1);
        Assert.EndsWith(Terms.Translate("ORVIK_TIP_BACK_RESTART_DRINK"), GUIPiece.Get<GUIPiece_Tip>()!.desLabel!.text, StringComparison.Ordinal);
        Press(GUIPiece.Get<GUIPiece_Tip>()!.SureButton);
        // A restart is a new run. The drinks went with the first one, as the warning in the tip
        // says, so the values are the plain ones.
        Assert.Equal((false, 1, false), Ride());

        Mission.Instance.Finish();
        WaitFor<GUIScreen_GameOver>(9);
        Seconds(1);
        Press(GUIScreen.Get<GUIScreen_GameOver>()!.submitButton);
        Seconds(1);
        Press(GUIScreen.Get<GUIScreen_GameOver>()!.restartButton);
        Assert.Equal((false, 1, false), Ride());

        static (bool HasMorePoints, int Coins, bool BeginsHigh) Ride()
        {
            Seconds(1);
            WaitFor<GUIScreen_Game>(9);
            return (Mission.Instance!.ratio_Score > 1.1f, Mission.Instance.CoinFactor, StuntManager.Instance!.Combo == StuntManager.Instance.MaxCombo);
        }
    }

    [Fact]
    public void From_game_over_results_and_pause_it_comes_first_and_gives_way_again()
    {
        Start("LuckyViewSwitch");
        WantNoOtherPlace();
        Mission.Instance!.Begin();
        WaitFor<GUIScreen_Game>(9);
        MoveAFinger();
        Seconds(2);
        Mission.Instance.Finish();
        WaitFor<GUIScreen_GameOver>(9);
        Seconds(1);
        var over = GUIScreen.Get<GUIScreen_GameOver>()!;
        Press(over.submitButton);
        Seconds(1);
        Press(over.restartButton);
        Seconds(1);
        // The buttons of the screen beneath give way while the drinks are offered. OnBack has to
        // bring them back, or he could not leave that screen.
        Assert.True(Samovar.IsShown && over.restartButtonTransition is { IsShowing: false });
        Samovar.OnBack();
        Seconds(1);
        Assert.True(over.restartButtonTransition.IsShown && over.homeButtonTransition!.IsShown && over.leaderboardTransition!.IsShown);
        Press(over.restartButton);
        Ride();

        Mission.Instance.Pause();
        WaitFor<GUIScreen_GamePause>(2);
        Seconds(1);
        Press(GUIScreen.Get<GUIScreen_GamePause>()!.restartButton);
        Seconds(1);
        // In a pause the warning comes first, and only after it is confirmed do the drinks follow.
        Press(GUIPiece.Get<GUIPiece_Tip>()!.SureButton);
        Ride();

        // An event is paid for before it begins, however one sets out.
        SaveGameManager.SetChallengeValue(Mission.Instance.challenges[0].Name, 1_000_000);
        // The mission is made to cost one token. Three tokens leave 2 at the end, which shows that
        // it is paid for once although the way leads through results and drinks.
        Mission.Instance.tokensToPlay = 1;
        SaveGameManager.AddTokens(3);
        Mission.Instance.Finish();
        WaitFor<GUIScreen_GameOver>(9);
        Seconds(1);
        Press(over.submitButton);
        Seconds(1);
        Press(over.nextButton);
        SeeResults();
        Press(GUIScreen.Get<GUIScreen_Rank>()!.restartButton);
        Ride();
        Assert.Equal(2, SaveGameManager.Tokens);

        void Ride()
        {
            Seconds(1);
            // Each way of setting out has to stop at the drinks. Pressing on without buying then
            // leads into the run.
            Assert.True(Samovar.IsShown);
            Press(Samovar.m_GOButton);
            Seconds(1);
            WaitFor<GUIScreen_Game>(9);
            Seconds(1);
        }
    }

    sealed class Near : IEqualityComparer<(int, float)>
    {
        public bool Equals((int, float) a, (int, float) b) => a.Item1 == b.Item1 && MathF.Abs(a.Item2 - b.Item2) < 0.001f;

        /// <summary>
        /// Only the whole number goes into the hash. Two floats that count as equal here could have
        /// different hashes, and equal pairs must not.
        /// </summary>
        public int GetHashCode((int, float) pair) => pair.Item1;
    }

    [Fact]
    public void With_its_switch_on_the_title_offers_a_gift_and_none_when_all_are_taken()
    {
        Start("PushGiftAtTheTitleSwitch");
        Seconds(1);
        var offer = GUIPiece.Get<GUIPiece_GiftPack>()!;
        Assert.True(offer.IsShown);
        offer.OnBack();
        // The gifts are taken without their dialogs, so that the next arrival at the title has
        // nothing left to offer.
        foreach (var gift in GiftManager.Instance.GetCurrentGiftSet()) gift.OnPurchase("");

        // What money is for need not be explained here.
        TutorialManager.Instance!.GetPageSetsToShow().ForEach(TutorialManager.Instance.MarkPageSetViewed);
        GUIScreenManager.SetScreen<GUIScreen_TitleLoad>();
        Seconds(1);
        WaitFor<GUIScreen_Title>(4);
        Seconds(1);
        Assert.False(offer.IsShowing);
    }
}
