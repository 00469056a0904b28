/*
 * Shows one mission as a button with an icon, a mark for new ones and one corner sign that depends
 * on its kind. One of the three Setup methods binds the mission and passes its sign to Show, which
 * turns the other signs off. IsUnlocked and IsSelected are set separately and redraw the button at
 * once, so a caller has to set them as well as call Setup.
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

    bool m_isUnlocked, m_isSelected;

    public OnlineEvent? OnlineEvent { get; private set; }

    public Mission? Mission { get; private set; }

    public int SortIndex { get; set; }

    public bool IsUnlocked
    {
        get => m_isUnlocked;
        set
        {
            m_isUnlocked = value;
            // Unlocking puts the plain white tint back; both locked tints are white too unless set
            // otherwise.
            if (button?.sprite is { } face) face.colour = value ? Colour.White : lockedButtonSpriteColour;
            if (iconSprite is not null) iconSprite.colour = value ? Colour.White : lockedIconSpriteColour;
        }
    }

    public bool IsSelected
    {
        get => m_isSelected;
        set
        {
            m_isSelected = value;
            if (button is not null) button.IsSelected = value;
            selectedObject?.SetActive(value);
            Object.LocalScale = value ? selectedScale : Vector3.One;
        }
    }

    public void SetupLocation(Mission mission)
    {
        // Show runs first because it switches the star object on, before the star is given its
        // counts.
        Show(mission, null, mainMissionButtonSpriteName, mission.IsNew, starRef?.Instance);
        starRef?.GetInstance<GUIElement_CommonStar>()?.Setup(mission.CurrentStars, mission.MaxStars);
    }

    public void SetupEvent(OnlineEvent onlineEvent)
    {
        // An event without a mission leaves the thumbnail as it was, including any mission bound
        // earlier.
        if (onlineEvent.Mission is not { } mission) return;
        // A closed event does not get the new mark, even if its mission is still unseen.
        Show(mission, onlineEvent, eventMissionButtonSpriteName, onlineEvent.IsOpen && mission.IsNew, medalSprite?.Object);
        var medal = mission.GetBestAchievedMedal();
        GUIUtils.SetSprite(medalSprite, medal?.IconName);
        // With no medal won yet, the sprite stays visible and takes the unachieved tint.
        if (medalSprite is not null) medalSprite.colour = medal is null ? unachievedMedalColour : Colour.White;
    }

    public void SetupMultiplayer(Mission mission) => Show(mission, null, multiplayerMissionButtonSpriteName, mission.IsNew, categorySprite?.Object);

    // Each kind of mission has a sign of its own in the corner.
    void Show(Mission mission, OnlineEvent? onlineEvent, string face, bool isNew, SceneObject? sign)
    {
        (Mission, OnlineEvent) = (mission, onlineEvent);
        GUIUtils.SetSprite(button?.sprite, face);
        GUIUtils.SetSprite(iconSprite, mission.IconName);
        newObject?.SetActive(isNew);
        // Signs are compared by reference: the one that was passed goes on and the others go off.
        // If the passed sign is null, those that exist are all hidden.
        foreach (var other in new[] { starRef?.Instance, medalSprite?.Object, categorySprite?.Object }) other?.SetActive(ReferenceEquals(other, sign));
    }

    public void MarkViewed()
    {
        // Clears the flag on the mission itself as well as the mark, so a later Setup of the same
        // mission does not show it as new.
        newObject?.SetActive(false);
        if (Mission is { } mission) mission.IsNew = false;
    }
}
