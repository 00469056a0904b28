/*
 * Buys items against a small price table and checks purse, ownership and the save on disk. The
 * constructor writes the table into a package folder, opens the shop and saves 400 coins and 25
 * tokens, and the amounts in the tests are reckoned from there. The items are templates held in
 * fields, so the same ones can be listed again when a test starts the next game and calls OpenShop
 * once more. Saved reads the written save on its own, apart from the running managers.
 */
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

/// <summary>Money and things change hands whole, once, and only for what is sold.</summary>
public sealed class ShopTests : GameTest
{
    /// <summary>
    /// Four quotes enclose the text because the torn row has three in a row. That row is a whole
    /// table cell whose contents break off, so the table can still be read and the reward alone is
    /// broken.
    /// </summary>
    const string Prices = """"
        Prices
        KEY,TYPE,COIN_AND,TOKEN_AND,REWARDS_AND,STAR_AND,UNLOCK_STAR_AND,GIFTORG_AND
        Item_Costume_Fox,costume,300,0,,0,60,0
        Item_Costume_Owl,costume,300,0,,5,0,0
        Item_Scarf_Fox,scarf,200,0,,0,0,0
        Item_Collection_Fox,collection,400,0,"{""items"":[{""itemid"":""Item_Costume_Fox"",""count"":1},{""itemid"":""Item_Scarf_Fox"",""count"":1}]}",0,0,500
        Item_Collection_Torn,collection,10,0,"{""items"":[{""itemid""",0,0,0
        Item_Collection_Lost,collection,10,0,"{""items"":[{""itemid"":""Item_Costume_Nobody"",""count"":1}]}",0,0,0
        Item_Product_CoinPack1,pack,0,10,"{""items"":[{""itemid"":""coin"",""count"":100},{""itemid"":""token"",""count"":1}]}",0,0,0
        Item_ChallengeStar_1,challengestar,0,25,,0,0,0
        """";

    /// <summary>
    /// Being complete is kept in the saved value alone, so a test can find it again in the written
    /// save.
    /// </summary>
    sealed class Goal : Challenge
    {
        public override float CompletionRatio => 0;
        public override float BestCompletionRatio => 0;
        public override bool IsComplete => SavedValue > 0;
        protected override void OnComplete() => SavedValue = 1;
        protected override void OnLoad() { }
        protected override void OnSave() { }
    }

    /// <summary>
    /// Field initialisers run before the constructor, so these templates exist before the price
    /// table is written.
    /// </summary>
    readonly Item m_fox = Template<Item_Costume>("Item_Costume_Fox"), m_owl = Template<Item_Costume>("Item_Costume_Owl"),
        m_scarf = Template<Item_Plain>("Item_Scarf_Fox");
    readonly Item m_suit = Template<Item_Collection>("Item_Collection_Fox"), m_pack = Template<Item_CoinPack>("Item_Product_CoinPack1");
    readonly Item_ChallengeStar m_star = Template<Item_ChallengeStar>("Item_ChallengeStar_1");

    static T Template<T>(string name) where T : Component, new() => SceneObject.NewTemplate(name).Add<T>();

    public ShopTests()
    {
        Platform.PackagePath = Path.Combine(Platform.DataPath, "package");
        Directory.CreateDirectory(Path.Combine(Platform.PackagePath, "Config"));
        // The prices must be on disk before OpenShop, which loads the items.
        File.WriteAllText(Path.Combine(Platform.PackagePath, "Config", "shopvalue.txt"), Prices);
        OpenShop();
        SaveGameManager.AddCoins(400);
        SaveGameManager.AddTokens(25);
        // Saving here gives the purchases a known earlier state on disk, which the test of the
        // backup counts on.
        SaveGameManager.Save();
    }

    void OpenShop()
    {
        Make<SaveGameManager>();
        Make<ItemManager>().itemSets =
        [
            new() { name = "costume", itemsList = [Template<Item_Costume>("Item_Costume_Plain"), m_fox, m_owl], onlyLoadIfReferenced = true },
            new() { name = "scarf", itemsList = [Template<Item_Plain>("Item_Scarf_Plain"), m_scarf] },
            new() { name = "collection", itemsList = [m_suit], canEquipItems = false },
        ];
        ItemManager.Instance!.Load(false);
    }

    /// <summary>
    /// Loads the bytes into a fresh SaveGame, so the answer is what was written and not what the
    /// manager holds in memory.
    /// </summary>
    static T Saved<T>(string file, Func<SaveGame, T> ask)
    {
        var save = new SaveGame();
        Assert.True(save.Load(DataFolder.Read(file)!));
        return ask(save);
    }

    static (int Coins, int Tokens) Purse => (SaveGameManager.Coins, SaveGameManager.Tokens);

    [Fact]
    public void A_suit_is_paid_once_and_comes_whole()
    {
        // The values are worked out from left to right: the discount is read before the purchase.
        // The suit costs 400 where its parts cost 300 + 200, and takes the whole purse.
        Assert.Equal((true, true, 1), (m_suit.IsDiscounted, m_suit.Buy(), m_fox.collections.Length));

        // Reduced things stand first in the shop, and this one is sold no more.
        Assert.False(m_suit.IsDiscounted);
        Assert.False(m_suit.Buy() || m_fox.Buy());
        Assert.Equal(((0, 25), 1, 1), (Purse, m_fox.Count, m_scarf.Count));

        Assert.True(ItemManager.Instance!.IsItemEquipped(m_fox) && ItemManager.Instance.IsItemEquipped(m_scarf));

        // Each file ever written had the money or the thing, the one before the last as well.
        Assert.Equal((0, 1), Saved("default.savegame", save => (save.Coins, save.GetItem(m_fox.Name).Count)));
        // Either state is whole. What must not turn up is (400, 1), a gift, or (0, 0), money lost.
        Assert.Contains(Saved("default.savegame.bak", save => (save.Coins, save.GetItem(m_fox.Name).Count)), new[] { (400, 0), (0, 1) });
        NextGame();
        // The managers are made anew over the same templates, so what is unlocked now has come
        // from the disk.
        OpenShop();
        Assert.Equal(((0, 25), true, true), (Purse, m_suit.Unlocked, m_scarf.Unlocked));
    }

    [Fact]
    public void Who_has_all_the_parts_is_not_sold_the_whole()
    {
        SaveGameManager.AddRewardItem(m_scarf.Name, 1);
        // With the scarf owned, the suit costs the 300 of the fox costume that is missing, not its
        // own 400.
        Assert.Equal((Item.SaleState.ForSale, m_fox.Price), (m_suit.Sale, m_suit.Price));
        Assert.True(m_fox.Buy());
        // The extra coins rule out an empty purse as the reason for the refusal.
        SaveGameManager.AddCoins(1000);
        Assert.Equal((false, Item.SaleState.NotForSale), (m_suit.Buy(), m_suit.Sale));
    }

    [Fact]
    public void A_pack_can_be_bought_as_long_as_the_money_lasts()
    {
        Assert.True(m_pack.Buy() && m_pack.Buy());
        // Each pack takes 10 tokens and gives back 1 with 100 coins: 25, 16, 7. The third would
        // need 10.
        Assert.Equal((600, 7), Purse);
        Assert.False(m_pack.Buy());
        // Sale does not look at the money: the pack stays for sale, and IsAffordable alone tells
        // that 7 is too little.
        Assert.Equal(((600, 7), Item.SaleState.ForSale, false), (Purse, m_pack.Sale, m_pack.IsAffordable));
    }

    [Fact]
    public void A_reward_with_an_id_is_given_once()
    {
        // OnPurchase hands out the contents without taking the price, so tokens rise from 25 to
        // 26. The second call with the same id changes nothing.
        m_pack.OnPurchase("advert 7");
        m_pack.OnPurchase("advert 7");
        Assert.Equal(((500, 26), true), (Purse, SaveGameManager.HasTransaction("advert 7")));
    }

    [Fact]
    public void A_star_is_sold_only_for_a_goal_that_is_still_open()
    {
        // Without a goal to complete there is nothing to sell, though the 25 tokens would be
        // enough.
        Assert.False(m_star.Buy());
        var goal = Make<Goal>();
        m_star.Challenge = goal;
        Assert.True(m_star.Buy());
        // New tokens make sure that the completed goal is what stops the second sale. They are not
        // saved, so the save on disk still shows 0.
        SaveGameManager.AddTokens(100);
        Assert.False(m_star.Buy());
        Assert.Equal(((400, 100), true), (Purse, goal.IsComplete));

        // The goal and its price lie in one file.
        Assert.Equal((0, 1), Saved("default.savegame", save => (save.Tokens, save.GetChallengeValue(goal.Name))));
    }

    [Fact]
    public void Each_thing_that_is_missing_is_told()
    {
        Assert.Equal(Item.SaleState.NeedsStars, m_owl.Sale);
        m_fox.requirements.rank = 2;
        Assert.Equal(Item.SaleState.NeedsRank, m_fox.Sale);
        // Each condition is put back before the next is set, so that one reason at a time can be
        // the answer.
        m_fox.requirements.rank = 0;
        m_fox.requirements.item = m_scarf;
        Assert.Equal((Item.SaleState.NeedsItem, false, 400), (m_fox.Sale, m_fox.Buy(), SaveGameManager.Coins));
        SaveGameManager.AddRewardItem(m_scarf.Name, 1);
        // The fox costume may be bought without stars. Its 60 matter for getting it free, and here
        // none have been earned.
        Assert.Equal((Item.SaleState.ForSale, false), (m_fox.Sale, m_fox.IsFreeWithStars || m_fox.TakeForStars()));
        m_fox.isBuyAble = false;
        Assert.Equal(Item.SaleState.NotForSale, m_fox.Sale);
    }

    [Fact]
    public void More_stars_than_it_asks_for_replace_the_price()
    {
        var goal = Make<Goal>();
        // The costume asks for 60, so 61 is one more than needed. The stars count once the goal is
        // final, belongs to an item and CountStars has run.
        goal.rewardStars = 61;
        goal.IsFinalised = true;
        m_scarf.challenges.Add(goal);
        Make<ChallengeManager>().CountStars();
        // The argument acts as the earlier number of stars: coming from 0 the costume is newly
        // free, coming from 61 it was so already.
        Assert.Equal((true, false), (m_fox.HasComeWithStars(0), m_fox.HasComeWithStars(61)));
        Assert.True(m_fox.TakeForStars());
        Assert.False(m_fox.TakeForStars());
        Assert.Equal((400, 1), (SaveGameManager.Coins, m_fox.Count));
    }

    [Theory]
    [InlineData("Item_Collection_Torn")]
    [InlineData("Item_Collection_Lost")]
    public void What_cannot_be_given_is_not_sold(string name)
    {
        // The price is 10 and the purse holds 400, so the contents must be the reason for the
        // refusal: one is cut short, the other names an unknown item.
        var suit = Template<Item_Collection>(name);
        Assert.Equal((Item.SaleState.NotForSale, false, 400), (suit.Sale, suit.Buy(), SaveGameManager.Coins));
    }
}
