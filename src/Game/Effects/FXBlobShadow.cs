using System.Numerics;

namespace Vornhale.Game;

/// <summary>The shadow on the ground below a body.</summary>
public sealed class FXBlobShadow : Component
{
    // Just above the snow, or the two would flicker.
    const float Lift = 0.1f;

    public Renderer? sprite;
    public float maxDistance = 50;

    protected override void OnAfterFrame()
    {
        if (sprite is null || PhysicsManager.Instance is not { } physics) return;
        var position = Object.Position;
        var (height, normal) = (0f, Vector2.UnitY);
        if (!physics.GetGroundHeightAndNormal(new Vector2(position.X, position.Y), ref height, ref normal))
        {
            // Hidden if there is no ground below, as it would hang in the air.
            sprite.tint = sprite.tint.WithAlpha(0);
            return;
        }
        Object.Rotation = GeometryUtils.QuaternionFromUp(normal);
        sprite.Object.Position = new Vector3(new Vector2(position.X, height) + normal * Lift, 0);
        sprite.tint = sprite.tint.WithAlpha(1 - MathUtils.Ratio(position.Y - height, maxDistance));
    }
}
