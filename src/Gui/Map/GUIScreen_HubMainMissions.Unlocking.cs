using System.Collections;
using System.Numerics;

namespace Vornhale.Gui;

// What the map shows once a place has been bought: other places that gained new goals with it, and the button to set out.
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

    /// <summary>
    /// Seconds until the cloth has flown off the new place. Players cannot set out earlier, or a double press on the price would make them miss it.
    /// </summary>
    const double Unveiling = 0.9;

    /// <summary>When a place was bought during this visit to the map, or null.</summary>
    double? m_unlockedAt;

    /// <summary>Celebrates the purchase of the place in view. Called when the price has been paid.</summary>
    public void UnlockMission()
    {
        if (m_currentMission is not { } mission) return;
        if (touchInteraction is not null) touchInteraction.requireOnPress = true;
        m_unlockedAt = Time.RealNowExact;
        HideCurrentMission();
        GUIUtils.SetSprite(unlockMissionIcon, GameTools.GetLocationCircleIcon(mission));
        GUIUtils.SetTerm(unlockMissionLable, "UNLOCK_MAP_NAME", GUIUtils.GetTermTranslation(mission.DisplayName));
        ListWhatElseOpened(mission);
        if (goButton is not null) goButton.IsDisabled = !mission.Unlocked;
        ShowWayThere();
    }

    /// <summary>Shakes the icon on the button that leads to the new place, with pauses.</summary>
    void ShakeStart()
    {
        const float Breath = 1.5f, MostLeft = 28.8f, MostRight = 3.8f, AtRest = 13.8f;
        if (s_start is null || goButtonTransition is not { IsShowing: true }) return;
        var swing = duration > 0 && Time.RealNow % (2 * Breath) is < Breath and var time ? time / duration % 2 : -1;
        var angle = swing < 0 ? AtRest : MathUtils.Lerp(MostLeft, MostRight, swing > 1 ? 2 - swing : swing);
        s_start.Object.LocalRotation = Rotations.AboutZ(angle);
    }

    void ShowWayThere()
    {
        goButtonTransition?.Show();
        m_particle?.Play();
        unLockTransition?.Show();
        if (UiInput.Scheme == ControlScheme.Controller) UiInput.Selected = goButton?.Object;
        GUITransitionUtils.ShowUnlessByKeys(backButtonTransition);
    }

    void ListWhatElseOpened(Mission mission)
    {
        if (unlockTable is not { } table) return;
        table.Object.DestroyChildrenNow();
        foreach (var other in CSVDataMananger.Instance.GetUnlockMission())
        {
            if (other == mission || GUIUtils.Instantiate(unlockMissionObj, unlockWidget) is not { } row) continue;
            row.SetParent(table.Object);
            (row.LocalScale, row.LocalRotation) = (Vector3.One, Quaternion.Identity);
            if (row.Get<GUIElement_UnlockMissionItem>() is { } text) text.item = other;
        }
        table.Reposition();
    }

    void OnGoButtonClicked(GUIButton button)
    {
        if (m_currentMission is not { Unlocked: true } || MissionManager.Instance is { IsLoadingMission: true } || Time.RealNowExact - m_unlockedAt < Unveiling)
            return;
        StartRoutine(SetOut());
    }

    IEnumerator SetOut()
    {
        unLockTransition?.SnapHide();
        yield return null;

        // The player has turned back at the last moment.
        if (!IsOpen) yield break;
        if (!GUIPiece_OrvikVideo.Offer(StartGame, ShowWayThere, isFromHome: true))
        {
            StartGame();
            yield break;
        }
        goButtonTransition?.Hide();
        HideCurrentMission();
    }
}
