namespace Vornhale.Game;

/// <summary>A distance without setting these off.</summary>
public sealed class Challenge_AvoidTriggerEffect : Challenge_Distance
{
    public string[] effectCategories = [];
}
