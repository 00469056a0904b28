/*
 * Checks when the calendar of daily gifts opens by itself on the title screen, what its doors give
 * and how far its band reaches. The constructor ties the game's clock to m_day and opens the game;
 * a test then moves m_day and calls ComeHome to arrive at the title afresh, which is when the
 * calendar may come up. PressReturn does the player's part through the keyboard. The calendar does
 * not come up by itself until mission_run_count shows a run, so tests that wait for it set that
 * property first.
 */
namespace Vornhale.Content.Tests;

/// <summary>A door a day.</summary>
public sealed class CalendarTests : GameTest
{
    /// <summary>
    /// The clock's lambda reads this field whenever it is called, so assigning it moves the running
    /// game to another day.
    /// </summary>
    DateTime m_day = new(2030, 1, 30, 12, 0, 0);

    public CalendarTests()
    {
        Time.Clock = () => m_day;
        OpenGame();
    }

    static GUIPiece_NoviceAward Calendar => GUIPiece.Get<GUIPiece_NoviceAward>()!;

    static void ComeHome()
    {
        // The way leads through the loading screen because it is a new arrival at the title that
        // may open the calendar. The second after it leaves time for the calendar to be fully
        // shown before a test asks.
        GUIScreenManager.SetScreen<GUIScreen_TitleLoad>();
        Seconds(1);
        WaitFor<GUIScreen_Title>(4);
        Seconds(1);
    }

    void PressReturn()
    {
        // The key stays down for three frames so that the game notices it, and has to come up
        // again, or the next call would be no new press.
        Platform.Devices.keys[(int)Key.Return] = true;
        Frames(3);
        Platform.Devices.keys[(int)Key.Return] = false;
        Seconds(1.2f);
    }

    [Fact]
    public void Nothing_is_given_before_the_first_run_and_then_three_presses_open_the_first_door()
    {
        ComeHome();
        Assert.False(Calendar.IsShowing);
        SaveGameManager.SetProperty("mission_run_count", 1);
        ComeHome();
        Assert.True(Calendar.IsShown);
        for (var i = 0; i < 3; i++)
        {
            // Some dialog is on top before each of the three presses: the first opens the door,
            // the second the parcel behind it, and the third goes on to the bare title.
            Assert.NotNull(GUIScreenManager.TopDialog);
            PressReturn();
        }
        Seconds(1);
        Assert.Null(GUIScreenManager.TopDialog);
        Assert.Equal(100, SaveGameManager.Coins);
        Assert.Same(GUIPiece.Get<GUIPiece_CommonGoButton>()!.button!.Object, UiInput.Selected);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_has_just_unwrapped_what_a_ride_brought_finds_it_the_next_time_unless_he_has_looked_himself(bool hasLooked)
    {
        SaveGameManager.SetProperty("mission_run_count", 1);
        GUIPiece.Get<GUIPiece_Gift>()!.ShowGift(new SceneObject("coins").Add<Reward_Coins>(), "a", "");
        Seconds(1);
        PressReturn();
        PressReturn();
        // The first arrival after unwrapping something else belongs to that gift, so the calendar
        // is put off to the next one. Opening it by hand in between counts as having seen today's,
        // and then it does not come at all.
        ComeHome();
        Assert.False(Calendar.IsShowing);
        if (hasLooked)
        {
            Calendar.Show();
            Seconds(1);
            Calendar.OnBack();
            Seconds(1);
        }
        ComeHome();
        Assert.Equal(!hasLooked, Calendar.IsShown);
    }

    [Fact]
    public void Whoever_skips_days_or_closes_it_loses_nothing_and_after_the_tenth_it_stays_shut()
    {
        SaveGameManager.SetProperty("mission_run_count", 1);
        var awards = NoviceAwardManager.Instance!.noviceAwardDataList;
        // The step runs after taken has gone up. January 30 ends with 1 and February 2 with 4;
        // then three days are added, and the fifth door opens on February 5. Doors follow the
        // number taken and not the date, so the gap costs nothing.
        for (var taken = 0; taken < 10; m_day = m_day.AddDays(taken == 4 ? 3 : 1))
        {
            ComeHome();
            Assert.True(Calendar.IsShown);
            if (taken == 6 && m_day.Day % 2 == 0)
            {
                Calendar.OnBack();
                continue;
            }
            PressReturn();
            PressReturn();
            taken++;
            Assert.Equal(taken, awards.Count(award => award.Received));
            Assert.True(awards[taken - 1].Received);
            PressReturn();

            // Once a day.
            ComeHome();
            Assert.False(Calendar.IsShowing);
        }
        Assert.Equal((600, 30), (SaveGameManager.Coins, SaveGameManager.Tokens));
        Assert.True(ItemManager.Instance!.GetItem("Item_Scarf_Early")!.Unlocked);
        ComeHome();
        Assert.False(Calendar.IsShowing);
    }

    [Fact]
    public void It_opens_again_if_the_game_has_ended_before_anybody_closed_it_or_unwrapped_the_present()
    {
        SaveGameManager.SetProperty("mission_run_count", 1);
        ComeHome();
        Assert.True(Calendar.IsShown);
        ComeBack();
        Assert.True(Calendar.IsShowing);

        // Opens the door, but not the parcel behind it.
        Seconds(1);
        PressReturn();
        // The parcel is on the screen, but its coins are not his yet. A game that ends here has to
        // offer the calendar again.
        Assert.Equal((true, 0), (GUIPiece.Get<GUIPiece_Gift>()!.IsShowing, SaveGameManager.Coins));
        SaveGameManager.Save();
        ComeBack();
        Assert.True(Calendar.IsShowing);
        Calendar.OnBack();
        Seconds(1);
        SaveGameManager.Save();
        ComeBack();
        Assert.False(Calendar.IsShowing);

        void ComeBack()
        {
            NextGame();
            // The clock is set before the game opens, in the same order as in the constructor, so
            // that the new game starts on the test's day.
            Time.Clock = () => m_day;
            OpenGame();
            Seconds(1);
        }
    }

    [Fact]
    public void It_also_opens_for_whoever_comes_back_on_the_same_day_of_another_month()
    {
        SaveGameManager.SetProperty("mission_run_count", 1);
        ComeHome();
        Calendar.OnBack();
        Seconds(1);
        ComeHome();
        Assert.False(Calendar.IsShowing);
        // January 30 becomes March 30. The day number is the same, so comparing that alone would
        // keep the calendar shut.
        m_day = m_day.AddMonths(2);
        ComeHome();
        Assert.True(Calendar.IsShown);

        // Closed after midnight, it was yesterday's that he has seen.
        m_day = m_day.AddDays(1);
        Calendar.OnBack();
        Seconds(1);
        ComeHome();
        Assert.True(Calendar.IsShown);
    }

    [Theory]
    [InlineData(0, true, 1, 0)]
    [InlineData(5, false, 5, 0)]
    [InlineData(6, true, 5, 2)]
    [InlineData(10, false, 5, 5)]
    public void The_band_reaches_to_the_door_that_can_be_opened(int taken, bool isDue, int coveredAbove, int coveredBelow)
    {
        // The first rewards are handed out directly and the due flag is set by hand, so no days
        // have to pass. With six taken and the seventh due, the band covers five doors above and
        // two below.
        foreach (var award in NoviceAwardManager.Instance!.noviceAwardDataList.Take(taken)) award.noviceReward!.GiveToPlayer(award.TransactionId);
        SaveGameManager.CanAppendingReward = isDue;
        Calendar.Show();
        Assert.Equal((coveredAbove, coveredBelow), (Covered(0), Covered(1)));

        // A band over n doors is n - 1 gaps wide, less the offset at both ends. Adding the
        // offsets, dividing by wGap and adding 1 gives n back: four gaps make five doors. A row
        // without a band counts as 0.
        static int Covered(int row) => Calendar.parentTransform!.Children[row].Children.FirstOrDefault(child => child.Name == "Band")?.Get<Sprite>() is { } band
            ? (int)MathF.Round((band.width + 2 * Calendar.bandOffset.X) / Calendar.wGap) + 1 : 0;
    }
}
