/*
 * Records which mission a thumbnail stands for, beside the widgets and colours that belong to it.
 * One of the setup methods fills in the mission, while unlocking, selection and sort order are
 * plain values for the code that owns the thumbnail to set and read.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>A small picture of a place, an event or a game for several players.</summary>
public sealed class GUIElement_HubMissionThumbnail : GUIElement_Base
{
    public GUIButton? button;
    public Colour lockedButtonSpriteColour = Colour.White, lockedIconSpriteColour = Colour.White;
    public Sprite? iconSprite;
    public SceneObject? newObject, selectedObject;
    public Vector3 selectedScale = new(1.1f);
    public string mainMissionButtonSpriteName = "gui_button_mission_main";
    public PrefabReference? starRef;
    public string eventMissionButtonSpriteName = "gui_button_mission_event";
    public Sprite? medalSprite;
    public Colour unachievedMedalColour = Colour.White;
    public string multiplayerMissionButtonSpriteName = "gui_button_mission_multiplayer";
    public Sprite? categorySprite;

    public OnlineEvent? OnlineEvent { get; private set; }

    public Mission? Mission { get; private set; }

    public bool IsUnlocked { get; set; }

    public bool IsSelected { get; set; }

    public int SortIndex { get; set; }

    public void SetupLocation(Mission mission) => Mission = mission;

    /// <summary>
    /// The mission is taken from the event, so the two belong together; the event must not be null.
    /// </summary>
    public void SetupEvent(OnlineEvent onlineEvent) => (OnlineEvent, Mission) = (onlineEvent, onlineEvent.Mission);

    public void SetupMultiplayer(Mission mission) => Mission = mission;

    public void MarkViewed() { }
}
