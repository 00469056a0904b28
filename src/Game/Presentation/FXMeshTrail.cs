namespace Vornhale.Game;

/// <summary>Leaves copies of a shape along its way.</summary>
public sealed class FXMeshTrail : Component
{
    public int maxSegments = 50;
    public float minSegmentDistance = 0.25f;
    public Mesh? mesh;
    public Material? material;

    public bool Emit { get; set; }

    public void Clear() { }
}
