using System.Collections.Concurrent;

namespace Vornhale.Engine;

/// <summary>All sprites by name. Content adds its own by code; a name that is added again changes its picture.</summary>
public static partial class SpriteAtlas
{
    // Recipes that run beside the game add theirs while the interface looks for others.
    [SurvivesRestart] static readonly ConcurrentDictionary<string, SpriteDrawing> s_drawings = [];
    static readonly Lock s_standard = new();
    [SurvivesRestart] static bool s_addsStandard;
    [SurvivesRestart] static volatile bool s_hasStandard;

    /// <summary>Counts up when a drawing is added.</summary>
    [field: SurvivesRestart] internal static int Version { get; private set; }

    public static IEnumerable<string> Names
    {
        get
        {
            AddStandard();
            return s_drawings.Keys.Order(StringComparer.Ordinal);
        }
    }

    public static void Add(string name, SpriteDrawing drawing)
    {
        AddStandard();
        s_drawings[name] = drawing;
        Version++;
    }

    /// <summary>A white shape in a box of 100 units, to be tinted by the sprite's colour.</summary>
    public static void Add(string name, Shape shape) => Add(name, new SpriteDrawing().Paint(shape));

    /// <summary>A square picture in its own colours. It is not asked for before a sprite shows it.</summary>
    public static void Add(string name, Texture picture) => Add(name, new SpriteDrawing { Picture = picture });

    /// <summary>Another name for a sprite that is there.</summary>
    public static void AddName(string name, string sprite) => Add(name, Find(sprite) ?? throw new ArgumentException($"There is no sprite \"{sprite}\"."));

    public static bool Has(string name) => Find(name) is not null;

    /// <summary>Has its picture painted, if that takes its time, before somebody looks. Ask again in later frames: only one is begun in each.</summary>
    public static void Prepare(string name) => _ = Find(name)?.Picture?.IsReady;

    internal static SpriteDrawing? Find(string name)
    {
        AddStandard();
        return s_drawings.GetValueOrDefault(name);
    }

    static void AddStandard()
    {
        if (s_hasStandard) return;

        // Whoever comes meanwhile waits until all are there; adding them asks again itself.
        lock (s_standard)
        {
            if (s_addsStandard) return;
            s_addsStandard = true;
            AddButtons();
            AddIcons();
            s_hasStandard = true;
        }
    }
}
