namespace Vornhale.Game;

/// <summary>Shows something while electricity holds the player, and a little longer.</summary>
public sealed class ElectricityListener : Component
{
    public SceneObject? effects;
    public float disableDelay = 2;

    Action? m_disable;

    /// <summary>Number of arcs that hold the player, as several can do so at once.</summary>
    int m_openZaps;

    protected override void OnCreated() => m_disable = Disable;

    protected override void OnEnabled()
    {
        m_openZaps = 0;
        Disable();
        FXElectricityArc.PlayerZapBegin += OnPlayerZapBegin;
        FXElectricityArc.PlayerZapEnd += OnPlayerZapEnd;
    }

    protected override void OnDisabled()
    {
        FXElectricityArc.PlayerZapBegin -= OnPlayerZapBegin;
        FXElectricityArc.PlayerZapEnd -= OnPlayerZapEnd;
        CancelCalls();
        Disable();
    }

    public void OnPlayerZapBegin(Player player, ElectricityTrigger trigger)
    {
        m_openZaps++;
        CancelCalls();
        effects?.SetActive(true);
    }

    public void OnPlayerZapEnd(Player player, ElectricityTrigger trigger)
    {
        // Never below 0: arcs that caught the player before this component was switched on were not counted, but their ends are still reported.
        m_openZaps = Math.Max(0, m_openZaps - 1);
        if (m_openZaps == 0) CallLater(m_disable!, disableDelay);
    }

    public void Disable() => effects?.SetActive(false);
}
