namespace Vornhale.Game;

/// <summary>Acts on the rider's body while he wears the named items; an empty name means any.</summary>
public abstract class EquipmentSuit_PlayerBase : EquipMentSuit
{
    public string costumeItemName = "", scarfItemName = "", equipmentItemName = "", vehicleItemName = "";

    // The bodies that the suit acts on. When the player changes clothes, the suit's effect must be removed from exactly these.
    readonly List<Player> m_dressed = [];

    protected override void OnEnabled()
    {
        PlayerManager.PlayerAdded += OnPlayerAdded;
        PlayerManager.PlayerRemoved += TakeOff;
        ItemManager.ItemEquipped += OnItemEquipped;
    }

    protected override void OnDisabled()
    {
        PlayerManager.PlayerAdded -= OnPlayerAdded;
        PlayerManager.PlayerRemoved -= TakeOff;
        ItemManager.ItemEquipped -= OnItemEquipped;
        while (m_dressed.Count > 0) TakeOff(m_dressed[^1]);
    }

    public bool CheckEquipMentSuit() =>
        IsWorn("costume", costumeItemName) && IsWorn("scarf", scarfItemName) && IsWorn("equipment", equipmentItemName) && IsWorn("vehicle", vehicleItemName);

    static bool IsWorn(string itemSetName, string itemName) =>
        itemName.Length == 0 || ItemManager.Instance?.GetItemSet(itemSetName)?.EquippedItem?.Name == itemName;

    void OnPlayerAdded(Player player, Player? oldPlayer)
    {
        if (m_dressed.Contains(player) || !CheckEquipMentSuit()) return;
        m_dressed.Add(player);
        ApplyToPlayer(player);
    }

    void TakeOff(Player player)
    {
        if (m_dressed.Remove(player)) RemoveFromPlayer(player);
    }

    void OnItemEquipped(Item? item)
    {
        if (Player.Instance is not { } player) return;
        if (CheckEquipMentSuit()) OnPlayerAdded(player, null);
        else TakeOff(player);
    }

    public virtual void ApplyToPlayer(Player player) { }

    public virtual void RemoveFromPlayer(Player player) { }
}
