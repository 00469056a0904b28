namespace Vornhale.Game;

/// <summary>A powerup that works for a while. Copies that overlap count as one effect, which ends with the last of them.</summary>
public abstract class Powerup_Lasting : Powerup
{
    public float duration = 5;

    /// <summary>Number of copies of this powerup that are at work.</summary>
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

    /// <summary>Called when the last copy has ended.</summary>
    protected abstract void OnEnded();
}

/// <summary>Reverses something for a while, with a sound at the beginning and one at the end.</summary>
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
