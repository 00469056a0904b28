namespace Vornhale.Game;

/// <summary>A live wire: its arcs hold on to whoever comes close.</summary>
public sealed class ElectricityTrigger : Component
{
    /// <summary>The arcs live below it.</summary>
    public SceneObject? parentNode;
    public FXElectricityArc? arcPrefab;
    public float arcRootDistanceOffset = 1;

    /// <summary>Arcs made ahead of time.</summary>
    public int maxArcCount = 4;

    /// <summary>An arc starts within the first and lets go beyond the second.</summary>
    public FloatRange distance = new(16, 18);

    public static event Action<ElectricityTrigger>? Disabled;
}
