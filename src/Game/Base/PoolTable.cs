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

    // Lent and not on their way back: each can be despawned once. With the number of the loan.
    readonly Dictionary<SceneObject, int> m_lent = [];
    static int s_loans;
    SceneObject? m_prefab;

    // Those at the front of the free ones.
    int m_preparedCount;

    internal PoolTable(SceneObject prefab, Dictionary<SceneObject, PoolTable> instanceToTable)
    {
        m_prefab = prefab;
        m_name = prefab.Name;
        m_instanceToTable = instanceToTable;
        MakeRoom(4);
    }

    public SceneObject? Prefab => m_prefab;

    /// <summary>Copies lent out, those included that wait for their return.</summary>
    public int ActiveCount => m_inUse.Count;

    public int FreeCount => m_free.Count;

    /// <summary>The live list: it changes when copies are lent and when returns are carried out.</summary>
    public List<SceneObject> ActiveObjects => m_inUse;

    public void SetPrefab(SceneObject newPrefab) => m_prefab = newPrefab;

    internal SceneObject Spawn(SceneObject parent, Vector3 position, Quaternion rotation)
    {
        if (!RandomUtils.IsSeeded) return Lend(parent, position, rotation);

        // A new copy draws more than a used one, and which of them one gets is different in each game: the course must not follow from it.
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
            // Its last user may have hung it under something that was scaled.
            instance.WorldScale = m_prefab!.LocalScale;
        }
        m_inUse.Add(instance);
        m_lent[instance] = ++s_loans;
        instance.SetActive(true);
        return instance;
    }

    /// <summary>The copy that has been free for longest.</summary>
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

    /// <summary>A copy that is free or already on its way back is left alone.</summary>
    public void Despawn(SceneObject instance)
    {
        if (!m_lent.Remove(instance)) return;
        instance.Send("OnDespawn");
        if (!instance.IsDestroyed)
        {
            // Under a parent that is just being switched off it has to stay until it is lent again.
            if (instance.Parent is { IsActive: true }) instance.SetParent(null);
            instance.SetActive(false);
            m_despawnQueue.Add(instance);
        }
        Pool.TellDespawned(instance);
    }

    /// <summary>Makes room for this many copies in all, whenever they are made.</summary>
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

    /// <summary>Readies one more free copy, so that its first use costs no more than any other. False when all are ready.</summary>
    internal bool PrepareNext()
    {
        if (m_preparedCount >= m_free.Count) return false;
        var copy = m_free[m_preparedCount++];
        foreach (var figure in copy.GetAllBelow<ModelRenderer>(includeInactive: true)) figure.RefreshAtRest();
        copy.Prepare("OnDespawn", "OnModelEvent");
        return true;
    }

    /// <summary>The free copies have to be readied once more.</summary>
    internal void PrepareAnew() => m_preparedCount = 0;

    /// <summary>Carries out the returns: from now on those copies can be lent again.</summary>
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

    /// <summary>Destroys every copy, those in use too.</summary>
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
