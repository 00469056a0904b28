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

    /// <summary>Seconds for which a mount that stays is a booster, such as a rocket while it burns. At 0 the booster ends at once.</summary>
    public float duration;

    Player? m_player;
    float m_timeLeft;

    /// <summary>Share of the ride, or of the <see cref="duration"/>, that is left. 0 as soon as the player has another body.</summary>
    public override float CurrentProgress => m_player.OrNull() is not { } player || player != Player.Instance ? 0
        : player.HasTimeToLive ? player.TimeToLiveRatio
        : m_timeLeft > 0 ? m_timeLeft / duration : 0;

    protected override void OnCreated()
    {
        base.OnCreated();
        m_timeLeft = duration;
        m_player = Player.Instance?.MountFromPocket(playerReferenceName, minSpeed, minPitch, maxPitch, startIgnited);
    }

    protected override void OnFrame() => m_timeLeft -= Time.Delta;
}
