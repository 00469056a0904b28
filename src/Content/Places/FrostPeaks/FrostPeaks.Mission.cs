using static Vornhale.Content.MissionTemplates;

namespace Vornhale.Content;

static partial class FrostPeaks
{
    [Asset("Missions/Main_" + nameof(FrostPeaks))]
    static SceneObject Mission() => Escape(nameof(FrostPeaks), Name, "icon mountain snow", "Music/" + Id,
        Goal<Challenge_Distance>("Challenge_Ride500", "CHAL_MIS_MAIN_FROSTPEAKS_RIDE", goal =>
            goal.distanceRequirements = new() { distance = 500, persistentMode = Challenge_Distance.PersistentMode.SingleRun }),
        Goal<Challenge_Height>("Challenge_High20", "CHAL_MIS_MAIN_FROSTPEAKS_HIGH", goal => goal.heightRequirements.height = 20),
        Goal<Challenge_NoInputDistance>("Challenge_FrostPeaksHandsOff", "CHAL_MIS_MAIN_FROSTPEAKS_HANDSOFF", goal => (goal.distanceRequirements.distance, goal.hideRepeatProgress) = (300, true)),
        Goal<Challenge_AvoidMounts>("Challenge_Ski60", "CHAL_MIS_MAIN_FROSTPEAKS_SKI", goal => (goal.timeRequirements.time, goal.hideRepeatProgress, goal.rewardStars) = (60, true, 2)),
        Goal<Challenge_TriggerEffect>("Challenge_FrostPeaksHats", "CHAL_MIS_MAIN_FROSTPEAKS_HATS", goal =>
        {
            (goal.triggerEffectRequirements.effectCategory, goal.rewardStars) = (Kinds.Hat, 2);
            goal.countRequirements = new() { count = 15, persistentMode = Challenge_Count.PersistentMode.MultipleRuns };
        }),
        Goal<Challenge_HitHazard>("Challenge_FrostPeaksSmashRocks", "CHAL_MIS_MAIN_FROSTPEAKS_SMASHROCKS", goal =>
        {
            (goal.hitHazardRequirements.hazardCategory, goal.hitHazardRequirements.ignitionLevel) = (Kinds.Rock, FlamePowerup.Level.Yellow);
            (goal.countRequirements.count, goal.rewardStars) = (5, 2);
        }));

    [Asset("Texts/" + Id)]
    static TextTable Texts() => new("""
        MISSION_MAIN_FROSTPEAKS_NAME | Frost Peaks | Frostgipfel | Pics du Givre | Cime Gelate | Picos Helados | 霜峰
        CHAL_MIS_MAIN_FROSTPEAKS_RIDE | Ride {0} metres in one run | Schaffe {0} Meter in einer Fahrt | Parcours {0} mètres en une descente | Percorri {0} metri in una discesa | Recorre {0} metros en una bajada | 单次滑行 {0} 米
        CHAL_MIS_MAIN_FROSTPEAKS_SKI | Stay on your skis for {0} seconds | Bleib {0} Sekunden auf den Skiern | Reste {0} secondes sur tes skis | Resta sugli sci per {0} secondi | Aguanta {0} segundos sobre los esquís | 在滑雪板上坚持 {0} 秒
        CHAL_MIS_MAIN_FROSTPEAKS_HIGH | Fly {0} metres high | Flieg {0} Meter hoch | Vole à {0} mètres de haut | Vola a {0} metri d’altezza | Vuela a {0} metros de altura | 飞到 {0} 米高
        CHAL_MIS_MAIN_FROSTPEAKS_HANDSOFF | Hands off for {0} metres | {0} Meter freihändig | {0} mètres sans toucher à rien | {0} metri senza toccare nulla | {0} metros sin tocar nada | 双手离开，滑行 {0} 米
        CHAL_MIS_MAIN_FROSTPEAKS_HATS | Take {0} snowmen’s hats | Klau {0} Schneemännern den Hut | Chipe {0} chapeaux de bonshommes | Ruba {0} cappelli ai pupazzi di neve | Quita {0} sombreros a muñecos de nieve | 抢走 {0} 顶雪人的帽子
        CHAL_MIS_MAIN_FROSTPEAKS_SMASHROCKS | Smash {0} rocks while on fire | Zertrümmere brennend {0} Felsen | Brise {0} rochers, en flammes | Spacca {0} rocce mentre bruci | Rompe {0} rocas en llamas | 浑身是火时撞碎 {0} 块岩石
        """);
}
