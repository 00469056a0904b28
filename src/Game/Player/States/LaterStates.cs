namespace Vornhale.Game;

// Bodies that no template uses yet: a freeze is ignored.

/// <summary>Frozen stiff.</summary>
public class Player_Frozen : Player_Skier;

/// <summary>Asleep in front of his hut, until the run begins.</summary>
public class Player_Sleeping : Player;
