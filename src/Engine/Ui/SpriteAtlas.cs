using System.Collections.Concurrent;

namespace Vornhale.Engine;

/// <summary>All sprites by name. Content adds its own in code; adding a name again changes its picture.</summary>
public static partial class SpriteAtlas
{
    // Safe for several threads, as recipes may add sprites while the interface looks for others.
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

    /// <summary>A square picture in its own colours. Its pixels are not asked for until a sprite shows it or <see cref="Prepare"/> is called.</summary>
    public static void Add(string name, Texture picture) => Add(name, new SpriteDrawing { Picture = picture });

    /// <summary>Another name for an existing sprite.</summary>
    public static void AddName(string name, string sprite) => Add(name, Find(sprite) ?? throw new ArgumentException($"There is no sprite \"{sprite}\"."));

    public static bool Has(string name) => Find(name) is not null;

    /// <summary>
    /// Begins to paint a sprite's picture, if that takes long, before it is on screen. Call this again in later frames: only one picture is begun per frame.
    /// </summary>
    public static void Prepare(string name) => _ = Find(name)?.Picture?.IsReady;

    internal static SpriteDrawing? Find(string name)
    {
        AddStandard();
        return s_drawings.GetValueOrDefault(name);
    }

    static void AddStandard()
    {
        if (s_hasStandard) return;

        // Other threads wait here until all standard sprites have been added.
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
