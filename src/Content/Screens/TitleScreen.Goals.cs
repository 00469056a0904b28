namespace Vornhale.Content;

// What opens from the column above the star.
static partial class TitleScreen
{
    static void AddGoals(SceneObject root, GUIScreen_Title screen) { }
}
