/*
 * Aims the camera at the mission's start with the hub's settings, and moves on to the title screen
 * once a location exists and no transition is running.
 */
namespace Vornhale.Gui;

/// <summary>Waits for the location, in the view of the hub.</summary>
public sealed class GUIScreen_HubLoad : GUIScreen
{
    public override bool UpdateCameraTarget(float deltaTime, float elapsedTime, CameraTarget initialTarget, CameraTarget currentTarget)
    {
        // Without a mission there is no position to aim at, so the target stays untouched.
        if (Mission.Instance is not { } mission) return false;
        currentTarget.pos = mission.StartPos;
        if (Get<GUIScreen_Hub>() is { } hub) currentTarget.ApplySettings(hub.cameraTargetSettings);
        return true;
    }

    public override void OnUpdate()
    {
        base.OnUpdate();
        if (!IsTransitioning && Location.Instance is not null) GUIScreenManager.SetScreens(this, Get<GUIScreen_Title>());
    }
}
