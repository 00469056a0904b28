namespace Vornhale.Content;

/// <summary>The moment after a run in which all of the place's goals were reached, without the run.</summary>
static class ResultScene
{
    [Asset("Scenes/Results")]
    static SceneObject Build() => FromTitle.Scene("Results", () =>
    {
        foreach (var goal in Mission.Instance!.challenges)
        {
            SaveGameManager.SetChallengeValue(goal.Name, 1_000_000);
            goal.IsFinalised = false;
        }
        RankManager.Instance!.Load();
        GUIScreen_Rank.Show();
    });
}
