namespace Vornhale.Gui;

/// <summary>A goal of the run and how far it has come.</summary>
public sealed class GUIElement_GameChallenge : GUIElement_Base
{
    public Label? descriptionLabel;
    public int descriptionPadding = 10, defaultDescriptionWidth = 300;
    public GUILabelTheme? descriptionNormalTheme, descriptionCompleteTheme;

    /// <summary>For a goal without stars, and for one with them.</summary>
    public Sprite? tickSprite, starSprite;
    public Sprite? barWindow, barCurrentFillSprite, barBestFillSprite;
    public SceneObject? countContainer;
    public Label? countLabel;

    public Challenge? Challenge { get; set; }

    /// <summary>Shows a fixed text in place of a goal.</summary>
    public void ChallengeFinish(string term) { }

    public void SetupChallenge() { }

    public void UpdateCompletion() { }

    public void ShrinkLabelToFit(Widget widget) { }
}
