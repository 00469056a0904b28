namespace Vornhale.Content;

/// <summary>When something new is worth a word. No screen shows these pages yet, so they have neither words nor pictures.</summary>
static class Explanations
{
    [Asset("Managers/TutorialManager")]
    static SceneObject Manager() => Make.Template("TutorialManager").With<TutorialManager>(manager => manager.pageSets =
    [
        new() { name = "stars", condition = new() { minStarCount = 1 } },
        new() { name = "clothes", condition = new() { canBuyItems = [.. Items<Item>("costume", "scarf", "equipment").Where(item => item is { isBuyAble: true, ownValueData.CoinCost: > 0 })] } },
        new() { name = "starting_mounts", condition = new() { missionStartingMounts = AssetStore.LoadAll<Mission>("Missions/Main_") } },
        new() { name = "map", condition = new() { minStarCount = 3 } },
        new() { name = "boosters", condition = new() { ownedItems = [.. Items<Item_Booster>("booster")] } },
    ]);

    static IEnumerable<T> Items<T>(params string[] sets) where T : Item => sets.SelectMany(set => AssetStore.LoadAll<T>($"Items/{set}/"));
}
