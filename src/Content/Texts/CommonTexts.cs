/*
 * Supplies the short labels that several screens can share, in one table with a row for each text.
 * A row begins with its key, followed by English, German, French, Italian, Spanish and Chinese, in
 * that order.
 */
namespace Vornhale.Content;

/// <summary>Words that buttons and dialogs share.</summary>
static class CommonTexts
{
    /// <summary>
    /// The {0} in REWARD_MAX_COMBO and VERSION is a place for a value and has to stay in each
    /// translation. REWARD_MOUNT ends in a colon because the name of the start comes after it.
    /// </summary>
    [Asset("Texts/common")]
    static TextTable Common() => new("""
        OK        | OK       | OK          | OK          | OK         | Vale         | 好的
        SURE      | Yes      | Ja          | Oui         | Sì         | Sí           | 确定
        BUY       | Buy      | Kaufen      | Acheter     | Compra     | Comprar      | 购买
        CANCEL    | Cancel   | Abbrechen   | Annuler     | Annulla    | Cancelar     | 取消
        GO        | Go!      | Los!        | En piste ! | Via!     | ¡Vamos!      | 出发！
        BACK      | Back     | Zurück      | Retour      | Indietro   | Atrás        | 返回
        REWARD_UNLOCKED  | Yours!            | Für dich!          | C’est à toi !      | Per te!              | ¡Para ti!            | 归你了！
        REWARD_OWN       | You have it already | Hast du schon    | Tu l’as déjà       | Ce l’hai già         | Ya lo tienes         | 你已经有了
        REWARD_MOUNT     | A new start:      | Neuer Start:       | Nouveau départ :     | Nuova partenza:      | Nueva salida:        | 新的出发方式：
        REWARD_MAX_COMBO | Combos up to ×{0} | Combos bis ×{0}    | Combos jusqu’à ×{0} | Combo fino a ×{0}   | Combos hasta ×{0}    | 连击上限 ×{0}
        VERSION   | Version {0} | Version {0} | Version {0} | Versione {0} | Versión {0} | 版本 {0}
        """);
}
