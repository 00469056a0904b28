namespace Vornhale.Game;

/// <summary>The air carries the body better, from cloud to cloud.</summary>
public sealed class Modifier_PlayerClouds : Modifier_PlayerGlide
{
    public Modifier_PlayerClouds() => lateralDragToAdd = 23;
}
