namespace Vornhale.Game;

/// <summary>Looks different now and then while the player wears a certain item, but never at the start of the course.</summary>
public sealed class UnlockableObject : Component
{
    public Item? requiredItem;

    /// <summary>With 1 or more, no random number is drawn.</summary>
    public float chance = 0.5f;
    public SceneObject? unlockedObject, lockedObject;

    protected override void OnEnabled()
    {
        var isUnlocked = requiredItem is not null && ItemManager.Instance is { } items && items.IsItemEquipped(requiredItem) && Object.Position.X > 0
            && (chance >= 1 || Rng.Value <= chance);
        unlockedObject?.SetActive(isUnlocked);
        lockedObject?.SetActive(!isUnlocked);
    }
}
