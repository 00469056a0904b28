/*
 * Switches between a sleeping and a waking clip, and lets the head follow a target only once the
 * base class reports a trigger. Enabling the owl puts it back to sleep.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>An owl that sleeps until somebody brushes its branch, and then stares after him.</summary>
public sealed class OwlTrigger : EffectTrigger
{
    public ClipPlayer? anim;
    public Clip? sleepAnimClip, wakeAnimClip;
    public float wakeAnimSpeed = 2;
    public ModelLookNode? modelLookNode;
    public SceneObject? headNode;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Play(sleepAnimClip, 1);
        SetLook(false);
    }

    protected override void OnFrame()
    {
        if (IsTriggered) return;
        // Repeated in every frame, so that no turn of the head lasts while the owl sleeps.
        if (headNode is not null) headNode.LocalRotation = Quaternion.Identity;
        SetLook(false);
    }

    protected override void OnTriggered()
    {
        base.OnTriggered();
        Play(wakeAnimClip, wakeAnimSpeed);
        SetLook(true);
    }

    void Play(Clip? clip, float speed)
    {
        if (anim is null || clip is null) return;
        anim.Speed = speed;
        anim.Play(clip.Name);
    }

    void SetLook(bool isOn)
    {
        if (modelLookNode is not null) modelLookNode.IsLookAtEnabled = isOn;
    }
}
