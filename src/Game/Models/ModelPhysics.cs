namespace Vornhale.Game;

/// <summary>A part of a vehicle's figure that feels the ground.</summary>
public abstract class ModelPhysics : ModelDecoration
{
    public override ModelDecorationCategory Category => ModelDecorationCategory.Physics;

    public abstract bool IsOnGround { get; }
}
