namespace Vornhale.Game;

/// <summary>Does nothing by itself: it is owned, worn or paid, and others look at it.</summary>
public sealed class Item_Plain : Item;
