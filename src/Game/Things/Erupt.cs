namespace Vornhale.Game;

/// <summary>Goes off as it comes into view: a geyser, a crack in the rock.</summary>
public sealed class Erupt : Component
{
    /// <summary>Its first clip is the quiet one.</summary>
    public ClipPlayer? eruptAnimation;
    public Clip? eruptAnimationClip;
    public SceneObject? eruptEffect;

    /// <summary>Seconds of the player's way by which it is early.</summary>
    public float eruptLookaheadTime = 0.2f;
    public Sound? soundOnErupt;

    public event Action<Erupt>? Erupted;

    bool m_hasErupted;

    public void ResetAnimation() => eruptAnimation?.Play();

    protected override void OnEnabled()
    {
        m_hasErupted = false;
        ResetAnimation();
    }

    protected override void OnStarted() => ResetAnimation();

    protected override void OnFrame()
    {
        if (m_hasErupted || MainCamera.Instance is not { } camera) return;
        var place = Object.Position;
        var lead = (Player.Instance?.Actor?.Velocity.X ?? 0) * eruptLookaheadTime;
        if (camera.GetCameraRightPosX(place.Z) + lead < place.X) return;
        m_hasErupted = true;
        if (eruptAnimationClip is not null) eruptAnimation?.Play(eruptAnimationClip.Name);
        TransformUtils.Instantiate(eruptEffect, Object, linkParent: false, pooled: true);
        SoundManager.Instance?.PlaySound(soundOnErupt, SoundGroup.World);
        Erupted?.Invoke(this);
    }
}
