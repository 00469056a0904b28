namespace Vornhale.Game;

// Bodies that no template uses yet: a head-first landing is a plain crash, a freeze and a snowball are ignored.

/// <summary>Stuck head first in the snow.</summary>
public class Player_Piledrive : Player
{
    /// <summary>What he is stuck in.</summary>
    public SurfaceMaterial? PiledriveMaterial { get; set; }

    public override bool AlwaysBreakCombo => true;
}

/// <summary>Frozen stiff.</summary>
public class Player_Frozen : Player_Skier;

/// <summary>Rolled into a growing ball.</summary>
public class Player_Snowball : Player
{
    /// <summary>The ball burst on something.</summary>
    public static event Action<Player>? BreakOnCollision;

    protected static void TellBroken(Player player) => BreakOnCollision?.Invoke(player);
}

/// <summary>Asleep in front of his hut, until the run begins.</summary>
public class Player_Sleeping : Player;
