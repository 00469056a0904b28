using System.Numerics;

namespace Vornhale.Game;

/// <summary>A funnel of wind that lifts what it catches and flings it out.</summary>
public sealed partial class Tornado : WallThreat
{
    public sealed class SpineNode
    {
        /// <summary>As seen from the cone.</summary>
        public Vector3 position;

        /// <summary>Width of the funnel here.</summary>
        public float size;
    }

    /// <summary>The wind column shows when the tornado is higher than this above the ground.</summary>
    public float windMinHeightAboveGround = 1;
    public ParticleSystem? windParticles;

    /// <summary>Drives on whoever is behind it.</summary>
    public float windPushAcceleration = 50;
    public SceneObject? cone;
    public float coneHeightMin = 20, coneHeightDefault = 25, coneHeightMax = 40;
    public float coneHeightAcceleration = 20;

    /// <summary>Height of the model as it was made.</summary>
    public float coneVisualHeight = 25;
    public SceneObject? coneGroundEffects;

    /// <summary>The middle of the funnel, from its foot up.</summary>
    public SpineNode[] spineNodes = [];

    /// <summary>Degrees a second.</summary>
    public float rotationSpeed = -180;
    public Renderer? coneRenderer;
    public Vector2 coneTextureSpeed = new(-1.5f, -0.5f);
    public TornadoWhirl? whirlPrefab;
    public float whirlIntervalMin = 0.25f, whirlIntervalMax = 0.5f;

    public static new Tornado? Instance => Threat.Instance as Tornado;

    public float ConeHeight => coneHeightDefault;

    public override bool Contains(Vector3 point) => false;

    /// <summary>Middle and width of the funnel, 0 at its foot to 1; as seen from the cone.</summary>
    public void GetSpineLocalPositionAndSize(float progress, out Vector3 position, out float size)
    {
        position = Vector3.Zero;
        size = 1;
    }

    /// <summary>Middle of the funnel at a height, in the world.</summary>
    public Vector3 GetSpineIntersectPosition(float y) => Object.Position;
}
