/*
 * Holds the settings of an electric arc together with the trigger and the target actor that its
 * owner assigns through the properties.
 */
namespace Vornhale.Game;

/// <summary>An arc that drags an actor down.</summary>
public sealed class FXElectricityArc : Component
{
    /// <summary>
    /// The trigger can be null, so handlers have to check it.
    /// </summary>
    public delegate void PlayerZapDelegate(Player player, ElectricityTrigger? trigger);

    public SceneObject? root;
    public float baseLength = 8;
    public float targetRadiusOffset = 0.5f;
    public List<ParticleSystem> otherParticles = [];
    public float gravityMultiplier = 2;
    public float fadeOutDuration = 1;
    public SceneObject? fadeOutEffectPrefab;

    /// <summary>
    /// Static, so a subscriber hears of no particular arc and stays referenced until it
    /// unsubscribes.
    /// </summary>
    public static event PlayerZapDelegate? PlayerZapBegin;

    public static event PlayerZapDelegate? PlayerZapEnd;

    public ElectricityTrigger? ElecTrigger { get; set; }

    public Actor? Target { get; set; }

    public float RootDistanceOffset { get; set; }

    public void Refresh() { }

    public void FadeOut() { }

    public bool IsReadyToDespawn() => true;
}
