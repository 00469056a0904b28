/*
 * Keeps a pooled list of entries and lays them out in a line. Init makes the pool on first need,
 * from OnCreated, AddElement or Resize, and until then the list counts as empty. Adding, removing
 * and reordering change only the list, so the caller must finish with UpdateElementPositions,
 * which places the entries, records their extent and resizes the widget on the same object.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>A row or column of entries, which are copies of one template. Removed entries are reused.</summary>
public sealed class GUIElementList : Component
{
    public enum Alignment { Custom, Left, Right, Top, Bottom, CentreHorizontal, CentreVertical }

    public GUIElement_Base? elementPrefab;
    public Alignment alignment = Alignment.Left;
    /// <summary>
    /// The distance between the origins of neighbouring entries, not the gap between their edges.
    /// Alignment gives it its direction.
    /// </summary>
    public float spacing = 100;

    /// <summary>The step from entry to entry for <see cref="Alignment.Custom"/>.</summary>
    public Vector3 elementOffset;
    /// <summary>
    /// Affects only the layout; indices stay as they are. ReverseElements changes the list itself.
    /// </summary>
    public bool reverseElementOrder;

    /// <summary>How many entries are made in advance; the list may grow beyond that.</summary>
    public int maxElementCount = 4;

    PoolList<GUIElement_Base>? m_elements;
    Vector2 m_accumulatedSizeOffset;
    Widget? m_widget;

    public int ElementCount => m_elements?.Count ?? 0;

    /// <summary>How far the entries reached when they were last laid out.</summary>
    public Vector2 AccumulatedSizeOffset => m_accumulatedSizeOffset;

    protected override void OnCreated() => Init();

    void Init()
    {
        // Can be called repeatedly. Without a template there is no pool, and AddElement returns
        // null.
        if (m_elements is not null || elementPrefab is null) return;
        m_elements = new PoolList<GUIElement_Base>(elementPrefab, Object, maxElementCount, element =>
        {
            element.Object.LocalPosition = Vector3.Zero;
            // Scale zero makes an entry invisible. AddElement sets it back to one, so entries
            // should come in through there and not straight from the pool.
            element.Object.LocalScale = Vector3.Zero;
        });
        m_widget = Object.Get<Widget>();
    }

    // ---- adding and finding ----

    public T? AddElement<T>() where T : GUIElement_Base
    {
        Init();
        if (m_elements is null) return null;
        var element = m_elements.Spawn();
        element.Object.LocalScale = Vector3.One;
        element.Object.LocalRotation = Quaternion.Identity;
        // If the template is not a T, this returns null although the entry has been added.
        return element as T;
    }

    public T? GetElementAt<T>(int index) where T : GUIElement_Base => m_elements?[index] as T;

    /// <summary>
    /// The searches cast, and throw if an entry is not a T. ForEachElement and RemoveAllElements
    /// pass null to the callback instead.
    /// </summary>
    public T? FindElement<T>(Predicate<T> match) where T : GUIElement_Base
    {
        var index = FindElementIndex(match);
        return index < 0 ? null : (T)m_elements![index];
    }

    public T? FindLastElement<T>(Predicate<T> match) where T : GUIElement_Base
    {
        for (var i = ElementCount - 1; i >= 0; i--)
            if (match((T)m_elements![i])) return (T)m_elements[i];
        return null;
    }

    public int FindElementIndex<T>(Predicate<T> match) where T : GUIElement_Base
    {
        for (var i = 0; i < ElementCount; i++)
            if (match((T)m_elements![i])) return i;
        return -1;
    }

    public void ForEachElement<T>(Action<T?> action) where T : GUIElement_Base
    {
        for (var i = 0; i < ElementCount; i++) action(m_elements![i] as T);
    }

    // ---- removing ----

    public void RemoveElement<T>(Predicate<T> match) where T : GUIElement_Base
    {
        // Removes the first match only.
        if (FindElement(match) is { } element) m_elements!.Despawn(element);
    }

    public int RemoveAllElements<T>(Predicate<T?> match) where T : GUIElement_Base
    {
        var removed = 0;
        for (var i = 0; i < ElementCount;)
        {
            if (!match(m_elements![i] as T))
            {
                i++;
                continue;
            }
            // The index stays where it is, because another entry takes the place of the removed
            // one and must be tested too. Stepping on would skip it.
            m_elements.Despawn(m_elements[i]);
            removed++;
        }
        return removed;
    }

    public void RemoveElementAt(int index) => m_elements?.Despawn(m_elements[index]);

    public void ClearElements() => m_elements?.DespawnAll();

    /// <summary>
    /// Adds or removes at the end, so the entries that remain keep their indices. The null check
    /// ends the first loop when there is no template, as the count would never grow. The size must
    /// not be negative.
    /// </summary>
    public void Resize(int size)
    {
        Init();
        while (ElementCount < size && m_elements is not null) AddElement<GUIElement_Base>();
        while (ElementCount > size) RemoveElementAt(ElementCount - 1);
    }

    // ---- order ----

    public void SortElements<T>(Comparison<T> comparison) where T : GUIElement_Base => m_elements?.Sort((a, b) => comparison((T)a, (T)b));

    /// <summary>
    /// The target index counts after the entry has been taken out: moving 0 to 2 in A, B, C, D
    /// gives B, C, A, D.
    /// </summary>
    public void MoveElement(int currentIndex, int insertIndex)
    {
        if (m_elements is null) return;
        var element = m_elements[currentIndex];
        m_elements.RemoveAt(currentIndex);
        m_elements.Insert(insertIndex, element);
    }

    public void Swap(int i, int j)
    {
        if (m_elements is not null) (m_elements[i], m_elements[j]) = (m_elements[j], m_elements[i]);
    }

    public void ReverseElements() => m_elements?.Reverse();

    // ---- layout ----

    public void UpdateElementPositions()
    {
        if (m_elements is not null) UpdateElementPositions(m_elements);
    }

    /// <summary>Lays out these entries in this order, with the list's settings.</summary>
    public void UpdateElementPositions(IList<GUIElement_Base> elements)
    {
        // Number of steps from the first entry to the middle. Four entries 100 apart give 1.5, so
        // a centred row starts at -150 and goes on at -50, 50 and 150.
        var half = (elements.Count - 1) / 2f;
        var (start, step) = alignment switch
        {
            Alignment.Custom => (Vector3.Zero, elementOffset),
            Alignment.Left => (Vector3.Zero, new Vector3(spacing, 0, 0)),
            Alignment.Right => (Vector3.Zero, new Vector3(-spacing, 0, 0)),
            Alignment.Top => (Vector3.Zero, new Vector3(0, -spacing, 0)),
            Alignment.Bottom => (Vector3.Zero, new Vector3(0, spacing, 0)),
            Alignment.CentreHorizontal => (new Vector3(-spacing * half, 0, 0), new Vector3(spacing, 0, 0)),
            Alignment.CentreVertical => (new Vector3(0, spacing * half, 0), new Vector3(0, -spacing, 0)),
            _ => default,
        };
        if (reverseElementOrder)
        {
            var position = Vector3.Zero;
            // The full length is summed first and then walked back from. Three entries aligned
            // Left, 100 apart and without extra room, give 300, and land at 200, 100 and 0.
            for (var i = 0; i < elements.Count; i++) position += new Vector3(step.X, step.Y, 0) + new Vector3(elements[i].SizeOffset, 0);
            m_accumulatedSizeOffset = new Vector2(position.X, position.Y);
            for (var i = 0; i < elements.Count; i++)
            {
                position -= step + new Vector3(elements[i].SizeOffset, 0);
                elements[i].Object.LocalPosition = position;
            }
        }
        else
        {
            var position = start;
            for (var i = 0; i < elements.Count; i++)
            {
                elements[i].Object.LocalPosition = position;
                // SizeOffset is added with its sign, so it must point the way the list runs. For
                // Top with spacing 100, a Y of -20 makes the step 120, while 20 makes it 80.
                position += step + new Vector3(elements[i].SizeOffset, 0);
            }
            m_accumulatedSizeOffset = new Vector2(position.X, position.Y);
        }
        if (m_widget.OrNull() is not { } widget) return;
        // Lists that run left or down have negative extents, hence the absolute values. A side
        // with no extent, such as the width of a plain column, keeps the size it had.
        var (width, height) = ((int)MathF.Abs(m_accumulatedSizeOffset.X), (int)MathF.Abs(m_accumulatedSizeOffset.Y));
        if (width != 0) widget.width = width;
        if (height != 0) widget.height = height;
    }
}
