namespace Vornhale.Gui;

/// <summary>A goal on offer.</summary>
public sealed class GUIElement_HubChallenge : GUIElement_Base
{
    public Sprite? iconSprite, medalIconSprite;
    public Label? descriptionLabel;
    public GUILabelTheme? descriptionEnabledTheme, descriptionDisabledTheme;
    public GUIButton? skipButton;

    public IObjective? Objective { get; set; }

    /// <summary>Buys this goal.</summary>
    public Item_ChallengeStar? ChallengeStar { get; set; }
}
