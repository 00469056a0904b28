/*
 * Joins its conditions with a short-circuiting "or", reading ranks, stars, items, coins,
 * challenges and missions afresh at each call of IsMet. If nothing is set, the result is false.
 */
namespace Vornhale.Game;

/// <summary>When explanations are due, or can be skipped. One of these conditions is enough; those that are not set are ignored.</summary>
public sealed class TutorialCondition
{
    public bool alwaysShow;
    /// <summary>
    /// 0 or less switches a check off. Reaching the number is enough, so rank 5 meets a minRank of
    /// 5; without its manager, the comparison is false.
    /// </summary>
    public int minRank = -1, minStarCount = -1;
    /// <summary>
    /// Boosters count as owned while at least one is left, other items once unlocked. Coins equal
    /// to the price are enough to buy.
    /// </summary>
    public List<Item> equippedItems = [], ownedItems = [], canBuyItems = [];
    public List<Challenge> completedChallenges = [];
    /// <summary>
    /// A mission counts if one of its starting mounts both requires stars and is finalised.
    /// </summary>
    public List<Mission> missionStartingMounts = [];

    public bool IsMet() =>
        alwaysShow
        || (minRank > 0 && RankManager.Instance?.CurrentRank >= minRank)
        || (minStarCount > 0 && ChallengeManager.Instance?.TotalCurrentStars >= minStarCount)
        || equippedItems.Exists(static item => ItemManager.Instance?.GetItemSet(item)?.EquippedItem == item)
        || ownedItems.Exists(static item => item is Item_Booster ? item.Count > 0 : item.Unlocked)
        || canBuyItems.Exists(static item => item.CoinCost <= SaveGameManager.Coins)
        || completedChallenges.Exists(static challenge => challenge.IsFinalised)
        || missionStartingMounts.Exists(static mission => mission.startingMounts.Exists(static mount => mount is { requiredStars: > 0, IsFinalised: true }));
}
