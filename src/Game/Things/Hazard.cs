using System.Numerics;

namespace Vornhale.Game;

/// <summary>Something that hurts the player. It reacts only to the first hit.</summary>
public class Hazard : Component
{
    public enum OnHitBehaviour { Nothing = 0, DisableCollidersAndChildren = 1, Despawn = 2, PlayAnimation = 3 }

    public string category = "";
    public SceneObject? hitEffect;
    public OnHitBehaviour onHit = OnHitBehaviour.DisableCollidersAndChildren;
    public ClipPlayer? onHitAnimation;
    public int count = 1;

    /// <summary>Shown only once the hazard has been hit.</summary>
    public SceneObject? replacementObject;
    public bool ignoreInvulnerability;
    public bool isCeilingHazard;

    /// <summary>Raised when the hazard is hit, with whether damage was done.</summary>
    public event Action<bool>? OnHitCallback;

    readonly List<Collider> m_colliders = [];
    bool m_isHit;

    /// <summary>Whether the hazard is broken, so that touching the place where it was does no harm.</summary>
    public bool IsGone => m_isHit && onHit != OnHitBehaviour.Nothing;

    protected override void OnStarted() => Object.GetAll(m_colliders);

    protected override void OnEnabled()
    {
        m_isHit = false;
        if (onHitAnimation is { clips.Count: > 0 })
        {
            onHitAnimation.Stop();
            onHitAnimation.Sample(onHitAnimation.clips[0].Name, 0);
        }
        if (onHit == OnHitBehaviour.DisableCollidersAndChildren) SceneObjectUtils.SetCollidersAndChildren(Object, m_colliders, true);

        // Hides the replacement last, as the line above may have switched it on with all other children.
        replacementObject?.SetActive(false);
    }

    public void OnHit(bool wasDamageDone)
    {
        if (m_isHit) return;
        OnHitCallback?.Invoke(wasDamageDone);
        if (hitEffect is not null) TransformUtils.Instantiate(hitEffect, Object, linkParent: false, pooled: true);
        switch (onHit)
        {
            case OnHitBehaviour.PlayAnimation: onHitAnimation?.Play(); break;
            case OnHitBehaviour.Despawn: Pool.Despawn(Object); break;
            case OnHitBehaviour.DisableCollidersAndChildren: SceneObjectUtils.SetCollidersAndChildren(Object, m_colliders, false); break;
        }
        replacementObject?.SetActive(true);
        m_isHit = true;
    }
}

/// <summary>A hazard that checks by itself whether it touches the player, and hits him once each time it does.</summary>
public abstract class ShapedHazard : Hazard
{
    bool m_isTouching;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        m_isTouching = false;
    }

    protected abstract bool Touches(Vector2 centre, float radius);

    public virtual void HitPlayer(Player player) => player.Hit(this);

    protected override void OnFixedStep()
    {
        var isTouching = Player.Instance is { } player && player.Actor?.Collider is CircleCollider circle
            && Touches(new Vector2(player.Object.Position.X, player.Object.Position.Y) + circle.offset, circle.radius);
        if (isTouching && !m_isTouching) HitPlayer(Player.Instance!);
        m_isTouching = isTouching;
    }
}

public sealed class Hazard_Circle : ShapedHazard
{
    public float radius = 1;

    protected override bool Touches(Vector2 centre, float playerRadius) =>
        Vector2.Distance(centre, new Vector2(Object.Position.X, Object.Position.Y)) < radius + playerRadius;
}

public class Hazard_Rect : ShapedHazard
{
    public float width = 1, height = 1;

    protected override bool Touches(Vector2 centre, float playerRadius)
    {
        var local = Object.InverseTransformPoint(new Vector3(centre, Object.Position.Z));
        var half = new Vector2(width, height) / 2;
        var point = new Vector2(local.X, local.Y);
        return Vector2.Distance(point, Vector2.Clamp(point, -half, half)) < playerRadius;
    }
}

public sealed class FreezeTrigger : Hazard_Rect
{
    public override void HitPlayer(Player player) => player.Freeze();
}

public sealed class SnowballTrigger : Hazard_Rect
{
    public override void HitPlayer(Player player)
    {
        if (!player.Snowball(this)) base.HitPlayer(player);
    }
}

/// <summary>May leave something behind when its hazard is hit: <see cref="spawnChance"/> decides.</summary>
public sealed class HazardOnHitSpawner : Component
{
    public Hazard? hazard;
    public SceneObject? spawnPrefab;
    public float spawnChance = 1;

    protected override void OnEnabled()
    {
        if (hazard is not null) hazard.OnHitCallback += OnHitHazard;
    }

    protected override void OnDisabled()
    {
        if (hazard is not null) hazard.OnHitCallback -= OnHitHazard;
    }

    void OnHitHazard(bool wasDamageDone)
    {
        if (Rng.Value <= spawnChance && spawnPrefab is not null) Pool.Spawn(spawnPrefab, Object.Position, Object.Rotation);
    }
}
