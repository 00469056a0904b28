/*
 * Adds one when a zap begins at another electricity trigger than the one counted last. That
 * trigger is held in m_prevTrigger, and its further arcs are ignored until it is disabled.
 */
namespace Vornhale.Game;

/// <summary>Counts electric shocks: one for each thing that gives them, until it is switched off.</summary>
public sealed class OnlineStatistic_Zap : OnlineStatistic
{
    ElectricityTrigger? m_prevTrigger;

    protected override void DoLoad()
    {
        m_prevTrigger = null;
        FXElectricityArc.PlayerZapBegin += OnZapped;
        ElectricityTrigger.Disabled += OnDisabled;
    }

    protected override void DoUnload()
    {
        FXElectricityArc.PlayerZapBegin -= OnZapped;
        ElectricityTrigger.Disabled -= OnDisabled;
    }

    void OnZapped(Player player, ElectricityTrigger trigger)
    {
        // Only the latest trigger is remembered, so zaps from A, A, B, A count three.
        if (ReferenceEquals(trigger, m_prevTrigger)) return;
        m_prevTrigger = trigger;
        HandleIncremented(1);
    }

    void OnDisabled(ElectricityTrigger trigger)
    {
        if (ReferenceEquals(trigger, m_prevTrigger)) m_prevTrigger = null;
    }
}
