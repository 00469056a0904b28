using System.Numerics;

namespace Vornhale.Game;

/// <summary>A small whirl that climbs the tornado.</summary>
public sealed class TornadoWhirl : Component
{
    /// <summary>Spin in degrees per second, and tilt in degrees.</summary>
    public float spinSpeedMin = -90, spinSpeedMax = -180, tiltMin, tiltMax = 30;
    public Renderer? mesh;
    public Vector2 textureOffsetStart, textureOffsetEnd;
    public float lifetimeMin = 0.5f, lifetimeMax = 1;

    /// <summary>If above 1, the whirl climbs faster and faster.</summary>
    public float movePower = 2;

    float m_spinSpeed, m_spin, m_tilt, m_lifetime, m_timer;

    protected override void OnEnabled()
    {
        m_spinSpeed = Rng.Range(spinSpeedMin, spinSpeedMax);
        m_tilt = Rng.Range(tiltMin, tiltMax);
        m_lifetime = Rng.Range(lifetimeMin, lifetimeMax);
        m_spin = m_timer = 0;
    }

    /// <summary>Returns false once the whirl has reached the top.</summary>
    public bool Climb(Tornado tornado)
    {
        m_timer += Time.Delta;
        var progress = m_timer / m_lifetime;
        if (progress >= 1) return false;
        m_spin += m_spinSpeed * Time.Delta;
        tornado.GetSpineLocalPositionAndSize(MathF.Pow(progress, movePower), out var position, out var size);
        Object.LocalPosition = position;
        Object.LocalEulerAngles = new Vector3(0, m_spin, m_tilt);
        Object.LocalScale = new Vector3(size);
        if (mesh?.OwnMaterial is { } material) material.MainTextureOffset = Vector2.Lerp(textureOffsetStart, textureOffsetEnd, progress);
        return true;
    }
}
