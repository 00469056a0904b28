namespace Vornhale.Content;

/// <summary>The title, just after another place has come within reach.</summary>
static class NewPlaceScene
{
    [Asset("Scenes/NewPlace")]
    static SceneObject Build() => FromTitle.Scene("NewPlace", () =>
    {
        MissionManager.Instance!.mainMissions[1].IsNew = true;
        GUIScreenManager.SetScreen<GUIScreen_TitleLoad>();
    });
}
