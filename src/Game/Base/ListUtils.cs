namespace Vornhale.Game;

/// <summary>What lists lack. Nothing here allocates unless it returns a new list.</summary>
public static class ListUtils
{
    /// <summary>Always one draw fewer than the list has elements, so that seeds replay.</summary>
    public static void Shuffle<T>(this IList<T> list)
    {
        for (var n = list.Count; n > 1;)
        {
            var j = Rng.Range(0, n);
            n--;
            (list[j], list[n]) = (list[n], list[j]);
        }
    }

    /// <summary>A copy without one occurrence of each element of the other list.</summary>
    public static List<T> Except<T>(this IList<T> thisList, IList<T> otherList)
    {
        var result = new List<T>(thisList);
        for (var i = 0; i < otherList.Count; i++) result.Remove(otherList[i]);
        return result;
    }

    public static bool Matches<T>(this IList<T> thisList, IList<T> otherList)
    {
        if (thisList.Count != otherList.Count) return false;
        for (var i = 0; i < thisList.Count; i++)
            if (!EqualityComparer<T>.Default.Equals(thisList[i], otherList[i])) return false;
        return true;
    }

    /// <summary>Same length and each holds all of the other; how often an element occurs does not count.</summary>
    public static bool MatchesAnyOrder<T>(this IList<T> thisList, IList<T> otherList) =>
        thisList.Count == otherList.Count && thisList.ContainsAll(otherList) && otherList.ContainsAll(thisList);

    public static T? Find<T>(this IList<T> thisList, Predicate<T> func)
    {
        for (var i = 0; i < thisList.Count; i++)
            if (func(thisList[i])) return thisList[i];
        return default;
    }

    /// <summary>The first element of exactly this type; subclasses do not count.</summary>
    public static T? FindByType<T>(this IList<T> thisList, Type type) where T : class
    {
        for (var i = 0; i < thisList.Count; i++)
            if (thisList[i]?.GetType() == type) return thisList[i];
        return null;
    }

    public static T? FindByName<T>(this IList<T> thisList, string? name) where T : class
    {
        for (var i = 0; i < thisList.Count; i++)
            if (NameOf(thisList[i]) is { } own && own == name) return thisList[i];
        return null;
    }

    static string? NameOf(object? o) => o switch
    {
        Component c => c.Name,
        SceneObject s => s.Name,
        Asset a => a.Name,
        _ => null,
    };

    public static void ForEach<T>(this IList<T> thisList, Action<T> func)
    {
        var count = thisList.Count;
        for (var i = 0; i < count; i++) func(thisList[i]);
    }

    public static int Count<T>(this IList<T> thisList, Predicate<T> func)
    {
        var count = 0;
        for (var i = 0; i < thisList.Count; i++)
            if (func(thisList[i])) count++;
        return count;
    }

    public static bool Contains<T>(this IList<T> thisList, T item) => thisList.IndexOf(item) >= 0;

    public static bool ContainsAll<T>(this IList<T> thisList, IList<T> otherList)
    {
        for (var i = 0; i < otherList.Count; i++)
            if (thisList.IndexOf(otherList[i]) < 0) return false;
        return true;
    }

    public static void AddRangeUnique<T>(this IList<T> thisList, IList<T> otherList)
    {
        for (var i = 0; i < otherList.Count; i++)
            if (thisList.IndexOf(otherList[i]) < 0) thisList.Add(otherList[i]);
    }

    public static void RemoveAllNoAlloc<T>(this IList<T> thisList, Predicate<T> func)
    {
        for (var i = 0; i < thisList.Count;)
        {
            if (func(thisList[i])) thisList.RemoveAt(i);
            else i++;
        }
    }
}
