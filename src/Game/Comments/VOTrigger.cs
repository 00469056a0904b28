namespace Vornhale.Game;

/// <summary>Makes figures that pass call out.</summary>
public sealed class VOTrigger : Component
{
    public VOEvent voEvent;
    public bool excludePlayer = true;
}
