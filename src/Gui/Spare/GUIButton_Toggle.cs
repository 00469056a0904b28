/*
 * Adds an on and off state to a button and shows it through the theme, or through two sprites when
 * there is no theme. A click flips the state, redraws and then raises Toggled.
 */
namespace Vornhale.Gui;

/// <summary>Keeps a switch of its own.</summary>
public class GUIButton_Toggle : GUIButton
{
    public SceneObject? activeSprite, inactiveSprite;

    public event Action<GUIButton, bool>? Toggled;

    bool m_isToggled;

    /// <summary>
    /// Setting this from code does not raise Toggled; only a click does.
    /// </summary>
    public bool IsToggled
    {
        get => m_isToggled;
        set
        {
            m_isToggled = value;
            UpdateThemeState();
        }
    }

    protected override void DoClick()
    {
        // The state flips before the redraw and the event, so both see the new value.
        m_isToggled = !m_isToggled;
        UpdateToggleThemeState();
        Toggled?.Invoke(this, m_isToggled);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        UpdateToggleThemeState();
    }

    public virtual void UpdateToggleThemeState()
    {
        if (Theme is { } theme)
        {
            theme.ApplyToButton(this, m_isToggled ? State.Selected : State.Normal, IsDisabled, IsFocused);
            return;
        }
        activeSprite?.SetActive(m_isToggled);
        inactiveSprite?.SetActive(!m_isToggled);
    }
}
