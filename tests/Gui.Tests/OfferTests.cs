/*
 * Puts made-up items up for sale and checks two offers: what is charged, when they show
 * themselves, and how the model takes being dragged. Each test calls Sell first, so that there is
 * an ItemManager with goods, then builds the offer with Piece and calls Show. Purchases and gifts
 * end up in SaveGameManager, where the results are read.
 */
namespace Vornhale.Gui.Tests;

/// <summary>Offers that nobody opens yet, with goods made up for them.</summary>
public sealed class OfferTests : GameTest
{
    static Item Thing(string name, int coins = 0, int tokens = 0)
    {
        var item = SceneObject.NewTemplate(name).Add<Item_Plain>();
        item.ownValueData = new ShopValueData { Name = name, CoinCost = coins, TokenCost = tokens, Buff = 1 };
        return item;
    }

    static void Sell(params Item[] items)
    {
        var manager = new SceneObject("ItemManager").Add<ItemManager>();
        manager.itemSets = [new ItemSet { name = "scarf", itemsList = [.. items] }];
        // The first item is the one on offer, so the list must not be empty.
        manager.pushItem = items[0];
    }

    static T Piece<T>(Action<T> fill) where T : GUIPiece, new()
    {
        var template = SceneObject.NewTemplate(typeof(T).Name);
        // Filled before the copy is made, so that the piece has its fields when it starts.
        fill(template.Add<T>());
        var piece = template.Copy().Get<T>()!;
        Frames(1);
        return piece;
    }

    /// <summary>
    /// The expected prices fit four fifths of the cost with the fraction dropped: 1001 gives 800.8
    /// and so 800, 13 gives 10.4 and so 10.
    /// </summary>
    [Theory]
    [InlineData(1001, 0, 800)]
    [InlineData(1000, 0, 800)]
    [InlineData(0, 13, 10)]
    public void What_is_written_is_what_is_taken(int coins, int tokens, int price)
    {
        Sell(Thing("cap", coins, tokens));
        SaveGameManager.AddCoins(2000);
        SaveGameManager.AddTokens(20);
        var offer = Piece<GUIPiece_PushShopItem>(piece => piece.buyPriceLabel = new SceneObject("price", piece.Object).Add<Label>());
        offer.Show();
        Assert.Equal(price.ToString(), offer.buyPriceLabel!.text);
        offer.BuyItem();
        // The second call must neither charge again nor add a second cap.
        offer.BuyItem();
        // Only one purse is charged in each row, so adding both differences gives the price for
        // coins and tokens alike.
        Assert.Equal(price, 2000 - SaveGameManager.Coins + 20 - SaveGameManager.Tokens);
        Assert.Equal((1, false), (SaveGameManager.GetItem("cap").Count, offer.IsShowing));
    }

    [Fact]
    public void A_thing_that_is_spun_long_enough_gets_dizzy_for_a_while()
    {
        Sell(Thing("cap", 100));
        var offer = Piece<GUIPiece_PushShopItem>(static _ => { });
        offer.Show();
        for (var i = 0; i < 60; i++)
        {
            offer.OnModelDragged(new(40, 0));
            Frames(1);
        }
        Assert.True(offer.IsDizzy);
        Seconds(12);
        Assert.False(offer.IsDizzy);
    }

    [Fact]
    public void Whoever_owns_all_four_is_not_asked()
    {
        Item[] items = [Thing("a", 10), Thing("b", 10), Thing("c", 10), Thing("d", 10)];
        Sell(items);
        var offer = Piece<GUIPiece_PushGift>(piece => piece.items = items);
        offer.Show();
        Assert.True(offer.IsShowing);
        offer.OnBack();
        Seconds(1);
        foreach (var item in items) SaveGameManager.AddRewardItem(item.Name, 1);
        offer.Show();
        Assert.False(offer.IsShowing);
    }
}
