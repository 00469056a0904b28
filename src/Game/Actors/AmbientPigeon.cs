namespace Vornhale.Game;

/// <summary>
/// A pigeon that fidgets, and may flinch when something comes close. It does not use the random numbers of the course, as no ride may depend on what pigeons
/// do.
/// </summary>
public sealed class AmbientPigeon : Component
{
    public FloatRange idleDelay;
    public float flinchChance;
    public ClipPlayer? anim;
    public Clip[] idleClips = [], flinchClips = [];

    float m_idleTimer;

    float Pause => MathUtils.Lerp(idleDelay.min, idleDelay.max, Random.Shared.NextSingle());

    protected override void OnEnabled() => m_idleTimer = Pause;

    protected override void OnFrame()
    {
        m_idleTimer -= Time.Delta;
        if (m_idleTimer > 0) return;
        PlayAny(idleClips);
        m_idleTimer = Pause;
    }

    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        // No fidgeting before the flinch is over.
        if (Random.Shared.NextSingle() <= flinchChance) m_idleTimer = PlayAny(flinchClips) + Pause;
    }

    float PlayAny(Clip[] clips)
    {
        if (clips.Length == 0) return 0;
        var clip = clips[Random.Shared.Next(clips.Length)];
        anim?.Play(clip.Name);
        return clip.Length;
    }
}
