/*
 * Steps through a pool's used elements by index, reading the live list at each step.
 */
using System.Collections;

namespace Vornhale.Game;

/// <summary>Walks the used elements without allocating.</summary>
public struct PoolListEnumerator<T>(PoolList<T> list) : IEnumerator<T> where T : Component
{
    readonly PoolList<T> m_list = list;
    int m_index = -1;

    public readonly T Current => m_list[m_index];

    readonly object IEnumerator.Current => Current;

    public bool MoveNext()
    {
        // The count is read anew each time. If the element at index 1 is despawned during its
        // turn, its successor moves to 1 and is skipped.
        if (m_index + 1 >= m_list.Count) return false;
        m_index++;
        return true;
    }

    public void Reset() => m_index = -1;

    public readonly void Dispose() { }
}
