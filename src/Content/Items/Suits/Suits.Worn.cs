/*
 * Builds the manager that knows which items make up each of the four suits, and the stat texts for
 * them. Whole() turns a list of short paths into a Suit by loading each item through Part(). The
 * party suit also gets a component of its own here, which raises ghosts and recognises the suit by
 * the names of its costume and scarf.
 */
using static Vornhale.Game.SuitManager;

namespace Vornhale.Content;

// A complete suit does more than its parts. Anyone who wears money gets twice as much of it, and two of the suits dress the mountain.
static partial class Suits
{
    [Asset("Managers/SuitManager")]
    static SceneObject Manager() => Make.Template("SuitManager")
        .With<SuitManager>(manager => manager.Suits =
            [Whole(SuitType.SixOne, s_party), Whole(SuitType.Football, s_match), Whole(SuitType.NewYear, s_festival), Whole(SuitType.FreshSuit, s_money)])
        .With<EquipmentSuit_TrickGhost>(party =>
        {
            (party.costumeItemName, party.scarfItemName) = (Part(s_party[0]).Name, Part(s_party[1]).Name);
            party.ghostPrefab = AssetStore.Load<GhostBehaviour>("Creatures/bedsheet");
        });

    static Suit Whole(SuitType type, string[] parts) => new() { SuitType = type, RequiredItems = [.. parts.Select(Part)] };

    /// <summary>
    /// Paths leave out the "Items/" in front, so the football scarf would be "scarf/fan". Each must
    /// name an existing item, since the result is used without a check for null.
    /// </summary>
    static Item Part(string path) => AssetStore.Load<Item>("Items/" + path)!;

    /// <summary>
    /// Each key is STAT_SUIT_ and the suit's SuitType in capitals: FreshSuit has
    /// STAT_SUIT_FRESHSUIT.
    /// </summary>
    [Asset("Texts/suit_stats")]
    static TextTable Stats() => new("""
        STAT_SUIT_SIXONE | Party suit: tricks raise ghosts | Partyanzug: Tricks rufen Geister | Tenue de fête : attire les fantômes | Completo festa: attira fantasmi | Conjunto de fiesta: atrae fantasmas | 派对套装：特技招鬼
        STAT_SUIT_FOOTBALL | Match suit: the mountain plays | Sportanzug: Der Berg spielt mit | Tenue de match : la montagne joue | Completo partita: il monte gioca | Conjunto de partido: la montaña juega | 球赛套装：整座山参赛
        STAT_SUIT_NEWYEAR | New Year suit: lanterns light up | Neujahrsanzug: Laternen leuchten | Tenue du Nouvel An : lanternes | Completo Capodanno: lanterne | Conjunto de gala: farolillos encendidos | 新年套装：点亮灯笼
        STAT_SUIT_FRESHSUIT | Money suit: double coins | Geldanzug: doppelte Münzen | Tenue de riche : pièces doublées | Completo soldi: monete doppie | Conjunto de dinero: monedas dobles | 财神套装：双倍金币
        """);
}
