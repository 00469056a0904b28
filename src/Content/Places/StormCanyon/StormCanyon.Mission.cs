/*
 * Builds the Storm Canyon mission, its dust storm event and the table with the texts of both.
 * Mission hands its goals to Escape, and each comes from Goal with a type, an id, a text key and a
 * lambda that fills in what is asked. The keys have to match rows in Texts, and the categories
 * have to match what the scenery is made with, such as Kinds.Fence in Corral and "gate" in Tower.
 * DustStorm starts from Events.New instead and sets its threat and modifiers itself. The three
 * methods do not call one another: each has its own asset path.
 */
using static Vornhale.Content.MissionTemplates;

namespace Vornhale.Content;

static partial class StormCanyon
{
    /// <summary>
    /// The path comes out as "Missions/Main_StormCanyon", as nameof takes it from the class, so
    /// renaming the class moves the asset, while the goal ids and text keys are plain strings and
    /// stay behind. Brings belongs to the goal just before it. HuntedFrom, HardBy, AddMedals and
    /// Earns follow the bracket that closes Escape, so they act on the whole mission.
    /// </summary>
    [Asset("Missions/Main_" + nameof(StormCanyon))]
    static SceneObject Mission() => Escape(nameof(StormCanyon), Name, "icon bolt", "Music/" + Id,
        Goal<Challenge_PassThroughDoor>("Challenge_StormCanyonSaloon", "CHAL_MIS_MAIN_STORMCANYON_SALOON", goal =>
            goal.passThroughDoorRequirements.doorCategory = "saloon").Brings("saloon", 1.5f),
        Goal<Challenge_Mount>("Challenge_StormCanyonMinecart", "CHAL_MIS_MAIN_STORMCANYON_MINECART", goal =>
            goal.mountRequirements.playerCategory = Minecart.Name),
        Goal<Challenge_Hurdle>("Challenge_StormCanyonFences", "CHAL_MIS_MAIN_STORMCANYON_FENCES", goal =>
        {
            // Corral gives the same constant to AddHurdle, and that is how a jump over a fence can
            // count here.
            goal.hurdleRequirements.hurdleCategory = Kinds.Fence;
            // The text has {0} where the number goes, so the 5 can change without touching the
            // translations.
            goal.countRequirements = Altogether(5);
        }).Brings(Kinds.Fence, 2),
        Goal<Challenge_PassThroughCave>("Challenge_StormCanyonMine", "CHAL_MIS_MAIN_STORMCANYON_MINE", _ => { }),
        Goal<Challenge_TriggerEffect>("Challenge_StormCanyonGates", "CHAL_MIS_MAIN_STORMCANYON_GATES", goal =>
        {
            // Tower passes the same "gate" to Gate.New. The two agree by spelling alone, which the
            // compiler does not check.
            goal.triggerEffectRequirements.effectCategory = "gate";
            goal.countRequirements = Altogether(5);
        }).Brings("gate", 2),
        Goal<Challenge_GetUp>("Challenge_StormCanyonGetUp", "CHAL_MIS_MAIN_STORMCANYON_GETUP", goal => (goal.getUpRequirements.airOnly, goal.rewardStars) =
            (true, 2)),
        Goal<Challenge_ZapTime>("Challenge_StormCanyonPower", "CHAL_MIS_MAIN_STORMCANYON_POWER", goal =>
            (goal.timeRequirements, goal.rewardStars) = (new() { time = 5, persistentMode = Challenge_Time.PersistentMode.MultipleRuns }, 2))
                .Brings("pylon", 3),
        Goal<Challenge_Distance>("Challenge_StormCanyonEagle", "CHAL_MIS_MAIN_STORMCANYON_EAGLE", goal =>
        {
            // SingleRun fits the text, which says "in one run": 500 metres in one run and 300 in
            // the next do not make 800.
            goal.distanceRequirements = new() { distance = 800, playerCategory = Eagle.Name, persistentMode = Challenge_Distance.PersistentMode.SingleRun };
            goal.rewardStars = 2;
        }).Brings(Eagle.Name, 5),
        Goal<Challenge_Tumble>("Challenge_StormCanyonFalls", "CHAL_MIS_MAIN_STORMCANYON_FALLS", goal =>
            (goal.countsHeadFirst, goal.countRequirements) = (true, Altogether(3))),
        Goal<Challenge_AvoidHazards>("Challenge_StormCanyonNoCactus", "CHAL_MIS_MAIN_STORMCANYON_NOCACTUS", goal =>
        {
            // This adds to the list and keeps what is in it. The time below is likewise set on the
            // existing requirements, so their persistentMode stays as it is, whereas the power
            // goal puts a new object in their place.
            goal.hazardCategories.Add(Cactus.Kind);
            (goal.timeRequirements.time, goal.rewardStars) = (40, 2);
        }),
        Goal<Challenge_BypassMount>("Challenge_StormCanyonPastHorses", "CHAL_MIS_MAIN_STORMCANYON_PASTHORSES", goal =>
        {
            // Brings gets the same name, so the goal asks for the very thing it brings.
            goal.bypassMountRequirements.mountCategory = Horse.Name;
            (goal.countRequirements, goal.rewardStars) = (Altogether(2), 2);
        }).Brings(Horse.Name, 4),

        // Goals for mirrored runs, in which the rider heads left: first an easy one, then harder ones, which earn more stars.
        Goal<Challenge_Distance>("Challenge_StormCanyonPost", "CHAL_MIS_MAIN_STORMCANYON_POST", goal =>
        {
            // The distance is the eagle's 800 again, but MultipleRuns lets it add up: 500 metres
            // in one run and 300 in the next are enough.
            goal.distanceRequirements = new() { distance = 800, playerCategory = Horse.Name, persistentMode = Challenge_Distance.PersistentMode.MultipleRuns };
            (goal.rewardStars, goal.mirrorMode) = (2, true);
        }).Brings(Horse.Name, 3),
        Goal<Challenge_ZapCount>("Challenge_StormCanyonPylons", "CHAL_MIS_MAIN_STORMCANYON_PYLONS", goal =>
            (goal.zapRequirements.airChainCount, goal.hideRepeatProgress, goal.rewardStars, goal.mirrorMode) = (3, true, 3, true)).Brings("pylon", 6),
        Goal<Challenge_Hurdle>("Challenge_StormCanyonShow", "CHAL_MIS_MAIN_STORMCANYON_SHOW", goal =>
        {
            (goal.hurdleRequirements.hurdleCategory, goal.hurdleRequirements.performTrick) = (Kinds.Fence, true);
            (goal.countRequirements, goal.rewardStars, goal.mirrorMode) = (Altogether(3), 3, true);
        }).Brings(Kinds.Fence, 3),
        Goal<Challenge_Distance>("Challenge_StormCanyonMiner", "CHAL_MIS_MAIN_STORMCANYON_MINER", goal =>
        {
            // The distance counts by Minecart.Name, while Brings below names Kinds.Track, so the
            // two categories of this goal differ on purpose of the call and must be changed
            // separately.
            goal.distanceRequirements = new()
            {
                distance = 1000, playerCategory = Minecart.Name,
                persistentMode = Challenge_Distance.PersistentMode.MultipleRuns
            };
            (goal.rewardStars, goal.mirrorMode) = (3, true);
        }).Brings(Kinds.Track, 2)).HuntedFrom(330).HardBy(2).AddMedals(80_000, 120_000, 190_000).Earns((Horse.Name, 2), (Eagle.Name, 5));

    /// <summary>The event with the dust storm, which can only be outrun.</summary>
    [Asset("Missions/Event_DustStorm")]
    static SceneObject DustStorm()
    {
        var o = Events.New<Mission_Escape, RunDisplay_Escape>("DustStorm", Id, "icon flag", [15_000, 50_000, 120_000]);
        // Add returns the modifier and not the template, which is why threat can be set on it
        // directly below.
        var storm = SceneObject.NewTemplate("dust storm").Add<Modifier_Threat>();
        o.HuntedFrom(110);
        storm.threat = AssetStore.Load<Threat>("Threats/dust_storm");
        // The array replaces the whole list, so a further modifier has to go in here. The ! relies
        // on Events.New having put a Mission_Escape on the object, which is the first type it is
        // given above.
        o.Get<Mission_Escape>()!.modifiers = [storm, Events.Crowded("cactus"), Events.SameCombo()];
        return o;
    }

    /// <summary>
    /// Each row is a key and six texts, in the order English, German, French, Italian, Spanish,
    /// Chinese. Rows are found by key, so they need not follow the order of the goals. Where a row
    /// has {0}, all six texts need it. The row for the pylons has a plain 3 instead, so it must be
    /// changed by hand, in all six, together with airChainCount in Mission.
    /// </summary>
    [Asset("Texts/" + Id)]
    static TextTable Texts() => new("""
        MISSION_MAIN_STORMCANYON_NAME | Storm Canyon | Sturmcanyon | Canyon des Tempêtes | Canyon delle Tempeste | Cañón Tormenta | 风暴峡谷
        MISSION_MAIN_STORMCANYON_DESC | Over the rock, or through it. The storm takes both ways. | Über den Felsen oder hindurch. Der Sturm nimmt beide Wege. | Par-dessus le rocher ou au travers. La tempête prend les deux. | Sopra la roccia o attraverso. La tempesta fa entrambe le strade. | Por encima de la roca o a través. La tormenta va por los dos sitios. | 翻过岩山，或穿过矿洞。风暴两条路都走。
        CHAL_MIS_MAIN_STORMCANYON_SALOON | Ride through the saloon | Fahr durch den Saloon | Traverse le saloon | Attraversa il saloon | Cruza el saloon | 穿过酒馆
        CHAL_MIS_MAIN_STORMCANYON_MINECART | Ride a minecart | Fahr in einer Lore | Monte dans un wagonnet | Sali su un carrello da miniera | Súbete a una vagoneta | 乘坐矿车
        CHAL_MIS_MAIN_STORMCANYON_FENCES | Jump {0} fences | Spring über {0} Zäune | Saute {0} clôtures | Salta {0} steccati | Salta {0} vallas | 跃过 {0} 道栅栏
        CHAL_MIS_MAIN_STORMCANYON_MINE | Into the mine and out again | In die Mine und wieder heraus | Entre dans la mine et ressors-en | Entra nella miniera ed escine | Entra en la mina y sal de ella | 进矿洞，再出来
        CHAL_MIS_MAIN_STORMCANYON_FALLS | Fall over {0} times | Fall {0}-mal hin | Tombe {0} fois | Cadi {0} volte | Cáete {0} veces | 摔倒 {0} 次
        CHAL_MIS_MAIN_STORMCANYON_GATES | Break {0} gates | Durchbrich {0} Tore | Brise {0} portails | Sfonda {0} cancelli | Rompe {0} portones | 撞破 {0} 扇大门
        CHAL_MIS_MAIN_STORMCANYON_PASTHORSES | Sail past {0} horses | Flieg an {0} Pferden vorbei | Frôle {0} chevaux | Sorvola {0} cavalli | Pasa volando junto a {0} caballos | 从 {0} 匹马旁掠过
        CHAL_MIS_MAIN_STORMCANYON_POWER | Be electrified for {0} seconds | Steh {0} Sekunden unter Strom | Passe {0} secondes sous tension | Passa {0} secondi sotto corrente | Pasa {0} segundos electrizado | 触电累计 {0} 秒
        CHAL_MIS_MAIN_STORMCANYON_NOCACTUS | {0} seconds without a cactus | {0} Sekunden ohne einen Kaktus | {0} secondes sans un cactus | {0} secondi senza toccare cactus | {0} segundos sin tocar cactus | {0} 秒不碰仙人掌
        CHAL_MIS_MAIN_STORMCANYON_GETUP | Get up in mid-air | Steh mitten in der Luft wieder auf | Relève-toi en plein vol | Rialzati a mezz’aria | Levántate en pleno vuelo | 在半空中站起来
        CHAL_MIS_MAIN_STORMCANYON_EAGLE | Travel {0} metres by eagle in one run | Reise in einer Fahrt {0} Meter mit dem Adler | Voyage {0} mètres à dos d’aigle en une descente | Viaggia {0} metri con l’aquila in una discesa | Viaja {0} metros en águila en una bajada | 单次滑行乘鹰飞行 {0} 米
        CHAL_MIS_MAIN_STORMCANYON_PYLONS | Get a shock from 3 pylons in one flight | Hol dir an 3 Masten einen Schlag, in einem Flug | 3 pylônes en un vol, et une décharge de chacun | Prendi la scossa da 3 tralicci in un volo | Un vuelo junto a 3 postes, y una descarga de cada uno | 一次飞行连被 3 座电塔电到
        CHAL_MIS_MAIN_STORMCANYON_SHOW | Do tricks over {0} fences | Tricks über {0} Zäunen | Des figures au-dessus de {0} clôtures | Trick sopra {0} steccati | Trucos sobre {0} vallas | 在 {0} 道栅栏上空做特技
        CHAL_MIS_MAIN_STORMCANYON_POST | Ride {0} metres on horseback | Reite {0} Meter auf Pferden | Parcours {0} mètres à cheval | Percorri {0} metri a cavallo | Recorre {0} metros a caballo | 骑马行进 {0} 米
        CHAL_MIS_MAIN_STORMCANYON_MINER | Travel {0} metres by minecart | Reise {0} Meter mit der Lore | Voyage {0} mètres en wagonnet | Viaggia {0} metri sul carrello | Viaja {0} metros en vagoneta | 乘矿车行进 {0} 米
        MISSION_EVENT_DUSTSTORM_NAME | Dust Storm | Staubsturm | Tempête de sable | Tempesta di sabbia | Tormenta de polvo | 沙尘暴
        MISSION_EVENT_DUSTSTORM_DESC | It has no face, no edge and no patience. Only speed helps. | Er hat kein Gesicht, keinen Rand und keine Geduld. Da hilft nur Tempo. | Elle n’a ni visage, ni bord, ni patience. Seule la vitesse aide. | Non ha volto, né bordi, né pazienza. Serve solo velocità. | No tiene cara, ni borde, ni paciencia. Solo ayuda la velocidad. | 它没有脸，没有边际，也没有耐心。唯有速度管用。
        """);
}
