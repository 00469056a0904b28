namespace Vornhale.Game;

/// <summary>Leaves a ghost after each good trick.</summary>
public sealed class EquipmentSuit_TrickGhost : EquipmentSuit_PlayerBase
{
    public GhostBehaviour? ghostPrefab;
}
