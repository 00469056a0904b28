/*
 * Stops game time once the screen has fully opened, and lets it run again only when the screen has
 * fully closed. Setup supplies the texts and the screen to go to next; the button and the back
 * action both leave through GoOn.
 */
namespace Vornhale.Gui;

/// <summary>Says why the match is over.</summary>
public sealed class GUIScreen_GameNetDisconnected : GUIScreen
{
    /// <summary>
    /// Both SetTimeScale calls must use this same key, so that the 1 in OnClosed replaces the 0
    /// from OnOpened.
    /// </summary>
    const string TimeRequest = "gui_popup";

    public Label? titleLabel, contentLabel;
    public GUIButton? okayButton;
    public Label? diagErrorLabel;

    GUIScreen? m_nextScreen;

    public GUIScreen_GameNetDisconnected() => (minTransitionDuration, sfxDuckTarget, hideCommentatorOnClose) = (0.5f, 1, true);

    public void Setup(string title, string content, string diagError, GUIScreen? nextScreen)
    {
        GUIUtils.SetTerm(titleLabel, title);
        GUIUtils.SetTerm(contentLabel, content);
        GUIUtils.SetTerm(diagErrorLabel, diagError);
        m_nextScreen = nextScreen;
    }

    public override void OnOpening()
    {
        base.OnOpening();
        GUIUtils.Listen(okayButton, OnButtonClicked);
    }

    public override void OnOpened()
    {
        base.OnOpened();
        TimeScaleManager.SetTimeScale(TimeRequest, 0);
    }

    public override void OnClosing()
    {
        base.OnClosing();
        if (okayButton is not null) okayButton.Clicked -= OnButtonClicked;
    }

    public override void OnClosed()
    {
        base.OnClosed();
        TimeScaleManager.SetTimeScale(TimeRequest, 1);
    }

    void OnButtonClicked(GUIButton button) => GoOn();

    /// <summary>
    /// The lambda reads m_nextScreen when it runs, not when GoOn is called.
    /// </summary>
    void GoOn() => Screens.Insist(this, () => GUIScreenManager.SetScreens(m_nextScreen, Get<GUIScreen_Game>()));

    public override bool OnBack()
    {
        GoOn();
        return true;
    }
}
