/*
 * Builds the tutorial manager's page sets and the table of texts that those pages look up. Each
 * set pairs a page with a condition for showing it and, in two cases, a skip condition for players
 * who have evidently found the thing already. Conditions hold lists of real assets, gathered by
 * path prefix while the manager is being set up, so a new coat or mountain under the same prefix
 * joins them without a change here. Pages carry only text keys, which ties the manager to the
 * table by spelling alone.
 */
namespace Vornhale.Content;

/// <summary>The pages that explain something new, drawn by the yeti, and when each of them is shown.</summary>
static class Explanations
{
    /// <summary>
    /// The clothes page asks for less than it skips on: an affordable costume brings it up, while a
    /// scarf or a piece of equipment already owned counts against it too. A set's name plays no
    /// part in finding its texts: "starting_mounts" shows PAGE_MOUNTS.
    /// </summary>
    [Asset("Managers/TutorialManager")]
    static SceneObject Manager() => Make.Template("TutorialManager").With<TutorialManager>(manager => manager.pageSets =
    [
        new() { name = "stars", pages = [Page("yeti_stars", "PAGE_STARS", TutorialButtonAction.ShowProfile, "PAGE_STARS_LINK")],
            condition = new() { minStarCount = 1 } },

        // This page is not shown to players who have already bought clothes, skis or a board, as they have found out by themselves.
        new() { name = "clothes", pages = [Page("yeti_coat", "PAGE_CLOTHES")], condition = new() { canBuyItems = Worn("costume") },
            skipCondition = new() { ownedItems = Worn("costume", "scarf", "equipment") } },
        new() { name = "starting_mounts", pages = [Page("yeti_penguin", "PAGE_MOUNTS")],
            condition = new() { missionStartingMounts = AssetStore.LoadAll<Mission>("Missions/Main_") } },
        new() { name = "map", pages = [Page("yeti_map", "PAGE_MAP", TutorialButtonAction.ShowWorldMap, "PAGE_MAP_LINK")],
            condition = new() { minStarCount = 3 }, skipCondition = new() { ownedItems = Mountains() } },
        new() { name = "boosters", pages = [Page("yeti_rocket", "PAGE_BOOSTERS", TutorialButtonAction.ShowShopBoosters, "PAGE_BOOSTERS_LINK")],
            condition = new() { ownedItems = [AssetStore.Load<Item_Booster>("Items/booster/pocket_rocket")!] } },
    ]);

    /// <summary>
    /// The goat's remark gets its key from the page's own, so "PAGE_MAP" also needs a row
    /// PAGE_MAP_GOAT. The button's key is not derived and must be passed along with an action;
    /// without both, the page has no button and an empty label.
    /// </summary>
    static TutorialManager.Page Page(string picture, string words, TutorialButtonAction action = TutorialButtonAction.NoButton, string link = "") => new()
    {
        textureName = picture, description = words, buttonAction = action, buttonText = link,
        commentMessages = [new() { text = words + "_GOAT", expression = CommentExpression.Talk_Half }],
    };

    /// <summary>
    /// Each row is a key and then English, German, French, Italian, Spanish and Chinese, in that
    /// order. A key renamed here must be renamed in the calls to Page as well, and a _GOAT row must
    /// follow its page's key.
    /// </summary>
    [Asset("Texts/pages")]
    static TextTable Texts() => new("""
        PAGE_STARS | Stars! They are yours. | Sterne! Sie gehören dir. | Des étoiles ! Elles sont à toi. | Stelle! Sono tue. | ¡Estrellas! Son tuyas. | 星星！全归你。
        PAGE_STARS_LINK | Count them | Nachzählen | Les compter | Contale | Contarlas | 数一数
        PAGE_CLOTHES | You can afford a coat. I tried it on. | Du kannst dir einen Mantel leisten. Ich hab ihn anprobiert. | Tu peux t’offrir un manteau. Je l’ai essayé. | Puoi permetterti un cappotto. L’ho provato io. | Puedes pagarte un abrigo. Me lo he probado. | 你买得起外套了。我试穿过了。
        PAGE_MOUNTS | Somebody is waiting at the start. He is strong. | Am Start wartet jemand. Er ist stark. | Quelqu’un attend au départ. Il est costaud. | Alla partenza ti aspetta uno. È forte. | Alguien te espera en la salida. Es fuerte. | 起点有人等你。他很有力气。
        PAGE_MAP | There are more mountains. This one is small. | Es gibt noch mehr Berge. Der hier ist klein. | Il y a d’autres montagnes. Celle-ci est petite. | Ci sono altre montagne. Questa è piccola. | Hay más montañas. Esta es pequeña. | 还有别的山。这座很小。
        PAGE_MAP_LINK | Which ones? | Welche denn? | Lesquelles ? | Quali? | ¿Cuáles? | 哪些山？
        PAGE_BOOSTERS | You have a rocket. How does it stop? | Du hast eine Rakete. Wie hält die an? | Tu as une fusée. Comment ça s’arrête ? | Hai un razzo. Come si ferma? | Tienes un cohete. ¿Cómo se para? | 你有火箭了。它怎么停？
        PAGE_STARS_GOAT | He drew every one of them. It was a long winter. | Er hat jeden einzeln gemalt. Es war ein langer Winter. | Il les a dessinées une par une. L’hiver fut long. | Le ha disegnate una per una. È stato un inverno lungo. | Las pintó una por una. Fue un invierno largo. | 他一颗一颗画的。那个冬天很长。
        PAGE_CLOTHES_GOAT | It has been two sizes larger since. | Seitdem ist er zwei Nummern größer. | Depuis, il fait deux tailles de plus. | Da allora è due taglie più grande. | Desde entonces es dos tallas más grande. | 从那以后，它大了两号。
        PAGE_MOUNTS_GOAT | The muscles are artistic licence. | Die Muskeln sind künstlerische Freiheit. | Les muscles, c’est de la licence poétique. | I muscoli sono una licenza poetica. | Los músculos son licencia artística. | 肌肉属于艺术加工。
        PAGE_MAP_GOAT | He says that about everything. | Das sagt er über alles. | Il dit ça de tout. | Lo dice di tutto. | Lo dice de todo. | 他看什么都说小。
        PAGE_BOOSTERS_GOAT | It does not. That is the idea. | Gar nicht. Das ist ja der Witz. | Ça ne s’arrête pas. C’est le principe. | Non si ferma. È quello il bello. | No se para. De eso se trata. | 停不下来，这正是它的意义。
        PAGE_BOOSTERS_LINK | More of these | Mehr davon | Encore | Altri così | Más de esto | 再来点
        """);

    /// <summary>
    /// Joins the folders in the order given, then keeps what is for sale at more than 0 coins; an
    /// item without value data fails the pattern and drops out. Free items must stay out, or owning
    /// one would look like a purchase to the skip condition.
    /// </summary>
    static List<Item> Worn(params string[] sets) =>
        [.. sets.SelectMany(set => AssetStore.LoadAll<Item>($"Items/{set}/"))
            .Where(item => item is { isBuyAble: true, ownValueData.CoinCost: > 0 })];

    /// <summary>
    /// Missions serve as items here, since mountains can be owned. The first mountain is left out
    /// by its location name, so that owning it does not count as having found the others.
    /// </summary>
    static List<Item> Mountains() => [.. AssetStore.LoadAll<Mission>("Missions/Main_").Where(mission => mission.locationName != "location_frost_peaks")];
}
