namespace Vornhale.Content;

/// <summary>Scenes that show gifts without anybody having to earn them.</summary>
static class GiftScenes
{
    /// <summary>
    /// One parcel after another: coins, something to wear, a booster, a mount, a higher combo, tokens, and something without a figure of its own.
    /// </summary>
    [Asset("Scenes/Parcels")]
    static SceneObject Parcels() => FromTitle.Scene("Parcels", () =>
    {
        var gifts = GUIPiece.Get<GUIPiece_Gift>()!;
        var o = new SceneObject("gifts");
        gifts.ShowGift(New<Reward_Coins>(_ => { }), "", GUIUtils.GetTermTranslation("GIFT_OF_RANK", 5));
        gifts.ShowGift(New<Reward_Item>(gift => gift.Item = ItemManager.Instance!.GetItem("Item_Scarf_Gran")), "", "");
        gifts.ShowGift(New<Reward_Booster>(gift => (gift.boosterItem, gift.boosterCount) =
            ((Item_Booster)ItemManager.Instance!.GetItem("Item_Booster_PocketRocket")!, 3)), "", "");
        gifts.ShowGift(MissionManager.Instance!.mainMissions[0].startingMounts[^1], "", "");
        gifts.ShowGift(RankManager.Instance!.rankDescriptors[1].rewards.OfType<Reward_MaxCombo>().First(), "", "");
        gifts.ShowGift(New<Reward_Tokens>(_ => { }), "", "");
        gifts.ShowGift(New<Reward_Key>(_ => { }), "", "");

        T New<T>(Action<T> tune) where T : Reward, new()
        {
            var reward = o.Add<T>();
            tune(reward);
            return reward;
        }
    });

    /// <summary>The calendar on a newcomer's third day.</summary>
    [Asset("Scenes/Calendar")]
    static SceneObject Third() => FromTitle.Scene("Calendar", () =>
    {
        foreach (var award in NoviceAwardManager.Instance!.noviceAwardDataList.Take(2)) award.noviceReward!.GiveToPlayer(award.TransactionId);

        // The title has closed to make room for these gifts. They are not shown here, so it has to be opened again.
        GUIScreen.Get<GUIScreen_Title>()!.OpenAgain();
        SaveGameManager.CanAppendingReward = true;
        GUIPiece.Get<GUIPiece_NoviceAward>()!.Show();
    });

    /// <summary>The dialog in which players can pay for extras before a run.</summary>
    [Asset("Scenes/Samovar")]
    static SceneObject Extras() => FromTitle.Scene("Samovar", () =>
    {
        SaveGameManager.AddCoins(200);
        SaveGameManager.AddTokens(9);
        GUIPiece.Get<GUIPiece_OrvikVideo>()!.Show();
    });

    /// <summary>Coming home from the very first run.</summary>
    [Asset("Scenes/Homecoming")]
    static SceneObject Home() => FromTitle.Scene("Homecoming", () =>
    {
        SaveGameManager.SetProperty("mission_run_count", 1);
        GUIScreenManager.SetScreen<GUIScreen_TitleLoad>();
    });

    /// <summary>Everybody has sent something, and the parcel from Gran has been opened already.</summary>
    [Asset("Scenes/GiftList")]
    static SceneObject List() => FromTitle.Scene("GiftList", () =>
    {
        SaveGameManager.SetProperty("mission_run_count", 1);
        foreach (var place in MissionManager.Instance!.mainMissions)
            if (!place.Unlocked) SaveGameManager.AddRewardItem(place.Name, 1);
        SaveGameManager.AddGiftItemBought(Item_Product_Gift.Newbie);
        GUIPiece.Get<GUIPiece_GiftList>()!.Show();
    });
}
