/*
 * Shows the welcome once the camera has reached it, and puts clickable signs over the places.
 * ShowIntro enters ShowingIntro; from there a press on a sign or on the map picks a place through
 * GoOnTo, while the continue button calls CloseIntro with the place that was chosen on opening.
 * CloseIntro hands over to ShowMission, which moves the state on.
 */
namespace Vornhale.Gui;

// The welcome on the first visit to the map, and the signs over the places.
public sealed partial class GUIScreen_HubMainMissions
{
    void ShowIntro()
    {
        foreach (var transition in introTransitions) transition.Show();
        CommentManager.Instance?.ShowMessages([.. introComments], true);
        ShowSigns(introMapOverlayList, except: null);
        if (UiInput.Scheme != ControlScheme.Mouse) UiInput.Selected = continueButton?.Object;
        m_stateMachine.SetState(State.ShowingIntro, true);
    }

    void ShowSigns(GUIElementList? signs, Mission? except)
    {
        // The camera node is only known after OnMapLoaded, so no signs are built before that.
        if (signs is null || m_cameraOffset?.Get<Camera>() is not { } eye) return;
        signs.ClearElements();
        foreach (var mission in Places)
        {
            if (mission == except || mapModel?.FindNode("location_" + mission.mapCameraNode, true) is not { } spot
                || signs.AddElement<GUIElement_HubMainMissionOverlay>() is not { } sign) continue;
            sign.Setup(mission, spot, eye);
            GUIUtils.Listen(sign.button, OnOverlayClicked);
        }
    }

    static void HideSigns(GUIElementList? signs) => signs?.ForEachElement<GUIElement_HubMainMissionOverlay>(sign => sign?.transition?.Hide());

    void OnOverlayClicked(GUIButton button)
    {
        // Both lists of signs share this handler, so the state tells which list holds the pressed
        // button.
        var signs = m_stateMachine.State == State.ShowingIntro ? introMapOverlayList : placeSigns;
        if (signs?.FindElement<GUIElement_HubMainMissionOverlay>(sign => sign.button == button)?.Mission is not { } mission) return;
        if (m_stateMachine.State == State.ShowingIntro) GoOnTo(mission);
        else if (m_stateMachine.State == State.ShowingMission && IsBrowsing) ShowMission(mission, snap: false);
    }

    void GoOnTo(Mission mission)
    {
        m_nextMission = mission;
        CloseIntro();
    }

    void CloseIntro()
    {
        // A second press does nothing, because ShowMission has moved the state on to
        // TransitioningCamera by then.
        if (m_stateMachine.State != State.ShowingIntro || m_nextMission is null) return;
        foreach (var transition in introTransitions) transition.Hide();
        HideSigns(introMapOverlayList);

        // The commentator leaves with the welcome, as he would only hide mountains from then on.
        GUIPiece.Get<GUIPiece_Commentator>()?.Hide();
        SaveGameManager.SetProperty(ShownIntroKey, 1);
        ShowMission(m_nextMission, snap: false);
    }
}
