/*
 * Keeps a button on top of an object in the scene by copying its pose and relative scale after
 * each frame, and starts the hub's transition to a screen when clicked.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>Follows a thing in the cabin, grows with it, and opens the page behind it.</summary>
public sealed class GUIButton_WorldHubObject : GUIButton
{
    public GUIScreen? screen;
    public string backgroundName = "profile";
    public SceneObject? target;

    Vector3 m_initialTargetLocalScale = Vector3.One;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (target.OrNull() is { } followed) m_initialTargetLocalScale = followed.LocalScale;
    }

    protected override void DoClick()
    {
        // A click is dropped only while the open hub is still coming in from the title.
        if (GUIScreen.Get<GUIScreen_Hub>() is not { IsOpen: true, IsTransitioningFromTitleToScreen: true })
            GUIScreen_HubScreenTransition.TransitionTo(screen, backgroundName);
    }

    protected override void OnAfterFrame()
    {
        if (target.OrNull() is not { } followed) return;
        Object.SetPose(followed.Position, followed.Rotation);
        // Divides part by part: a target created at local scale 2 whose world scale is now 3 gives
        // the button 1.5.
        Object.LocalScale = followed.WorldScale / m_initialTargetLocalScale;
    }
}
