namespace Vornhale.Content;

/// <summary>
/// What the player can own. Most sets take their items from a folder, such as "Items/costume/...". In a set that can be worn, the first item is worn from the
/// start, so it has a lower <see cref="AssetAttribute.Order"/> than the others.
/// </summary>
static class ItemTemplates
{
    [Asset("Managers/ItemManager")]
    static SceneObject Manager() => Make.Template("ItemManager").With<ItemManager>(manager => manager.itemSets = [.. AssetStore.LoadAll<ItemSet>("ItemSets/")]);

    [Asset("ItemSets/equipment", Order = 1)]
    static ItemSet Equipment() => Set("equipment");

    [Asset("ItemSets/costume", Order = 2)]
    static ItemSet Costumes() => Set("costume");

    [Asset("ItemSets/scarf", Order = 3)]
    static ItemSet Scarves() => Set("scarf");

    [Asset("ItemSets/vehicle", Order = 4)]
    static ItemSet Vehicles() => Set("vehicle");

    [Asset("ItemSets/func", Order = 6)]
    static ItemSet Services() => Set("func", canEquipItems: false);

    [Asset("ItemSets/product", Order = 7)]
    static ItemSet Products() => Set("product", canEquipItems: false);

    [Asset("ItemSets/challenge_star", Order = 8)]
    static ItemSet Stars() => Set("challenge_star", canEquipItems: false);

    [Asset("ItemSets/collection", Order = 9)]
    static ItemSet Whole() => Set("collection", canEquipItems: false);

    /// <summary>Boosters, which are given away, or sold together in a pack.</summary>
    [Asset("ItemSets/booster", Order = 10)]
    static ItemSet Boosters() => Set("booster", canEquipItems: false);

    /// <summary>What the shop calls the sets.</summary>
    [Asset("Texts/sets")]
    static TextTable Texts() => new("""
        SET_COSTUME | Costumes | Kostüme | Costumes | Costumi | Trajes | 服装
        SET_SCARF | Scarves | Schals | Écharpes | Sciarpe | Bufandas | 围巾
        SET_EQUIPMENT | Skis and boards | Ski und Bretter | Skis et planches | Sci e tavole | Esquís y tablas | 滑雪板
        SHOP_SKIS | Skis | Ski | Skis | Sci | Esquís | 双板
        SHOP_BOARDS | Boards | Bretter | Planches | Tavole | Tablas | 单板
        SET_VEHICLE | Vehicles | Fahrzeuge | Véhicules | Veicoli | Vehículos | 载具
        SET_COLLECTION | Head to toe | Von Kopf bis Fuß | De la tête aux pieds | Dalla testa ai piedi | De pies a cabeza | 全套装扮
        SET_BOOSTER | For your pocket | Für die Tasche | Pour ta poche | Da tasca | Para el bolsillo | 随身道具
        SET_CHALLENGE_STAR | Stars | Sterne | Étoiles | Stelle | Estrellas | 星星
        SET_PRODUCT | Coins and provisions | Münzen und Proviant | Pièces et provisions | Monete e provviste | Monedas y provisiones | 金币与补给
        """);

    /// <summary>Makes a set, sorted by price in coins. If the set can be worn, the first item is worn until another is chosen.</summary>
    static ItemSet Set(string name, bool canEquipItems = true)
    {
        var items = AssetStore.LoadAll<Item>($"Items/{name}/").OrderBy(item => item.ownValueData?.CoinCost).ToList();
        for (var i = 0; i < items.Count; i++)
            if (items[i].ownValueData is { } row) row.m_sort = i;
        return new ItemSet { name = name, displayName = "SET_" + name.ToUpperInvariant(), canEquipItems = canEquipItems, itemsList = items };
    }

    public static SceneObject Item<T>(string name, Action<T> tune) where T : Item, new() => Make.Template(name).With(tune);

    [Asset("Items/func/relive")]
    static SceneObject Rescue() => Item<Item_Plain>("Item_Product_Func_relive_2", i => i.iconName = "icon heart");

    /// <summary>The bodies that go with skis: the rider on his own feet, and the rider as he sits on a mount.</summary>
    [Asset("Common/Players/player_skier")]
    static PlayerReference Rider() => new("player_skier")
    {
        playerPrefab = AssetStore.Load<Player>("Players/skier"),
        playerAttachment = AssetStore.Load<Attachment>("Attachments/rider"),
    };

    /// <summary>Gives a rider who has been caught a second chance, on a jetpack.</summary>
    [Asset("Items/second_chance")]
    static SceneObject SecondChance() => Item<Item_InstantMount>("Item_Booster_SecondChance", i =>
    {
        i.iconName = "icon heart";
        i.playerReferenceName = "second_chance";
        i.startIgnited = true;
        i.minSpeed = 55;

        // He leaves the snow steeply, so that he is above the front of the avalanche at once.
        i.minPitch = 42;
    });
}
