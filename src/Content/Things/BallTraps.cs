namespace Vornhale.Content;

/// <summary>
/// Traps that roll a rider up in a ball. They catch him only on his own feet, and only if he is neither burning nor invulnerable. Often the ball belonged to
/// somebody else, such as a beetle, who stays behind without it. Each mountain has a trap of its own.
/// </summary>
static class BallTraps
{
    /// <summary>The category of all such traps. Goals use it to ask for more of them, on any mountain.</summary>
    const string Kind = "cornice";

    /// <param name="path">The asset path of the trap.</param>
    public static SpawnParams BallTrap(string path) => Rules.Danger(path, 1400, 3000).From(900).With(rule => rule.category = Kind);

    /// <param name="staysBehind">The part that stays behind, one of the thing's children.</param>
    /// <param name="call">The sound that the trap makes as it comes on screen, if any.</param>
    /// <param name="effect">What is seen and heard when a rider hits the trap.</param>
    /// <param name="height">The trap's height. Half of it lies below the ground; a rider who jumps higher than the other half gets past.</param>
    public static SceneObject RollsUp(this SceneObject thing, SceneObject staysBehind, string? call, string effect, float width = 5.5f, float height = 7) =>
        thing.With<SnowballTrigger>(trap =>
    {
        (trap.category, trap.width, trap.height, trap.replacementObject) = (Kind, width, height, staysBehind);
        trap.hitEffect = AssetStore.Load<SceneObject>(effect);
        if (call is not null) thing.With<Erupt>(seen => seen.soundOnErupt = SoundTemplates.Load(call));
    });
}
