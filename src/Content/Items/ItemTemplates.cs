using System.Numerics;

namespace Vornhale.Content;

/// <summary>What the player owns from the start, and what can be bought during a run.</summary>
static class ItemTemplates
{
    [Asset("Managers/ItemManager")]
    static SceneObject Manager()
    {
        var o = Make.Template("ItemManager");
        o.Add<ItemManager>().itemSets =
        [
            Set("equipment", Item<Item_Equipment>("Item_Equipment_Ski", i =>
            {
                i.playerReferenceName = "player_skier";
                i.modelBooleanName = "ski";
                i.iconName = "icon ski";
            })),
            Set("costume", Item<Item_Costume>("Item_Costume_Skier", i => i.imageName = "gui_costume_ember_jacket")),
            Set("avatar", Item<Item_Plain>("avatar_skier", i => i.iconName = "icon person")),
            new ItemSet { name = "func", canEquipItems = false, itemsList = [Item<Item_Plain>("Item_Product_Func_relive_2", i => i.iconName = "icon heart")] },
        ];
        return o;
    }

    static ItemSet Set(string name, Item item) => new() { name = name, itemsList = [item] };

    static T Item<T>(string name, Action<T> tune) where T : Item, new()
    {
        var item = Make.Template(name).Add<T>();
        tune(item);
        return item;
    }

    /// <summary>The bodies of the rider on skis.</summary>
    [Asset("Common/Players/player_skier")]
    static PlayerReference Rider() => new("player_skier")
    {
        playerPrefab = AssetStore.Load<Player>("Players/skier"),
        playerAttachment = AssetStore.Load<Attachment>("Attachments/rider"),
    };

    /// <summary>Puts the rider back on his feet after he was caught.</summary>
    [Asset("Items/second_chance")]
    static SceneObject SecondChance() => Item<Item_InstantMount>("Item_Booster_SecondChance", i =>
    {
        i.iconName = "icon heart";
        i.playerReferenceName = "second_chance";
        i.startIgnited = true;
        i.minSpeed = 55;

        // Steeply out of the snow, so that he is over the avalanche's front at once.
        i.minPitch = 42;
    }).Object;
}
