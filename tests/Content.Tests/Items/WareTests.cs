/*
 * Buys packs until the shop refuses and puts wares on the stage, to check yields, pictures and
 * texts. The constructor sets up save data, assets, bundles and items in that order and loads the
 * items at the end. Purses are filled before buying, and a ware's figure is looked at while its
 * preview bundles are referenced.
 */
namespace Vornhale.Content.Tests;

/// <summary>What is sold for what it brings.</summary>
public sealed class WareTests : GameTest
{
    public WareTests()
    {
        Make<SaveGameManager>();
        Make<AssetManager>();
        AssetStore.Load<SceneObject>("Managers/BundleManager")!.Copy();
        AssetStore.Load<SceneObject>("Managers/ItemManager")!.Copy();
        ItemManager.Instance!.Load(false);
    }

    [Theory]
    [InlineData("Item_Product_CoinPack1", "_coin_pack", 0, 25)]
    [InlineData("Item_Product_TokenPack1", "_token_pack", 800, 0)]
    public void A_pack_brings_what_it_says(string name, string icon, int coins, int tokens)
    {
        var pack = ItemManager.Instance!.GetItem("product", name)!;
        SaveGameManager.AddCoins(coins);
        SaveGameManager.AddTokens(tokens);
        // What is left over counts as well: 25 tokens have to end as 400 coins and 5 tokens, and
        // 800 coins as no coins and 5 tokens.
        while (pack.Buy()) { }
        Assert.Equal((coins == 0 ? 400 : 0, 5), (SaveGameManager.Coins, SaveGameManager.Tokens));

        // Lists know packs by their icons, and have another name for them.
        Assert.Contains(icon, pack.IconName);
        Assert.True(Localisation.TryGet(pack.DisplayName + "_AND", out _));
    }

    [Fact]
    public void Each_ware_stands_on_the_stage_as_itself_and_can_be_read_about()
    {
        var model = AssetStore.Load<Model>("Models/ware")!;
        var seen = new HashSet<ModelMesh>();
        foreach (var item in ItemManager.Instance!.GetItemSet("product")!.itemsList.Concat(ItemManager.Instance.GetItemSet("challenge_star")!.itemsList))
        {
            BundleManager.AddReference(item.PreviewBundles, "stage");
            // Add returns false for a figure already seen, so two wares that share one fail here.
            Assert.True(model.mesh is { } figure && seen.Add(figure) && SpriteAtlas.Has(item.IconName), item.Name);
            BundleManager.RemoveReference(item.PreviewBundles, "stage");
            foreach (var term in new[] { item.DisplayName, item.FlavourText })
            {
                Localisation.Language = Localisation.Languages[^1];
                Assert.True(Localisation.TryGet(term, out var last), term);
                Localisation.Language = Localisation.Languages[0];
                Assert.NotEqual(last, Terms.Translate(term));
            }
        }
        // Once the last reference is given back, the stage has to be empty.
        Assert.Null(model.mesh);
    }
}
