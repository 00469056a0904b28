/*
 * Puts list rows on one sheet object above the game's canvas, with the screen manager's own object
 * switched off so that no page lies among them. Row loads an element, copies it to the sheet at a
 * given place and hands back the component that fills it. The first test does this in each
 * language, looks for unreadable text and clears the sheet before the next. The second keeps a
 * single row and sets it up repeatedly, to see that nothing of the earlier goal remains.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

/// <summary>Rows of lists, side by side as no page shows them: whatever they are given, in each language it can be read.</summary>
public sealed class RowTests : GameTest
{
    readonly SceneObject m_sheet;

    public RowTests()
    {
        OpenGame();
        // This has to follow OpenGame, since the manager's instance is used here without a check
        // for null.
        GUIScreenManager.Instance!.Object.SetActive(false);
        m_sheet = new SceneObject("Sheet") { Layer = Canvas.Layer };
    }

    T Row<T>(string path, float x, float y) where T : GUIElement_Base
    {
        var row = AssetStore.Load<SceneObject>("Elements/" + path)!.Copy(m_sheet);
        row.LocalPosition = new Vector3(x, y, 0);
        return row.Get<T>()!;
    }

    [Fact]
    public void Rows_can_be_read_in_every_language()
    {
        var mission = MissionManager.Instance!.mainMissions[0];
        var target = new SceneObject("Target").Add<MissionMedal>();
        (target.iconName, target.description, target.reward) = ("medal_3", "PUSH_MAP_DETAIL", target.Object.Add<Reward_Coins>());
        var tune = new SceneObject("Tune").Add<MusicTrack>();
        tune.displayName = "Yodel at Dawn";
        foreach (var language in Localisation.Languages)
        {
            LocManager.SetLanguage(language);
            mission.challenges[0].SetChalType(mission.Name);
            Row<GUIElement_HubChallenge>("Goal", -700, 550).Objective = mission.challenges[0];
            Row<GUIElement_HubChallenge>("Goal", -700, 400).Objective = mission.challenges[^1];
            Row<GUIElement_HubItemProgress>("Progress", -700, 200).Item = mission;
            Row<GUIElement_HubItemProgress>("Progress", -700, 0).Item = ItemManager.Instance!.GetItemSet("costume")!.itemsList[^1];
            Row<GUIElement_HubMissionObjective>("EventTarget", -700, -200).Setup(target);
            Row<GUIElement_UnlockMissionItem>("Unlocked", -700, -380).item = mission;
            // Whole-number division makes the second argument 2, 2 and 3 for the three places at x
            // = 200, 530 and 860.
            for (var i = 0; i < 3; i++) Row<GUIElement_CommonStar>("StarCount", 200 + i * 330, 280).Setup(i, 2 + i / 2);
            Row<GUIElement_HubMissionMusicTrack>("Tune", 600, -80).MusicTrack = tune;
            var score = Row<GUIElement_CommonLeaderboardEntry>("Score", 600, -400);
            score.Setup(1, new SaveGameLeaderboardEntry("", "", 12_888_888, Difficulty.Hard, ""), LeaderboardUnits.Point, "Wolkenschieberin", false);
            // The name's printed right end must stay left of the sprite's left edge, which is its
            // middle less half its width. A long name and an eight-digit score make the row tight.
            Assert.True(score.playerNameLabel!.Object.LocalPosition.X + score.playerNameLabel.PrintedSize.X
                < score.difficultySprite!.Object.LocalPosition.X - score.difficultySprite.width / 2);
            Seconds(1);
            // Without this an empty sheet would pass, as no text means no faults.
            Assert.True(All<Label>(includeInactive: false).Count(label => label.text.Length > 0) >= 10);
            Assert.Empty(Legible.Faults().Select(fault => $"{language}: {fault}"));
            // The next language puts its rows on the same places, so these must be gone by then.
            m_sheet.DestroyChildrenNow();
        }
    }

    [Fact]
    public void A_goal_after_a_ride_says_how_far_one_has_come_until_its_row_is_used_again()
    {
        LocManager.SetLanguage("German");
        var goals = MissionManager.Instance!.mainMissions.SelectMany(place => place.challenges).ToList();
        // A target of 1000 or more leaves 999 short of it and gives the description a number with
        // the German thousands point.
        var far = goals.First(goal => goal.Tally.Target >= 1000);
        SaveGameManager.SetChallengeValue(far.Name, 999);
        var row = Row<GUIElement_RankUpObjective>("Achieved", 0, 0);
        // Read before the first Setup, which makes the label narrower to leave room for the count.
        var width = row.descriptionLabel!.width;
        row.Setup(far);
        Assert.Equal($"999/{far.Tally.Target}", row.countLabel!.text);
        Assert.Contains("1.000", row.descriptionLabel.text);
        Assert.True(row.descriptionLabel.width < width - row.countLabel.PrintedSize.X);

        SaveGameManager.SetChallengeValue(far.Name, far.Tally.Target);
        // Three goals that show no count: one that has reached its target, one that does not add
        // up, and a medal, which is no challenge at all. The same row must give up its count and
        // get its full width back each time.
        foreach (var next in (IObjective[])[far, goals.First(goal => !goal.AddsUp), new SceneObject("Medal").Add<MissionMedal>()])
        {
            row.Setup(next);
            Assert.Equal(("", width), (row.countLabel.text, row.descriptionLabel.width));
        }
    }
}
