/*
 * Raises the hard landing speed of a Player_Skier, a test on the player itself, not on its Actor.
 */
namespace Vornhale.Game;

/// <summary>The body survives harder landings.</summary>
public sealed class Modifier_PlayerHardLanding : Modifier_PlayerValue
{
    public float speedToAdd = 10;

    protected override void Hook(Player player, bool isOn)
    {
        if (player is Player_Skier skier) HookAdd(skier.hardLandingSettings.speed, Modify, isOn);
    }

    /// <summary>
    /// With 10 to add, 25 becomes 35.
    /// </summary>
    void Modify(ref float value) => value += speedToAdd;
}
