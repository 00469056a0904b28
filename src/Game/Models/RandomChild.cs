using System.Numerics;

namespace Vornhale.Game;

/// <summary>Shows one of its children at random, or none, each time it is switched on.</summary>
public sealed class RandomChild : Component
{
    public sealed class ChanceOverride
    {
        public SceneObject? child;
        public float chance = 1;
        public Vector2Range randomOffset = new();
    }

    public float chance = 1;
    public List<ChanceOverride> chanceOverrides = [];

    protected override void OnCreated() => HideOverrides();

    protected override void OnDisabled() => HideOverrides();

    void HideOverrides()
    {
        foreach (var entry in chanceOverrides) entry.child?.SetActive(false);
    }

    protected override void OnEnabled()
    {
        if (Rng.Value > chance)
        {
            Show(-1);
        }
        else if (chanceOverrides.Count == 0)
        {
            Show(Rng.Range(0, Object.ChildCount));
        }
        else
        {
            ShowOverride();
        }
    }

    void Show(int index)
    {
        for (var i = 0; i < Object.ChildCount; i++) Object[i].SetActive(i == index);
    }

    void ShowOverride()
    {
        var sum = 0f;
        foreach (var entry in chanceOverrides) sum += entry.chance;
        var draw = Rng.Range(0f, sum);
        var isChosen = false;
        foreach (var entry in chanceOverrides)
        {
            if (!isChosen && entry.chance > draw)
            {
                isChosen = true;
                var offset = entry.randomOffset.GetRandomValue();
                if (entry.child is null) continue;
                entry.child.LocalPosition = new Vector3(offset, 0);
                entry.child.SetActive(true);
            }
            else
            {
                entry.child?.SetActive(false);
                draw -= entry.chance;
            }
        }
    }
}

/// <summary>Shows or hides its object at random, together with the objects that go with it.</summary>
public sealed class RandomObject : Component
{
    public float chance = 0.5f;
    public List<SceneObject> linkedObjects = [];

    protected override void OnCreated() => Pool.Despawned += OnDespawned;

    protected override void OnDestroyed() => Pool.Despawned -= OnDespawned;

    protected override void OnEnabled()
    {
        var isShown = Rng.Value <= chance;
        foreach (var linked in linkedObjects) linked.SetActive(isShown);
        if (!isShown) Object.SetActive(false);
    }

    // The pool switches on only the root of what it hands out. A hidden object further down has to switch itself on again, or it would never get another
    // chance.
    void OnDespawned(SceneObject returned)
    {
        if (!ReferenceEquals(returned, Object) && ReferenceEquals(returned, Object.Root)) Object.SetActive(true);
    }
}

/// <summary>
/// Spawns a random object from the pool at its own position, but not every time: <see cref="chance"/> decides. Returns the object when switched off.
/// </summary>
public sealed class RandomPrefab : Component
{
    public float chance = 1;
    public List<SceneObject> prefabs = [];

    SceneObject? m_instance;
    int m_loan;

    protected override void OnEnabled()
    {
        if (prefabs.Count == 0 || Rng.Value > chance) return;
        m_instance = Pool.Spawn(prefabs[Rng.Range(0, prefabs.Count)], Object.Position, Object.Rotation);
        m_loan = Pool.LoanOf(m_instance);
    }

    protected override void OnDisabled()
    {
        Pool.Despawn(m_instance, m_loan);
        m_instance = null;
    }
}
