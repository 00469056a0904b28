/*
 * Measures text with the game's own labels instead of counting letters: the labels come from
 * copied assets, are given a text and then asked how many lines it fills and how high it prints.
 * One test puts goals and remarks through this in the languages of Localisation, the other looks
 * at where one goal is broken in two. The language is shared static state, so it has to be set
 * before a text is read.
 */
namespace Vornhale.Content.Tests;

/// <summary>What is written has room where it stands, in every language.</summary>
public sealed class TextTests : GameTest
{
    [Fact]
    public void Goals_fit_on_their_strip_and_remarks_into_two_rows()
    {
        var places = AssetStore.Load<MissionManager>("Managers/MissionManager")!.mainMissions;
        var goals = places.Concat(AssetStore.LoadAll<Item>("Items/")).SelectMany(item => item.challenges).ToList();
        // With few or no goals loaded the loops below would find no faults, and the test would
        // pass for nothing.
        Assert.True(goals.Count > 84);
        var strip = AssetStore.Load<SceneObject>("Elements/GameGoal")!.Copy().Get<GUIElement_GameChallenge>()!.descriptionLabel!;
        var bubble = AssetStore.Load<SceneObject>("Pieces/Commentator")!.Copy().Get<GUIPiece_Commentator>()!.messageText!;
        // A line that several sources share is measured once per language, because DistinctBy
        // compares the terms and not their translations.
        var remarks = AssetStore.Load<CommentManager>("Managers/CommentManager")!.commonComments.Concat(places.Concat(AssetStore.LoadAll<Item>("Items/"))
            .SelectMany(item => item.comments)).SelectMany(remark => remark.messageChains).SelectMany(chain => chain.messages)
            .Concat(goals.SelectMany(goal => goal.tipMessages.messages.Concat(goal.completionMessages)))
            .Concat(AssetStore.Load<TutorialManager>("Managers/TutorialManager")!.pageSets.SelectMany(set => set.pages)
                .SelectMany(page => page.commentMessages))
            .Concat(AssetStore.Load<GUIScreen_HubMainMissions>("Screens/HubMainMissions")!.introComments).DistinctBy(line => line.text).ToList();
        var faults = new List<string>();
        foreach (var language in Localisation.Languages)
        {
            Localisation.Language = language;
            strip.text = "X";
            // The height of one line at full size. If it is 40, two lines printed 44 high come to
            // 22 each, or 0.55, and are a fault; at 50 they come to 0.625 and pass.
            var full = strip.PrintedSize.Y;
            foreach (var goal in goals)
            {
                strip.text = goal.Description;

                // Smaller than that nobody reads it in passing.
                if (strip.PrintedSize.Y / strip.LineCount < 0.6f * full || strip.LineCount > 2)
                    faults.Add($"{strip.LineCount} × {strip.PrintedSize.Y / strip.LineCount / full:0.00} {strip.text}");
            }
            foreach (var line in remarks)
            {
                bubble.text = GUIUtils.GetTermTranslation(line.text);
                if (bubble.LineCount > 2) faults.Add($"{bubble.LineCount} {bubble.text}");
            }
        }
        // Faults are gathered over all languages first, so that one failed run names them
        // together.
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void A_goal_of_two_lines_leaves_no_word_alone()
    {
        var goal = AssetStore.Load<MissionManager>("Managers/MissionManager")!.mainMissions.SelectMany(place => place.challenges)
            .First(goal => goal.Name == "Challenge_Ski60");
        var strip = AssetStore.Load<SceneObject>("Elements/GameGoal")!.Copy().Get<GUIElement_GameChallenge>()!;
        var row = AssetStore.Load<SceneObject>("Elements/Goal")!.Copy().Get<GUIElement_HubChallenge>()!;

        // The strip was used before, in a list that had made its letters smaller.
        strip.descriptionLabel!.size *= 0.7f;
        (strip.Challenge, row.Objective) = (goal, goal);
        foreach (var label in (ReadOnlySpan<Label>)[strip.descriptionLabel, row.descriptionLabel!])
        {
            // Splitting at the line break means that the break must be in the text itself; lines
            // that the label wraps on its own would count as one here.
            var lines = label.text.Split('\n');
            Assert.Equal(2, lines.Length);
            // Lines of 20 and 15 letters differ by 5 and pass, while 22 and 9 differ by 13 and
            // fail.
            Assert.InRange(lines[0].Length - lines[1].Length, -6, 6);
        }
    }
}
