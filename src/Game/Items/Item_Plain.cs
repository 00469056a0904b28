namespace Vornhale.Game;

/// <summary>An item that needs no code of its own. Other code checks whether it is worn, or what it costs.</summary>
public sealed class Item_Plain : Item;
