namespace Vornhale.Game;

/// <summary>A pigeon that fidgets, and flinches when something comes close.</summary>
public sealed class AmbientPigeon : Component
{
    public FloatRange idleDelay;
    public float flinchChance;
    public ClipPlayer? anim;
    public Clip[] idleClips = [], flinchClips = [];

    float m_idleTimer;

    protected override void OnEnabled() => m_idleTimer = idleDelay.GetRandomValue();

    protected override void OnFrame()
    {
        m_idleTimer -= Time.Delta;
        if (m_idleTimer > 0) return;
        PlayAny(idleClips);
        m_idleTimer = idleDelay.GetRandomValue();
    }

    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        // No fidgeting before the flinch is over.
        if (Rng.Value <= flinchChance) m_idleTimer = PlayAny(flinchClips) + idleDelay.GetRandomValue();
    }

    float PlayAny(Clip[] clips)
    {
        if (clips.Length == 0) return 0;
        var clip = clips[Rng.Range(0, clips.Length)];
        anim?.Play(clip.Name);
        return clip.Length;
    }
}
