/*
 * Ties a touch area and a panel in the world to the live instance of a screen. Starting finds that
 * instance, subscribes to its events and sets the matching state at once. After that, opening and
 * closing switch touch immediately and fade the panel, until destruction unsubscribes.
 */
namespace Vornhale.Gui;

/// <summary>Something in the world that can only be touched while its screen is open. Its panel is hidden at other times.</summary>
public sealed class GUIWorldScreenObject : Component
{
    const float FadeDuration = 0.5f;

    public GUIScreen? screen;
    public Panel? panel;

    GUIScreen? m_live;

    protected override void OnStarted()
    {
        // The field only supplies the type to look for. If no instance is found, the object stays
        // untouchable.
        m_live = screen is null ? null : GUIScreen.Find(screen.GetType());
        if (m_live is not null)
        {
            m_live.Opening += OnOpening;
            m_live.Closing += OnClosing;
        }
        var isOpen = m_live is { IsOpen: true };
        SetTouchable(isOpen);
        if (panel is not null) panel.alpha = isOpen ? 1 : 0;
    }

    protected override void OnDestroyed()
    {
        if (m_live is null) return;
        m_live.Opening -= OnOpening;
        m_live.Closing -= OnClosing;
    }

    void OnOpening(GUIScreen opened)
    {
        SetTouchable(true);
        Fade(1);
    }

    void OnClosing(GUIScreen closed)
    {
        SetTouchable(false);
        Fade(0);
    }

    void SetTouchable(bool isTouchable)
    {
        if (Object.Get<TouchArea>() is { } area) area.Enabled = isTouchable;
    }

    void Fade(float alpha)
    {
        if (panel.OrNull() is not { } faded) return;
        // An older fade would go on writing alpha too. The new one starts from the alpha reached
        // so far.
        Tween.StopAll(faded);
        Tween.Value(faded, faded.alpha, alpha, FadeDuration, value => faded.alpha = value).Ease(EaseKind.QuadOut);
    }
}
