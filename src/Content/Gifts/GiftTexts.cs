/*
 * Supplies the names and sender lines of parcels, along with the words for prices and for a
 * countdown, as one table in several languages. Each row starts with a key, and after it come
 * English, German, French, Italian, Spanish and Chinese, in that order. Parcel keys come in pairs:
 * _NAME is the title and _FROM is the line about the sender. Nothing here fills in the numbered
 * gaps in braces; that is left to whoever uses the text.
 */
namespace Vornhale.Content;

/// <summary>What is written on parcels, and beside them.</summary>
static class GiftTexts
{
    /// <summary>
    /// The place of a cell decides its language, so a new row needs a key and six texts in the same
    /// order, split by bars. The string is raw but not interpolated, so {0} stays in the text as it
    /// stands. With .NET formatting, {0:00} h {1:00} min turns 9 and 5 into 09 h 05 min. A row
    /// indented less than the closing quotes would not compile.
    /// </summary>
    [Asset("Texts/gifts")]
    static TextTable Texts() => new("""
        ITEM_GIFT_WELFARE_NAME | Today’s Post | Die Post von heute | Le courrier du jour | La posta di oggi | El correo de hoy | 今天的邮包
        ITEM_GIFT_WELFARE_FROM | The postman. He was never here. | Vom Postboten. Er war nie hier. | Du facteur. Il n’est jamais passé. | Dal postino. Non è mai stato qui. | Del cartero. Nunca estuvo aquí. | 邮递员留的，他没来过。
        ITEM_GIFT_NEWBIE_NAME | Something Knitted | Etwas Gestricktes | Du tricot | Qualcosa di lana | Algo de punto | 织出来的东西
        ITEM_GIFT_NEWBIE_FROM | Gran. Wear it. | Von Oma. Zieh das an. | De mamie. Mets-le. | Dalla nonna. Mettilo. | De la abuela. Póntelo. | 奶奶寄的，给我戴上。
        ITEM_GIFT_FOSSIL_NAME | Not an Egg | Kein Ei | Pas un œuf | Non è un uovo | No es un huevo | 不是蛋
        ITEM_GIFT_FOSSIL_FROM | The egg thieves. No eggs inside. | Von den Eierdieben. Keine Eier drin. | Des voleurs d’œufs. Garanti sans œufs. | Dai ladri di uova. Niente uova dentro. | De los ladrones de huevos. Dentro no hay ninguno. | 偷蛋贼寄的，里面没有蛋。
        ITEM_GIFT_STORM_NAME | Express Parcel | Eilpaket | Colis express | Pacco espresso | Paquete exprés | 特快包裹
        ITEM_GIFT_STORM_FROM | The train driver. Sorry about the whistle. | Vom Lokführer. Das Pfeifen tut ihm leid. | Du conducteur. Désolé pour le sifflet. | Dal macchinista. Scusa per il fischio. | Del maquinista. Perdón por el silbato. | 火车司机寄的，汽笛吵到你了，抱歉。
        ITEM_COLLECTION_HALLOWEEN_NAME | It Was Hungry | Es hatte Hunger | Il avait faim | Aveva fame | Tenía hambre | 它饿了
        ITEM_COLLECTION_HALLOWEEN_FROM | You cannot see me. | Du siehst mich nicht. | Tu ne me vois pas. | Tu non mi vedi. | No puedes verme. | 你看不见我。
        ITEM_COLLECTION_XMAS_NAME | Keep Frozen | Kühl lagern | À conserver au froid | Tenere al freddo | Conservar congelado | 请冷冻保存
        ITEM_COLLECTION_XMAS_FROM | A walrus. It may smell of fish. | Von einem Walross. Riecht vielleicht nach Fisch. | D’un morse. Ça sent peut-être le poisson. | Da un tricheco. Forse sa di pesce. | De una morsa. Puede que huela a pescado. | 海象寄的，可能有鱼腥味。
        ITEM_COLLECTION_MOON_NAME | One Small Parcel | Ein kleines Paket | Un petit colis | Un piccolo pacco | Un pequeño paquete | 一小件包裹
        ITEM_COLLECTION_MOON_FROM | Ground control. Keep the buggy. | Von der Bodenstation. Behalte das Mondauto. | Du centre de contrôle. Garde le buggy. | Dal centro di controllo. Tieniti il buggy. | De control de tierra. Quédate con el todoterreno. | 地面控制中心寄的，月球车归你了。
        Gift_LuxuryGiftBag | Parcels | Pakete | Colis | Pacchi | Paquetes | 包裹
        PUSH_BEFORE | Before: {0} | Vorher: {0} | Avant : {0} | Prima: {0} | Antes: {0} | 原价{0}
        PUSH_NOW | Now: {0} | Jetzt: {0} | Maintenant : {0} | Ora: {0} | Ahora: {0} | 现价{0}
        GIFT_COUNTDOWN | {0:00} h {1:00} min | {0:00} Std. {1:00} Min. | {0:00} h {1:00} min | {0:00} h {1:00} min | {0:00} h {1:00} min | {0:00} 时 {1:00} 分
        """);
}
