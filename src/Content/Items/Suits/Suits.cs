/*
 * Turns four lists of item paths into one collection item each, and supplies the texts for those
 * items and for the tips on their suits. Each item method hands Goods.Suit an item name, a
 * SuitType and its list of pieces. The item name in capitals is the stem of its text rows, so
 * Item_Collection_Party goes with ITEM_COLLECTION_PARTY_NAME, _DESC and _FLAVOUR. The methods do
 * not call one another, and a further suit would need a list, a method and rows in the table.
 */
using static Vornhale.Game.SuitManager;

namespace Vornhale.Content;

/// <summary>The four suits, each as a single item, and what a complete one does.</summary>
static partial class Suits
{
    /// <summary>
    /// Pieces are given by asset path without the leading Items/, so vehicle/crackers stands for
    /// the asset Items/vehicle/crackers. The compiler does not check these strings, and renaming a
    /// piece's asset means changing it here too. Readonly protects only the reference, not the
    /// elements of the array.
    /// </summary>
    static readonly string[] s_party = ["costume/box", "scarf/flags"], s_match = ["costume/jersey", "scarf/fan", "equipment/football"];
    static readonly string[] s_festival = ["costume/silk", "scarf/dragon", "vehicle/crackers"], s_money = ["costume/bank", "scarf/change"];

    [Asset("Items/collection/party")]
    static SceneObject Party() => Goods.Suit("Item_Collection_Party", SuitType.SixOne, s_party);

    /// <summary>
    /// The item is named after the match but the suit after football, and the texts follow suit:
    /// ITEM_COLLECTION_MATCH_NAME for the item, SUIT_FOOTBALL_TIP_DES for the tip.
    /// </summary>
    [Asset("Items/collection/match")]
    static SceneObject Match() => Goods.Suit("Item_Collection_Match", SuitType.Football, s_match);

    /// <summary>
    /// The link to the crate of fireworks is stated twice: here through vehicle/crackers in the
    /// list, and in the crate's own item, which calls BelongsTo with SuitType.NewYear. Change both
    /// together.
    /// </summary>
    [Asset("Items/collection/festival")]
    static SceneObject Festival() => Goods.Suit("Item_Collection_Festival", SuitType.NewYear, s_festival);

    [Asset("Items/collection/money")]
    static SceneObject Money() => Goods.Suit("Item_Collection_Money", SuitType.FreshSuit, s_money);

    /// <summary>
    /// Each row is a key and then English, German, French, Italian, Spanish and Chinese, split by
    /// bars. The tip keys follow no single rule: SixOne appears as 61, FreshSuit keeps its mixed
    /// case, NewYear and Football are in capitals. Copy them as they stand instead of deriving them
    /// from the enum. The closing quotes set the margin of the raw string, and a row indented less
    /// than they are does not compile.
    /// </summary>
    [Asset("Texts/suits")]
    static TextTable Texts() => new("""
        ITEM_COLLECTION_PARTY_NAME | Party Package | Partypaket | Colis de fête | Pacco festa | Paquete de fiesta | 派对套装
        ITEM_COLLECTION_PARTY_DESC | Cardboard and bunting. Bring your own cake. | Pappe und Wimpel. Kuchen bitte mitbringen. | Carton et fanions. Apporte ton gâteau. | Cartone e bandierine. La torta la porti tu. | Cartón y banderines. El pastel lo traes tú. | 纸箱和彩旗，蛋糕自备。
        ITEM_COLLECTION_PARTY_FLAVOUR | Some guests come straight through the wall. | Manche Gäste kommen durch die Wand. | Certains invités passent à travers le mur. | Qualche ospite entra dal muro. | Algunos invitados entran por la pared. | 有些客人直接穿墙进来。
        ITEM_COLLECTION_MATCH_NAME | Match Day | Spieltag | Jour de match | Giorno di partita | Día de partido | 比赛日
        ITEM_COLLECTION_MATCH_DESC | Shirt, scarf and ball. The team is on its way. | Trikot, Schal und Ball. Die Mannschaft kommt noch. | Maillot, écharpe, ballon. L’équipe arrive. | Maglia, sciarpa e pallone. La squadra arriva. | Camiseta, bufanda y balón. El equipo ya viene. | 球衣、围巾和球，球队在路上。
        ITEM_COLLECTION_MATCH_FLAVOUR | The pitch slopes a little. Mostly down. | Der Platz ist leicht abschüssig. Nur abwärts. | Le terrain penche un peu. Surtout vers le bas. | Il campo pende un po’. Solo in giù. | El campo está algo inclinado. Hacia abajo. | 球场有点斜，主要往下斜。
        ITEM_COLLECTION_FESTIVAL_NAME | New Year’s Best | Neujahrsstaat | Tenue du Nouvel An | Abito di Capodanno | Gala de Año Nuevo | 新年盛装
        ITEM_COLLECTION_FESTIVAL_DESC | Silk, a dragon, and a box of fireworks to sit on. | Seide, ein Drache und eine Kiste Feuerwerk zum Sitzen. | De la soie, un dragon et une caisse de feux d’artifice pour siège. | Seta, un drago e una cassa di fuochi d’artificio per sedile. | Seda, un dragón y una caja de fuegos artificiales por asiento. | 丝绸、一条龙，还有一箱可以坐的烟花。
        ITEM_COLLECTION_FESTIVAL_FLAVOUR | Last year’s wishes are still under warranty. | Auf die Wünsche vom letzten Jahr ist noch Garantie. | Les vœux de l’an dernier sont encore garantis. | Gli auguri dell’anno scorso sono ancora in garanzia. | Los deseos del año pasado siguen en garantía. | 去年的愿望仍在保修期内。
        ITEM_COLLECTION_MONEY_NAME | Old Money | Altes Geld | Vieille fortune | Vecchi soldi | Dinero viejo | 老钱
        ITEM_COLLECTION_MONEY_DESC | A piggy bank with its change round its neck. | Ein Sparschwein mit Kleingeld um den Hals. | Une tirelire avec sa monnaie autour du cou. | Un salvadanaio con gli spiccioli al collo. | Una hucha con la calderilla al cuello. | 脖子上挂着零钱的存钱罐。
        ITEM_COLLECTION_MONEY_FLAVOUR | Please do not shake the customer. | Bitte den Kunden nicht schütteln. | Prière de ne pas secouer le client. | Si prega di non scuotere il cliente. | Por favor, no agiten al cliente. | 请勿摇晃顾客。
        SUIT_61_TIP_TITLE | A whole suit! | Komplett! | Tenue complète ! | Completo al completo! | ¡Conjunto completo! | 整套穿齐！
        SUIT_61_TIP_DES | After a good trick a ghost joins the party. | Nach einem guten Trick kommt ein Geist zur Party. | Après une belle figure, un fantôme vient à la fête. | Dopo un bel trick, un fantasma viene alla festa. | Tras un buen truco, un fantasma se une a la fiesta. | 漂亮的特技之后，会有幽灵来参加派对。
        SUIT_FreshSuit_TIP_DES | Every coin counts twice. | Jede Münze zählt doppelt. | Chaque pièce compte double. | Ogni moneta vale doppio. | Cada moneda vale el doble. | 每枚金币都算两枚。
        SUIT_NEWYEAR_TIP_DES | The mountain dresses up for the new year. | Der Berg putzt sich fürs neue Jahr heraus. | La montagne se fait belle pour la nouvelle année. | La montagna si veste a festa per l’anno nuovo. | La montaña se engalana para el Año Nuevo. | 雪山也为新年打扮起来。
        SUIT_FOOTBALL_TIP_DES | The mountain is a pitch now. Mind the goals. | Der Berg ist jetzt ein Spielfeld. Vorsicht, Tore. | La montagne devient un terrain. Attention aux buts. | La montagna ora è un campo. Occhio alle porte. | La montaña ahora es un campo. Cuidado con las porterías. | 雪山变成了球场，小心球门。
        """);
}
