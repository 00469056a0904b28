namespace Vornhale.Gui;

/// <summary>The points of all players of a match.</summary>
public sealed class GUIPiece_GameNetPoints : GUIPiece
{
    public int PowerupTargetPlayerUID { get; set; }
}
