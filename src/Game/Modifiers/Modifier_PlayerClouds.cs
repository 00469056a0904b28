namespace Vornhale.Game;

/// <summary>A glide that carries the body further still, from cloud to cloud.</summary>
public sealed class Modifier_PlayerClouds : Modifier_PlayerGlide
{
    public Modifier_PlayerClouds() => lateralDragToAdd = 23;
}
