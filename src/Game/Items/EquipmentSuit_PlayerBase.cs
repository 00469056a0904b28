namespace Vornhale.Game;

/// <summary>Acts on the player's body while he wears the named items; an empty name means any.</summary>
public abstract class EquipmentSuit_PlayerBase : EquipMentSuit
{
    public string costumeItemName = "", scarfItemName = "", equipmentItemName = "", vehicleItemName = "";

    public bool CheckEquipMentSuit() => false;

    public virtual void ApplyToPlayer(Player player) { }

    public virtual void RemoveFromPlayer(Player player) { }
}
