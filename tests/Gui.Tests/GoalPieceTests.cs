/*
 * Plays runs frame by frame and checks when the pieces shown during a game announce challenges and
 * scores, when they keep quiet, and when they let the coin counter show. The constructor sets up a
 * canvas, saved data, a mission and a screen manager, in that order, and Add hangs pieces below
 * the manager. Tests run a few frames so the pieces settle, hand them goals or scores, and then
 * move progress on by hand. BlockAutoShow on the coin counter tells whether the challenge list is
 * holding it back.
 */
namespace Vornhale.Gui.Tests;

/// <summary>What is announced during a run, and when.</summary>
public sealed class GoalPieceTests : GameTest
{
    /// <summary>
    /// A challenge of 100 metres whose progress a test sets directly, with nothing to load or save.
    /// </summary>
    sealed class Way : Challenge
    {
        public float metres, best;

        public override float CompletionRatio => metres / 100;

        /// <summary>
        /// The run under way counts too, so the best rises along with metres once it is passed.
        /// </summary>
        public override float BestCompletionRatio => MathF.Max(best, metres) / 100;

        public override bool IsComplete => metres >= 100;

        protected override void OnComplete() { }

        protected override void OnLoad() { }

        protected override void OnSave() { }
    }

    readonly GUIScreenManager m_screens;

    public GoalPieceTests()
    {
        Canvas.MakeCamera(new SceneObject("Canvas"));
        Make<SaveGameManager>();
        TestMission.Begin();
        m_screens = Make<GUIScreenManager>();
    }

    T Add<T>() where T : Component, new() => new SceneObject(typeof(T).Name, m_screens.Object).Add<T>();

    [Fact]
    public void Metres_are_news_at_every_quarter_and_free_the_coins_in_between()
    {
        SaveGameManager.SetProperty("mission_run_count", 1);
        var coins = Add<GUIPiece_GameCoinCount>();
        var list = Add<GUIPiece_GameChallengeList>();
        Frames(2);
        var goal = Make<Way>();
        goal.hideRepeatProgress = true;
        list.SetChallenges([goal], autoShow: false);
        list.ShowForGame();
        var (showings, wasShowing, hidden) = (0, false, 0);
        // 0.1 metres a frame make 250 frames, over four seconds, from one quarter to the next. The
        // showings are at 25, 50, 75 and 100 metres; the run goes on to 110 so that the last is
        // seen.
        for (; goal.metres < 110; goal.metres += 0.1f)
        {
            Frames(1);
            // Only the change from hidden to showing counts, not the frames for which it stays.
            if (list.IsShowingProgress && !wasShowing) showings++;
            // Counts the frames in which the coins are free, which must be more than 400 of about
            // 1100.
            if (!coins.BlockAutoShow) hidden++;
            wasShowing = list.IsShowingProgress;
        }
        Assert.Equal(4, showings);
        Assert.True(hidden > 400);
    }

    [Fact]
    public void A_jump_lower_than_the_best_one_is_no_news_and_neither_is_its_landing()
    {
        SaveGameManager.SetProperty("mission_run_count", 1);
        var list = Add<GUIPiece_GameChallengeList>();
        Frames(2);
        // The best stands at 60, so a jump to 59 passes 25 and 50 metres without news, while one
        // to 80 goes beyond it.
        var goal = Make<Way>();
        (goal.hideRepeatProgress, goal.best) = (true, 60);
        list.SetChallenges([goal], autoShow: false);
        list.ShowForGame();
        Jump(59);
        Assert.False(list.IsShowingProgress);
        Jump(80);
        Assert.True(list.IsShowingProgress);

        void Jump(int height)
        {
            // Up and down by a metre a frame: with height 59, t runs from -59 to 59 and metres
            // from 0 to 59 and back to 0.
            for (var t = -height; t <= height; t++)
            {
                goal.metres = height - Math.Abs(t);
                Frames(1);
            }
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_has_nothing_to_do_is_told_so_once_and_sees_his_coins_again(bool isInterrupted)
    {
        var coins = Add<GUIPiece_GameCoinCount>();
        var list = Add<GUIPiece_GameChallengeList>();
        Frames(2);
        // An empty list still shows something and holds the coins back. They must be freed both
        // when it ends by itself and when it is hidden early.
        list.SetChallenges([], autoShow: true);
        list.ShowForGame();
        Frames(2);
        Assert.True(coins.BlockAutoShow);
        if (isInterrupted) list.Hide();
        else Seconds(4.5f);
        Assert.False(coins.BlockAutoShow);
    }

    [Fact]
    public void A_score_is_announced_as_it_comes_near_and_ticked_off_once_it_is_beaten()
    {
        var piece = Add<GUIPiece_GameNotification>();
        Frames(1);
        // A point a frame is 60 a second. The low score is under 17 seconds away from the start,
        // while the high one is still about 27 minutes off at the end.
        TargetScore low = new() { Score = 1000 }, high = new() { Score = 100000 };
        piece.SetTargetScores([low, high]);
        piece.ShowForGame();
        var announced = 0;
        for (var score = 0; score < 1200; score++)
        {
            piece.SetScore(score);
            Frames(1);
            // Keeps the score of the first announcement only.
            if (piece.IsShowingTargetScore && announced == 0) announced = score;
        }

        // 60 points a second: at most 40 seconds ahead, and not before there is a pace to go by.
        Assert.InRange(announced, 100, 400);
        Assert.Equal((true, false), (low.IsBeaten, high.IsBeaten));
        Seconds(4);
        Assert.False(piece.IsShowingTargetScore);
    }

    /// <summary>
    /// At 1000 points a second the target is still 177 seconds away at the end. Hiding and showing
    /// must not spoil the pace: 12,000 points taken as won within two frames would make it seem
    /// near.
    /// </summary>
    [Fact]
    public void After_a_photo_no_score_is_announced_that_is_still_far_away()
    {
        var piece = Add<GUIPiece_GameNotification>();
        Frames(1);
        piece.SetTargetScores([new() { Score = 200_000 }]);
        piece.ShowForGame();
        for (var second = 0; second < 24; second++)
        {
            if (second == 12)
            {
                piece.Hide();
                Frames(1);
                piece.Show();
                Frames(1);
            }
            piece.SetScore(1000 * second);
            Seconds(1);
            Assert.False(piece.IsShowingTargetScore);
        }
    }

    /// <summary>
    /// Three boosters are in store. Two clicks take one, since the second comes while the first is
    /// still at work; with a caught player they take none.
    /// </summary>
    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 3)]
    public void Of_two_clicks_on_a_booster_one_counts_until_it_has_ended_and_none_once_he_is_caught(bool isCaught, int left)
    {
        Player.Instance = isCaught ? Make<Player_Dead>() : Make<Player>();
        var template = SceneObject.NewTemplate("Item_Booster_Test").Add<Help>();
        // Only the second booster is ever added to the store, so the first has no stock to show.
        Mission.Instance!.startingBoosters = [SceneObject.NewTemplate("Item_Booster_None").Add<Help>(), template];
        SaveGameManager.AddRewardItem(template.Name, 3);
        var element = SceneObject.NewTemplate("element").Add<GUIElement_GameBooster>();
        element.button = new SceneObject("button", element.Object).Add<GUIButton>();
        element.keySign = new SceneObject("key", element.Object);
        var bar = Add<GUIPiece_GameProp>();
        bar.boosterList = new SceneObject("list", bar.Object).Add<GUIElementList>();
        bar.boosterList.elementPrefab = element;
        Frames(2);
        bar.ReSetTargetUesd();
        bar.Show();

        // Of the first there is none: the second takes its place.
        var (none, some) = (bar.boosterList.GetElementAt<GUIElement_GameBooster>(0)!, bar.boosterList.GetElementAt<GUIElement_GameBooster>(1)!);
        // The default position is the origin, the place the first entry would have had.
        Assert.Equal((false, true, default), (none.Object.IsActive, some.Object.IsActive, some.Object.LocalPosition));
        Assert.Equal((false, true), (none.keySign!.ActiveSelf, some.keySign!.ActiveSelf));
        var button = some.button!;
        for (var i = 0; i < 2; i++)
        {
            // Frames between the clicks let the first take effect before the second arrives.
            Click(button);
            Frames(2);
        }
        Assert.Equal(left, template.CurrentCount);
    }

    /// <summary>Too late to set out with it; the bar's buttons work at any time.</summary>
    sealed class Help : Item_Booster
    {
        public override bool CanUse => false;

        public override float CurrentProgress => 1;
    }
}
