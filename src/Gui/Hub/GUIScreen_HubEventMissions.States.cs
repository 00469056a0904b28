/*
 * Reacts to the screen's state machine: entering a state shows its parts, leaving it hides them,
 * and each update decides when to move on. OnEventsLoaded only stores its results, so the step out
 * of LoadingEvents is taken here, by polling m_hasArrived. SetDisplayVisible switches the parts
 * that several states share, while SlideHeader and PlaceCabinet run the tweens. SwingJoystick
 * works apart from the states, once per update, and turns a wide tilt into a call of Browse.
 */
using System.Numerics;

namespace Vornhale.Gui;

// What is shown in each state, and how the cabinet moves.
public sealed partial class GUIScreen_HubEventMissions
{
    void OnStateEntered(State state)
    {
        switch (state)
        {
            case State.ShowingEvent:
                SetDisplayVisible(true);
                if (m_currentEvent is not { } shown) break;
                SelectTab(m_currentTab, force: true);
                // The header comes in from the side given by m_direction: 1 starts it at X =
                // headerTransitionOffset, -1 at minus that, and 0 fades it in on the spot.
                SlideHeader(m_direction, 0, 0, 1);
                var index = m_openEvents.IndexOf(shown);
                // An arrow is shown only if there is an event on its side. Of three events, index
                // 0 shows just the right one and index 2 just the left one.
                leftButtonTransition?.SetVisible(index > 0, snap: false);
                rightButtonTransition?.SetVisible(index < m_openEvents.Count - 1, snap: false);
                break;
            case State.OutOfTokens:
                SetDisplayVisible(false);
                noTokensTransition?.Show();
                EventTickets.ShowOffer(noTokensAdvertButton, noTokensNoAdvertButtonTransition);
                break;
            case State.NoEvents:
                SetDisplayVisible(false);
                noEventsTransition?.Show();
                break;
            case State.Error:
                SetDisplayVisible(false);
                errorTransition?.Show();
                break;
            case State.StartingEvent:
                SetDisplayVisible(false);
                GUIPiece.Get<GUIPiece_HubScreenTitle>()?.Hide();
                GUIPiece.Get<GUIPiece_HubTokenCount>()?.Hide();
                PlaceCabinet(arcadeZoomNode, arcadeZoomDuration);
                break;
        }
    }

    void OnStateExited(State old, State next)
    {
        switch (old)
        {
            case State.LoadingEvents: loadingIndicatorTransition?.Hide(); break;
            case State.NoEvents: noEventsTransition?.Hide(); break;
            case State.Error: errorTransition?.Hide(); break;
            case State.OutOfTokens: noTokensTransition?.Hide(); break;
            case State.ShowingEvent:
                // Kept so that ShowNextEvent can return to the same event, for example after
                // OutOfTokens. It has to be read before the next line clears m_currentEvent.
                m_lastEventId = m_currentEvent?.Id ?? m_lastEventId;
                if (next != State.StartingEvent) m_currentEvent = null;
                GUITransitionUtils.HideAll(tabTransitions);
                leftButtonTransition?.Hide();
                rightButtonTransition?.Hide();
                goButtonTransition?.Hide();
                tokensToPlayTransition?.Hide();
                break;
        }
    }

    void OnStateUpdated(State state, float realSeconds, float gameSeconds)
    {
        switch (state)
        {
            // Tested before the delay case below, so the loading indicator is not shown once the
            // list is there.
            case State.LoadingEvents when m_hasArrived:
                if (SaveGameManager.Tokens < 1 && m_openEvents.Count > 0) m_state.SetState(State.OutOfTokens, false);
                else ShowNextEvent();
                break;
            case State.LoadingEvents when realSeconds >= loadingIndicatorDelay: loadingIndicatorTransition?.Show(); break;
            // ShowEvent sets m_frames to 0. With a loadResourceFrameDelay of 3, the fourth update
            // moves on.
            case State.LoadingEventResources when ++m_frames > loadResourceFrameDelay: m_state.SetState(State.ShowingEvent, false); break;
            case State.HidingEvent when realSeconds >= headerTransitionDuration: ShowNextEvent(); break;
            case State.StartingEvent when realSeconds >= startMissionDelay: StartEvent(); break;
        }
    }

    void SetDisplayVisible(bool isVisible)
    {
        GUITransitionUtils.SetVisibleAll(mainTransitions, isVisible);
        GUITransitionUtils.SetVisibleAll(tabTransitions, isVisible);
        goButtonTransition?.SetVisible(isVisible, snap: false);
        tokensToPlayTransition?.SetVisible(isVisible, snap: false);
    }

    // ---- the header ----

    void SetHeaderAlpha(float alpha)
    {
        if (header?.Get<Widget>() is { } widget) widget.Alpha = alpha;
    }

    void SlideHeader(int from, int to, float fromAlpha, float toAlpha)
    {
        if (header?.Get<Widget>() is not { } widget) return;
        // Running tweens would overwrite the start values set below, so they are stopped first.
        Tween.StopAll(widget);
        Tween.StopAll(header);
        widget.Alpha = fromAlpha;
        header.LocalPosition = header.LocalPosition with { X = from * headerTransitionOffset };
        Tween.Alpha(widget, toAlpha, headerTransitionDuration).Ease(headerTransitionEaseType);
        Tween.LocalPosition(header, header.LocalPosition with { X = to * headerTransitionOffset }, headerTransitionDuration).Ease(headerTransitionEaseType);
    }

    // ---- the cabinet and its joystick ----

    void PlaceCabinet(SceneObject? node, float seconds)
    {
        // The node's local values are used, so it matches the intended pose only if its parent is
        // placed like the cabinet's.
        if (arcadePivot is not { } cabinet || node is null) return;
        Tween.StopAll(cabinet);
        if (seconds <= 0)
        {
            (cabinet.LocalPosition, cabinet.LocalRotation, cabinet.LocalScale) = (node.LocalPosition, node.LocalRotation, node.LocalScale);
            return;
        }

        // These three run at the same time.
        Tween.LocalPosition(cabinet, node.LocalPosition, seconds).Ease(arcadeZoomEaseType);
        Tween.LocalRotation(cabinet, node.LocalEulerAngles, seconds).Ease(arcadeZoomEaseType);
        Tween.Scale(cabinet, node.LocalScale, seconds).Ease(arcadeZoomEaseType);
    }

    void SwingJoystick()
    {
        if (joystickTransform is not { } stick || touchInteraction is null) return;
        if (!touchInteraction.IsPressed)
        {
            // The spring back starts once, in the first update after the release; m_isSwinging
            // then blocks further ones.
            if (m_isSwinging) Tween.LocalRotation(stick, Vector3.Zero, joystickSpringDuration).Ease(joystickSpringEaseType);
            m_isSwinging = false;
            return;
        }
        // Only the first update of a press stops the spring back and allows Browse again, so both
        // checks come before m_isSwinging is set.
        if (!m_isSwinging) Tween.StopAll(stick);
        if (!m_isSwinging) m_hasNavigated = false;
        m_isSwinging = true;
        float angle = touchInteraction.DragX?.FilteredValue ?? 0;
        stick.LocalRotation = Quaternion.CreateFromAxisAngle(joystickRotationAxis, angle * MathF.PI / 180);
        var size = MathF.Abs(angle);
        // With thresholds of 10 and 25, a tilt of 30 calls Browse(-1) once, staying there does
        // nothing, and coming back to 15 allows the next call. Below 10 the flag stays as it is.
        if (size > joystickAngleNavigateThreshold.max && !m_hasNavigated)
        {
            m_hasNavigated = true;
            Browse(angle < 0 ? 1 : -1);
        }
        else if (size > joystickAngleNavigateThreshold.min && size <= joystickAngleNavigateThreshold.max)
        {
            m_hasNavigated = false;
        }
    }
}
