using static Vornhale.Content.MissionTemplates;

namespace Vornhale.Content;

// The goals of a costume or a board with a price: two that all of them have, and one that nobody else would think of.
static partial class Goods
{
    /// <param name="item">An item that costs nothing gets no goals.</param>
    static void AskTheUsual(Item item)
    {
        if (item.ownValueData!.CoinCost == 0) return;
        var kind = item is Item_Costume ? "COSTUME" : "BOARD";
        item.challenges =
        [
            Goal<Challenge_Trick>(GoalOf(item, "Tricks"), $"CHAL_{kind}_TRICKS", goal => goal.countRequirements = Altogether(25)),
            Goal<Challenge_Distance>(GoalOf(item, "Ride"), $"CHAL_{kind}_RIDE", goal =>
                (goal.distanceRequirements, goal.rewardStars) =
                    (new() { distance = 2000, isLevel = true, persistentMode = Challenge_Distance.PersistentMode.SingleRun }, 2)),
        ];
    }

    /// <summary>Adds a goal that no other good has, worth three stars: to do something this many times, usually in as many runs as it takes.</summary>
    /// <param name="term">The term of the goal's text. The same term with _TIP at the end is what the goat says about the goal.</param>
    public static SceneObject Asks<T>(this SceneObject good, string word, string term, int count, Action<T>? tune = null,
        params ReadOnlySpan<(string Kind, float Times)> brings) where T : Challenge_Count, new()
    {
        var item = good.Get<Item>()!;
        var goal = Goal<T>(GoalOf(item, word), term, goal => (goal.countRequirements, goal.rewardStars) = (Altogether(count), 3));
        tune?.Invoke(goal);
        foreach (var (kind, times) in brings) goal.Brings(kind, times);
        item.challenges.Add(goal);
        return good;
    }

    /// <summary>Limits the good's own goal to these mountains, which have what the goal needs.</summary>
    public static SceneObject OnlyAt(this SceneObject good, params ReadOnlySpan<string> places)
    {
        var missions = new Mission[places.Length];
        for (var i = 0; i < places.Length; i++) missions[i] = AssetStore.Load<Mission>("Missions/Main_" + places[i])!;
        good.Get<Item>()!.challenges[^1].baseRequirements.missions = missions;
        return good;
    }

    /// <summary>"Challenge_CostumeOwlTricks" for "Item_Costume_Owl".</summary>
    static string GoalOf(Item item, string word) => "Challenge_" + item.Name["Item_".Length..].Replace("_", "") + word;

    [Asset("Texts/item_goals")]
    static TextTable GoalTexts() => new("""
        CHAL_COSTUME_TRICKS | Do {0} tricks in this costume | Mach {0} Tricks in diesem Kostüm | Fais {0} figures dans ce costume | Fai {0} trick con questo costume | Haz {0} trucos con este traje | 穿这套衣服做 {0} 个特技
        CHAL_COSTUME_RIDE | Ride {0} metres in this costume, in one run | Schaffe {0} Meter in diesem Kostüm, in einer Fahrt | Parcours {0} mètres dans ce costume, en une descente | Percorri {0} metri con questo costume, in una discesa | Recorre {0} metros con este traje, en una bajada | 穿这套衣服单次滑行 {0} 米
        CHAL_BOARD_TRICKS | Do {0} tricks with this gear | Mach {0} Tricks mit dieser Ausrüstung | Fais {0} figures avec cet équipement | Fai {0} trick con questa attrezzatura | Haz {0} trucos con este equipo | 用这套装备做 {0} 个特技
        CHAL_BOARD_RIDE | Ride {0} metres with this gear, in one run | Schaffe {0} Meter mit dieser Ausrüstung, in einer Fahrt | Parcours {0} mètres avec cet équipement, en une descente | Percorri {0} metri con questa attrezzatura, in una discesa | Recorre {0} metros con este equipo, en una bajada | 用这套装备单次滑行 {0} 米
        """);
}
