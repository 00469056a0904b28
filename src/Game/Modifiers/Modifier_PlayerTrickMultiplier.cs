/*
 * Hooks its factor onto scoreMultiplier of the Stunt_Trick instance instead of a setting of the
 * body.
 */
namespace Vornhale.Game;

/// <summary>Tricks score more.</summary>
public sealed class Modifier_PlayerTrickMultiplier : Modifier_PlayerBase
{
    public float trickScoreMultiplier = 2;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (Stunt_Trick.Instance is { } tricks) tricks.scoreMultiplier.multiplyCallback += Modify;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (Stunt_Trick.Instance is { } tricks) tricks.scoreMultiplier.multiplyCallback -= Modify;
    }

    /// <summary>
    /// Multiplies what earlier callbacks left, so two such modifiers of 2 turn 1 into 4.
    /// </summary>
    void Modify(ref float value) => value *= trickScoreMultiplier;
}
