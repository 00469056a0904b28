/*
 * Covers how items are owned, chosen, made live and used up, and how their data is read from
 * tables. The constructor sets up a save and one set of hats for each test: cap and scarf, which
 * are free, and the crown, which has to be earned. Tests change the save or the set and then call
 * Load again, which is how a choice is read back.
 */
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class ItemTests : GameTest
{
    sealed class Booster : Item_Booster
    {
        /// <summary>
        /// The count is static because Use works on a template and the live booster is another
        /// object. It outlives the test, so the constructor sets it back to zero.
        /// </summary>
        public static int s_made;

        public override float CurrentProgress => 1;

        protected override void OnCreated()
        {
            base.OnCreated();
            s_made++;
        }
    }

    static T Template<T>(string name, Action<T>? set = null) where T : Component, new()
    {
        var item = SceneObject.NewTemplate(name).Add<T>();
        set?.Invoke(item);
        return item;
    }

    readonly ItemSet m_hats = new() { name = "hats" };

    public ItemTests()
    {
        Make<SaveGameManager>();
        m_hats.itemsList = [Template<Item_Costume>("cap"), Template<Item_Costume>("crown", c => c.isBuyAble = false), Template<Item_Costume>("scarf")];
        Make<ItemManager>().itemSets = [m_hats];
        Booster.s_made = 0;
    }

    [Fact]
    public void An_item_is_unlocked_when_it_is_owned_or_free()
    {
        var crown = ItemManager.Instance!.GetItem("crown")!;
        Assert.True(ItemManager.Instance.GetItem("cap")!.Unlocked && !crown.Unlocked);
        SaveGameManager.AddRewardItem("crown", 1);
        Assert.True(crown.Unlocked);
        // Ownership is not enough: the crown is still in the save, but an item meant for another
        // build is not available.
        crown.requirements.targetBuild = Item.TargetBuild.Free;
        Assert.False(crown.IsAvailable);
    }

    [Fact]
    public void The_chosen_item_lasts_and_a_lost_one_gives_way()
    {
        ItemManager.Instance!.Load(false);
        Assert.Equal("cap", m_hats.EquippedItem!.Name);
        ItemManager.Instance.EquipItem(m_hats.itemsList[2]);
        // An index outside the set must leave the choice alone, as the scarf found after reloading
        // shows.
        m_hats.EquipItem(99);
        ItemManager.Instance.Load(false);
        Assert.Equal("scarf", m_hats.EquippedItem.Name);
        // The scarf is the last of three, so the next one wraps round to the cap.
        Assert.True(m_hats.EquipNextItem());
        Assert.Equal("cap", m_hats.EquippedItem.Name);

        // The crown is written as the choice without being owned, so loading has to fall back to
        // the first hat.
        SaveGameManager.SetProfileString(m_hats.EquippedKey, "crown");
        ItemManager.Instance.Load(false);
        Assert.Equal("cap", m_hats.EquippedItem.Name);
    }

    [Fact]
    public void A_live_copy_exists_while_somebody_needs_it()
    {
        var equipped = new List<string?>();
        ItemManager.ItemEquipped += item => equipped.Add(item?.Name);
        ItemManager.Instance!.Load(false);
        // Loading picks the cap, but with no reference to the set nothing is made and nobody is
        // told. Adding the reference is what announces it.
        Assert.Empty(equipped);
        m_hats.AddReference("location");
        m_hats.EquipItem("scarf");
        Assert.Equal(["cap", "scarf"], equipped);
        Frames(1);
        // One child after two hats means that the cap's copy was removed when the scarf took its
        // place.
        Assert.Equal(1, ItemManager.Instance.Object.ChildCount);
        m_hats.RemoveReference("location");
        Frames(1);
        Assert.Equal(0, ItemManager.Instance.Object.ChildCount);
        // An index of -1 takes the hat off, and listeners get null in place of an item.
        m_hats.EquipItem(-1);
        Assert.Null(equipped[^1]);
    }

    [Fact]
    public void A_booster_is_used_up_once()
    {
        var booster = Template<Booster>("boost");
        booster.Use();
        // Neither making the template nor using a booster that nobody owns brings a live one into
        // being.
        Assert.Equal(0, Booster.s_made);
        SaveGameManager.AddRewardItem("boost", 1);
        booster.Use();
        booster.Use();
        Assert.Equal((1, 0), (Booster.s_made, booster.CurrentCount));
        // The count is already 0 here, so a free use must not depend on it.
        booster.FreeUse();
        Assert.Equal(2, Booster.s_made);
    }

    [Fact]
    public void Prices_and_rewards_come_from_a_quoted_table()
    {
        // The first line is a heading and the second names the columns. Line ends are mixed on
        // purpose, and doubled quotes inside a quoted cell stand for single ones.
        var table = new ExcelDataManager("heading\r\nKEY,TYPE,COIN_AND,REWARDS_AND,QUALITY_AND,BUFF\r\n" +
            "Item_Gift_Fresh,gift,many,\"{\"\"items\"\":[{\"\"itemid\"\":\"\"coin\"\",\"\"count\"\":500}]}\",5,1.5\n" +
            "Item_Costume_Fox,costume,70,,3,1\nItem_X,nothing,1,,1,1");
        var shop = new ShopValueManager(table);
        // Item_X has a type that belongs to neither list, and Single would fail if it had slipped
        // into one.
        ShopValueData[] rows = [Assert.Single(shop.giftList), Assert.Single(shop.costumeList)];
        Assert.Equal(("many", "0", "0"), (table.GetCellInfo("Item_Gift_Fresh", "COIN_AND"), table.GetCellInfo("Item_Gift_Fresh", "SORT_AND"),
            table.GetCellInfo("Item_Y", "COIN_AND")));
        // The raw cell says many, but as a price it reads as 0. A quality of 5 likewise gives
        // None, while 3 is Purple.
        Assert.Equal((0, "{\"items\":[{\"itemid\":\"coin\",\"count\":500}]}", Item.EQuality.None, 1.5f),
            (rows[0].CoinCost, rows[0].Rewards, rows[0].Quality, rows[0].Buff));
        Assert.Equal((70, Item.EQuality.Purple), (rows[1].CoinCost, rows[1].Quality));
    }

    [Fact]
    public void A_table_of_the_player_comes_back()
    {
        // The writer has to be disposed before the reader opens the same name, hence the block.
        using (var writer = new CSVWriter("photos.csv", "name", "size", "tags"))
        {
            writer.WriteString("a, b");
            writer.WriteFloat(2.5f);
            writer.WriteStringArray(["x", "y"]);
            writer.EndRow();
        }
        var reader = new CSVReader("photos.csv");
        Assert.True(reader.NextRow());
        // A comma in a text is written as a space, so one followed by a space comes back as two.
        Assert.Equal(("a  b", 2.5f), (reader.ReadString(), reader.ReadFloat()));
        Assert.Equal(["x", "y"], reader.ReadStringArray());
        // Reading past the last cell gives 0, or the default that was passed in. A missing table
        // below acts like an empty one.
        Assert.Equal((0, Difficulty.Hard), (reader.ReadInt(), reader.ReadEnum(Difficulty.Hard)));
        Assert.False(reader.NextRow() || new CSVReader("none.csv").NextRow());
    }
}
