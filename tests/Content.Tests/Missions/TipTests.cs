/*
 * Checks when the commentator explains a goal and when he remarks on what the rider wears. The
 * first test copies goal templates ride after ride and reads the time set for their tips; the
 * other two open the FrostPeaks ride and compare the commentator's label with the translated term.
 */
namespace Vornhale.Content.Tests;

/// <summary>What the goat knows about goals, and about clothes.</summary>
public sealed class TipTests : GameTest
{
    [Fact]
    public void Each_goal_is_explained_in_its_first_ride_and_every_fourth_after_it_one_after_the_other()
    {
        OpenGame();
        var goals = Mission.Instance!.challenges.FindAll(goal => goal.tipMessages.displayAfterTime > 0)[..3];
        for (var ride = 0; ride < 9; ride++)
        {
            // The copies get a positive time on rides 0, 4 and 8 and none on the six others. On
            // ride 0 the times must also rise strictly, since sorting them and dropping equal ones
            // has to leave the list as it was.
            var run = new SceneObject("run");
            var times = goals.ConvertAll(goal => goal.Object.Copy(run).Get<Challenge>()!.tipMessages.displayAfterTime);
            Assert.Equal(ride % 4 == 0 ? 3 : 0, times.Count(time => time > 0));
            if (ride == 0) Assert.Equal(times.Order().Distinct(), times);
            run.Destroy();
            Frames(1);
        }
    }

    [Fact]
    public void Who_gets_nowhere_with_a_goal_is_told_how_it_is_done()
    {
        OpenRide("Main_FrostPeaks");
        var goal = Mission.Instance!.challenges.Find(goal => goal.tipMessages is { displayAfterTime: > 0, playerCategories: [], lastContactMaterial: null })!
            .Object.Copy().Get<Challenge>()!;
        goal.Load();

        // Usually the goat waits for nearly a minute.
        goal.Object.SetActive(false);
        // The time is shortened while the goal is switched off, so that its activation already
        // meets the 1.
        goal.tipMessages.displayAfterTime = 1;
        goal.Object.SetActive(true);
        var (tip, said) = (Terms.Translate(goal.tipMessages.messages[0].text), GUIPiece.Get<GUIPiece_Commentator>()!.messageText!);
        for (var i = 0; i < 600 && said.text != tip; i++) Frames(1);
        Assert.Equal(tip, said.text);
    }

    [Fact]
    public void Who_burns_as_a_snowman_hears_about_it()
    {
        OpenRide("Main_FrostPeaks");
        ItemManager.Instance!.EquipItem(AssetStore.Load<Item>("Items/costume/snowman")!);
        Tell<Player>(nameof(Player.Burned), Player.Instance);
        Assert.Equal(Terms.Translate("GOAT_ITEM_COSTUME_SNOWMAN"), GUIPiece.Get<GUIPiece_Commentator>()!.messageText!.text);
    }
}
