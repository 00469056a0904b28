namespace Vornhale.Content;

/// <summary>
/// Ways into the ball: whoever is on his own feet, and neither burns nor is out of harm's way, is rolled up in what somebody had there, and that somebody
/// stays behind without it. Each mountain has one of its own.
/// </summary>
static class BallTraps
{
    /// <summary>By this word goals and boards ask for it, wherever they are ridden.</summary>
    const string Kind = "cornice";

    /// <param name="path">Seen from far, and heard as it comes into the picture.</param>
    public static SpawnParams BallTrap(string path) => Rules.Danger(path, 1400, 3000).From(900).With(rule => rule.category = Kind);

    /// <param name="staysBehind">One of its children.</param>
    /// <param name="call">Heard as it comes into the picture.</param>
    /// <param name="effect">What flies, and what is heard, when he is in it.</param>
    /// <param name="height">Half of it lies below the ground; who jumps higher is past it.</param>
    public static SceneObject RollsUp(this SceneObject thing, SceneObject staysBehind, string? call, string effect, float width = 5.5f, float height = 7) =>
        thing.With<SnowballTrigger>(trap =>
    {
        (trap.category, trap.width, trap.height, trap.replacementObject) = (Kind, width, height, staysBehind);
        trap.hitEffect = AssetStore.Load<SceneObject>(effect);
        if (call is not null) thing.With<Erupt>(seen => seen.soundOnErupt = SoundTemplates.Load(call));
    });
}
