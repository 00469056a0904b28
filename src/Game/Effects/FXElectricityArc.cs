namespace Vornhale.Game;

/// <summary>An arc from a live wire to a body, which weighs more as long as it holds.</summary>
public sealed class FXElectricityArc : Component
{
    /// <summary>Stretched from end to end.</summary>
    public SceneObject? root;
    public ParticleSystem? electricityRenderer;

    /// <summary>Length at which the root has its own size.</summary>
    public float baseLength = 8;

    /// <summary>How far it ends before the middle of the body.</summary>
    public float targetRadiusOffset = 0.5f;
    public List<ParticleSystem> otherParticles = [];
    public float gravityMultiplier = 2;
    public float fadeOutDuration = 1;
    public SceneObject? fadeOutEffectPrefab;

    public static event Action<Player, ElectricityTrigger>? PlayerZapBegin, PlayerZapEnd;

    /// <summary>The wire that it belongs to.</summary>
    public ElectricityTrigger? ElecTrigger { get; set; }

    public Actor? Target { get; set; }

    public float RootDistanceOffset { get; set; }

    /// <summary>Holds on again.</summary>
    public void Refresh() { }

    public void FadeOut() { }

    public bool IsReadyToDespawn() => Target is null;
}
