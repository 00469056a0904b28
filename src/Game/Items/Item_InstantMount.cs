namespace Vornhale.Game;

/// <summary>Puts the rider on a mount, wherever he is. Used for the second chance and the pocket rocket.</summary>
public sealed class Item_InstantMount : Item_Booster
{
    /// <summary>Name of the mount's asset, below "Players/".</summary>
    public string playerReferenceName = "";

    /// <summary>Minimum speed at which the mount starts, in the direction of its nose.</summary>
    public float minSpeed = 10;
    public bool startIgnited;

    /// <summary>Limits for the angle at which the mount starts, in degrees.</summary>
    public float minPitch = -60, maxPitch = 60;

    /// <summary>Seconds for which the booster stays in use if the mount has no time limit of its own. 0 ends it at once.</summary>
    public float duration;

    Player? m_player;
    float m_timeLeft;

    /// <summary>Share of the ride, or of <see cref="duration"/>, that is left. 0 as soon as the player has another body.</summary>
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
