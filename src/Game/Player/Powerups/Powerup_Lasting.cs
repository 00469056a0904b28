namespace Vornhale.Game;

/// <summary>Works for a while. Copies that overlap are one effect, which ends with the last of them.</summary>
public abstract class Powerup_Lasting : Powerup
{
    public float duration = 5;

    /// <summary>How many copies of the kind are at work.</summary>
    protected abstract ref int Count { get; }

    protected override void OnCreated()
    {
        Count++;
        CallLater(End, duration);
        OnBegun(isFirst: Count == 1);
    }

    void End() => Object.Destroy();

    protected override void OnDestroyed()
    {
        CancelCalls();
        if (--Count == 0) OnEnded();
    }

    protected abstract void OnBegun(bool isFirst);

    /// <summary>The last one is over.</summary>
    protected abstract void OnEnded();
}

/// <summary>Turns something round, with a sound at its beginning and one at its end.</summary>
public abstract class Powerup_Switch : Powerup_Lasting
{
    public Sound? soundOnEnable, soundOnDisable;

    protected abstract void Switch(bool on);

    protected override void OnBegun(bool isFirst)
    {
        Switch(true);
        if (isFirst) CallLater(PlayEnableSound, 0);
    }

    void PlayEnableSound() => SoundManager.Instance?.PlaySound(soundOnEnable, SoundGroup.UI);

    protected override void OnEnded()
    {
        Switch(false);
        SoundManager.Instance?.PlaySound(soundOnDisable, SoundGroup.UI);
    }
}
