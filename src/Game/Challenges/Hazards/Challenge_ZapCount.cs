namespace Vornhale.Game;

/// <summary>Get shocks from one pylon after another.</summary>
public sealed class Challenge_ZapCount : Challenge_Count
{
    public sealed class ZapRequirements
    {
        public string playerCategory = "";

        /// <summary>How many pylons in a row must give the rider a shock for the count to rise by one.</summary>
        public int airChainCount = 1;
    }

    public ZapRequirements zapRequirements = new();

    int m_airChainCount;
    ElectricityTrigger? m_prevTrigger;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        (m_airChainCount, m_prevTrigger) = (0, null);
        FXElectricityArc.PlayerZapBegin += OnPlayerZapBegin;
        Player.Collided += OnContact;
        ElectricityTrigger.Disabled += OnElectricityTriggerDisabled;
    }

    protected override void OnDisabled()
    {
        FXElectricityArc.PlayerZapBegin -= OnPlayerZapBegin;
        Player.Collided -= OnContact;
        ElectricityTrigger.Disabled -= OnElectricityTriggerDisabled;
    }

    void OnPlayerZapBegin(Player player, ElectricityTrigger trigger)
    {
        if (trigger == m_prevTrigger) return;
        m_prevTrigger = trigger;
        if (++m_airChainCount < zapRequirements.airChainCount || !CheckPlayerCategory(player, zapRequirements.playerCategory)) return;
        m_airChainCount = 0;
        IncrementCount(1);
    }

    void OnContact(Player player, Actor.ContactInfo contact)
    {
        if (contact.collisionHandler is not null) m_airChainCount = 0;
    }

    // Forgets the trigger, as the pool may reuse it for another pylon.
    void OnElectricityTriggerDisabled(ElectricityTrigger trigger)
    {
        if (trigger == m_prevTrigger) m_prevTrigger = null;
    }
}
