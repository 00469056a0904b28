namespace Vornhale.Game;

/// <summary>Longer glides, as if on a cloud.</summary>
public sealed class Modifier_PlayerClouds : Modifier_PlayerGlide
{
    public Modifier_PlayerClouds() => lateralDragToAdd = 23;
}
