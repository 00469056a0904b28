namespace Vornhale.Game;

/// <summary>Touch this surface so many times.</summary>
public sealed class Challenge_TouchCollision : Challenge_Count
{
    public SurfaceMaterial? physicsMaterial;
}
