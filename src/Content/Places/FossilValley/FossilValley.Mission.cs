using static Vornhale.Content.MissionTemplates;

namespace Vornhale.Content;

static partial class FossilValley
{
    [Asset("Missions/Main_" + nameof(FossilValley))]
    static SceneObject Mission() => Escape(nameof(FossilValley), Name, "icon mountain snow", "Music/" + Id,
        Goal<Challenge_Distance>("Challenge_Ride1000", "CHAL_MIS_MAIN_FOSSILVALLEY_RIDE", goal =>
            goal.distanceRequirements = new() { distance = 1000, persistentMode = Challenge_Distance.PersistentMode.SingleRun }),
        Goal<Challenge_TravelTime>("Challenge_Hornback20", "CHAL_MIS_MAIN_FOSSILVALLEY_HORNBACK", goal => (goal.timeRequirements.time, goal.playerCategory) = (20, "hornback")),
        Goal<Challenge_Height>("Challenge_High30", "CHAL_MIS_MAIN_FOSSILVALLEY_HIGH", goal => goal.heightRequirements.height = 30),
        Goal<Challenge_CollectChain>("Challenge_FossilValleyLine", "CHAL_MIS_MAIN_FOSSILVALLEY_LINE", goal => goal.collectChainRequirements.collectableCategory = Kinds.Coin),
        Goal<Challenge_TriggerEffect>("Challenge_FossilValleyDrums", "CHAL_MIS_MAIN_FOSSILVALLEY_DRUMS", goal =>
        {
            goal.triggerEffectRequirements.effectCategory = "jump_pad";
            goal.countRequirements = Altogether(5);
        }),
        Goal<Challenge_Jump>("Challenge_FossilValleyJumps", "CHAL_MIS_MAIN_FOSSILVALLEY_JUMPS", goal => goal.countRequirements = Altogether(20)),
        Goal<Challenge_TriggerTumble>("Challenge_FossilValleyBowl", "CHAL_MIS_MAIN_FOSSILVALLEY_BOWL", goal => goal.countRequirements = Altogether(3)),
        Goal<Challenge_IgniteFromGlide>("Challenge_FossilValleyGlide", "CHAL_MIS_MAIN_FOSSILVALLEY_GLIDE", goal => (goal.countRequirements, goal.rewardStars) = (Altogether(3), 2)),
        Goal<Challenge_Distance>("Challenge_FossilValleyThief", "CHAL_MIS_MAIN_FOSSILVALLEY_THIEF", goal =>
        {
            (goal.distanceRequirements.distance, goal.distanceRequirements.attachmentCategory) = (500, "egg_thief");
            (goal.hideRepeatProgress, goal.rewardStars) = (true, 2);
        })).HasMedals(30_000, 120_000, 370_000).Earns((Hornback.Name, 2), (Roller.Name, 5));

    [Asset("Texts/" + Id)]
    static TextTable Texts() => new("""
        MISSION_MAIN_FOSSILVALLEY_DESC | Ribs, palms, and a mountain with a temper. | Rippen, Palmen und ein Berg mit schlechter Laune. | Des côtes, des palmiers et une montagne au sang chaud. | Costole, palme e una montagna irascibile. | Costillas, palmeras y una montaña con mal genio. | 肋骨、棕榈，还有一座坏脾气的山。
        MISSION_MAIN_FOSSILVALLEY_NAME | Fossil Valley | Fossiliental | Vallée des Fossiles | Valle dei Fossili | Valle Fósil | 化石山谷
        CHAL_MIS_MAIN_FOSSILVALLEY_RIDE | Ride {0} metres in one run | Schaffe {0} Meter in einer Fahrt | Parcours {0} mètres en une descente | Percorri {0} metri in una discesa | Recorre {0} metros en una bajada | 单次滑行 {0} 米
        CHAL_MIS_MAIN_FOSSILVALLEY_HORNBACK | Stay on a hornback for {0} seconds | Bleib {0} Sekunden auf einem Hornrücken | Reste {0} secondes sur un cornedos | Resta {0} secondi su un dorsocorno | Aguanta {0} segundos sobre un cuernolomo | 骑角背兽 {0} 秒
        CHAL_MIS_MAIN_FOSSILVALLEY_HIGH | Let the geysers throw you {0} metres high | Lass dich von Geysiren {0} Meter hoch werfen | Fais-toi projeter à {0} mètres par les geysers | Fatti lanciare a {0} metri dai geyser | Deja que los géiseres te lancen a {0} metros | 借间歇泉飞到 {0} 米高
        CHAL_MIS_MAIN_FOSSILVALLEY_LINE | Collect a whole line of coins | Sammle eine ganze Reihe Münzen | Ramasse toute une rangée de pièces | Raccogli un’intera fila di monete | Recoge una hilera entera de monedas | 收集一整排金币
        CHAL_MIS_MAIN_FOSSILVALLEY_DRUMS | Bounce off {0} drums | Spring von {0} Trommeln ab | Rebondis sur {0} tambours | Rimbalza su {0} tamburi | Rebota en {0} tambores | 在 {0} 面鼓上弹起
        CHAL_MIS_MAIN_FOSSILVALLEY_JUMPS | Jump {0} times | Spring {0}-mal | Saute {0} fois | Salta {0} volte | Salta {0} veces | 跳跃 {0} 次
        CHAL_MIS_MAIN_FOSSILVALLEY_BOWL | Bowl over {0} animals on a hornback | Kegle auf einem Hornrücken {0} Tiere um | Renverse {0} animaux à dos de cornedos | Travolgi {0} animali su un dorsocorno | Derriba {0} animales sobre un cuernolomo | 骑角背兽撞翻 {0} 只动物
        CHAL_MIS_MAIN_FOSSILVALLEY_GLIDE | Catch fire {0} times by gliding | Fang {0}-mal beim Gleiten Feuer | Prends feu {0} fois en planant | Prendi fuoco {0} volte planando | Enciéndete {0} veces planeando | 滑翔时燃起火焰 {0} 次
        CHAL_MIS_MAIN_FOSSILVALLEY_THIEF | Carry an egg thief for {0} metres | Trag einen Eierdieb {0} Meter weit | Porte un voleur d’œufs sur {0} mètres | Porta un ladro d’uova per {0} metri | Lleva a un ladrón de huevos {0} metros | 带着偷蛋贼滑行 {0} 米
        """);
}
