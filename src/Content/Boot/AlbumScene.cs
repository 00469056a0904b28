namespace Vornhale.Content;

/// <summary>Opens the album at once, with whatever photos there are.</summary>
static class AlbumScene
{
    [Asset("Scenes/Album")]
    static SceneObject Build() => FromTitle.Scene("Album", () => GUIScreen_HubScreenTransition.TransitionTo(GUIScreen.Get<GUIScreen_HubPhotos>(), "photos"));
}
