namespace Vornhale.Content;

/// <summary>The moment after a run in which all of the place's goals were reached, without the run.</summary>
static class ResultScene
{
    [Asset("Scenes/Results")]
    static SceneObject Build() => Make.Template("Results").With<ResultBench>();

    sealed class ResultBench : Component
    {
        bool m_isShown;

        protected override void OnCreated() => AssetStore.Load<SceneObject>("Scenes/Start")!.Copy(Object);

        protected override void OnFrame()
        {
            if (m_isShown || GUIScreenManager.IsBlocked || GUIScreenManager.CurrentScreen is not GUIScreen_Title { IsTransitioning: false }) return;
            m_isShown = true;
            foreach (var goal in Mission.Instance!.challenges)
            {
                SaveGameManager.SetChallengeValue(goal.Name, 1_000_000);
                goal.IsFinalised = false;
            }
            RankManager.Instance!.Load();
            GUIScreen_Rank.Show();
        }
    }
}
