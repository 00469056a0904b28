namespace Vornhale.Game;

/// <summary>A rocket on the skier's back that unfolds, waits a moment and goes.</summary>
public sealed class PocketRocket : Component
{
    public float launchDelay = 0.5f;
    public Sound? unfoldSound;
    public Player_Skier? playerSkier;
    public SceneObject? rocketScaleNode;

    /// <summary>Shown from the launch on.</summary>
    public SceneObject? effects;
    public float speed = 80;
}
