/*
 * Keeps a trigger body on the player and draws in the collectables that touch it. OnEnabled
 * schedules the effects, OnAfterFrame follows the player and places the visible pack, and
 * OnDisabled cancels or ends the effects.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>A magnet on the rider's back that attracts coins and other things that can be collected.</summary>
public sealed class MagnetBackpack : Component
{
    /// <summary>The visible part. It is hidden on bodies that have no place for it.</summary>
    public SceneObject? backpack;
    public SceneObject? applyEffectPrefab, activeEffectPrefab, expiryEffectPrefab;

    Body m_body = null!;
    SceneObject? m_activeEffect;
    bool m_snap;

    protected override void OnCreated() => m_body = Object.Get<Body>()!;

    protected override void OnEnabled()
    {
        m_snap = true;
        CallLater(ShowEffects, 0);
    }

    void ShowEffects()
    {
        TransformUtils.Instantiate(applyEffectPrefab, Object, linkParent: false, pooled: true);
        m_activeEffect = TransformUtils.Instantiate(activeEffectPrefab, Object, pooled: true);
    }

    protected override void OnAfterFrame()
    {
        if (Player.Instance is not { } player) return;
        var position = new Vector2(player.Object.Position.X, player.Object.Position.Y);
        if (m_snap) m_body.Position = position;
        else m_body.MovePosition(position);
        // Cleared only once a player has been found, so the first move to him is always a jump.
        m_snap = false;
        if (backpack is null) return;
        var place = BackpackNode.Instance;
        backpack.SetActive(place is not null);
        if (place is not null) backpack.SetPose(place.Object.Position, place.Object.Rotation);
    }

    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        // Those already on their way are skipped, so that their attraction is not started twice.
        if (other.Object.Get<Collectable>() is { affectedByMagnet: true, IsAttractedToPlayer: false } collectable) collectable.AttractToPlayer();
    }

    protected override void OnDisabled()
    {
        // Without this, a magnet disabled at once could still show its effects afterwards.
        CancelCall(ShowEffects);
        // No expiry effect appears unless the active effect is still there.
        if (m_activeEffect.OrNull() is not { } effect) return;
        Pool.Despawn(effect);
        m_activeEffect = null;
        if (expiryEffectPrefab is not null) Pool.Spawn(expiryEffectPrefab, Object.Position, Quaternion.Identity);
    }
}
