namespace Vornhale.Gui;

// Whether anybody is playing at all: luck alone carries an idle rider far.
public sealed partial class GUIScreen_Game
{
    /// <summary>Whether, since the rider set out, anybody has jumped, tried a trick, or used a booster.</summary>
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
