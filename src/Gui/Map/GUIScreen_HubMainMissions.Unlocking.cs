namespace Vornhale.Gui;

// A place has been bought: what else that opened, and the way there.
public sealed partial class GUIScreen_HubMainMissions
{
    public GUITransition? unLockTransition;
    public Widget? unlockWidget;
    public SceneObject? unlockMissionObj;
    public Table? unlockTable;
    public Sprite? unlockMissionIcon;
    public Label? unlockMissionLable;
    public GUITransition? goButtonTransition;
    public GUIButton? goButton;

    /// <summary>The price has been paid.</summary>
    public void UnlockMission() { }
}
