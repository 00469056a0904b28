namespace Vornhale.Gui;

/// <summary>A mount to start a ride on. Until it is available, it shows how many stars the player has won on its mountain, and how many it needs.</summary>
public sealed class GUIElement_HubMissionStartingMount : GUIElement_Base
{
    public Sprite? iconSprite;
    public GUIButton? button;
    public Colour disabledSpriteColour = new(0.5f, 0.5f, 0.5f);
    public Label? starCountLabel;

    MissionStartingMount? m_missionStartingMount;

    public MissionStartingMount? MissionStartingMount
    {
        get => m_missionStartingMount;
        set
        {
            m_missionStartingMount = value;
            if (value is null) return;
            var isReady = value.IsFinalised;
            GUIUtils.SetSprite(iconSprite, value.SelectionIconName);
            if (iconSprite is not null) iconSprite.colour = isReady ? Colour.White : disabledSpriteColour;
            if (button is not null)
            {
                button.toggleMode = isReady ? GUIButton.ToggleMode.StickyToggle : GUIButton.ToggleMode.None;
                button.IsDisabled = !isReady;
            }
            if (starCountLabel is null) return;
            starCountLabel.text = $"{value.mission?.CurrentStars ?? 0}/{value.requiredStars}";
            starCountLabel.Object.SetActive(!isReady);
        }
    }

    public bool IsSelected
    {
        get => button is { IsSelected: true };
        set { if (button is not null) button.IsSelected = value; }
    }
}
