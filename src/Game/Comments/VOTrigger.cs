namespace Vornhale.Game;

/// <summary>Makes anyone who passes call out. By default, the player does not.</summary>
public sealed class VOTrigger : Component
{
    public VOEvent voEvent;
    public bool excludePlayer = true;

    /// <summary>Raised when somebody has been asked to call out, even if they then say nothing.</summary>
    public event Action<Actor>? Triggered;

    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (other.Object.Get<Actor>() is not { } actor || (excludePlayer && other.Object.Get<Player>() is not null)) return;
        actor.SendVOEvent(voEvent);
        Triggered?.Invoke(actor);
    }
}
