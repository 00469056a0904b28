/*
 * Works out in OnFrame how near the threat is and keeps it in m_ratio, which the hooked callbacks
 * read, so that the boost varies without hooking again.
 */
namespace Vornhale.Game;

/// <summary>Fear gives speed: the closer the threat, the more.</summary>
public sealed class Modifier_PlayerEscapeBoost : Modifier_PlayerValue
{
    public FloatRange threatDistance = new(10, 30);
    public float maxSpeedToAdd = 10;
    public float groundAccelerationToAdd = 10;

    float m_ratio;

    protected override void OnFrame()
    {
        // Reset first, so that the boost ends when the player or the threat is gone.
        m_ratio = 0;
        if (Player.Instance is { } player && Threat.Instance is { } threat)
            m_ratio = 1 - threatDistance.GetNormalisedValue(threat.GetDistanceToPoint(player.Object.Position));
    }

    protected override void Hook(Player player, bool isOn)
    {
        if (player.Actor is not { } actor) return;
        HookAdd(actor.basePhysics.maxSpeed, ModifyMaxSpeed, isOn);
        if (actor is Actor_Skier skier) HookAdd(skier.groundPhysics.acceleration, ModifyGroundAcceleration, isOn);
    }

    /// <summary>
    /// If the normalised distance is 0.25, m_ratio is 0.75 and a maxSpeedToAdd of 10 adds 7.5.
    /// </summary>
    void ModifyMaxSpeed(ref float value) => value += m_ratio * maxSpeedToAdd;

    void ModifyGroundAcceleration(ref float value) => value += m_ratio * groundAccelerationToAdd;
}
