namespace Vornhale.Game;

/// <summary>Something to use against the others in a match. Its name tells all devices which one it is.</summary>
public class Powerup : Component
{
    public string displayName = "", iconName = "";
    public PowerupTarget target;

    /// <summary>On the device of whoever uses it.</summary>
    public Sound? soundOnUse;

    /// <summary>Said as it is used; the other two come back from the victim.</summary>
    public SpeechBag? speechOnApply, speechOnHit, speechOnDenied;

    int m_ownerPlayerUID;

    /// <summary>Who used it.</summary>
    public int OwnerPlayerUID => m_ownerPlayerUID;

    /// <summary>Adds what it will want from the pool: made while the course is, so that a blow makes nobody stumble but the rider.</summary>
    public virtual void AddWishes(List<Pool.Preallocation> wishes) { }

    protected static void Wish(List<Pool.Preallocation> wishes, SceneObject? prefab, int count = 1)
    {
        if (prefab is not null) wishes.Add(new() { name = prefab.Name, prefab = prefab, count = count });
    }

    /// <summary>Whether it would be lost on the rider as he is now. Then he keeps it.</summary>
    public virtual bool IsInVain => false;

    public virtual void OnPowerupUsed() => SoundManager.Instance?.PlaySound(soundOnUse, SoundGroup.UI);

    /// <summary>On the device of whoever it was meant for, whose rider it works on. Copies that have done all they can go at once.</summary>
    public virtual void OnPowerupApplied(int ownerPlayerUID) => m_ownerPlayerUID = ownerPlayerUID;
}
