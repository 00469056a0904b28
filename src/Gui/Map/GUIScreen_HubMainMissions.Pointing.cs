using System.Numerics;

namespace Vornhale.Gui;

// Lets players press the mountains themselves. A press on the mountain in view does the same as its main button. If that would buy the mountain, it only points
// out the price. A press on another mountain brings that one into view.
public sealed partial class GUIScreen_HubMainMissions
{
    /// <summary>
    /// A click counts for a world if it hits an invisible cone around it. These are the heights of the cone's foot and top, and the radius at both, in the
    /// map's own units. If the top were as wide as the foot, the cone would take clicks that were meant for worlds behind it.
    /// </summary>
    const float WorldFoot = 1.2f, WorldTop = 4, FootRadius = 3.6f, TopRadius = 1.9f;

    GUIButton? m_lit;

    /// <summary>The button for what can be done with the place in view. Null if the player is there already.</summary>
    GUIButton? MainButton =>
        goButtonTransition is { IsShowing: true } ? goButton
        : m_currentMission is not { Unlocked: true } ? GUIPiece.Get<GUIPiece_HubMissionButtons>() is { IsShowing: true } sale ? sale.BuyButtonLeft : null
        : missionButtons.selectButton is { IsActiveAndEnabled: true } travel ? travel : null;

    void PointAtWorlds()
    {
        if (touchInteraction is not { } table) return;
        var isWelcome = m_stateMachine.State == State.ShowingIntro;
        var world = (isWelcome || m_stateMachine.State == State.ShowingMission) && UiInput.Scheme == ControlScheme.Mouse && UiInput.Hovered == table.Object
            ? FindWorld(Input.MousePosition) : null;
        var main = !isWelcome && world is not null && world == m_currentMission ? MainButton : null;
        table.InvitesPress = main is not null || (world is not null && (isWelcome || (world != m_currentMission && IsBrowsing)));

        // The main button lights up while the pointer is on its mountain, to show what a press would do.
        if (main == m_lit) return;
        if (m_lit.OrNull() is { } old && UiInput.Selected != old.Object) old.IsFocused = false;
        if (main is not null) main.IsFocused = true;
        m_lit = main;
    }

    void OnTableClicked()
    {
        if (m_stateMachine.State is not (State.ShowingMission or State.ShowingIntro) || FindWorld(Input.MousePosition) is not { } world) return;
        if (m_stateMachine.State == State.ShowingIntro) GoOnTo(world);
        else if (world == m_currentMission) PressWorldInView();
        else if (IsBrowsing) ShowMission(world, snap: false);
    }

    /// <summary>
    /// Presses the main button of the place in view, or only points it out if it would buy the place: nobody buys anything with a press on the map.
    /// </summary>
    void PressWorldInView()
    {
        if (m_currentMission is { Unlocked: true }) MainButton?.Click();
        else MainButton?.PointOut();
    }

    /// <summary>The world at a point of the window. If there are several, the one nearest to the camera.</summary>
    Mission? FindWorld(Vector2 pixel)
    {
        if (m_cameraOffset?.Get<Camera>() is not { } eye) return null;
        Mission? found = null;
        var least = float.MaxValue;
        foreach (var mission in Places)
        {
            if (mapModel?.FindNode("location_" + mission.mapCameraNode, true) is not { } spot) continue;
            Vector2 foot = See(spot.Position + new Vector3(0, WorldFoot, 0)), top = See(spot.Position + new Vector3(0, WorldTop, 0));
            var unit = Vector2.Distance(foot, See(spot.Position + new Vector3(0, WorldFoot, 0) + eye.Object.Right));
            var share = Math.Clamp(Vector2.Dot(pixel - foot, top - foot) / (top - foot).LengthSquared(), 0, 1);
            var away = Vector3.DistanceSquared(eye.Object.Position, spot.Position);
            if (Vector2.Distance(pixel, Vector2.Lerp(foot, top, share)) > unit * float.Lerp(FootRadius, TopRadius, share) || away > least) continue;
            (found, least) = (mission, away);
        }
        return found;

        Vector2 See(Vector3 place)
        {
            var seen = eye.WorldToScreen(place);
            return new Vector2(seen.X, seen.Y);
        }
    }
}
