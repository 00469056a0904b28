namespace Vornhale.Game;

/// <summary>Points hang along the way, and whoever falls loses some.</summary>
public sealed class Mission_MultiplayerPointRush : Mission_Multiplayer
{
    public int pointsLostOnTumble = 5;
    public SceneObject? losePointsEffect;
}
