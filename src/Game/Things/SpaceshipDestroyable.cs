namespace Vornhale.Game;

/// <summary>Leaves something behind when it is destroyed.</summary>
public sealed class SpaceshipDestroyable : Component
{
    /// <summary>The part that is removed, and the effect that stays.</summary>
    public SceneObject? root, effect;

    /// <summary>Destroys the thing, not just this component.</summary>
    public new void Destroy()
    {
        if (effect is not null) Pool.Spawn(effect, Object.TransformPoint(effect.LocalPosition), Object.Rotation * effect.LocalRotation);
        if (root is not null) Pool.Despawn(root);
    }
}
