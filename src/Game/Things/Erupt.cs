namespace Vornhale.Game;

/// <summary>Goes off as it comes into view: a geyser, a crack in the rock.</summary>
public sealed class Erupt : Component
{
    /// <summary>Plays its first clip until the eruption, and then <see cref="eruptAnimationClip"/>.</summary>
    public ClipPlayer? eruptAnimation;
    public Clip? eruptAnimationClip;
    public SceneObject? eruptEffect;

    /// <summary>The eruption starts this many seconds before its place comes into view, at the player's current speed.</summary>
    public float eruptLookaheadTime = 0.2f;
    public Sound? soundOnErupt;

    /// <summary>The eruption waits until the player is this many seconds away. At 0, it does not wait for him.</summary>
    public float surpriseTime;

    public event Action<Erupt>? Erupted;

    public bool HasErupted => m_hasErupted;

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
        var speed = Player.Instance?.Actor?.Velocity.X ?? 0;
        if (camera.GetCameraRightPosX(place.Z) + speed * eruptLookaheadTime < place.X) return;
        if (surpriseTime > 0 && Player.Instance is { } player && player.Object.Position.X + speed * surpriseTime < place.X) return;
        m_hasErupted = true;
        if (eruptAnimationClip is not null) eruptAnimation?.Play(eruptAnimationClip.Name);
        TransformUtils.Instantiate(eruptEffect, Object, linkParent: false, pooled: true);
        SoundManager.Instance?.PlaySound(soundOnErupt, SoundGroup.World);
        Erupted?.Invoke(this);
    }
}
