using System.Numerics;

namespace Vornhale.Game;

/// <summary>Fish that swim to and fro in a box.</summary>
public sealed class FishSchool : Component
{
    public SceneObject? prefab;

    /// <summary>The maximum is never reached, unless both are the same.</summary>
    public int minFishCount = 5, maxFishCount = 20;

    /// <summary>Half the width, half the height, and the depth.</summary>
    public Vector3 bounds = new(5, 5, 3);
    public float moveSpeed = 5;

    readonly List<SceneObject> m_fish = [];
    int m_shownCount;

    protected override void OnCreated()
    {
        for (var i = 0; i < maxFishCount && prefab is not null; i++) m_fish.Add(prefab.Copy(Object));
    }

    protected override void OnEnabled()
    {
        m_shownCount = Math.Min(m_fish.Count, maxFishCount > minFishCount ? Rng.Range(minFishCount, maxFishCount) : minFishCount);
        for (var i = 0; i < m_fish.Count; i++)
        {
            if (i < m_shownCount)
            {
                m_fish[i].LocalPosition = new Vector3(Rng.Range(-bounds.X, bounds.X), Rng.Range(-bounds.Y, bounds.Y), Rng.Range(0, bounds.Z));
                Head(m_fish[i], Rng.Value > 0.5f ? 1 : -1);
            }
            m_fish[i].SetActive(i < m_shownCount);
        }
    }

    // Fish swim in the direction in which they look.
    static void Head(SceneObject fish, int direction) => fish.LocalScale = new Vector3(direction, 1, 1);

    protected override void OnFrame()
    {
        for (var i = 0; i < m_shownCount; i++)
        {
            var fish = m_fish[i];
            var direction = fish.LocalScale.X;
            var position = fish.LocalPosition;
            position.X += direction * moveSpeed * Time.Delta;
            fish.LocalPosition = position;
            if (position.X * direction > bounds.X) Head(fish, direction > 0 ? -1 : 1);
        }
    }
}
