/*
 * Measures the time since the first powerup was collected and explains the button once
 * buttonNotPressedDuration has passed. Collecting starts the clock, the end of a mission resets
 * it, and using a powerup completes the comment early. OnFixedStep does the comparison, with 0
 * meaning that no clock is running.
 */
namespace Vornhale.Game;

/// <summary>Explains what the powerup in the corner is for.</summary>
public sealed class Comment_PressPowerupButton : Comment
{
    public float buttonNotPressedDuration = 40;

    float m_collectedFirstPowerupTime;

    protected override void OnEnabled()
    {
        m_collectedFirstPowerupTime = 0;
        Mission.Stopped += OnMissionStopped;
        Collectable_RandomPowerup.Collected += OnCollected;
        if (PowerupManager.Instance is { } powerups) powerups.ClientPowerupUsed += OnUsed;
    }

    protected override void OnDisabled()
    {
        Mission.Stopped -= OnMissionStopped;
        Collectable_RandomPowerup.Collected -= OnCollected;
        if (PowerupManager.Instance is { } powerups) powerups.ClientPowerupUsed -= OnUsed;
    }

    void OnMissionStopped() => m_collectedFirstPowerupTime = 0;

    void OnCollected(Collectable_RandomPowerup powerup)
    {
        // Later powerups do not restart the clock: with one collected at 100 and another at 120,
        // the explanation is still due after 140.
        if (m_collectedFirstPowerupTime <= 0) m_collectedFirstPowerupTime = Time.Now;
    }

    /// <summary>The player has found out without help, so nothing is left to explain.</summary>
    void OnUsed(int targetPlayerUID, Powerup powerup) => Complete();

    protected override void OnFixedStep()
    {
        if (m_collectedFirstPowerupTime > 0 && Time.Now - m_collectedFirstPowerupTime > buttonNotPressedDuration) ShowMessagesAndComplete();
    }
}
