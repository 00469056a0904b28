namespace Vornhale.Gui;

/// <summary>Tells why the match is over.</summary>
public sealed class GUIScreen_GameNetDisconnected : GUIScreen
{
    public Label? titleLabel, contentLabel, diagErrorLabel;
    public GUIButton? okayButton;

    GUIScreen? m_nextScreen;

    public void Setup(string title, string content, string diagError, GUIScreen? nextScreen)
    {
        GUIUtils.SetTerm(titleLabel, title);
        GUIUtils.SetTerm(contentLabel, content);
        GUIUtils.SetTerm(diagErrorLabel, diagError);
        m_nextScreen = nextScreen;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        GUIUtils.Listen(okayButton, _ => GUIScreenManager.SetScreens(m_nextScreen, Get<GUIScreen_Game>()));
    }
}
