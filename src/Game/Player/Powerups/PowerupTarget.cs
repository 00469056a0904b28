namespace Vornhale.Game;

/// <summary>Whom a powerup works on.</summary>
public enum PowerupTarget { Myself = 0, AllOthers = 1, SingleOther = 2, Leader = 3, All = 4 }
