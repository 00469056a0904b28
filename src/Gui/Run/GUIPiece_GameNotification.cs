/*
 * Warns of the threat behind the rider with a sign that grows, shakes and glows as the gap
 * shrinks. OnShowing forgets the last threat, so the next OnUpdate sets up the matching widget
 * afresh. Each update then measures the gap along X, decides whether the sign is visible, writes
 * the distance and passes to Alarm or Calm, which both end in Scale. UpdateTargets runs first, so
 * the score targets are kept up even without a threat.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>Shows how close the threat is, once it comes near, and the next score to beat.</summary>
public sealed partial class GUIPiece_GameNotification : GUIPiece
{
    enum ThreatState { None = 0, Alarm = 1, Far = 2 }

    public GUITransition? threatVisibleTransition;
    public SceneObject? threatScalePivot, threatAlarmPivot;
    public GUIThreatWidget[] threatWidgets = [];

    /// <summary>The distance to the threat, in metres.</summary>
    public Label? threatDistanceLabel;
    /// <summary>
    /// With a rider present, the sign appears below 70 and can leave only beyond 90; in between it
    /// stays as it was. The alarm distance must be less than the show distance, as their difference
    /// is a divisor in OnUpdate.
    /// </summary>
    public float threatShowDistance = 70, threatAlarmDistance = 50, threatHideDistance = 90;

    /// <summary>Seconds for which the sign stays after the threat was last near, so that it does not come and go all the time.</summary>
    public float threatStayDuration = 4;
    public float threatShakeAngle = 7, threatShakeOffset = 5;
    public FloatRange threatFarScale = new(0.8f, 1);
    public float threatAlarmScale = 1.4f;
    public float threatScaleFilter = 4;
    public FloatRange threatGlowAlpha = new(0.5f, 1);
    public float threatGlowShowPeriod = 1;
    public float threatGlowDimFilter = 4;

    ThreatState m_threatState;
    Threat? m_threat;
    GUIThreatWidget? m_currentThreatWidget;
    bool m_isPause;
    float m_alarmTime, m_nearTime;
    int m_shownGap = -1;

    public void ShowForGame()
    {
        m_isPause = false;
        Show();
    }

    public void ShowForPause()
    {
        m_isPause = true;
        Show();
        ShowTargetScore(force: true);
        m_initialDelay = 0.1f;
    }

    protected override void OnShowing()
    {
        if (threatScalePivot is not null) threatScalePivot.LocalScale = Vector3.One;
        m_threat = null;
        ResetTargets();
    }

    protected override void OnUpdate()
    {
        UpdateTargets();
        if (Threat.Instance is not { } threat || (m_isPause && MainCamera.Instance is { FlipHorizontal: true }))
        {
            threatVisibleTransition?.Hide();
            return;
        }

        // Another threat may have taken over in the middle of the run.
        if (!ReferenceEquals(threat, m_threat)) Initialise(threat);

        // Without a rider there is nobody to warn, unless he has not set off yet.
        var gap = Player.Instance is { } player ? player.Object.Position.X - threat.Object.Position.X
            : Mission.Instance is { CurrentDistance: 0 } ? -threat.Object.Position.X : float.MaxValue;
        // A threat level with the rider or past him counts as 0. Before the start the rider is
        // taken to be at X 0, so a threat at X -30 gives a gap of 30.
        gap = MathF.Max(0, gap);
        if (gap < threatShowDistance)
        {
            threatVisibleTransition?.Show();
            m_nearTime = Time.Now;
        }
        else if (gap == float.MaxValue || (gap > threatHideDistance && Time.Now > m_nearTime + threatStayDuration))
        {
            m_threatState = ThreatState.None;
            threatVisibleTransition?.Hide();
        }
        if (threatVisibleTransition is not { IsShowing: true }) return;
        ShowGap((int)gap);
        // While game time stands still, Calm runs even at close range, so the shaking stops and
        // the glow fades. A gap of 60 gives a nearness of (70 - 60) / (70 - 50) = 0.5, hence a
        // scale of 0.9.
        if (gap < threatAlarmDistance && Time.Delta > 0) Alarm();
        else Calm(MathUtils.Clamp01((threatShowDistance - gap) / (threatShowDistance - threatAlarmDistance)));
    }

    void Initialise(Threat threat)
    {
        m_threat = threat;
        m_threatState = ThreatState.None;
        // Stays null if no widget's name matches the category; the sign then works without a glow.
        m_currentThreatWidget = null;
        foreach (var widget in threatWidgets)
        {
            var isMeant = widget.Name == threat.category;
            widget.Object.SetActive(isMeant);
            if (!isMeant) continue;
            m_currentThreatWidget = widget;

            // Begins without a glow, as the last ride may have ended in an alarm.
            if (widget.glow is { } glow) glow.Alpha = 0;
        }
    }

    void ShowGap(int gap)
    {
        // The gap arrives without its fraction, 49.9 as 49, and is never negative, so the initial
        // -1 forces the first write.
        if (gap == m_shownGap || threatDistanceLabel is null) return;
        m_shownGap = gap;
        threatDistanceLabel.Write($"{gap} m");
    }

    void Alarm()
    {
        if (m_threatState != ThreatState.Alarm) m_alarmTime = 0;
        m_threatState = ThreatState.Alarm;
        m_alarmTime += Time.RealDelta;
        if (threatAlarmPivot is not null)
        {
            threatAlarmPivot.LocalEulerAngles = new Vector3(0, 0, Wobble(threatShakeAngle));
            threatAlarmPivot.LocalPosition = new Vector3(Wobble(threatShakeOffset), Wobble(threatShakeOffset), 0);
        }
        // The time restarts with each new alarm, so the glow rises from 0.5 at 0 s to 1 at 1 s and
        // is back at 2 s.
        if (m_currentThreatWidget?.glow is { } glow)
            glow.Alpha = threatGlowAlpha.GetValue(0.5f - 0.5f * MathF.Cos(m_alarmTime * MathF.PI / threatGlowShowPeriod));
        Scale(threatAlarmScale);
    }

    void Calm(float nearness)
    {
        m_threatState = ThreatState.Far;
        if (threatAlarmPivot is not null)
        {
            threatAlarmPivot.LocalRotation = Quaternion.Identity;
            threatAlarmPivot.LocalPosition = Vector3.Zero;
        }
        if (m_currentThreatWidget?.glow is { } glow) glow.Alpha = MathUtils.Lerp(glow.Alpha, 0, threatGlowDimFilter * Time.RealDelta);
        Scale(threatFarScale.GetValue(nearness));
    }

    void Scale(float target)
    {
        // Covers a share of the remaining way, 8% in a frame of 0.02 s. The clamp keeps frames
        // longer than 0.25 s from overshooting.
        if (threatScalePivot is not null)
            threatScalePivot.LocalScale = Vector3.Lerp(threatScalePivot.LocalScale, new Vector3(target), MathUtils.Clamp01(threatScaleFilter * Time.RealDelta));
    }

    static float Wobble(float reach) => (Random.Shared.NextSingle() * 2 - 1) * reach;
}
