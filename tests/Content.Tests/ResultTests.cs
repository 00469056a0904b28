/*
 * Follows the stars that goals earn, from the end of a run through the rank ceremony and on to the
 * next run or the title. The constructor registers the game's content and opens the start scene,
 * which has to happen in that order. Reach then stands in for real play by writing goal values
 * into the save, and the tests press the real buttons and wait for the screens that follow.
 */
using static Vornhale.Content.Tests.Road;

namespace Vornhale.Content.Tests;

/// <summary>What becomes of goals after a run.</summary>
public sealed class ResultTests : GameTest
{
    public ResultTests()
    {
        AssetStore.Register(System.Reflection.Assembly.Load("Vornhale.Content"));
        Start();
    }

    void Start()
    {
        AssetStore.Load<SceneObject>("Scenes/Start")!.Copy();
        WaitFor<GUIScreen_Title>(2);
    }

    static GUIScreen_Rank Results => GUIScreen.Get<GUIScreen_Rank>()!;

    static void Reach(int goals)
    {
        // Only goals worth one star are taken, so the number of goals is also the number of stars.
        foreach (var goal in Mission.Instance!.challenges.Where(goal => goal.RewardStars == 1).Take(goals)) SaveGameManager.SetChallengeValue(goal.Name, 1_000_000);
    }

    [Fact]
    public void Stars_fill_the_rank_and_the_way_leads_on_into_the_next_run()
    {
        // Read before the run, because the current rank is a different one after the ceremony.
        var needed = RankManager.Instance!.CurrentRankDescriptor!.starsToComplete;
        Go();
        LetYourselfBeCaught();
        WaitFor<GUIScreen_GameDead>(1);
        WaitFor<GUIScreen_GameOver>(9);
        Reach(needed);
        Seconds(0.5f);
        Press(GUIScreen.Get<GUIScreen_GameOver>()!.submitButton);
        Seconds(0.6f);
        Press(GUIScreen.Get<GUIScreen_GameOver>()!.nextButton);
        WaitFor<GUIScreen_Rank>(2);
        // The pattern also holds while the transition is null, so this waits for up to 60 seconds
        // until the button is shown.
        for (var i = 0; i < 60 * 60 && Results.restartButtonTransition is not { IsShown: true }; i++) Frames(1);
        // Exactly enough stars were earned, so the new rank starts with none left over.
        Assert.Equal((2, 0, "2"), (RankManager.Instance.CurrentRank, RankManager.Instance.StarsForCurrentRank, Results.rankNumberLabel!.text));
        Assert.Equal(needed, ChallengeManager.Instance!.TotalCurrentStars);
        Press(Results.restartButton);
        WaitFor<GUIScreen_Game>(9);
    }

    [Fact]
    public void Who_leaves_a_run_is_told_first_what_he_achieved()
    {
        Go();
        Reach(1);
        Mission.Instance!.Restart();
        // The restart must lead to the ceremony first, as one star has not been shown yet.
        WaitFor<GUIScreen_Rank>(2);
        for (var i = 0; i < 60 * 20 && Results.restartButtonTransition is not { IsShown: true }; i++) Frames(1);
        Assert.Equal(1, RankManager.Instance!.StarsForCurrentRank);
        Press(Results.restartButton);
        WaitFor<GUIScreen_Game>(9);

        // Nothing waits any more.
        Mission.Instance.Abort();
        WaitFor<GUIScreen_Title>(9);
    }

    [Fact]
    public void A_window_closed_during_the_ceremony_takes_no_star_back_and_gives_none_twice()
    {
        Reach(2);
        GUIScreen_Rank.Show();
        Seconds(2.4f);
        // Stopped halfway: of two goals, one is finalised and one still waits.
        Assert.Single(ChallengeManager.Instance!.GetAllUnfinalisedObjectives());
        NextGame();
        AssetStore.Load<SceneObject>("Scenes/Start")!.Copy();
        // Nobody calls Show this time. The waiting goal has to bring up the screen by itself.
        WaitFor<GUIScreen_Rank>(4);
        Seconds(8);
        // A star lost would leave 1, and one given twice would make 3.
        Assert.Equal((2, 0), (RankManager.Instance!.StarsForCurrentRank, ChallengeManager.Instance!.GetAllUnfinalisedObjectives().Count));
        Press(Results.homeButton);
        WaitFor<GUIScreen_Title>(4);
    }
}
