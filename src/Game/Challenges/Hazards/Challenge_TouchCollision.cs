/*
 * Counts contacts that Player.Collided reports with a collider of one chosen surface material.
 */
namespace Vornhale.Game;

/// <summary>Touch a certain surface a number of times.</summary>
public sealed class Challenge_TouchCollision : Challenge_Count
{
    public SurfaceMaterial? physicsMaterial;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Player.Collided += OnPlayerContact;
    }

    protected override void OnDisabled() => Player.Collided -= OnPlayerContact;

    void OnPlayerContact(Player player, Actor.ContactInfo contact)
    {
        // Without the null test, an unset material would equal the missing material of a contact
        // without a collider.
        if (physicsMaterial is not null && contact.collider?.material == physicsMaterial) IncrementCount(1);
    }
}
