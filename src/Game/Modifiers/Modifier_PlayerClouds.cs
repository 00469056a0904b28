namespace Vornhale.Game;

/// <summary>Carries the body from cloud to cloud.</summary>
public sealed class Modifier_PlayerClouds : Modifier_PlayerGlide
{
    public Modifier_PlayerClouds() => lateralDragToAdd = 23;
}
