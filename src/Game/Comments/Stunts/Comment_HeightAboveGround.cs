namespace Vornhale.Game;

/// <summary>On a great height.</summary>
public sealed class Comment_HeightAboveGround : Comment
{
    public float requiredHeight = 200;
    public float checkHeightPeriod = 2;
}
