namespace Vornhale.Content;

/// <summary>
/// Made-up players on the lists of scores, so that there is nearly always somebody just ahead. How good they are depends on the mission's medals.
/// </summary>
static class Rivals
{
    public static Mission.DummyScore[] Between(int bronze, int silver, int gold) =>
    [
        Rival("penguin", bronze / 4),
        Rival("hen", (bronze + silver) / 2),
        Rival("walrus", (silver + gold) / 2),
        Rival("yeti", gold / 100 * 99),
        Rival("goat", gold + (gold - silver) / 2),
    ];

    static Mission.DummyScore Rival(string who, int score) =>
        new() { displayName = "RIVAL_" + who.ToUpperInvariant(), iconName = "avatar_" + who, score = score };

    [Asset("Texts/rivals")]
    static TextTable Texts() => new("""
        RIVAL_PENGUIN | Penguin, asleep | Pinguin, schlafend | Manchot endormi | Pinguino, nel sonno | Pingüino, dormido | 睡着的企鹅
        RIVAL_HEN | Hen, by mistake | Henne, aus Versehen | Poule, par erreur | Gallina, per sbaglio | Gallina, sin querer | 误入的母鸡
        RIVAL_WALRUS | Walrus on a tea tray | Walross auf Tablett | Morse sur un plateau | Tricheco su vassoio | Morsa en una bandeja | 坐茶盘的海象
        RIVAL_YETI | Yeti, backwards | Yeti, rückwärts | Yéti, à reculons | Yeti, all’indietro | Yeti, de espaldas | 倒着滑的雪怪
        RIVAL_GOAT | The goat, as a kid | Die Ziege als Kitz | La chèvre, encore cabri | La capra, da capretta | La cabra, de cabrita | 小时候的山羊
        """);
}
