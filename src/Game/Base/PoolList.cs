/*
 * Hands out copies of a template and takes them back, so that they are reused instead of created
 * each time. A copy waits, switched off, in the free list; Spawn moves it to the used list and
 * switches it on, and Despawn reverses both steps. Indexing, searching, sorting and enumeration
 * work on the used list alone.
 */
using System.Collections;

namespace Vornhale.Game;

/// <summary>Copies of one template under one parent. The list only contains those that are in use.</summary>
public sealed class PoolList<T> : IList<T> where T : Component
{
    readonly T m_prefab;
    readonly SceneObject m_parent;
    readonly Action<T>? m_initObject;
    readonly List<T> m_free;
    readonly List<T> m_used;

    public PoolList(T template, SceneObject parent, int count, Action<T>? initObject = null)
    {
        m_prefab = template;
        m_parent = parent;
        m_initObject = initObject;
        m_free = new List<T>(count);
        m_used = new List<T>(count);
        for (var i = 0; i < count; i++) Allocate();
    }

    /// <summary>Whether all copies are in use. The next spawn then makes another one.</summary>
    public bool IsFull => m_free.Count == 0;

    public int FreeCount => m_free.Count;

    public int Count => m_used.Count;

    public bool IsReadOnly => true;

    public T this[int index]
    {
        get => m_used[index];
        set => m_used[index] = value;
    }

    void Allocate()
    {
        // Copied directly and not through the shared Pool, as this list does the reuse itself. The
        // copy is already switched off when the initialiser receives it.
        var copy = TransformUtils.Instantiate(m_prefab, m_parent, linkParent: true, pooled: false)!;
        copy.Object.SetActive(false);
        m_initObject?.Invoke(copy);
        m_free.Add(copy);
    }

    public T Spawn()
    {
        // With a count of 2 and both copies in use, a third call makes a third copy, which joins
        // the others for reuse.
        if (IsFull) Allocate();
        // Takes the copy freed last, as removing from the end shifts no other elements.
        var element = m_free[^1];
        m_free.RemoveAt(m_free.Count - 1);
        m_used.Add(element);
        element.Object.SetActive(true);
        return element;
    }

    public void Despawn(T element)
    {
        // An element that is not in use is ignored, so a second call cannot put the same copy into
        // the free list twice.
        if (!m_used.Remove(element)) return;
        element.Object.SetActive(false);
        m_free.Add(element);
    }

    public void FindAndDespawn(Predicate<T> match)
    {
        var index = m_used.FindIndex(match);
        if (index >= 0) Despawn(m_used[index]);
    }

    public void DespawnAll()
    {
        for (var i = 0; i < m_used.Count; i++)
        {
            m_used[i].Object.SetActive(false);
            m_free.Add(m_used[i]);
        }
        // Emptied only after the loop, since removing elements within it would shift the indices.
        m_used.Clear();
    }

    public void Clear() => DespawnAll();

    public int IndexOf(T item) => m_used.IndexOf(item);

    public void Insert(int index, T item) => m_used.Insert(index, item);

    /// <summary>Removes an element from the list, but leaves it active. From then on, it belongs to the caller.</summary>
    public void RemoveAt(int index) => m_used.RemoveAt(index);

    /// <inheritdoc cref="RemoveAt"/>
    public bool Remove(T item) => m_used.Remove(item);

    public bool Contains(T item) => m_used.Contains(item);

    public void CopyTo(T[] array, int arrayIndex) => m_used.CopyTo(array, arrayIndex);

    public int FindIndex(Predicate<T> match) => m_used.FindIndex(match);

    public void Sort(Comparison<T> comparison) => m_used.Sort(comparison);

    public void Reverse() => m_used.Reverse();

    public void Add(T item) => throw new NotImplementedException("Elements come from Spawn.");

    public PoolListEnumerator<T> GetEnumerator() => new(this);

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
