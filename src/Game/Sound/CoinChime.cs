namespace Vornhale.Game;

/// <summary>Plays rising notes when coins are collected in quick succession.</summary>
public sealed class CoinChime : Component
{
    /// <summary>The notes, from the lowest. The last one serves for all further coins.</summary>
    public Sound?[] sounds = [];

    /// <summary>Seconds after which the next coin starts again with the lowest note.</summary>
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
