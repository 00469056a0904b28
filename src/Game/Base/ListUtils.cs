namespace Vornhale.Game;

/// <summary>Methods for lists of all kinds. They create no temporary objects.</summary>
public static class ListUtils
{
    /// <summary>Shuffles a list. Always takes one random number fewer than the list has elements, so that the same seed always gives the same run.</summary>
    public static void Shuffle<T>(this IList<T> list)
    {
        for (var n = list.Count; n > 1;)
        {
            var j = Rng.Range(0, n);
            n--;
            (list[j], list[n]) = (list[n], list[j]);
        }
    }

    /// <summary>Returns a copy of the list from which each element of the other list has been removed once.</summary>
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

    /// <summary>Whether both lists have the same length, and each holds all elements of the other. How often an element occurs does not count.</summary>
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
