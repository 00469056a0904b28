using System.Numerics;

namespace Vornhale.Game;

/// <summary>Something that one player has sent to another. It shows the sender's face and name, and sends back the victim's answer.</summary>
public abstract class SentObject : Component
{
    /// <summary>Icon on the sign that names the sender.</summary>
    public string iconName = "";

    /// <summary>Name of the powerup that holds the player's answers to the sender.</summary>
    public string powerupPrefabName = "";

    IOwnerLabel? m_label;
    bool m_hasHurt;

    protected PowerupOwner? Owner { get; private set; }

    protected Hazard? Hazard { get; private set; }

    protected override void OnEnabled()
    {
        Hazard = Object.Get<Hazard>();
        Owner = Object.Get<PowerupOwner>();
        if (Owner is not null) Owner.OwnerPlayerUIDChanged += ShowLabel;
        if (Hazard is not null) Hazard.OnHitCallback += OnHazardHit;
        Player.DamageTaken += OnDamageTaken;
    }

    protected override void OnDisabled()
    {
        if (Owner is not null) Owner.OwnerPlayerUIDChanged -= ShowLabel;
        if (Hazard is not null) Hazard.OnHitCallback -= OnHazardHit;
        Player.DamageTaken -= OnDamageTaken;
        HideLabel();
    }

    /// <summary>Returns the sender's number, or 0 if nobody has sent this.</summary>
    public int GetOwnerPlayerUID() => Owner?.OwnerPlayerUID ?? BlackboardPlayer.INVALID_UID;

    // ---- the sign ----

    protected abstract SceneObject LabelPlace { get; }

    protected abstract Vector3 LabelOffset { get; }

    protected virtual void ShowLabel()
    {
        HideLabel();
        if (GetOwnerPlayerUID() != BlackboardPlayer.INVALID_UID && NetClient.Instance?.ClientBlackboard.FindPlayerByUID(GetOwnerPlayerUID()) is { } sender)
            m_label = Screens.Current.LabelOwner(sender, iconName, LabelPlace, LabelOffset);
    }

    protected void HideLabel()
    {
        m_label?.HideLabel();
        m_label = null;
    }

    // ---- the answer ----

    void OnDamageTaken(Player previous, Player player) => m_hasHurt = true;

    protected override void OnFixedStep() => m_hasHurt = false;

    protected virtual void OnHazardHit(bool wasDamageDone)
    {
        if (Player.Instance is not null) Answer(wasDamageDone);
    }

    /// <summary>
    /// Tells the sender whether it was a hit. Only damage reported within this step counts: if flames or passengers took the blow for the rider, it was a miss.
    /// </summary>
    protected void Answer(bool wasDamageDone)
    {
        var sender = GetOwnerPlayerUID();
        if (sender == BlackboardPlayer.INVALID_UID || PowerupManager.Instance?.FindPowerup(powerupPrefabName) is not { } powerup) return;
        (wasDamageDone && m_hasHurt ? powerup.speechOnHit : powerup.speechOnDenied)?.Speak(sender);
    }
}
