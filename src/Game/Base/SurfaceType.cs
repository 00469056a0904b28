namespace Vornhale.Game;

/// <summary>What the ground is made of.</summary>
public enum SurfaceType { None = -1, Snow = 0, Wood = 1, Cloud = 2, Ice = 3, Metal = 4, Sand = 5, Water = 6, Dust = 7 }
