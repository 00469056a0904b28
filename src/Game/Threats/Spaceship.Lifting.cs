namespace Vornhale.Game;

// What the beam catches, and how those things are drawn up into the saucer.
public sealed partial class Spaceship
{
    /// <summary>How far to the left and to the right the beam catches.</summary>
    public FloatRange destroyDistance = new(-1, 1);
    public float destroyHeightBelowTolerance = 2, destroyHeightAboveTolerance = 2;
    public FloatRange liftDuration = new(0.8f, 1);
    public float liftVerticalAlignmentFilter = 5;

    /// <summary>Degrees a second.</summary>
    public Vector3Range liftSelfAngularVelocityRange = new(30, 30, 0, 90, 90, 30);

    /// <summary>Share of its size that a thing shrinks to.</summary>
    public FloatRange scaleTarget = new(0.1f, 0.15f);
    public EaseKind scaleEaseType = EaseKind.QuadIn;
    public ParticleSystem? consumeParticles;
    public Sound? consumePlayerSound;

    readonly List<SpaceshipDebris> m_debrisList = [];
    readonly Stack<SpaceshipDebris> m_spareDebris = new();

    protected override void OnLiftDestroyable(ThreatDestroyable destroyable)
    {
        var debris = m_spareDebris.Count > 0 ? m_spareDebris.Pop() : new SpaceshipDebris(this, OnDebrisConsumed);
        debris.Begin(destroyable);
        m_debrisList.Add(debris);
    }

    void OnDebrisConsumed(SpaceshipDebris debris)
    {
        consumeParticles?.Play();
        if (debris.PlayerRef) SoundManager.Instance?.PlaySound(consumePlayerSound, SoundGroup.UI);
    }

    void UpdateDebris()
    {
        for (var i = m_debrisList.Count - 1; i >= 0; i--)
        {
            if (m_debrisList[i].Update()) continue;
            m_spareDebris.Push(m_debrisList[i]);
            m_debrisList.RemoveAt(i);
        }

        // Keeps the caught rider inside the saucer once he has been drawn up.
        if (m_debrisList.Count == 0 && Player.Instance is Player_Dead rider) rider.Object.Position = SaucerPosition;
    }

    /// <summary>Removes everything that the beam is lifting, so that nothing stays hanging in the air when the saucer is gone.</summary>
    void LetGo()
    {
        foreach (var debris in m_debrisList)
            if (debris.Target != null) debris.End();
        m_debrisList.Clear();
    }
}
