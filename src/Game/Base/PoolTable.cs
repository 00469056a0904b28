using System.Numerics;

namespace Vornhale.Game;

/// <summary>All copies of one template.</summary>
public sealed class PoolTable
{
    readonly string m_name;
    readonly Dictionary<SceneObject, PoolTable> m_instanceToTable;
    readonly List<SceneObject> m_inUse = [];
    readonly List<SceneObject> m_free = [];
    readonly List<SceneObject> m_despawnQueue = [];

    // Copies that are lent out, each with the number of its loan. A copy is removed from here as soon as it is returned, so that it cannot be returned twice.
    readonly Dictionary<SceneObject, int> m_lent = [];
    static int s_loans;
    SceneObject? m_prefab;

    // How many copies, from the front of the free ones, have been prepared.
    int m_preparedCount;

    internal PoolTable(SceneObject prefab, Dictionary<SceneObject, PoolTable> instanceToTable)
    {
        m_prefab = prefab;
        m_name = prefab.Name;
        m_instanceToTable = instanceToTable;
        MakeRoom(4);
    }

    public SceneObject? Prefab => m_prefab;

    /// <summary>Number of copies in use, including those that have been returned but are not free yet.</summary>
    public int ActiveCount => m_inUse.Count;

    public int FreeCount => m_free.Count;

    /// <summary>The copies in use. This is the live list: it changes when copies are lent out, and when returned ones become free.</summary>
    public List<SceneObject> ActiveObjects => m_inUse;

    public void SetPrefab(SceneObject newPrefab) => m_prefab = newPrefab;

    internal SceneObject Spawn(SceneObject parent, Vector3 position, Quaternion rotation)
    {
        if (!RandomUtils.IsSeeded) return Lend(parent, position, rotation);

        // Restores the state of the random generator afterwards. How many random numbers this uses can depend on whether a copy is created or reused, and the
        // course must not depend on that.
        var chance = Rng.State;
        Rng.State = ~chance;
        var instance = Lend(parent, position, rotation);
        Rng.State = chance;
        return instance;
    }

    SceneObject Lend(SceneObject parent, Vector3 position, Quaternion rotation)
    {
        var instance = TakeFree();
        if (instance is null)
        {
            instance = CreateNew(position, rotation, parent, startEnabled: false);
        }
        else
        {
            instance.SetParent(parent);
            instance.SetPose(position, rotation);
            // Resets the scale, as the last user may have put the copy below something that was scaled.
            instance.WorldScale = m_prefab!.LocalScale;
        }
        m_inUse.Add(instance);
        m_lent[instance] = ++s_loans;
        instance.SetActive(true);
        return instance;
    }

    /// <summary>Takes the copy that has been free for longest. Returns null if none is free.</summary>
    SceneObject? TakeFree()
    {
        while (m_free.Count > 0)
        {
            var instance = m_free[0];
            m_free.RemoveAt(0);
            if (m_preparedCount > 0) m_preparedCount--;
            if (!instance.IsDestroyed) return instance;
            m_instanceToTable.Remove(instance);
        }
        return null;
    }

    SceneObject CreateNew(Vector3 position, Quaternion rotation, SceneObject? parent, bool startEnabled)
    {
        var copy = m_prefab!.Copy(position, rotation, parent, startEnabled);
        m_instanceToTable[copy] = this;
        PooledParticles.Apply(copy);
        return copy;
    }

    internal int LoanOf(SceneObject instance) => m_lent.GetValueOrDefault(instance);

    /// <summary>Returns a copy to the pool. Does nothing if it has already been returned.</summary>
    public void Despawn(SceneObject instance)
    {
        if (!m_lent.Remove(instance)) return;
        instance.Send("OnDespawn");
        if (!instance.IsDestroyed)
        {
            // If its parent is being switched off right now, the copy has to stay below it until it is lent again.
            if (instance.Parent is { IsActive: true }) instance.SetParent(null);
            instance.SetActive(false);
            m_despawnQueue.Add(instance);
        }
        Pool.TellDespawned(instance);
    }

    /// <summary>Reserves enough space for this many copies in all, so that the lists need not grow when copies are made later.</summary>
    internal void MakeRoom(int count)
    {
        m_inUse.EnsureCapacity(count);
        m_free.EnsureCapacity(count);
        m_despawnQueue.EnsureCapacity(count);
        m_lent.EnsureCapacity(count);
    }

    public void Preallocate(int count)
    {
        MakeRoom(count);
        for (var missing = count - m_inUse.Count - m_free.Count; missing > 0; missing--)
            m_free.Add(CreateNew(Vector3.Zero, Quaternion.Identity, null, startEnabled: false));
    }

    /// <summary>Prepares the next free copy, so that its first use takes no longer than any other. Returns false if all are prepared.</summary>
    internal bool PrepareNext()
    {
        if (m_preparedCount >= m_free.Count) return false;
        var copy = m_free[m_preparedCount++];
        foreach (var figure in copy.GetAllBelow<ModelRenderer>(includeInactive: true)) figure.RefreshAtRest();
        copy.Prepare("OnDespawn", "OnModelEvent");
        return true;
    }

    /// <summary>Causes all free copies to be prepared again.</summary>
    internal void PrepareAnew() => m_preparedCount = 0;

    /// <summary>Makes the returned copies free, so that they can be lent out again.</summary>
    public void Update()
    {
        foreach (var instance in m_despawnQueue)
        {
            m_inUse.Remove(instance);
            if (instance.IsDestroyed)
            {
                m_instanceToTable.Remove(instance);
                continue;
            }
            if (instance.Get<Body>() is { } body)
            {
                body.Velocity = default;
                body.AngularVelocity = 0;
            }
            m_free.Add(instance);
        }
        m_despawnQueue.Clear();

        for (var i = m_inUse.Count - 1; i >= 0; i--)
        {
            var instance = m_inUse[i];
            if (!instance.IsDestroyed) continue;
            m_inUse.RemoveAt(i);
            m_lent.Remove(instance);
            m_instanceToTable.Remove(instance);
        }
    }

    /// <summary>Destroys all copies, even those in use.</summary>
    public void ReleaseAll()
    {
        foreach (var instance in m_inUse.ToArray())
        {
            if (instance.IsDestroyed) continue;
            if (m_lent.Remove(instance)) instance.Send("OnDespawn");
            instance.DestroyNow();
        }
        foreach (var instance in m_free.ToArray()) instance.DestroyNow();
        m_inUse.Clear();
        m_free.Clear();
        m_despawnQueue.Clear();
        m_lent.Clear();
        m_prefab = null;
    }

    public override string ToString() => m_name;
}
