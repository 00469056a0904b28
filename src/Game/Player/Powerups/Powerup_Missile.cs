namespace Vornhale.Game;

/// <summary>Something comes flying.</summary>
public sealed class Powerup_Missile : Powerup
{
    public SceneObject? prefab;
}
