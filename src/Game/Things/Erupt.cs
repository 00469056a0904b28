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

    public void ResetAnimation() { }
}
