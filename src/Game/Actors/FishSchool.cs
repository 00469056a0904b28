using System.Numerics;

namespace Vornhale.Game;

/// <summary>Fish that swim to and fro in a box.</summary>
public sealed class FishSchool : Component
{
    public SceneObject? prefab;

    /// <summary>The most is never reached, unless both are the same.</summary>
    public int minFishCount = 5, maxFishCount = 20;

    /// <summary>Half the width, half the height, and the depth.</summary>
    public Vector3 bounds = new(5, 5, 3);
    public float moveSpeed = 5;
}
