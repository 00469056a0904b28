using System.Numerics;

namespace Vornhale.Game;

/// <summary>Whirls while gravity is low, and swings to a stop.</summary>
public sealed class LowGravityRotator : Component
{
    /// <summary>Degrees a second.</summary>
    public float rotationSpeed = -55;
    public EaseKind easeOutFunc = EaseKind.BackOut;
    public float easeOutDuration = 1;
    public Renderer? stretchMaterialRenderer;
    public Vector2 stretchMaterialTargetTiling = new(1, 15);
}
