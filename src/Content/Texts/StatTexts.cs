/*
 * Supplies the short phrases that describe what a piece of equipment does, one row per key, in
 * English, German, French, Italian, Spanish and Chinese. The phrases carry no amounts of their
 * own, which lets several things share a row.
 */
namespace Vornhale.Content;

/// <summary>Good and bad sides of what players can wear or ride on, in few words. A new thing can also use the words of another one.</summary>
static class StatTexts
{
    /// <summary>
    /// STAT_TRICKS and STAT_COINS say "double" in words and have no placeholder, so another factor
    /// needs new wording in all six languages. STAT_TURN and STAT_CLUMSY are opposites about the
    /// same ability.
    /// </summary>
    [Asset("Texts/stats")]
    static TextTable Stats() => new("""
        STAT_SPEED | Top speed | Höchstgeschwindigkeit | Vitesse de pointe | Velocità massima | Velocidad punta | 极速
        STAT_GLIDE | Glides better | Gleitet flacher | Plane mieux | Plana meglio | Planea mejor | 滑翔更远
        STAT_FLAMES | Flames last longer | Flammen halten länger | Flammes plus durables | Fiamme più durature | Llamas más duraderas | 火焰更持久
        STAT_BALL | Rolls for longer | Rollt länger | Plus longtemps en boule | Rotola più a lungo | Más tiempo hecho bola | 雪球更持久
        STAT_LANDING | Takes hard landings | Steckt harte Landungen weg | Amortit les atterrissages | Regge gli atterraggi duri | Aguanta aterrizajes duros | 耐硬着陆
        STAT_TURN | Flips faster | Dreht schneller | Tourne plus vite | Gira più veloce | Gira más rápido | 翻转更快
        STAT_TRICKS | Tricks count double | Tricks zählen doppelt | Figures comptées double | Trick doppi | Trucos dobles | 特技双倍分
        STAT_JUMP | Jumps higher | Springt höher | Saute plus haut | Salta più in alto | Salta más alto | 跳得更高
        STAT_COINS | Double coins | Doppelte Münzen | Pièces doublées | Monete doppie | Monedas dobles | 双倍金币
        STAT_CLUMSY | Slow to flip | Dreht langsamer | Tourne moins vite | Gira più piano | Gira más despacio | 翻转较慢
        """);
}
