namespace Vornhale.Game;

/// <summary>Items of one kind, one of which can be equipped if <see cref="canEquipItems"/> is on.</summary>
public sealed class ItemSet
{
    public string name = "";
    public string displayName = "";
    public List<Item> itemsList = [];
    public int defaultIndex;
    public bool canEquipItems = true;

    /// <summary>Whether the choice of the equipped item is kept on this computer. Otherwise it is kept in the save game.</summary>
    public bool areEquippedItemsPerDevice = true;

    /// <summary>Whether the live copy of the equipped item exists only while it is needed.</summary>
    public bool onlyLoadIfReferenced = true;

    int m_equippedIndex;
    Item? m_equippedItem;
    readonly List<string> m_references = [];
    int m_instanceIndex = -1;
    Item? m_instance;

    public string EquippedKey => "current_" + name;

    public int EquippedIndex => m_equippedIndex;

    /// <summary>The equipped item's template from the list, or null.</summary>
    public Item? EquippedItem => m_equippedItem;

    public Item? DefaultItem => GetItem(defaultIndex);

    Item? GetItem(int index) => (uint)index < (uint)itemsList.Count ? itemsList[index] : null;

    public int FindItemIndex(Item item) => itemsList.IndexOf(item);

    internal void Load(bool forceRecreate)
    {
        if (canEquipItems && itemsList.Count > 0)
        {
            var saved = areEquippedItemsPerDevice ? SaveGameManager.GetProfileString(EquippedKey) : SaveGameManager.GetString(EquippedKey);
            var index = itemsList.FindIndex(i => i.Name == saved);
            m_equippedIndex = index >= 0 && itemsList[index] is { Unlocked: true, IsCached: true } ? index : defaultIndex;
            m_equippedItem = GetItem(m_equippedIndex);
            RefreshInstance(forceRecreate);
        }
        foreach (var item in itemsList) item.Init();
    }

    /// <summary>An index of -1 equips nothing.</summary>
    public void EquipItem(int index)
    {
        if (index == m_equippedIndex) return;
        index = Math.Clamp(index, -1, itemsList.Count - 1);
        var item = GetItem(index);
        if (!canEquipItems)
        {
            ItemManager.RaiseItemEquipped(item);
            return;
        }
        m_equippedIndex = index;
        m_equippedItem = item;
        if (item is not null) item.IsNew = false;
        if (areEquippedItemsPerDevice) SaveGameManager.SetProfileString(EquippedKey, item?.Name ?? "", isChosen: true);
        else SaveGameManager.SetString(EquippedKey, item?.Name ?? "");
        if (item is null) ItemManager.RaiseItemEquipped(null);
        RefreshInstance(false);
    }

    public void EquipItem(string itemName)
    {
        var index = itemsList.FindIndex(i => i.Name == itemName);
        if (index >= 0) EquipItem(index);
    }

    /// <summary>Equips the next unlocked item, starting again from the top after the end of the list. Returns false if there is no other.</summary>
    public bool EquipNextItem()
    {
        for (var step = 1; step < itemsList.Count; step++)
        {
            var index = (m_equippedIndex + step + itemsList.Count) % itemsList.Count;
            if (index == m_equippedIndex || itemsList[index] is not { Unlocked: true, IsCached: true }) continue;
            EquipItem(index);
            return true;
        }
        return false;
    }

    /// <summary>Goes back to the default item, as if nobody had ever chosen one. The stored choice and the live copy stay as they are.</summary>
    public void DebugReset() => (m_equippedIndex, m_equippedItem) = (defaultIndex, DefaultItem);

    public void AddReference(string owner)
    {
        if (m_references.Contains(owner)) return;
        m_references.Add(owner);
        RefreshInstance(false);
    }

    public void RemoveReference(string owner)
    {
        if (m_references.Remove(owner)) RefreshInstance(false);
    }

    void RefreshInstance(bool forceRecreate)
    {
        var isNeeded = !onlyLoadIfReferenced || m_references.Count > 0;
        if (isNeeded && !forceRecreate && m_instanceIndex == m_equippedIndex && m_instance.OrNull() is not null) return;
        DestroyInstance();
        if (!isNeeded || m_equippedItem is null) return;

        m_instanceIndex = m_equippedIndex;
        m_instance = m_equippedItem.Object.Copy(ItemManager.Instance?.Object).Get<Item>()!;
        m_instance.OnInstantiated();
        m_instance.LoadAssets();
        ItemManager.RaiseItemEquipped(m_instance);
    }

    internal void DestroyInstance()
    {
        if (m_instance.OrNull() is { } instance)
        {
            instance.UnloadAssets();
            instance.Object.Destroy();
        }
        m_instance = null;
        m_instanceIndex = -1;
    }

    public int UnlockedItemCount => itemsList.Count(static i => i.Unlocked);

    public int UnusedItemCount => itemsList.Count(static i => i.Unlocked && !i.HasBeenUsed);

    public bool HasNewUnlockedItem => itemsList.Exists(static i => i.Unlocked && i.IsNew);

    public bool CanBuyAnyItem => itemsList.Exists(static i => i.IsAvailable && !i.Unlocked && i.CoinCost > 0 && i.CoinCost <= SaveGameManager.Coins);

    public bool HasNewSelectableItem =>
        itemsList.Exists(static i => i.IsAvailable && i.CoinCost > 0 && i.IsNew && (i.Unlocked || i.CoinCost <= SaveGameManager.Coins));

    public Item? GetRandomLockedItem() => itemsList.Find(static i => !i.Unlocked);
}
