namespace Vornhale.Content;

static class MissionTemplates
{
    [Asset("Managers/MissionManager")]
    static SceneObject Manager()
    {
        var o = Make.Template("MissionManager");
        o.Add<MissionManager>().mainMissions = [AssetStore.Load<Mission>("Missions/frost_peaks")!];
        return o;
    }

    [Asset("Missions/frost_peaks")]
    static SceneObject FrostPeaks()
    {
        var o = Make.Template("Mission_Main_FrostPeaks");
        var mission = o.Add<Mission_Escape>();
        mission.locationName = "location_frost_peaks";
        mission.iconName = "icon mountain snow";
        mission.secondChanceBoosters = [AssetStore.Load<Item_Booster>("Items/second_chance")!];
        mission.collectableChains = [AssetStore.Load<CollectableChain>("Chains/coins_low")!, AssetStore.Load<CollectableChain>("Chains/coins_high")!];
        return o;
    }
}
