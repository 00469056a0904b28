namespace Vornhale.Gui;

// Players who have learnt everything on the first course find a purse of tokens when they next come into the cabin.
public sealed partial class GUIScreen_Hub
{
    const string LessonsReward = "tutorial_reward";

    static bool HasEarnedLessonsReward =>
        OrvikTutorialManager.Step >= OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_EAGLEDone
        && !SaveGameManager.TutorialReward && !SaveGameManager.HasTransaction(LessonsReward);

    void RewardLessons()
    {
        if (m_isTransitioningFromTitle || IsTransitioning || !HasEarnedLessonsReward || GUIPiece.Get<GUIPiece_Gift>() is not { } gifts) return;
        var reward = Object.Add<Reward_Tokens>();
        reward.tokens = GameConst.RewardCount.TutorialReward;
        SaveGameManager.TutorialReward = true;
        gifts.Give(reward, LessonsReward, GUIUtils.GetTermTranslation("GIFT_OF_LESSONS"));
        gifts.ShowNext();
    }
}
