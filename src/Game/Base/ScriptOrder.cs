namespace Vornhale.Game;

/// <summary>Who comes before whom, in every phase of a frame. Whatever is not listed has 0; a class without a number has that of its base.</summary>
public static class ScriptOrder
{
    public static RuntimeOptions Options { get; } = new()
    {
        ScriptOrder = new Dictionary<Type, int>
        {
            // Moves everything back to the origin: nobody may work with places that are half moved.
            [typeof(Location)] = -100,

            // First the ground, then what stands on it and hangs above it.
            [typeof(Terrain)] = -90,
            [typeof(SpawnManager)] = -80,
            [typeof(CollectableManager)] = -70,
            [typeof(DistanceMarkerSpawner)] = -60,

            // The view of this frame, before whatever is drawn to suit it.
            [typeof(MainCamera)] = -50,

            // Draws the eyes away from the camera, before the heads turn.
            [typeof(ModelLookTarget)] = -45,

            [typeof(Threat)] = -40,

            // Whoever steers writes what the body then does in the same step.
            [typeof(Player)] = -30,
            [typeof(AI)] = -30,

            // So does whatever throws or burns him: a step later the collision has changed what it reckoned with.
            [typeof(CollisionHandler)] = -25,
            [typeof(Actor)] = -20,

            // Scenery stands on the sky's ground once that has followed the camera, and is then held to the edge of the view.
            [typeof(BackgroundSpawnManager)] = 5,
            [typeof(BackgroundObject)] = 6,

            // They watch what has happened.
            [typeof(Stunt)] = 10,
            [typeof(Challenge)] = 20,
            [typeof(SoundManager)] = 100,
        },
    };
}
