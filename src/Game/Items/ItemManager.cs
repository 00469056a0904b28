namespace Vornhale.Game;

/// <summary>The items that players can own, in their sets. Missions are not among them.</summary>
public sealed class ItemManager : Singleton<ItemManager>
{
    public ItemSet[] itemSets = [];

    /// <summary>Sets of this edition only, searched last. There are none.</summary>
    public ItemSet[] androidSets = [];

    /// <summary>Raised with the equipped item, or with null if a set is left without one.</summary>
    public static event Action<Item?>? ItemEquipped;

    public bool IsLoaded { get; private set; }

    protected override void OnStarted()
    {
        foreach (var set in itemSets)
        {
            if (CSVDataMananger.GetChalType(set.name) is not { } category) continue;
            foreach (var item in set.itemsList)
            {
                item.SetValueData();
                foreach (var challenge in item.challenges) challenge.SetChalType(category);
            }
        }
    }

    internal static void RaiseItemEquipped(Item? item) => ItemEquipped?.Invoke(item);

    public void Load(bool forceRecreate)
    {
        if (SaveGameManager.CurrentProfileMode == SaveGameManager.ProfileMode.Temporary) return;
        IsLoaded = true;
        BundleManager.BeginReferenceScope(nameof(ItemManager));
        var unlocked = 0;
        foreach (var set in itemSets.Concat(androidSets))
        {
            set.Load(forceRecreate);
            unlocked += set.UnlockedItemCount;
        }
        BundleManager.EndReferenceScope(nameof(ItemManager));
        SaveGameManager.SetProperty("unlocked_item_count", unlocked);
    }

    protected override void OnDestroyed()
    {
        BundleManager.BeginReferenceScope(Name);
        foreach (var set in itemSets) set.DestroyInstance();
        BundleManager.EndReferenceScope(Name);
        base.OnDestroyed();
    }

    /// <summary>
    /// Everything that can be owned, mountains included. When the game starts, the save game is read before there are any managers, so their templates are used
    /// instead.
    /// </summary>
    static IEnumerable<Item> Everything =>
        ((Instance ?? AssetStore.Load<ItemManager>("Managers/ItemManager"))?.itemSets.SelectMany(static set => set.itemsList) ?? [])
        .Concat((MissionManager.Instance ?? AssetStore.Load<MissionManager>("Managers/MissionManager"))?.mainMissions ?? []);

    internal static Item? Find(string itemName) => Everything.FirstOrDefault(item => item.Name == itemName);

    internal static Challenge? FindChallenge(string name) => Everything.SelectMany(static item => item.challenges).FirstOrDefault(goal => goal.Name == name);

    public Item? GetItem(string itemName)
    {
        foreach (var set in itemSets.Concat(androidSets))
            if (ListUtils.FindByName(set.itemsList, itemName) is { } item) return item;
        return null;
    }

    public Item? GetItem(string itemSetName, string itemName) => GetItemSet(itemSetName) is { } set ? ListUtils.FindByName(set.itemsList, itemName) : null;

    public ItemSet? GetItemSet(string itemSetName)
    {
        foreach (var set in itemSets)
            if (set.name == itemSetName) return set;
        foreach (var set in androidSets)
            if (set.name == itemSetName) return set;
        return null;
    }

    public ItemSet? GetItemSet(Item item) => itemSets.Concat(androidSets).FirstOrDefault(set => set.itemsList.Contains(item));

    /// <summary>The item that is advertised on a page of its own. In this edition there is none.</summary>
    public Item? pushItem;

    public Item? GetPushItem() => pushItem;

    public bool IsItemEquipped(Item item)
    {
        foreach (var set in itemSets)
            if (ReferenceEquals(set.EquippedItem, item)) return true;
        return false;
    }

    /// <summary>Equips an item for the player. The starting mounts may change with it.</summary>
    public void EquipItem(Item item)
    {
        foreach (var set in itemSets)
        {
            if (set.FindItemIndex(item) is not (>= 0 and var index)) continue;
            set.EquipItem(index);
            foreach (var mission in MissionManager.Instance?.mainMissions ?? []) mission.SetOutOn(set);
            return;
        }
    }

    public void EquipDefaults()
    {
        foreach (var set in itemSets) set.EquipItem(set.defaultIndex);
    }

    /// <summary>
    /// Equips what belongs to an item, such as a mission's own costume or vehicle. For a mission, the choice of the starting mount stays as it is, as players
    /// decide for themselves whether to sit in a vehicle there.
    /// </summary>
    public void EquipDependentItems(Item item)
    {
        foreach (var set in itemSets)
        {
            if (!set.canEquipItems || set.itemsList.Find(i => i.Unlocked && item.PutsOn(i)) is not { } other) continue;
            if (item is Mission) set.EquipItem(set.FindItemIndex(other));
            else EquipItem(other);
        }
    }

    /// <summary>Equips an item, if it can be worn, and all that belongs to it.</summary>
    public void PutOn(Item item)
    {
        if (GetItemSet(item) is { canEquipItems: true }) EquipItem(item);
        EquipDependentItems(item);
    }

    public void UnequipLockedItems()
    {
        foreach (var set in itemSets)
            if (set.EquippedItem is { Unlocked: false }) set.DebugReset();
    }

    public void MarkEquippedItemsUsed()
    {
        foreach (var set in itemSets)
        {
            if (set.EquippedItem is not { } item) continue;
            item.IsNew = false;
            item.HasBeenUsed = true;
        }
    }

    public void SetConfig(List<OnlineItemConfig> itemConfigList)
    {
        foreach (var config in itemConfigList) GetItem(config.itemName)?.SetConfig(config);
    }

    public void RefreshCurrentCosts() { }

    public bool CanBuyAnyItem => Array.Exists(itemSets, static s => s.CanBuyAnyItem);

    public bool HasNewSelectableItem => Array.Exists(itemSets, static s => s.HasNewSelectableItem);

    public int CountPurchasedItems()
    {
        var count = 0;
        foreach (var set in itemSets) count += set.itemsList.Count(static i => i.Unlocked && i.CoinCost >= 1);
        return count;
    }
}
