namespace Vornhale.Game;

/// <summary>Puts the player on a mount, wherever he is: the second chance, and rides from the shop.</summary>
public sealed class Item_InstantMount : Item_Booster
{
    /// <summary>Asset below "Players/".</summary>
    public string playerReferenceName = "";

    /// <summary>Speed along the mount's nose that the player gets at least.</summary>
    public float minSpeed = 10;
    public bool startIgnited;

    /// <summary>Degrees.</summary>
    public float minPitch = -60, maxPitch = 60;

    Player? m_player;

    /// <summary>Share of the ride that is left; 0 for a mount that stays, since the booster has then done its work.</summary>
    public override float CurrentProgress => m_player.OrNull() is { HasTimeToLive: true } player && player == Player.Instance ? player.TimeToLiveRatio : 0;

    protected override void OnCreated()
    {
        base.OnCreated();
        m_player = Player.Instance?.MountFromPocket(playerReferenceName, minSpeed, minPitch, maxPitch, startIgnited);
    }
}
