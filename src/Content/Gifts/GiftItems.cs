namespace Vornhale.Content;

/// <summary>Who sends parcels, and what is in them. The parcel of a place comes with that place.</summary>
static class GiftItems
{
    [Asset("ItemSets/gift", Order = 11)]
    static ItemSet Set() => new() { name = "gift", canEquipItems = false, itemsList = AssetStore.LoadAll<Item>("Items/gift/") };

    /// <summary>What comes by post, from Sunday to Saturday.</summary>
    static readonly ShopValueItem[][] s_post =
    [
        [new("coin", 80), new("token", 2), new("Item_Booster_Magnet", 1)],
        [new("coin", 40), new("token", 5), new("Item_Booster_PocketRocket", 1)],
        [new("coin", 50), new("token", 4), new("Item_Booster_SuperBlueBoost", 1)],
        [new("coin", 100), new("token", 1), new("Item_Booster_Magnet", 1)],
        [new("coin", 60), new("token", 3), new("Item_Booster_PocketRocket", 1)],
        [new("coin", 40), new("token", 4), new("Item_Booster_SuperBlueBoost", 1)],
        [new("coin", 50), new("token", 2), new("Item_Booster_Magnet", 1)],
    ];

    /// <summary>
    /// Comes again every day, unlike the other parcels. What is in it depends on the day on which the game was started. It must not change while the game is
    /// open, or the parcel would show one thing and give another.
    /// </summary>
    [Asset("Items/gift/daily", Order = 1)]
    static SceneObject Daily() => Gift(Item_Product_Gift.Daily, s_post[(int)Time.Clock().DayOfWeek]).But(item =>
    {
        var gift = (Item_Product)item;
        (gift.BuyMultiTimes, gift.IsShowCountDown) = (true, true);
    });

    [Asset("Items/gift/newbie", Order = 2)]
    static SceneObject Newbie() => Gift(Item_Product_Gift.Newbie, [], [new("Item_Scarf_Gran", 1)]);

    [Asset("Items/gift/fossil", Order = 3)]
    static SceneObject Fossil() => Gift("Item_Gift_Fossil", [new("token", 5), new("Item_Booster_PocketRocket", 2)], place: nameof(FossilValley));

    [Asset("Items/gift/storm", Order = 4)]
    static SceneObject Storm() => Gift("Item_Gift_Storm", [new("token", 5), new("Item_Booster_Magnet", 2)], place: nameof(StormCanyon));

    [Asset("Items/gift/halloween", Order = 5)]
    static SceneObject Halloween() => Gift("Item_Collection_Halloween", [new("token", 5), new("Item_Booster_SuperBlueBoost", 2)], place: nameof(BeastMountain));

    [Asset("Items/gift/xmas", Order = 6)]
    static SceneObject Xmas() => Gift("Item_Collection_Xmas", [new("token", 5), new("Item_Booster_PocketRocket", 2)], place: nameof(NorthPole));

    [Asset("Items/gift/moon", Order = 7)]
    static SceneObject Moon() => Gift("Item_Collection_Moon",
        [new("token", 5), new("Item_Booster_SuperBlueBoost", 1), new("Item_Booster_PocketRocket", 1), new("Item_Booster_Magnet", 1)],
            place: nameof(Content.Moon));

    /// <param name="name">Name of the gift, and of its picture.</param>
    /// <param name="items">What is in the parcel.</param>
    /// <param name="worn">Clothes in the parcel, all worn by one figure.</param>
    /// <param name="place">
    /// The place that it comes with. The gift loads its place, and never the other way round, as recipes that wait for each other wait for ever.
    /// </param>
    static SceneObject Gift(string name, ShopValueItem[] items, ShopValueItem[]? worn = null, string? place = null) => Make.Template(name)
        .With<Item_Product_Gift>(gift =>
    {
        (gift.isBuyAble, gift.IsReceiveFree, gift.iconName, gift.EventId) = (false, true, "icon_giftbag_LuxuryGiftBag", name);
        gift.TextureName = gift.BuyTextureName = name;
        gift.orignalText = name.ToUpperInvariant() + "_FROM";

        // A price of -1 means that the words of whoever sent the parcel are shown in place of a price.
        gift.ownValueData = new ShopValueData { Name = name, OrgPrice = -1, Buff = 1, Rewards = Goods.ToRewards(items, worn) };
        if (place is not null) gift.requirements.item = AssetStore.Load<Mission>("Missions/Main_" + place);
    });
}
