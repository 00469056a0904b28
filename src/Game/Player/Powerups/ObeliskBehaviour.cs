using System.Numerics;

namespace Vornhale.Game;

/// <summary>Bursts out of the snow in front of the rider. It tells its sender once whether it hit him or he got past, whichever comes first.</summary>
public sealed class ObeliskBehaviour : SentObject
{
    /// <summary>The rider has got past once he is this many metres beyond the obelisk.</summary>
    public float clearedDistance = 8;
    public SceneObject? ownerLabelAttachPoint;
    public Vector3 ownerLabelOffset;

    bool m_isHit, m_isCleared;

    public ObeliskBehaviour() => (iconName, powerupPrefabName) = ("gui_powerup_obelisk", "Powerup_Obelisk");

    protected override SceneObject LabelPlace => ownerLabelAttachPoint ?? Object;

    protected override Vector3 LabelOffset => ownerLabelOffset;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        m_isHit = m_isCleared = false;
    }

    protected override void OnFixedStep()
    {
        base.OnFixedStep();
        if (m_isHit || m_isCleared || Player.Instance is not { } player || Object.Position.X > player.Object.Position.X - clearedDistance) return;
        Answer(false);
        m_isCleared = true;
        HideLabel();
    }

    protected override void OnHazardHit(bool wasDamageDone)
    {
        if (m_isHit || m_isCleared || Player.Instance is null) return;
        base.OnHazardHit(wasDamageDone);
        m_isHit = true;
        HideLabel();
    }
}
