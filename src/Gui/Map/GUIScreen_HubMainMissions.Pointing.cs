using System.Numerics;

namespace Vornhale.Gui;

// The mountains can be pressed themselves. The one in view does what its main button does, but for a price, which is only pointed out; the others come
// into view.
public sealed partial class GUIScreen_HubMainMissions
{
    /// <summary>Where a small world is thickest and where it ends, and how thick it is there, in the map's own units. As broad above as below, it would hear
    /// what was meant for those behind.</summary>
    const float WorldFoot = 1.2f, WorldTop = 4, FootRadius = 3.6f, TopRadius = 1.9f;

    GUIButton? m_lit;

    /// <summary>What can be done with the place in view. None for the one where the player is.</summary>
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

        // Its button lights up, so that one sees what a press is about.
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

    /// <summary>Nobody pays by a press that was for the map: only the price itself sells.</summary>
    void PressWorldInView()
    {
        if (m_currentMission is { Unlocked: true }) MainButton?.Click();
        else MainButton?.PointOut();
    }

    /// <summary>The nearest one that is seen at a point of the window.</summary>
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
