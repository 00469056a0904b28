namespace Vornhale.Game;

/// <summary>Looks different now and then while the player wears a certain item.</summary>
public sealed class UnlockableObject : Component
{
    public Item? requiredItem;
    public float chance = 0.5f;
    public SceneObject? unlockedObject, lockedObject;
}
