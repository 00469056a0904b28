/*
 * Looks at each frame whether the loading station has just been reached and, if the conditions
 * hold at that moment, schedules the remark after the delay.
 */
namespace Vornhale.Game;

/// <summary>A remark before a run.</summary>
public sealed class Comment_Intro : Comment
{
    public float delay = 2;
    public Item? requiredItem;

    /// <summary>Whether to speak only if music and sounds are off.</summary>
    public bool noSoundOnly;

    bool m_wasLoading;

    protected override void OnEnabled() => m_wasLoading = false;

    protected override void OnFrame()
    {
        var isLoading = Screens.Current.IsAt(Station.Loading);
        // Comparing with the previous frame catches the arrival only; without it, each frame of
        // loading would schedule another call.
        if (isLoading && !m_wasLoading && IsMeant) CallLater(Speak, delay);
        m_wasLoading = isLoading;
    }

    bool IsMeant => (requiredItem is null || ItemManager.Instance?.IsItemEquipped(requiredItem) == true)
        && (!noSoundOnly || SoundManager.Instance is { SFXEnabled: false, MusicEnabled: false });

    void Speak()
    {
        // Loading may have ended during the delay, and the remark belongs before the run.
        if (Screens.Current.IsAt(Station.Loading)) ShowMessagesAndComplete();
    }
}
