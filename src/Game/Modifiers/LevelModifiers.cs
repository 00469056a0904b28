/*
 * Changes spawning, the speeds of hunters and the choice of chunks for as long as a modifier is
 * enabled. Kinds built on Modifier_List enter themselves in a static list, and the static methods
 * go through that list at each call, so their results follow what is enabled at that moment. A
 * change of separation also has to be announced to the SpawnManager of the layer, and chunk
 * modifiers register with the Terrain instead of a list.
 */
namespace Vornhale.Game;

// Modifiers of the level rather than of a body.

/// <summary>Changes how things of one category are spawned.</summary>
public abstract class Modifier_SpawnParams<T> : Modifier_List<T> where T : Modifier_SpawnParams<T>
{
    public string category = "";

    /// <summary>Whether any modifier of this kind is enabled for a category.</summary>
    public static bool Test(string category)
    {
        // The type parameter gives each kind a list of its own, so a modifier of another kind with
        // the same category does not count here.
        foreach (var modifier in Instances)
            if (modifier.category == category) return true;
        return false;
    }
}

public sealed class Modifier_SpawnParamsIgnoreRequiredDistance : Modifier_SpawnParams<Modifier_SpawnParamsIgnoreRequiredDistance>;

public sealed class Modifier_SpawnParamsPreventSpawning : Modifier_SpawnParams<Modifier_SpawnParamsPreventSpawning>;

public sealed class Modifier_SpawnParamsMaxActiveSpawns : Modifier_SpawnParams<Modifier_SpawnParamsMaxActiveSpawns>
{
    public float maxActiveSpawnsMultiplier = 2;

    public static float GetValue(string category)
    {
        // Starting at 1 leaves a category without modifiers unchanged. Several modifiers multiply:
        // two with 2 give 4, not 3.
        var value = 1f;
        foreach (var modifier in Instances)
            if (modifier.category == category) value *= modifier.maxActiveSpawnsMultiplier;
        return value;
    }
}

public sealed class Modifier_SpawnParamsSeparationMultiplier : Modifier_SpawnParams<Modifier_SpawnParamsSeparationMultiplier>
{
    public float separationMultiplier = 2;
    public SpawnLayer spawnLayer;

    /// <summary>
    /// The base call comes first because GetValue counts this modifier only once it is in the list.
    /// A recalculation that reads GetValue before then would miss it.
    /// </summary>
    protected override void OnEnabled()
    {
        base.OnEnabled();
        SpawnManager.GetInstance(spawnLayer)?.RecalculateSeparation(category);
    }

    /// <summary>
    /// Leaves the list before the recalculation, so that GetValue no longer includes this modifier.
    /// Category and layer must be the same as when it was enabled, or the old ones get no
    /// recalculation.
    /// </summary>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        SpawnManager.GetInstance(spawnLayer)?.RecalculateSeparation(category);
    }

    public static float GetValue(string category)
    {
        var value = 1f;
        foreach (var modifier in Instances)
            if (modifier.category == category) value *= modifier.separationMultiplier;
        return value;
    }
}

public sealed class Modifier_ThreatSpeed : Modifier_List<Modifier_ThreatSpeed>
{
    public float heightIncrease = 5;
    public float closeSpeedMultiplier = 1.25f, closeSpeedIncrease = 5;
    public float farSpeedMultiplier = 2, farSpeedIncrease = 5;

    public static float CombinedHeightIncrease => Sum(static modifier => modifier.heightIncrease);

    public static float CombinedCloseSpeedMultiplier => Product(static modifier => modifier.closeSpeedMultiplier);

    public static float CombinedCloseSpeedIncrease => Sum(static modifier => modifier.closeSpeedIncrease);

    public static float CombinedFarSpeedMultiplier => Product(static modifier => modifier.farSpeedMultiplier);

    public static float CombinedFarSpeedIncrease => Sum(static modifier => modifier.farSpeedIncrease);

    static float Sum(Func<Modifier_ThreatSpeed, float> value)
    {
        var sum = 0f;
        foreach (var modifier in Instances) sum += value(modifier);
        return sum;
    }

    static float Product(Func<Modifier_ThreatSpeed, float> value)
    {
        var product = 1f;
        foreach (var modifier in Instances) product *= value(modifier);
        return product;
    }

    /// <summary>Applies all enabled modifiers of this kind to a hunter's own speeds.</summary>
    public static void Apply(ref float closeSpeed, ref float farSpeed)
    {
        // The combined factor is applied before the combined increase, so increases are never
        // multiplied. With two modifiers at their defaults, a close speed of 20 becomes 20 *
        // 1.5625 + 10 = 41.25. With none, the factor is 1 and the increase 0, which leaves the
        // speed as it was.
        closeSpeed = closeSpeed * CombinedCloseSpeedMultiplier + CombinedCloseSpeedIncrease;
        farSpeed = farSpeed * CombinedFarSpeedMultiplier + CombinedFarSpeedIncrease;
    }
}

/// <summary>Makes certain kinds of chunks rarer or more frequent, and can let them come earlier than usual.</summary>
public sealed class Modifier_TerrainChunk : Modifier
{
    public string[] chunkCategories = [];
    public float occurancesMultiplier = 1;
    public bool ignoreRequiredDistance;

    /// <summary>
    /// If there is no Terrain at this moment, nothing is registered, and the next attempt comes
    /// only when the modifier is enabled again.
    /// </summary>
    protected override void OnEnabled() => Terrain.Instance?.AddModifier(this);

    protected override void OnDisabled() => Terrain.Instance?.RemoveModifier(this);
}
