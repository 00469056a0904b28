namespace Vornhale.Game;

/// <summary>The jumps of a monkey king.</summary>
public sealed class Modifier_PlayerWukong : Modifier_PlayerJump
{
    public Modifier_PlayerWukong() => jumpImpulseToAdd = 23;
}
