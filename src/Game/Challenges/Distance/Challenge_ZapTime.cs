/*
 * Counts the time for which the current player is held by an electric arc. The begin and end
 * events only set and clear m_zappedPlayer; OnFrame reads it and does the counting.
 */
namespace Vornhale.Game;

/// <summary>Be held by electric arcs for a certain time.</summary>
public sealed class Challenge_ZapTime : Challenge_Time
{
    public sealed class ZapRequirements
    {
        public string playerCategory = "";
        public bool resetOnZapEnd;
    }

    public ZapRequirements zapRequirements = new();

    Player? m_zappedPlayer;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Forgets a player left over from before, as an end event during the disabled time would
        // have gone unheard.
        m_zappedPlayer = null;
        FXElectricityArc.PlayerZapBegin += OnPlayerZapBegin;
        FXElectricityArc.PlayerZapEnd += OnPlayerZapEnd;
    }

    protected override void OnDisabled()
    {
        FXElectricityArc.PlayerZapBegin -= OnPlayerZapBegin;
        FXElectricityArc.PlayerZapEnd -= OnPlayerZapEnd;
    }

    void OnPlayerZapBegin(Player player, ElectricityTrigger trigger) => m_zappedPlayer = player;

    void OnPlayerZapEnd(Player player, ElectricityTrigger trigger)
    {
        if (player == m_zappedPlayer) m_zappedPlayer = null;
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        // If the rider changes during a zap, the remembered player is no longer Player.Instance
        // and the time stops.
        if (m_zappedPlayer.OrNull() is { } player && player == Player.Instance && CheckPlayerCategory(player, zapRequirements.playerCategory))
            Increment(Time.Delta);
        else if (zapRequirements.resetOnZapEnd) ResetTime();
    }
}
