/*
 * Builds the mountain's main mission: its goals, medals and rewards, and the table with the texts
 * they show. Mission() is the registered asset; it takes what Ride() puts together and adds the
 * head start for beginners. Goals refer to their texts by key only, so a key passed to Goal has to
 * appear letter for letter as the first column of a row in Texts(). The order of the goals matters
 * too, because players get them a few at a time.
 */
using static Vornhale.Content.MissionTemplates;

namespace Vornhale.Content;

static partial class FrostPeaks
{
    /// <summary>
    /// The asset path is built from the class name, so renaming the class also renames the asset,
    /// along with the name that Ride() passes to Escape.
    /// </summary>
    [Asset("Missions/Main_" + nameof(FrostPeaks))]
    static SceneObject Mission()
    {
        var o = Ride();
        // Relies on Escape having put a Mission_Escape on the object. The exclamation mark only
        // silences the compiler, so without that component this line throws a null reference
        // exception.
        o.Get<Mission_Escape>()!.beginnersHeadStart = 140;
        return o;
    }

    /// <summary>
    /// Lists the goals in the order in which they are meant to turn up, quick ones around slower
    /// ones. Each callback fills in only the requirements its goal needs; the backflip has nothing
    /// to set, so its callback is empty. A goal that hangs on one kind of thing chains Brings with
    /// that kind, as the yeti roof slide does, while the goal of staying on your own feet chains
    /// KeepsAway for the three mounts. The last four goals set mirrorMode, so a goal for ordinary
    /// rides belongs before them.
    /// </summary>
    static SceneObject Ride() => Escape(nameof(FrostPeaks), Name, "icon mountain snow", "Music/" + Id,
        Goal<Challenge_Distance>("Challenge_Ride500", "CHAL_MIS_MAIN_FROSTPEAKS_RIDE", goal =>
            goal.distanceRequirements = new() { distance = 500, isLevel = true, persistentMode = Challenge_Distance.PersistentMode.SingleRun }),
        Goal<Challenge_Backflip>("Challenge_FrostPeaksBackflip", "CHAL_MIS_MAIN_FROSTPEAKS_BACKFLIP", _ => { }),

        // Players have up to three goals at a time. This one takes a few runs and fills one of the three places meanwhile, so the quick goals turn up one by
        // one.
        Goal<Challenge_TriggerEffect>("Challenge_FrostPeaksHats", "CHAL_MIS_MAIN_FROSTPEAKS_HATS", goal =>
        {
            (goal.triggerEffectRequirements.effectCategory, goal.rewardStars) = (Kinds.Hat, 2);
            // Counts over several runs, unlike the distance goal above, which asks for its 500 in
            // a single run. The same helper sets the counts for rocks, ropes, penguins caught in
            // the air, tricks and reindeer.
            goal.countRequirements = Altogether(15);
        }),
        Goal<Challenge_Mount>("Challenge_FrostPeaksPenguin", "CHAL_MIS_MAIN_FROSTPEAKS_PENGUIN", goal =>
            (goal.mountRequirements.playerCategory, goal.mountRequirements.mode, goal.mountRequirements.countSpawnMount) =
                (Kinds.Penguin, Challenge_Mount.Mode.MountOrAttach, false)),
        Goal<Challenge_HitHazard>("Challenge_FrostPeaksSmashRocks", "CHAL_MIS_MAIN_FROSTPEAKS_SMASHROCKS", goal =>
        {
            (goal.hitHazardRequirements.hazardCategory, goal.hitHazardRequirements.ignitionLevel) = (Kinds.Rock, FlamePowerup.Level.Yellow);
            (goal.countRequirements, goal.rewardStars) = (Altogether(3), 2);
        }).Brings(Kinds.Boost, 1.5f),
        Goal<Challenge_LineContact>("Challenge_FrostPeaksRopes", "CHAL_MIS_MAIN_FROSTPEAKS_ROPES", goal =>
            (goal.lineContactRequirements.lineColliderCategory, goal.countRequirements) = (Kinds.Wire, Altogether(4))),
        Goal<Challenge_NoInputDistance>("Challenge_FrostPeaksHandsOff", "CHAL_MIS_MAIN_FROSTPEAKS_HANDSOFF", goal =>
            (goal.distanceRequirements.distance, goal.hideRepeatProgress) = (300, true)),
        Goal<Challenge_Mount>("Challenge_FrostPeaksCatchPenguin", "CHAL_MIS_MAIN_FROSTPEAKS_CATCHPENGUININAIR", goal =>
        {
            (goal.mountRequirements.playerCategory, goal.mountRequirements.mode, goal.mountRequirements.airOnly) =
                (Kinds.Penguin, Challenge_Mount.Mode.MountOrAttach, true);
            (goal.countRequirements, goal.rewardStars) = (Altogether(3), 2);
        }).Brings(Kinds.Penguin, 2.5f),
        Goal<Challenge_Trick>("Challenge_FrostPeaksTricks", "CHAL_MIS_MAIN_FROSTPEAKS_TRICKS", goal => goal.countRequirements = Altogether(40)),
        Goal<Challenge_LineContact>("Challenge_FrostPeaksRoof", "CHAL_MIS_MAIN_FROSTPEAKS_RUNSLIDEYETI", goal =>
            (goal.lineContactRequirements.lineColliderCategory, goal.lineContactRequirements.playerCategory, goal.rewardStars) = (Kinds.Roof, Kinds.Yeti, 2))
                .Brings(Kinds.Yeti, 3),
        Goal<Challenge_AvoidMounts>("Challenge_Ski60", "CHAL_MIS_MAIN_FROSTPEAKS_SKI", goal =>
            (goal.timeRequirements.time, goal.hideRepeatProgress, goal.rewardStars) = (30, true, 2))
            .KeepsAway(3, Kinds.Penguin, Kinds.Yeti, Kinds.Reindeer),

        // Gives players something to reach from the first day on if they ride the mountain mirrored.
        Goal<Challenge_Height>("Challenge_High20", "CHAL_MIS_MAIN_FROSTPEAKS_HIGH", goal =>
            (goal.heightRequirements.height, goal.hideRepeatProgress, goal.mirrorMode) = (12, true, true)),
        Goal<Challenge_Follow>("Challenge_FrostPeaksReindeer", "CHAL_MIS_MAIN_FROSTPEAKS_REINDEER", goal =>
        {
            // Two reindeer run behind the first, and the rider hangs on at the end.
            goal.followRequirements.followerCategories = [Kinds.Reindeer, Kinds.Reindeer, Kinds.Skier];
            // This 2 is how often the line must be led, and it is the number the text leaves open
            // as {0}. The 3 reindeer are written out in the text of each language: one in front
            // plus the two in the follower list. Changing the length of that list means changing
            // all six translations as well.
            goal.countRequirements = Altogether(2);
            (goal.rewardStars, goal.mirrorMode) = (3, true);
        }).Brings(Kinds.Reindeer, 4),
        Goal<Challenge_RideAvalanche>("Challenge_FrostPeaksAvalanche", "CHAL_MIS_MAIN_FROSTPEAKS_AVALANCHE", goal => (goal.rewardStars, goal.mirrorMode) =
            (3, true)),
        Goal<Challenge_GrowSnowball>("Challenge_FrostPeaksBall", "CHAL_MIS_MAIN_FROSTPEAKS_BALL", goal =>
            (goal.growRequirements.category, goal.hideRepeatProgress, goal.rewardStars, goal.mirrorMode) = (Kinds.Ball, true, 3, true))
            .Brings("cornice", 3)).AddMedals(25_000, 160_000, 260_000).Earns((Kinds.Penguin, 2), (Kinds.Yeti, 5));

    /// <summary>
    /// One row per text: the key, then English, German, French, Italian, Spanish and Chinese,
    /// separated by upright bars. The order of the columns decides the language, so a row needs all
    /// six in this order, and a text can't contain a bar itself. Rows with {0} belong to goals that
    /// set a count, distance, time or height; the others, such as the backflip or the avalanche,
    /// have no number to show. In a raw string the indentation of the closing quotes is cut from
    /// each row, so a row indented less than that does not compile.
    /// </summary>
    [Asset("Texts/" + Id)]
    static TextTable Texts() => new("""
        MISSION_MAIN_FROSTPEAKS_NAME | Frost Peaks | Frostgipfel | Pics du Givre | Cime Gelate | Cumbres Heladas | 霜峰
        MISSION_MAIN_FROSTPEAKS_DESC | Powder, pines, and something white behind you. | Pulverschnee, Fichten und etwas Weißes hinter dir. | Poudreuse, sapins, et du blanc à tes trousses. | Neve fresca, abeti e qualcosa di bianco alle spalle. | Nieve polvo, abetos y algo blanco detrás de ti. | 粉雪、云杉，还有身后那团白色的东西。
        CHAL_MIS_MAIN_FROSTPEAKS_RIDE | Ride {0} metres in one run | {0} Meter in einer Fahrt | {0} mètres en une descente | {0} metri in una discesa | {0} metros en una bajada | 单次滑行 {0} 米
        CHAL_MIS_MAIN_FROSTPEAKS_SKI | Stay on your own feet for {0} seconds | Bleib {0} Sekunden auf eigenen Füßen | Reste {0} secondes sur tes propres pieds | Scendi con le tue gambe per {0} secondi | Aguanta {0} segundos sobre tus propios pies | 靠自己的双脚坚持 {0} 秒
        CHAL_MIS_MAIN_FROSTPEAKS_HIGH | Fly {0} metres high | Flieg {0} Meter hoch | Vole à {0} mètres de haut | Vola a {0} metri d’altezza | Vuela a {0} metros de altura | 飞到 {0} 米高
        CHAL_MIS_MAIN_FROSTPEAKS_HANDSOFF | Hands off for {0} metres | {0} Meter freihändig | {0} mètres sans appuyer sur rien | {0} metri senza premere nulla | {0} metros sin pulsar nada | 不按任何键滑行 {0} 米
        CHAL_MIS_MAIN_FROSTPEAKS_HATS | Take {0} snowmen’s hats | Klau {0} Schneemännern den Hut | Décoiffe {0} bonshommes de neige | Ruba {0} cappelli ai pupazzi di neve | Quita {0} sombreros a muñecos de nieve | 抢走 {0} 顶雪人的帽子
        CHAL_MIS_MAIN_FROSTPEAKS_ROPES | Slide along {0} ropes | Rutsch über {0} Seile | Glisse sur {0} cordes | Scivola su {0} corde | Deslízate por {0} cuerdas | 沿 {0} 根绳子滑行
        CHAL_MIS_MAIN_FROSTPEAKS_SMASHROCKS | Smash {0} rocks while on fire | Zertrümmere brennend {0} Felsen | Brise {0} rochers, en flammes | Spacca {0} rocce mentre bruci | Rompe {0} rocas mientras ardes | 浑身是火时撞碎 {0} 块岩石
        CHAL_MIS_MAIN_FROSTPEAKS_BACKFLIP | Land a backflip | Lande einen Rückwärtssalto | Pose un salto arrière | Completa un salto mortale | Clava un mortal atrás | 完成一次后空翻
        CHAL_MIS_MAIN_FROSTPEAKS_PENGUIN | Pick up a stray penguin | Gable einen Pinguin auf | Embarque un manchot | Raccatta un pinguino | Llévate un pingüino | 捎上一只企鹅
        CHAL_MIS_MAIN_FROSTPEAKS_TRICKS | Do {0} tricks | Mach {0} Tricks | Fais {0} figures | Fai {0} trick | Haz {0} trucos | 做 {0} 个特技
        CHAL_MIS_MAIN_FROSTPEAKS_CATCHPENGUININAIR | Catch {0} penguins in mid-air | Fang {0} Pinguine im Flug | Attrape {0} manchots en plein vol | Prendi {0} pinguini al volo | Atrapa {0} pingüinos en el aire | 在空中接住 {0} 只企鹅
        CHAL_MIS_MAIN_FROSTPEAKS_RUNSLIDEYETI | Slide off a roof on a yeti | Rutsch auf einem Yeti vom Dach | Glisse d’un toit à dos de yéti | Scivola da un tetto a dorso di yeti | Deslízate por un tejado a lomos de un yeti | 骑着雪怪滑下屋顶
        CHAL_MIS_MAIN_FROSTPEAKS_REINDEER | Lead 3 reindeer, {0} times | Führ {0}-mal 3 Rentiere an | Mène 3 rennes, {0} fois | Guida 3 renne, {0} volte | Guía a 3 renos {0} veces | 率领 3 头驯鹿，共 {0} 次
        CHAL_MIS_MAIN_FROSTPEAKS_BALL | Roll yourself up to full size | Werde der dickste Schneeball | Deviens la plus grosse boule possible | Diventa una palla di neve enorme | Hazte la bola más grande posible | 把自己滚成最大的雪球
        CHAL_MIS_MAIN_FROSTPEAKS_AVALANCHE | Ride on the avalanche | Reite auf der Lawine | Surfe sur l’avalanche | Cavalca la valanga | Cabalga sobre el alud | 骑上雪崩
        """);
}
