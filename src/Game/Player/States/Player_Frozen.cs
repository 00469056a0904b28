namespace Vornhale.Game;

/// <summary>The rider in a block of ice, until it melts, bursts or is tapped to pieces.</summary>
public sealed class Player_Frozen : Player_Skier
{
    public float freezeTime = 10;
    public float freezeDecayPerTap = 0.1f, delayBetweenTaps = 0.2f;
    public SceneObject? breakOutEffect;
    public float breakOutKickForwardSpeed = 20, breakOutKickUpSpeed = 10;
    public FlamePowerup.Level breakOutIgnitionLevel = FlamePowerup.Level.Yellow;

    /// <summary>The cracks; the cut-off of their material shows how much ice is left.</summary>
    public Renderer? cracksSprite;
    public List<Sound> crackSounds = [];
    public ParticleSystem? crackParticles;

    /// <summary>The body that came free.</summary>
    public static event Action<Player>? OnPlayerBreakOut;

    public void BreakOut() { }
}
