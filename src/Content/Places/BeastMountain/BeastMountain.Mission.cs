/*
 * Sets up two missions for this place: the main one with its challenges, and an event in which a
 * police threat hunts the rider over a course without the muddy slopes. Each goal in Mission pairs
 * a challenge name with a text key, and Texts holds the row for that key, so a new goal needs a
 * change in both. PoliceChase starts from the Events template and then hangs modifiers on its
 * mission component. Texts also carries the line for the pumpkin stunt, which PumpkinSmashed
 * refers to by its key.
 */
using static Vornhale.Content.MissionTemplates;

namespace Vornhale.Content;

static partial class BeastMountain
{
    /// <summary>
    /// The lambdas fill in the requirements of each goal, and the calls chained to a goal belong to
    /// that goal alone, up to the bracket that closes the list; HuntedFrom, HardBy, AddMedals and
    /// Earns then act on the whole mission. Goals that chain mounts set only the count inside
    /// countRequirements, 4 for the pack and 10 for the whole pack, while the others replace
    /// countRequirements with the result of Altogether. Goals that don't set rewardStars keep the
    /// default. Those worth 3 stars also set mirrorMode, so keep the two together when you add a
    /// hard one.
    /// </summary>
    [Asset("Missions/Main_" + nameof(BeastMountain))]
    static SceneObject Mission() => Escape(nameof(BeastMountain), Name, "icon mountain snow", "Music/" + Id,
        Goal<Challenge_Mount>("Challenge_BeastMountainWolf", "CHAL_MIS_MAIN_BEASTMOUNTAIN_WOLF", goal =>
            goal.mountRequirements.playerCategory = Wolf.Name).Brings(Wolf.Name, 3),
        Goal<Challenge_SpawnGhost>("Challenge_BeastMountainGhost", "CHAL_MIS_MAIN_BEASTMOUNTAIN_GHOST", _ => { }),
        Goal<Challenge_TriggerEffect>("Challenge_BeastMountainOwls", "CHAL_MIS_MAIN_BEASTMOUNTAIN_OWLS", goal =>
            (goal.triggerEffectRequirements.effectCategory, goal.countRequirements) = ("owl", Altogether(5))).Brings("owl", 2.5f),
        Goal<Challenge_HitHazard>("Challenge_BeastMountainGraves", "CHAL_MIS_MAIN_BEASTMOUNTAIN_GRAVES", goal =>
            (goal.hitHazardRequirements.hazardCategory, goal.countRequirements) = ("gravestone", Altogether(10))),
        Goal<Challenge_Mount>("Challenge_BeastMountainPack", "CHAL_MIS_MAIN_BEASTMOUNTAIN_PACK", goal =>
        {
            (goal.mountRequirements.playerCategory, goal.mountRequirements.chain) = (Wolf.Name, true);
            (goal.countRequirements.count, goal.rewardStars) = (4, 2);
        }).Brings(Wolf.Name, 5),
        Goal<Challenge_Die>("Challenge_BeastMountainEaten", "CHAL_MIS_MAIN_BEASTMOUNTAIN_EATEN", goal => goal.countRequirements = Altogether(3)),
        Goal<Challenge_TriggerDestroy>("Challenge_BeastMountainTowers", "CHAL_MIS_MAIN_BEASTMOUNTAIN_TOWERS", goal =>
            (goal.triggerDestroyRequirements.triggerCategory, goal.countRequirements, goal.rewardStars) = ("tower", Altogether(3), 2)).Brings("tower", 3.5f),
        Goal<Challenge_TumbleTime>("Challenge_BeastMountainTumble", "CHAL_MIS_MAIN_BEASTMOUNTAIN_TUMBLE", goal =>
            (goal.timeRequirements.time, goal.timeRequirements.persistentMode, goal.rewardStars) = (15, Challenge_Time.PersistentMode.MultipleRuns, 2)),
        Goal<Challenge_Piledrive>("Challenge_BeastMountainMud", "CHAL_MIS_MAIN_BEASTMOUNTAIN_MUD", goal =>
            goal.piledriveRequirements.materials = [Surfaces.Mud]).ToldAbove(Surfaces.Mud),
        Goal<Challenge_TravelTime>("Challenge_BeastMountainBurning", "CHAL_MIS_MAIN_BEASTMOUNTAIN_BURNING", goal =>
        {
            (goal.playerCategory, goal.minIgnitionLevel, goal.resetOnCategoryMismatch) = (Wolf.Name, FlamePowerup.Level.Yellow, false);
            (goal.timeRequirements.time, goal.timeRequirements.persistentMode, goal.rewardStars) = (20, Challenge_Time.PersistentMode.MultipleRuns, 2);
        }).Brings(Wolf.Name, 4).Brings(Kinds.Campfire, 2),
        Goal<Challenge_Photo>("Challenge_BeastMountainGhostPhoto", "CHAL_MIS_MAIN_BEASTMOUNTAIN_GHOSTPHOTO", goal =>
            (goal.photoRequirements.nearGhostCount, goal.rewardStars) = (1, 2)),
        Goal<Challenge_DiePiledrive>("Challenge_BeastMountainStuck", "CHAL_MIS_MAIN_BEASTMOUNTAIN_STUCK", goal =>
            (goal.countRequirements, goal.rewardStars, goal.mirrorMode) = (Altogether(3), 3, true)),
        Goal<Challenge_AvoidTriggerEffect>("Challenge_BeastMountainQuiet", "CHAL_MIS_MAIN_BEASTMOUNTAIN_QUIET", goal =>
        {
            (goal.effectCategories, goal.distanceRequirements.distance) = (["owl"], 5000);
            (goal.hideRepeatProgress, goal.rewardStars, goal.mirrorMode) = (true, 3, true);
        }).KeepsAway(2.5f, "owl"),
        Goal<Challenge_Mount>("Challenge_BeastMountainWholePack", "CHAL_MIS_MAIN_BEASTMOUNTAIN_WHOLEPACK", goal =>
        {
            (goal.mountRequirements.playerCategory, goal.mountRequirements.chain) = (Wolf.Name, true);
            (goal.countRequirements.count, goal.rewardStars, goal.mirrorMode) = (10, 3, true);
        }).Brings(Wolf.Name, 6)).HuntedFrom(330).HardBy(3.5f).AddMedals(120_000, 230_000, 300_000).Earns((Coffin.Name, 2), (Wolf.Name, 5));

    /// <summary>The event with the night patrol, on a dry road.</summary>
    [Asset("Missions/Event_PoliceChase")]
    static SceneObject PoliceChase()
    {
        // The three scores rise from bronze to gold in the same order as those given to AddMedals
        // in Mission. The first two are lower than there, 100,000 and 190,000 against 120,000 and
        // 230,000, and the last is the same.
        var o = Events.New<Mission_Escape, RunDisplay_Escape>("PoliceChase", Id, "icon flag", [100_000, 190_000, 300_000]);
        // Add hands back the new component and not its object, so patrol and drought are modifiers
        // that can go straight into the mission's list.
        var patrol = SceneObject.NewTemplate("patrol").Add<Modifier_Threat>();
        patrol.threat = AssetStore.Load<Threat>("Threats/police");
        // Lists the names of the slopes that Muddy() yields and multiplies how often they occur by
        // 0, which leaves none of them however common they were. This is the overload without
        // arguments, not the one that lays mud on a slope. A muddy slope that it doesn't yield can
        // still turn up in the event.
        var drought = SceneObject.NewTemplate("drought").Add<Modifier_TerrainChunk>();
        (drought.chunkCategories, drought.occurancesMultiplier) = ([.. Muddy().Select(slope => slope.Name)], 0);
        // This replaces the whole list, so a modifier that isn't named here is not in the event.
        // The lookup can't come back empty, as Mission_Escape is the type that Events.New was
        // asked for above.
        o.Get<Mission_Escape>()!.modifiers = [patrol, drought, Events.SameCombo()];
        return o;
    }

    /// <summary>
    /// One row for each key, with columns in the order key, English, German, French, Italian,
    /// Spanish, Chinese. Nothing in a row names its language, so that order has to be the same
    /// throughout. {0} stands for the number that the goal asks for: the owl goal needs 5, which
    /// reads "Wake 5 owls". The raw string drops the indentation of its closing quotes from each
    /// row, and a row indented less than that doesn't compile.
    /// </summary>
    [Asset("Texts/" + Id)]
    static TextTable Texts() => new("""
        MISSION_MAIN_BEASTMOUNTAIN_DESC | Owls, graves, and wolves you can sit on. | Eulen, Gräber und Wölfe, auf denen man sitzen kann. | Des chouettes, des tombes et des loups qu’on chevauche. | Gufi, lapidi e lupi da cavalcare. | Búhos, tumbas y lobos en los que sentarse. | 猫头鹰、墓碑，还有能骑的狼。
        MISSION_MAIN_BEASTMOUNTAIN_NAME | Beast Mountain | Bestienberg | Mont aux Bêtes | Monte delle Bestie | Monte de las Bestias | 鬼怪老山
        CHAL_MIS_MAIN_BEASTMOUNTAIN_WOLF | Ride a wolf | Reite auf einem Wolf | Monte sur un loup | Cavalca un lupo | Monta en un lobo | 骑上一匹狼
        CHAL_MIS_MAIN_BEASTMOUNTAIN_OWLS | Wake {0} owls | Weck {0} Eulen | Réveille {0} chouettes | Sveglia {0} gufi | Despierta a {0} búhos | 吵醒 {0} 只猫头鹰
        CHAL_MIS_MAIN_BEASTMOUNTAIN_GRAVES | Break {0} gravestones | Zerbrich {0} Grabsteine | Brise {0} pierres tombales | Rompi {0} lapidi | Rompe {0} lápidas | 撞碎 {0} 块墓碑
        CHAL_MIS_MAIN_BEASTMOUNTAIN_MUD | Dive head first into mud | Spring kopfüber in den Schlamm | Plonge dans la boue la tête la première | Tuffati di testa nel fango | Zambúllete de cabeza en el barro | 一头扎进泥里
        CHAL_MIS_MAIN_BEASTMOUNTAIN_EATEN | Get eaten {0} times | Lass dich {0}-mal fressen | Fais-toi dévorer {0} fois | Fatti mangiare {0} volte | Déjate devorar {0} veces | 被吃掉 {0} 次
        CHAL_MIS_MAIN_BEASTMOUNTAIN_GHOST | Raise a ghost | Weck einen Geist | Réveille un fantôme | Risveglia un fantasma | Despierta a un fantasma | 惊起一个幽灵
        CHAL_MIS_MAIN_BEASTMOUNTAIN_PACK | From wolf to wolf, {0} backs, no ground in between | Von Wolf zu Wolf, {0} Rücken, kein Boden dazwischen | De loup en loup, {0} dos, sans toucher le sol | Di lupo in lupo, {0} groppe, senza toccare terra | De lobo en lobo, {0} lomos, sin tocar el suelo | 不落地连骑 {0} 匹狼
        CHAL_MIS_MAIN_BEASTMOUNTAIN_TOWERS | Bring down {0} towers | Bring {0} Türme zu Fall | Renverse {0} tours | Abbatti {0} torri | Derriba {0} torres | 撞倒 {0} 座塔楼
        CHAL_MIS_MAIN_BEASTMOUNTAIN_TUMBLE | Tumble for {0} seconds | Purzle {0} Sekunden lang | Dégringole pendant {0} secondes | Ruzzola per {0} secondi | Rueda por el suelo {0} segundos | 摔倒后翻滚 {0} 秒
        CHAL_MIS_MAIN_BEASTMOUNTAIN_GHOSTPHOTO | Take a photo of a ghost | Fotografier einen Geist | Prends un fantôme en photo | Fotografa un fantasma | Fotografía a un fantasma | 拍下一个幽灵
        CHAL_MIS_MAIN_BEASTMOUNTAIN_BURNING | Ride burning wolves for {0} seconds | Reite {0} Sekunden auf brennenden Wölfen | Chevauche des loups en feu {0} secondes | Cavalca lupi in fiamme per {0} secondi | Cabalga sobre lobos en llamas {0} segundos | 骑燃烧的狼 {0} 秒
        CHAL_MIS_MAIN_BEASTMOUNTAIN_STUCK | Get eaten {0} times while you are stuck | Lass dich {0}-mal fressen, während du feststeckst | Fais-toi dévorer {0} fois, planté la tête en bas | Fatti mangiare {0} volte mentre sei conficcato | Déjate devorar {0} veces clavado de cabeza | 卡住时被吃掉 {0} 次
        CHAL_MIS_MAIN_BEASTMOUNTAIN_QUIET | Ride {0} metres without waking an owl | Fahr {0} Meter, ohne eine Eule zu wecken | Parcours {0} mètres sans réveiller de chouette | Percorri {0} metri senza svegliare un gufo | Recorre {0} metros sin despertar a ningún búho | 滑行 {0} 米不吵醒猫头鹰
        CHAL_MIS_MAIN_BEASTMOUNTAIN_WHOLEPACK | {0} wolf backs without touching the ground | {0} Wolfsrücken, ohne den Boden zu berühren | {0} dos de loup sans toucher le sol | {0} groppe di lupo senza toccare terra | {0} lomos de lobo sin tocar el suelo | 不落地连骑 {0} 匹狼
        MISSION_EVENT_POLICECHASE_NAME | Night Patrol | Nachtstreife | Patrouille de nuit | Ronda notturna | Patrulla nocturna | 夜间巡逻
        MISSION_EVENT_POLICECHASE_DESC | Dry road, fast patrol car. When the whistle blows, jump. | Trockene Straße, schnelle Streife. Wenn sie pfeift, spring. | Route sèche, patrouille rapide. Quand ça siffle, saute. | Strada asciutta, pattuglia veloce. Quando fischia, salta. | Carretera seca, patrulla rápida. Cuando silbe, salta. | 路面干，巡逻车快。哨声一响，快跳。
        STUNT_SMASH_PUMPKIN | Pumpkin soup! | Kürbissuppe! | Soupe de potiron ! | Vellutata di zucca! | ¡Crema de calabaza! | 南瓜汤！
        """);
}
