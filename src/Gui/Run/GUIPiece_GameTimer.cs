namespace Vornhale.Gui;

/// <summary>The time that a mission has left.</summary>
public sealed class GUIPiece_GameTimer : GUIPiece
{
    public Label? timerText;

    /// <summary>Would be shown while a score to beat is announced, but nothing sets this field.</summary>
    public GUITransition? notificationTransition;

    public Sound? tickSound;

    int m_shownSeconds = -1;
    LastSeconds m_lastSeconds;

    protected override void OnUpdate() => notificationTransition?.SetVisible(Get<GUIPiece_GameNotification>() is { IsShowingTargetScore: true }, snap: false);

    public void SetTime(float time, bool roundUpToSeconds)
    {
        m_lastSeconds.Tick(time, tickSound);
        if (timerText is null) return;
        if (!roundUpToSeconds)
        {
            timerText.text = time.ToString("0.0", Localisation.NumberFormat);
            m_shownSeconds = -1;
            return;
        }
        var seconds = (int)MathF.Ceiling(time);
        if (seconds != m_shownSeconds) timerText.text = seconds.ToString(Localisation.NumberFormat);
        m_shownSeconds = seconds;
    }
}
