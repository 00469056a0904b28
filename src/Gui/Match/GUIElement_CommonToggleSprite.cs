/*
 * Keeps a lamp's state and its sprite in step. SetToggled either settles the lamp at once through
 * Show or Hide, or starts a chain of tweens whose last step calls one of them. IsToggled judges an
 * animating lamp by where it is heading, so callers can repeat the same request while it flashes.
 */
namespace Vornhale.Gui;

/// <summary>A lamp that flashes as it goes on or out.</summary>
public sealed class GUIElement_CommonToggleSprite : GUIElement_Base
{
    public enum State { AnimatingIn = 0, Showing = 1, AnimatingOut = 2, Hidden = 3 }

    public Sprite? activeSprite;

    /// <summary>Seconds from bright to dim, or back.</summary>
    public float flashDuration = 0.25f;
    public int flashCount = 8;
    public float flashFadeOpacity;
    public Colour normalColour = new(0, 1, 0), hideColour = new(1, 0, 0);

    State m_state = State.Hidden;

    public bool IsToggled => m_state is State.AnimatingIn or State.Showing;

    protected override void OnCreated() => Hide();

    public void SetToggled(bool toggled, bool animate)
    {
        // A repeated request leaves a running flash alone, so callers may pass the wanted state on
        // each update.
        if (toggled == IsToggled) return;
        // Otherwise a fade-out still under way could end in Hide after the lamp has been lit
        // again.
        Tween.StopAllOf(activeSprite);
        if (toggled && animate) AnimateIn();
        else if (toggled) Show();
        else if (animate) AnimateOut();
        else Hide();
    }

    void Show() => Set(State.Showing, normalColour, isEnabled: true);

    void Hide() => Set(State.Hidden, normalColour, isEnabled: false);

    void AnimateIn()
    {
        Set(State.AnimatingIn, normalColour.WithAlpha(0), isEnabled: true);
        if (activeSprite is null) return;
        Tween.Colour(activeSprite, normalColour, flashDuration).Then(Flash(normalColour)).Then(Show);
    }

    void AnimateOut()
    {
        Set(State.AnimatingOut, hideColour, isEnabled: true);
        if (activeSprite is null) return;
        Flash(hideColour).Then(Tween.Colour(activeSprite, hideColour.WithAlpha(0), flashDuration)).Then(Hide);
    }

    /// <summary>
    /// The division drops any remainder: a flashCount of 8 or 9 gives 4.
    /// </summary>
    Tween Flash(Colour colour) => Tween.Colour(activeSprite!, colour.WithAlpha(flashFadeOpacity), flashDuration).PingPong(flashCount / 2);

    void Set(State state, Colour colour, bool isEnabled)
    {
        m_state = state;
        if (activeSprite is not null) (activeSprite.colour, activeSprite.Enabled) = (colour, isEnabled);
    }
}
