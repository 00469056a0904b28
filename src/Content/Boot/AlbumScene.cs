namespace Vornhale.Content;

/// <summary>The album at once, with whatever photos there are.</summary>
static class AlbumScene
{
    [Asset("Scenes/Album")]
    static SceneObject Build() => Make.Template("Album").With<AlbumBench>();

    sealed class AlbumBench : Component
    {
        bool m_isOpen;

        protected override void OnCreated() => AssetStore.Load<SceneObject>("Scenes/Start")!.Copy(Object);

        protected override void OnFrame()
        {
            if (m_isOpen || GUIScreenManager.IsBlocked || GUIScreenManager.CurrentScreen is not GUIScreen_Title { IsTransitioning: false }) return;
            m_isOpen = GUIScreen_HubScreenTransition.TransitionTo(GUIScreen.Get<GUIScreen_HubPhotos>(), "photos");
        }
    }
}
