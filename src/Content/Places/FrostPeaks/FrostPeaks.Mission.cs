using static Vornhale.Content.MissionTemplates;

namespace Vornhale.Content;

static partial class FrostPeaks
{
    [Asset("Missions/Main_" + nameof(FrostPeaks))]
    static SceneObject Mission() => Escape(nameof(FrostPeaks), Name, "icon mountain snow", "Music/" + Id,
        Goal<Challenge_Distance>("Challenge_Ride500", "CHAL_MIS_MAIN_FROSTPEAKS_RIDE", goal =>
            goal.distanceRequirements = new() { distance = 500, persistentMode = Challenge_Distance.PersistentMode.SingleRun }),
        Goal<Challenge_AvoidMounts>("Challenge_Ski60", "CHAL_MIS_MAIN_FROSTPEAKS_SKI", goal => goal.timeRequirements.time = 60),
        Goal<Challenge_Height>("Challenge_High20", "CHAL_MIS_MAIN_FROSTPEAKS_HIGH", goal => goal.heightRequirements.height = 20));

    [Asset("Texts/" + Id)]
    static TextTable Texts() => new("""
        MISSION_MAIN_FROSTPEAKS_NAME | Frost Peaks | Frostgipfel | Pics du Givre | Cime Gelate | Picos Helados | 霜峰
        CHAL_MIS_MAIN_FROSTPEAKS_RIDE | Ride {0} metres in one run | Schaffe {0} Meter in einer Fahrt | Parcours {0} mètres en une descente | Percorri {0} metri in una discesa | Recorre {0} metros en una bajada | 单次滑行 {0} 米
        CHAL_MIS_MAIN_FROSTPEAKS_SKI | Stay on your skis for {0} seconds | Bleib {0} Sekunden auf den Skiern | Reste {0} secondes sur tes skis | Resta sugli sci per {0} secondi | Aguanta {0} segundos sobre los esquís | 在滑雪板上坚持 {0} 秒
        CHAL_MIS_MAIN_FROSTPEAKS_HIGH | Fly {0} metres high | Flieg {0} Meter hoch | Vole à {0} mètres de haut | Vola a {0} metri d’altezza | Vuela a {0} metros de altura | 飞到 {0} 米高
        """);
}
