using System.Numerics;

namespace Vornhale.Game;

/// <summary>A small whirl that climbs the tornado.</summary>
public sealed class TornadoWhirl : Component
{
    /// <summary>Degrees a second, and degrees.</summary>
    public float spinSpeedMin = -90, spinSpeedMax = -180, tiltMin, tiltMax = 30;
    public Renderer? mesh;
    public Vector2 textureOffsetStart, textureOffsetEnd;
    public float lifetimeMin = 0.5f, lifetimeMax = 1;

    /// <summary>Above 1 it climbs ever faster.</summary>
    public float movePower = 2;
}
