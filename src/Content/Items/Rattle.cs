namespace Vornhale.Content;

/// <summary>Plays the sound of the same object when the rider lands, so that things that are worn can ring, jingle, or play a chord.</summary>
sealed class Rattle : Modifier_PlayerBase
{
    /// <summary>A landing counts only after more than this many seconds in the air: a rider who just hops over a bump has not landed.</summary>
    const float MinFlight = 0.35f;

    SoundEffect? m_sound;
    float m_leftGroundTime;

    protected override void OnCreated() => m_sound = Object.Get<SoundEffect>();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Player.LeftGround += OnLeftGround;
        Player.Landed += OnLanded;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Player.LeftGround -= OnLeftGround;
        Player.Landed -= OnLanded;
    }

    void OnLeftGround(Player player) => m_leftGroundTime = Time.Now;

    void OnLanded(Player player)
    {
        if (ShouldModifyPlayer(player) && Time.Now - m_leftGroundTime > MinFlight) m_sound?.PlaySound();
    }
}
