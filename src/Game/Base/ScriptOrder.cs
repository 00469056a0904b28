namespace Vornhale.Game;

/// <summary>
/// The order in which classes run in every phase of a frame, lowest number first. A class without a number uses that of its base class, or 0 if there is none.
/// </summary>
public static class ScriptOrder
{
    public static RuntimeOptions Options { get; } = new()
    {
        ScriptOrder = new Dictionary<Type, int>
        {
            // Comes first, as it moves the whole world back to the origin: everything that runs after it then finds the new positions.
            [typeof(Location)] = -100,

            // First the ground, then what stands on it and hangs above it.
            [typeof(Terrain)] = -90,
            [typeof(SpawnManager)] = -80,
            [typeof(CollectableManager)] = -70,
            [typeof(DistanceMarkerSpawner)] = -60,

            // The camera's view for this frame, before anything that depends on it.
            [typeof(MainCamera)] = -50,

            // Figures look at this instead of the camera. So it comes after the camera, and before their heads turn.
            [typeof(ModelLookTarget)] = -45,

            [typeof(Threat)] = -40,

            // Players and AI decide what the body then does in the same step.
            [typeof(Player)] = -30,
            [typeof(AI)] = -30,

            // Surfaces that ignite or burn the rider also act before the body moves, so that the body reacts in the same step.
            [typeof(CollisionHandler)] = -25,
            [typeof(Actor)] = -20,

            // These come after the far ground has followed the camera: scenery is put on it, and then moved down if its lower edge would be visible.
            [typeof(BackgroundSpawnManager)] = 5,
            [typeof(BackgroundObject)] = 6,

            // These react to what has happened in the frame.
            [typeof(Stunt)] = 10,
            [typeof(Challenge)] = 20,
            [typeof(SoundManager)] = 100,
        },
    };
}
