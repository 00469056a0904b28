namespace Vornhale.Gui;

/// <summary>The banner for a place that is new or reduced. A click opens the map on that place, which then no longer counts as new.</summary>
public sealed class GUITitleNotification_Mission : GUITitleNotification
{
    public Sprite? itemSprite;
    public SceneObject? newObject, discountedObject;

    Mission? m_mission;

    public override bool ShouldShow => (m_mission = MissionManager.Instance?.NextDiscountedOrNewMission) is not null;

    protected override void OnShow() => Show(m_mission, itemSprite, newObject, discountedObject);

    protected override void OnButtonClicked()
    {
        if (GUIScreen.Get<GUIScreen_HubMainMissions>() is not { } map) return;
        if (m_mission is not null) map.SelectMission(m_mission);
        GUIScreen_HubScreenTransition.TransitionTo(map, "map");
    }
}
