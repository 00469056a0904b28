namespace Vornhale.Game;

/// <summary>The trail of a backflip.</summary>
public sealed class FXBackflipEffect : Component
{
    public FXTrail? backflipTrail;
    public float backflipMaxStartWidth = 1;
    public float backflipDecayFilter = 2;

    public void SetBackflipRatio(float ratio) { }
}
