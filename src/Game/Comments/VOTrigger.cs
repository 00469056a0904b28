namespace Vornhale.Game;

/// <summary>Makes those who pass call out.</summary>
public sealed class VOTrigger : Component
{
    public VOEvent voEvent;
    public bool excludePlayer = true;

    /// <summary>Somebody was asked to call out; whether he does is up to his voice.</summary>
    public event Action<Actor>? Triggered;

    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (other.Object.Get<Actor>() is not { } actor || (excludePlayer && other.Object.Get<Player>() is not null)) return;
        actor.SendVOEvent(voEvent);
        Triggered?.Invoke(actor);
    }
}
