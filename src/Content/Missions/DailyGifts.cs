namespace Vornhale.Content;

/// <summary>Presents for those who come back. Which ones stands in a table.</summary>
static class DailyGifts
{
    [Asset("Managers/NoviceAwardManager")]
    static SceneObject Manager() => Make.Template("NoviceAwardManager").With<NoviceAwardManager>();
}
