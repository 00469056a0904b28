namespace Vornhale.Game;

/// <summary>Remembers which player's powerup placed its object here.</summary>
public sealed class PowerupOwner : Component
{
    int m_ownerPlayerUID;

    public event Action? OwnerPlayerUIDChanged;

    public int OwnerPlayerUID
    {
        get => m_ownerPlayerUID;
        set
        {
            if (m_ownerPlayerUID == value) return;
            m_ownerPlayerUID = value;
            OwnerPlayerUIDChanged?.Invoke();
        }
    }

    // Set without raising the event, as its subscribers reset themselves.
    protected override void OnCreated() => m_ownerPlayerUID = BlackboardPlayer.INVALID_UID;

    void OnDespawn() => m_ownerPlayerUID = BlackboardPlayer.INVALID_UID;
}
