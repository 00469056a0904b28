namespace Vornhale.Game;

/// <summary>Higher jumps, like those of the monkey king.</summary>
public sealed class Modifier_PlayerWukong : Modifier_PlayerJump
{
    public Modifier_PlayerWukong() => jumpImpulseToAdd = 23;
}
