namespace Vornhale.Game;

/// <summary>Knocks him over.</summary>
public sealed class Powerup_Slap : Powerup
{
    public SceneObject? effect;
}
