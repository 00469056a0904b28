namespace Vornhale.Game;

/// <summary>Runs ahead of the player with a gift. None appear yet.</summary>
public sealed class Actor_Follower : Actor
{
    public static bool m_SantaYetiAppear;

    /// <summary>The player already has this season's gift.</summary>
    public static bool OnContented { get; set; }
}
