namespace Vornhale.Gui;

/// <summary>A match that can be chosen in the lobby: what is played for, and where.</summary>
public sealed class GUIElement_HubNetLobbyMission : GUIElement_Base
{
    public GUIButton? button;
    public Label? nameLabel;
    public TextureResourceLoader? textureLoader;
    public SceneObject? lockedObject;

    /// <summary>Shows at a glance how to win this kind of match.</summary>
    public Sprite? modeSprite;
    public string challengeSpriteName = "", pointsSpriteName = "";

    Mission? m_mission;

    public Mission? Mission
    {
        get => m_mission;
        set
        {
            m_mission = value;
            if (textureLoader is not null) textureLoader.TextureName = value?.imageName ?? "";
            GUIUtils.SetSprite(modeSprite, value is Mission_MultiplayerPointRush ? pointsSpriteName : challengeSpriteName);
            UpdateName();
        }
    }

    public bool IsLocked { set => lockedObject?.SetActive(value); }

    public void UpdateName() => GUIUtils.SetTerm(nameLabel, m_mission?.DisplayName);
}
