namespace Vornhale.Game;

/// <summary>What a suit does while it is worn.</summary>
public abstract class EquipMentSuit : Component;
