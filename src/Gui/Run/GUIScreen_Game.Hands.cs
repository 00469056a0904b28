namespace Vornhale.Gui;

// Whether anybody rides at all: luck alone carries a sleeper far.
public sealed partial class GUIScreen_Game
{
    /// <summary>Since he set out, somebody has jumped, tried a trick, or used what was at hand.</summary>
    public bool HasSteered { get; private set; }

    void FollowHands(bool follow)
    {
        Mission.MissionStarted -= OnMissionStarted;
        Item_Booster.Used -= OnBoosterUsed;
        if (!follow) return;
        Mission.MissionStarted += OnMissionStarted;
        Item_Booster.Used += OnBoosterUsed;
    }

    void OnMissionStarted(Mission mission) => HasSteered = false;

    void OnBoosterUsed(Item_Booster booster) => HasSteered = true;
}
