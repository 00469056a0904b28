namespace Vornhale.Content;

/// <summary>Presents for those who come back. A table says which ones.</summary>
static class DailyGifts
{
    [Asset("Managers/NoviceAwardManager")]
    static SceneObject Manager() => Make.Template("NoviceAwardManager").With<NoviceAwardManager>();
}
