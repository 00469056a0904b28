namespace Vornhale.Content;

// What opens from the column above the player's face.
static partial class TitleScreen
{
    static void AddProfile(SceneObject root, GUIScreen_Title screen) { }
}
