namespace Vornhale.Game;

/// <summary>Trail, snow and wind of a glide.</summary>
public sealed class FXAirEffect : Component
{
    public FXTrail? glideTrail;
    public float glideTrailMaxStartWidth = 1;
    public ParticleSystem? particles;

    public void SetTrailNode(SceneObject? node) { }

    public void SetGlidingRatio(float ratio) { }
}
