using System.Numerics;

namespace Vornhale.Game;

/// <summary>An arc from a live wire to a body, which weighs more as long as the arc holds it.</summary>
public sealed class FXElectricityArc : Component
{
    const float MinLength = 0.1f;

    /// <summary>Scaled so that it reaches from the wire to the body.</summary>
    public SceneObject? root;
    public LightningBolt? electricityRenderer;

    /// <summary>Length of the arc at which the root is not scaled.</summary>
    public float baseLength = 8;

    /// <summary>How far short of the body's middle the arc ends.</summary>
    public float targetRadiusOffset = 0.5f;
    public List<ParticleSystem> otherParticles = [];
    public float gravityMultiplier = 2;
    public float fadeOutDuration = 1;
    public SceneObject? fadeOutEffectPrefab;

    public static event Action<Player, ElectricityTrigger>? PlayerZapBegin, PlayerZapEnd;

    ModifiableFloat.CallbackDelegate? m_multiplyGravity;
    Actor? m_target;
    Player? m_player;
    float m_rootDistanceOffset;
    bool m_isFadingOut;
    float m_fadeOutStartTime;

    /// <summary>The wire that the arc belongs to.</summary>
    public ElectricityTrigger? ElecTrigger { get; set; }

    public Actor? Target
    {
        get => m_target;
        set
        {
            if (m_target is not null)
            {
                m_target.basePhysics.gravityScale.multiplyCallback -= m_multiplyGravity;
                if (m_player is not null && ElecTrigger is not null) PlayerZapEnd?.Invoke(m_player, ElecTrigger);
            }
            m_target = value;
            m_player = value?.Object.Get<Player>();
            if (m_target is null) return;
            m_target.basePhysics.gravityScale.multiplyCallback += m_multiplyGravity;
            Refresh();
            if (m_player is not null && ElecTrigger is not null) PlayerZapBegin?.Invoke(m_player, ElecTrigger);
        }
    }

    public float RootDistanceOffset
    {
        get => m_rootDistanceOffset;
        set
        {
            m_rootDistanceOffset = value;
            if (root is not null) root.LocalPosition = new Vector3(0, 0, value);
        }
    }

    protected override void OnCreated() => m_multiplyGravity = MultiplyGravity;

    /// <summary>Makes the arc take hold again, in case it was letting go.</summary>
    public void Refresh()
    {
        m_isFadingOut = false;
        Show(true);
    }

    /// <summary>Lets go of the body, whose extra weight then eases off.</summary>
    public void FadeOut()
    {
        if (m_isFadingOut) return;
        m_isFadingOut = true;
        m_fadeOutStartTime = Time.Now;
        Show(false);
        if (fadeOutEffectPrefab is not null && m_target is not null) Pool.Spawn(fadeOutEffectPrefab, m_target.Object.Position, m_target.Object.Rotation);
    }

    void Show(bool isShown)
    {
        if (electricityRenderer is not null) electricityRenderer.Enabled = isShown;
        foreach (var particles in otherParticles) particles.Emission = isShown;
    }

    /// <summary>Whether the arc has faded out, or the body has been swapped, or carried off by something stronger.</summary>
    public bool IsReadyToDespawn() => m_target is not { IsActiveAndEnabled: true } || (m_isFadingOut && Time.Now >= m_fadeOutStartTime + fadeOutDuration);

    void MultiplyGravity(ref float value) =>
        value *= m_isFadingOut ? MathUtils.Lerp(gravityMultiplier, 1, (Time.Now - m_fadeOutStartTime) / fadeOutDuration) : gravityMultiplier;

    protected override void OnAfterFrame()
    {
        if (m_target is null || root is null) return;
        var way = m_target.Object.Position - Object.Position;
        Object.Rotation = Rotations.LookAlong(way, Vector3.UnitY);
        root.LocalScale = new Vector3(MathF.Max(MinLength, way.Length() - m_rootDistanceOffset - targetRadiusOffset) / baseLength);
        if (electricityRenderer is { Enabled: true }) electricityRenderer.Strike();
    }

    protected override void OnDisabled()
    {
        Target = null;
        ElecTrigger = null;
    }
}
