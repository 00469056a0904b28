/*
 * Builds the main mission of the place and the table of texts that goes with it. Mission has
 * Escape put together a scene object from the goals, then fetches its Mission_Escape component to
 * set the gliding and to add the hard mode modifier. The second string of each goal is the key of
 * a row in Texts, so a key has to change in both methods together. Slope names such as IcyLeap,
 * WideWater and the entries of s_hard are shared with the methods that build the course, and they
 * tie goals and hard mode to its slopes.
 */
using static Vornhale.Content.MissionTemplates;

namespace Vornhale.Content;

static partial class NorthPole
{
    [Asset("Missions/Main_" + nameof(NorthPole))]
    static SceneObject Mission()
    {
        // Each lambda receives its goal and fills in only what that goal needs, so the goal for
        // freezing passes an empty one. Goals that do not set rewardStars keep the value they came
        // with. The three that give 3 stars also turn on mirrorMode.
        var o = Escape(nameof(NorthPole), Name, "icon mountain snow", "Music/" + Id,
            Goal<Challenge_Mount>("Challenge_NorthPoleWalrus", "CHAL_MIS_MAIN_NORTHPOLE_WALRUS", goal =>
                goal.mountRequirements.playerCategory = Walrus.Name).Brings(Walrus.Name, 2.5f),
            Goal<Challenge_Freeze>("Challenge_NorthPoleFreeze", "CHAL_MIS_MAIN_NORTHPOLE_FREEZE", _ => { }),
            Goal<Challenge_Hurdle>("Challenge_NorthPoleChannels", "CHAL_MIS_MAIN_NORTHPOLE_CHANNELS", goal =>
            {
                // Only channels count here, not the hummocks and barrels of s_hurdles. The later
                // goal for 15 channels uses the same kind but sets just the count, because its
                // text asks for them in one run.
                goal.hurdleRequirements.hurdleCategory = Channels.Kind;
                goal.countRequirements = Altogether(5);
            }),
            Goal<Challenge_Dismount>("Challenge_NorthPoleDismount", "CHAL_MIS_MAIN_NORTHPOLE_DISMOUNT", goal =>
                (goal.dismountRequirements.playerCategory, goal.countRequirements) = (Walrus.Name, Altogether(3))).Brings(Walrus.Name, 2),

            // Four passengers, and the rider in the saddle.
            Goal<Challenge_Taxi>("Challenge_NorthPoleBus", "CHAL_MIS_MAIN_NORTHPOLE_BUS", goal =>
                (goal.taxiRequirements.playerCategory, goal.taxiRequirements.allTogetherCount, goal.rewardStars) = (PolarBear.Name, 4 + 1, 2))
                .ToldOn(PolarBear.Name).Brings(PolarBear.Name, 6),
            Goal<Challenge_Detach>("Challenge_NorthPoleLost", "CHAL_MIS_MAIN_NORTHPOLE_LOST", goal => (goal.countRequirements, goal.rewardStars) =
                (Altogether(10), 2)),
            Goal<Challenge_Backflip>("Challenge_NorthPoleBackflips", "CHAL_MIS_MAIN_NORTHPOLE_BACKFLIPS", goal => (goal.countRequirements, goal.rewardStars) =
                (Altogether(15), 2)),
            Goal<Challenge_Depth>("Challenge_NorthPoleDive", "CHAL_MIS_MAIN_NORTHPOLE_DIVE", goal =>
                (goal.depthRequirements.depth, goal.hideRepeatProgress) = (2, true)),
            Goal<Challenge_Collect>("Challenge_NorthPoleCoins", "CHAL_MIS_MAIN_NORTHPOLE_COINS", goal =>
            {
                goal.collectRequirements.collectableCategory = Kinds.Coin;
                goal.countRequirements = Altogether(400);
            }),
            Goal<Challenge_AvoidCollect>("Challenge_NorthPolePoor", "CHAL_MIS_MAIN_NORTHPOLE_POOR", goal =>
                (goal.collectableCategories, goal.distanceRequirements.distance, goal.hideRepeatProgress, goal.rewardStars) = ([Kinds.Coin], 600, true, 2)),
            Goal<Challenge_Distance>("Challenge_NorthPoleIceBlock", "CHAL_MIS_MAIN_NORTHPOLE_ICEBLOCK", goal =>
            {
                // This replaces the whole requirements object, so fields that are not named here
                // fall back to the defaults of the type. The goal without coins sets only the
                // distance and keeps the rest.
                goal.distanceRequirements = new() { distance = 300, frozen = true, persistentMode = Challenge_Distance.PersistentMode.SingleRun };
                // Lays names the burst pipe slope, where a soaked rider turns to ice. That slope
                // otherwise waits until 7000, too far out for many players who have this goal.
                goal.rewardStars = 2;
            }).Lays(IcyLeap, 8),
            Goal<Challenge_Taxi>("Challenge_NorthPoleFullBus", "CHAL_MIS_MAIN_NORTHPOLE_FULLBUS", goal =>
            {
                (goal.taxiRequirements.playerCategory, goal.taxiRequirements.allTogetherCount) = (PolarBear.Name, 5 + 1);
                // The count is 5 + 1 = 6 with the rider, one more than in the earlier bus goal,
                // and the passengers are named by category: penguins and seal pups.
                goal.taxiRequirements.attachmentCategories = [Kinds.Penguin, SealPup.Name];
                (goal.rewardStars, goal.mirrorMode) = (3, true);
            }).ToldOn(PolarBear.Name).Brings(PolarBear.Name, 6).Brings("chick", 2),
            Goal<Challenge_Distance>("Challenge_NorthPoleFrozenFlight", "CHAL_MIS_MAIN_NORTHPOLE_FROZENFLIGHT", goal =>
            {
                // Here the 400 metres have to be flown rather than slid, and they add up over
                // several runs, unlike the 300 metres above.
                goal.distanceRequirements = new()
                {
                    distance = 400, frozen = true, travelMode = Challenge_Distance.TravelMode.Air,
                    persistentMode = Challenge_Distance.PersistentMode.MultipleRuns
                };
                (goal.rewardStars, goal.mirrorMode) = (3, true);
            }).Lays(IcyLeap, 20),
            Goal<Challenge_Hurdle>("Challenge_NorthPoleManyChannels", "CHAL_MIS_MAIN_NORTHPOLE_MANYCHANNELS", goal =>
            {
                (goal.hurdleRequirements.hurdleCategory, goal.countRequirements.count) = (Channels.Kind, 15);
                (goal.rewardStars, goal.mirrorMode) = (3, true);
            })).HuntedFrom(240).AddMedals(90_000, 190_000, 300_000).Earns((PolarBear.Name, 2), (Walrus.Name, 5));
        // The exclamation mark only quiets the compiler. If Escape ever stopped adding this
        // component, the next line would throw.
        var ride = o.Get<Mission_Escape>()!;
        // An assignment, so modifiers that Escape may have set are dropped. The hard mode list
        // below is added to instead and keeps its entries.
        ride.modifiers = Gliding(push: 14, drag: 0.1f);

        // Hard mode cannot make the wave any faster, so it brings the hardest slopes from the start instead.
        var thaw = SceneObject.NewTemplate("thaw").Add<Modifier_TerrainChunk>();
        (thaw.chunkCategories, thaw.ignoreRequiredDistance) = ([.. s_hard, WideWater, WidestWater], true);
        // The template names four slopes: the row of hummocks and the melt pool, which otherwise
        // wait until 7000, and the two wide waters, which wait until 4000. ignoreRequiredDistance
        // lifts those limits. The burst pipe is not among them and keeps its own. A new hard slope
        // needs its name in s_hard to be included.
        ride.hardModeModifiers.Add(thaw);
        return o;
    }

    /// <summary>
    /// Each row holds a key and then English, German, French, Italian, Spanish and Chinese, parted
    /// by bars, so a text must not contain a bar itself. {0} stands for the goal's number. The
    /// first bus row writes out its 4, since that goal counts 5 with the rider.
    /// </summary>
    [Asset("Texts/" + Id)]
    static TextTable Texts() => new("""
        MISSION_MAIN_NORTHPOLE_DESC | Thin ice, long night, and a wave that never breaks. | Dünnes Eis, lange Nacht und eine Welle, die nie bricht. | Glace mince, longue nuit, et une vague sans fin. | Ghiaccio sottile, notte lunga e un’onda senza fine. | Hielo fino, noche larga y una ola que nunca rompe. | 薄冰、长夜，还有一道永不落下的浪。
        MISSION_MAIN_NORTHPOLE_NAME | North Pole | Nordpol | Pôle Nord | Polo Nord | Polo Norte | 北极
        CHAL_MIS_MAIN_NORTHPOLE_WALRUS | Ride a walrus | Reite auf einem Walross | Monte sur un morse | Cavalca un tricheco | Monta en una morsa | 骑上一头海象
        CHAL_MIS_MAIN_NORTHPOLE_CHANNELS | Jump across {0} channels | Spring über {0} Rinnen | Saute {0} chenaux | Salta {0} canali | Salta {0} canales | 跃过 {0} 条水道
        CHAL_MIS_MAIN_NORTHPOLE_FREEZE | Freeze into a block of ice | Werde zum Eisblock | Deviens un bloc de glace | Diventa un blocco di ghiaccio | Quédate hecho un bloque de hielo | 冻成一块冰
        CHAL_MIS_MAIN_NORTHPOLE_COINS | Collect {0} coins | Sammle {0} Münzen | Ramasse {0} pièces | Raccogli {0} monete | Recoge {0} monedas | 收集 {0} 枚金币
        CHAL_MIS_MAIN_NORTHPOLE_DIVE | Dive {0} metres deep | Tauch {0} Meter tief | Plonge à {0} mètres | Immergiti a {0} metri | Sumérgete {0} metros | 潜入水下 {0} 米
        CHAL_MIS_MAIN_NORTHPOLE_DISMOUNT | Hop off a walrus {0} times | Steig {0}-mal von einem Walross ab | Descends {0} fois d’un morse | Smonta {0} volte da un tricheco | Bájate {0} veces de una morsa | 从海象背上下来 {0} 次
        CHAL_MIS_MAIN_NORTHPOLE_BUS | Carry 4 passengers on a polar bear | Nimm auf einem Eisbären 4 Fahrgäste mit | Transporte 4 passagers sur un ours polaire | Porta 4 passeggeri su un orso polare | Lleva a 4 pasajeros en un oso polar | 骑北极熊载 4 名乘客
        CHAL_MIS_MAIN_NORTHPOLE_LOST | Lose {0} passengers | Verlier {0} Fahrgäste | Perds {0} passagers | Perdi {0} passeggeri | Pierde a {0} pasajeros | 丢掉 {0} 名乘客
        CHAL_MIS_MAIN_NORTHPOLE_ICEBLOCK | Slide {0} metres as a block of ice in one run | Rutsch in einer Fahrt {0} Meter als Eisblock | Glisse {0} mètres en bloc de glace en une descente | Scivola {0} metri come blocco di ghiaccio in una discesa | Deslízate {0} metros hecho un bloque de hielo en una bajada | 单次滑行以冰块之身滑出 {0} 米
        CHAL_MIS_MAIN_NORTHPOLE_BACKFLIPS | Land {0} backflips | Lande {0} Rückwärtssaltos | Pose {0} saltos arrière | Completa {0} salti mortali | Clava {0} mortales atrás | 完成 {0} 次后空翻
        CHAL_MIS_MAIN_NORTHPOLE_POOR | Ride {0} metres without a coin | Fahr {0} Meter ohne eine Münze | Parcours {0} mètres sans une pièce | {0} metri senza toccare una moneta | {0} metros sin tocar una moneda | 滑行 {0} 米不捡金币
        CHAL_MIS_MAIN_NORTHPOLE_FULLBUS | Fill a polar bear to the last seat | Besetz einen Eisbären bis auf den letzten Platz | Remplis un ours polaire jusqu’à la dernière place | Riempi un orso polare fino all’ultimo posto | Llena un oso polar hasta el último asiento | 让北极熊座无虚席
        CHAL_MIS_MAIN_NORTHPOLE_FROZENFLIGHT | Fly {0} metres as a block of ice | Flieg {0} Meter als Eisblock | Vole {0} mètres en bloc de glace | Vola {0} metri come blocco di ghiaccio | Vuela {0} metros hecho un bloque de hielo | 以冰块之身飞行 {0} 米
        CHAL_MIS_MAIN_NORTHPOLE_MANYCHANNELS | Jump across {0} channels in one run | Spring in einer Fahrt über {0} Rinnen | Saute {0} chenaux en une descente | Salta {0} canali in una discesa | Salta {0} canales en una bajada | 单次滑行跃过 {0} 条水道
        """);
}
