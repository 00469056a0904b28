namespace Vornhale.Content;

/// <summary>
/// What others have to know of an animal or a vehicle. It stands beside each as "Traits/NAME"; whoever deals with all of them asks here, and keeps no list of
/// names. What has none is small and light.
/// </summary>
sealed record Traits
{
    const string Folder = "Traits/";

    static readonly Traits s_usual = new();

    /// <summary>At home in water: left alone there, it dives and comes up by itself. All others paddle.</summary>
    public bool Swims { get; init; }

    /// <summary>Goes by itself above the slope and not on it. Whoever comes back by jetpack can land on it.</summary>
    public bool Flies { get; init; }

    /// <summary>Too big for any door.</summary>
    public bool IsLarge { get; init; }

    /// <summary>Brings watchtowers down, as all large ones do.</summary>
    public bool TopplesTowers { get; init; }

    /// <summary>Whoever is rolled up and full-grown bursts on it.</summary>
    public bool BurstsBalls { get; init; }

    /// <summary>What its body is immune to breaks below its feet, burning or not, and that pays.</summary>
    public bool Tramples { get; init; }

    /// <summary>Nobody gets on from another back.</summary>
    public bool OnlyFromSkis { get; init; }

    /// <summary>Who comes along from the start when somebody sets out on it.</summary>
    public string Companion { get; init; } = "";

    /// <summary>Where those sit who ride along with him.</summary>
    public Seating Seats { get; init; }

    public static Traits Of(string name) => AssetStore.Load<Traits>(Folder + name) ?? s_usual;

    public static string[] NamesWhere(Predicate<Traits> holds) => [.. AssetStore.NamesIn(Folder).Where(name => holds(Of(name)))];
}

enum Seating
{
    /// <summary>They cling to the rider. One has to bring them along.</summary>
    OnHisBack,

    /// <summary>On seats that its own recipe adds.</summary>
    Own,

    /// <summary>Nowhere, and whoever wants to hop up is tossed aside.</summary>
    None,
}
