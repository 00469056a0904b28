namespace Vornhale.Content;

/// <summary>
/// What other code has to know about an animal or a vehicle. It is an asset "Traits/NAME" in the file of the animal or vehicle itself, so that nothing needs a
/// list of names. Those without such an asset count as small and light.
/// </summary>
sealed record Traits
{
    const string Folder = "Traits/";

    static readonly Traits s_usual = new();

    /// <summary>At home in water: without a rider, it leaps out whenever it comes up steeply.</summary>
    public bool Swims { get; init; }

    /// <summary>Without a rider, it flies above the slope. A rider who comes back by jetpack can land on it, but on no other mount.</summary>
    public bool Flies { get; init; }

    /// <summary>Too big for any door.</summary>
    public bool IsLarge { get; init; }

    /// <summary>Brings watchtowers down even if it is not large. All large ones do so anyway.</summary>
    public bool TopplesTowers { get; init; }

    /// <summary>A large ball with a rider in it bursts on this animal or vehicle.</summary>
    public bool BurstsBalls { get; init; }

    /// <summary>Tramples whatever its body is immune to, even when it is not burning, and the rider is paid for it.</summary>
    public bool Tramples { get; init; }

    /// <summary>Can only be mounted from skis, not from another mount's back.</summary>
    public bool OnlyFromSkis { get; init; }

    /// <summary>The passenger who comes along from the start if a run begins on this mount.</summary>
    public string Companion { get; init; } = "";

    /// <summary>Where passengers sit.</summary>
    public Seating Seats { get; init; }

    public static Traits Of(string name) => AssetStore.Load<Traits>(Folder + name) ?? s_usual;

    public static string[] NamesWhere(Predicate<Traits> holds) => [.. AssetStore.NamesIn(Folder).Where(name => holds(Of(name)))];
}

enum Seating
{
    /// <summary>Passengers cling to the rider's back. They have to be there already, as nobody hops on during the ride.</summary>
    OnHisBack,

    /// <summary>Passengers sit on seats that the mount's own recipe adds.</summary>
    Own,

    /// <summary>Nobody besides the rider can sit on it, and small animals that try to hop on are tossed aside.</summary>
    None,
}
