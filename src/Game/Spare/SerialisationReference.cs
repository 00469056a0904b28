namespace Vornhale.Game;

/// <summary>Names a component that is written as a reference.</summary>
public sealed class SerialisationReference
{
    public Component? component;
}
