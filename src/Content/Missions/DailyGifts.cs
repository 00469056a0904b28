namespace Vornhale.Content;

/// <summary>Presents for new players who come back. The table "Config/Novice_Award.txt" says which ones.</summary>
static class DailyGifts
{
    [Asset("Managers/NoviceAwardManager")]
    static SceneObject Manager() => Make.Template("NoviceAwardManager").With<NoviceAwardManager>();
}
