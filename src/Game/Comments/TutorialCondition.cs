namespace Vornhale.Game;

/// <summary>When a page of explanations falls due. What is not set does not count.</summary>
public sealed class TutorialCondition
{
    public bool alwaysShow;
    public int minRank = -1, minStarCount = -1;
    public List<Item> equippedItems = [], ownedItems = [], canBuyItems = [];
    public List<Challenge> completedChallenges = [];
    public List<Mission> missionStartingMounts = [];

    public bool IsMet() => false;
}
