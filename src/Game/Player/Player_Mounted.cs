namespace Vornhale.Game;

/// <summary>Riding on a creature or a vehicle.</summary>
public class Player_Mounted : Player_Skier;
