namespace Vornhale.Game;

/// <summary>Whom a powerup hits.</summary>
public enum PowerupTarget { Myself = 0, AllOthers = 1, SingleOther = 2, Leader = 3, All = 4 }
