using System.Numerics;

namespace Vornhale.Game;

/// <summary>At the start of a run the figure leaps into the view, while its body already rides where the rules want it.</summary>
public sealed class FXArrival : Component
{
    const float ShadowPart = 0.2f;

    public SceneObject? figure;

    /// <summary>Where the figure comes from, relative to the body. This has to be out of view.</summary>
    public Vector2 from = new(-31, 16);

    /// <summary>As long as the body falls on most mountains, so that its landing is heard and seen when the skis touch the snow.</summary>
    public float duration = 0.36f;

    Vector3 m_place;
    ActorEffects? m_effects;
    float m_time;

    protected override void OnCreated()
    {
        m_place = figure?.LocalPosition ?? Vector3.Zero;
        m_effects = Object.Get<ActorEffects>();

        // Subscribed for good: bodies come and go with every fall, and each subscription allocates.
        Mission.PlayerSpawned += OnPlayerSpawned;
    }

    protected override void OnDestroyed() => Mission.PlayerSpawned -= OnPlayerSpawned;

    protected override void OnEnabled() => m_time = duration;

    protected override void OnDisabled()
    {
        if (figure is not null) figure.LocalPosition = m_place;
        if (m_effects is not null) m_effects.ShadowStrength = 1;
    }

    void OnPlayerSpawned(Player player)
    {
        if (!ReferenceEquals(player.Object, Object)) return;
        m_time = 0;
        if (m_effects is not null) m_effects.ShadowStrength = 0;
    }

    protected override void OnAfterFrame()
    {
        if (figure is null || m_time >= duration) return;
        m_time = MathF.Min(duration, m_time + Time.Delta);

        // Evenly across, and down in a curve that flattens out: the end of a long jump.
        var left = 1 - m_time / duration;
        var offset = new Vector3(from.X * left, from.Y * left * left, 0);
        figure.LocalPosition = m_place + Vector3.Transform(offset, Quaternion.Inverse(Object.Rotation));

        // The shadow lies below the body, so it only appears when the figure comes near.
        if (m_effects is not null) m_effects.ShadowStrength = MathUtils.Clamp01(1 - left / ShadowPart);
    }
}
