namespace Vornhale.Game;

/// <summary>A magnet on the rider's back that draws coins.</summary>
public sealed class MagnetBackpack : Component
{
    public SceneObject? backpack;
    public SceneObject? applyEffectPrefab, activeEffectPrefab, expiryEffectPrefab;
}
