namespace Vornhale.Game;

/// <summary>Breaks when something comes through, like the boards across a mine.</summary>
public sealed class HingeTrigger : Component
{
    /// <summary>Its first clip shows the thing before it breaks.</summary>
    public ClipPlayer? breakAnimation;
    public Clip? breakAnimationClip;
    public SceneObject? breakEffect;

    /// <summary>Shown once it is broken.</summary>
    public SceneObject[] linkedObjects = [];

    protected override void OnEnabled()
    {
        ResetAnimation();
        SetLinked(false);
    }

    protected override void OnStarted() => ResetAnimation();

    public void ResetAnimation() => breakAnimation?.Play();

    void SetLinked(bool active)
    {
        foreach (var o in linkedObjects) o.SetActive(active);
    }

    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (breakAnimationClip is not null) breakAnimation?.Play(breakAnimationClip.Name);
        TransformUtils.Instantiate(breakEffect, Object, linkParent: false, pooled: true);
        SetLinked(true);
    }
}
