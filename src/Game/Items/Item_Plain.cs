namespace Vornhale.Game;

/// <summary>An item that does nothing by itself. Other code checks whether it is worn, or what it costs.</summary>
public sealed class Item_Plain : Item;
