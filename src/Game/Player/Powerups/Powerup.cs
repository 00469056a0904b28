namespace Vornhale.Game;

/// <summary>Something that a player can use in a match, on others or on themselves. All devices know it by its name.</summary>
public class Powerup : Component
{
    public string displayName = "", iconName = "";
    public PowerupTarget target;

    /// <summary>Played on the device of the player who uses it.</summary>
    public Sound? soundOnUse;

    /// <summary>The first is said when the powerup is used. The other two are the victim's answers.</summary>
    public SpeechBag? speechOnApply, speechOnHit, speechOnDenied;

    int m_ownerPlayerUID;

    /// <summary>The player who has used it.</summary>
    public int OwnerPlayerUID => m_ownerPlayerUID;

    /// <summary>
    /// Adds what the powerup will need from the pool. The copies are made in advance, so that a hit makes the rider stumble, but not the game.
    /// </summary>
    public virtual void AddWishes(List<Pool.Preallocation> wishes) { }

    protected static void Wish(List<Pool.Preallocation> wishes, SceneObject? prefab, int count = 1)
    {
        if (prefab is not null) wishes.Add(new() { name = prefab.Name, prefab = prefab, count = count });
    }

    /// <summary>Whether the powerup would be wasted on the rider in his current state. If so, he keeps it.</summary>
    public virtual bool IsInVain => false;

    public virtual void OnPowerupUsed() => SoundManager.Instance?.PlaySound(soundOnUse, SoundGroup.UI);

    /// <summary>Called on the device of the player whom the powerup is aimed at. Copies that have nothing more to do remove themselves at once.</summary>
    public virtual void OnPowerupApplied(int ownerPlayerUID) => m_ownerPlayerUID = ownerPlayerUID;
}
