namespace Vornhale.Content;

/// <summary>When something new is worth a word. The yeti has drawn what he thinks of it.</summary>
static class Explanations
{
    [Asset("Managers/TutorialManager")]
    static SceneObject Manager() => Make.Template("TutorialManager").With<TutorialManager>(manager => manager.pageSets =
    [
        new() { name = "stars", pages = [Page("yeti_stars", "PAGE_STARS", TutorialButtonAction.ShowProfile, "PAGE_STARS_LINK")], condition = new() { minStarCount = 1 } },
        new() { name = "clothes", pages = [Page("yeti_coat", "PAGE_CLOTHES")], condition = new() { canBuyItems = [.. Items<Item>("costume", "scarf", "equipment").Where(item => item is { isBuyAble: true, ownValueData.CoinCost: > 0 })] } },
        new() { name = "starting_mounts", pages = [Page("yeti_penguin", "PAGE_MOUNTS")], condition = new() { missionStartingMounts = AssetStore.LoadAll<Mission>("Missions/Main_") } },
        new() { name = "map", pages = [Page("yeti_map", "PAGE_MAP", TutorialButtonAction.ShowWorldMap, "PAGE_MAP_LINK")], condition = new() { minStarCount = 3 } },
        new() { name = "boosters", pages = [Page("yeti_rocket", "PAGE_BOOSTERS", TutorialButtonAction.ShowShopBoosters, "PAGE_BOOSTERS_LINK")], condition = new() { ownedItems = [.. Items<Item_Booster>("booster")] } },
    ]);

    static TutorialManager.Page Page(string picture, string words, TutorialButtonAction action = TutorialButtonAction.NoButton, string link = "") =>
        new() { textureName = picture, description = words, buttonAction = action, buttonText = link };

    [Asset("Texts/pages")]
    static TextTable Texts() => new("""
        PAGE_STARS | Stars! They are yours. | Sterne! Sie gehören dir. | Des étoiles ! Elles sont à toi. | Stelle! Sono tue. | ¡Estrellas! Son tuyas. | 星星！全归你。
        PAGE_STARS_LINK | Count them | Nachzählen | Les compter | Contale | Contarlas | 数一数
        PAGE_CLOTHES | You can afford a coat. I tried it on. | Du kannst dir einen Mantel leisten. Ich hab ihn anprobiert. | Tu peux t’offrir un manteau. Je l’ai essayé. | Puoi permetterti un cappotto. L’ho provato io. | Puedes pagarte un abrigo. Me lo he probado. | 你买得起外套了。我试穿过了。
        PAGE_MOUNTS | Somebody waits at the start. He is strong. | Am Start wartet jemand. Er ist stark. | Quelqu’un attend au départ. Il est costaud. | Alla partenza ti aspetta uno. È forte. | Alguien te espera en la salida. Es fuerte. | 起点有人等你。他很有力气。
        PAGE_MAP | There are more mountains. This one is small. | Es gibt noch mehr Berge. Der hier ist klein. | Il y a d’autres montagnes. Celle-ci est petite. | Ci sono altre montagne. Questa è piccola. | Hay más montañas. Esta es pequeña. | 还有别的山。这座很小。
        PAGE_MAP_LINK | Which ones? | Welche denn? | Lesquelles ? | Quali? | ¿Cuáles? | 哪些山？
        PAGE_BOOSTERS | You have a rocket. How does it stop? | Du hast eine Rakete. Wie hält die an? | Tu as une fusée. Comment ça s’arrête ? | Hai un razzo. Come si ferma? | Tienes un cohete. ¿Cómo se para? | 你有火箭了。它怎么停？
        PAGE_BOOSTERS_LINK | More of these | Mehr davon | Encore | Altri così | Más de esto | 再来点
        """);

    static IEnumerable<T> Items<T>(params string[] sets) where T : Item => sets.SelectMany(set => AssetStore.LoadAll<T>($"Items/{set}/"));
}
