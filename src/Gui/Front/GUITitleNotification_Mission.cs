namespace Vornhale.Gui;

/// <summary>A place that is new or reduced. The map opens on it, and takes the mark off.</summary>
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
