namespace Vornhale.Game;

/// <summary>On whatever a powerup has placed: who sent it.</summary>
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

    // Nobody is told: whoever listens begins anew himself.
    protected override void OnCreated() => m_ownerPlayerUID = BlackboardPlayer.INVALID_UID;

    void OnDespawn() => m_ownerPlayerUID = BlackboardPlayer.INVALID_UID;
}
