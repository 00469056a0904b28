using System.Numerics;

namespace Vornhale.Game;

/// <summary>Rocks its object as it floats.</summary>
public sealed class HoverRotate : Hover
{
    /// <summary>Degrees.</summary>
    public Vector3 rotateMagnitude = new(30, 0, 0);
    public float rotateFrequencyMin = 0.25f, rotateFrequencyMax = 0.5f;
}
