namespace Vornhale.Game;

/// <summary>Coins that are taken in quick succession ring up the scale.</summary>
public sealed class CoinChime : Component
{
    /// <summary>From the lowest; the last one goes on ringing.</summary>
    public Sound?[] sounds = [];

    /// <summary>Seconds after which the next coin begins anew.</summary>
    public float patience = 0.8f;

    int m_next;
    float m_lastTime;

    protected override void OnEnabled() => Collectable_Coin.Collected += OnCollected;

    protected override void OnDisabled() => Collectable_Coin.Collected -= OnCollected;

    void OnCollected(Collectable_Coin coin)
    {
        if (sounds.Length == 0) return;
        if (Time.Now - m_lastTime > patience) m_next = 0;
        m_lastTime = Time.Now;
        SoundManager.Instance?.PlaySound(sounds[m_next], SoundGroup.UI);
        m_next = Math.Min(m_next + 1, sounds.Length - 1);
    }
}
