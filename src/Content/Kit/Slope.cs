using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// The recipe of a piece of the course: <c>new Slope("kicker").To(50, -27, -0.6f).Lip(12, 1, 0.2f, -1.3f).End(40, -20)</c>. Each node is given by its distance
/// and height from the last one, and by the line's rise per unit at the node.
/// </summary>
sealed class Slope(string name)
{
    /// <summary>Another ground on a part of the piece.</summary>
    internal readonly record struct Cover(Ground Ground, float From, float To);

    internal sealed class Shape
    {
        public readonly List<Action<SlopeLine>> way = [];
        public readonly List<Action<SceneObject, SlopeLine>> things = [];
        public float? growth;
        public Cover? cover;
    }

    public string Name => name;

    readonly List<Shape> m_shapes = [new()];
    readonly List<Action<TerrainChunkSpawnSettings>> m_settings = [];
    readonly List<Slope> m_followers = [];
    TerrainChunk? m_chunk;
    float? m_begin;
    Func<Land, Land> m_dress = land => land;

    // ---- its line ----

    /// <summary>Sets the rise per unit at the start of the piece, if the one before it has an unusual end.</summary>
    public Slope Begin(float gradient)
    {
        m_begin = gradient;
        return this;
    }

    public Slope To(float along, float up, float gradient) => Lip(along, up, gradient, gradient);

    /// <summary>The edge of a jump: the line arrives at one gradient and goes on at another.</summary>
    public Slope Lip(float along, float up, float gradient, float gradientAfter)
    {
        m_shapes[^1].way.Add(line => line.Add(along, up, gradient, gradientAfter));
        return this;
    }

    public Slope End(float along, float up)
    {
        m_shapes[^1].way.Add(line => line.End(along, up));
        return this;
    }

    /// <summary>Another shape of the same piece, as likely as the others. It has the same dress until it is told otherwise.</summary>
    public Slope Or()
    {
        m_shapes.Add(new() { growth = m_shapes[^1].growth, cover = m_shapes[^1].cover });
        return this;
    }

    // ---- its dress ----

    /// <summary>Plants per hundred units of hillside.</summary>
    public Slope Growth(float count)
    {
        m_shapes[^1].growth = count;
        return this;
    }

    /// <summary>Changes whatever else differs from the land around.</summary>
    public Slope Dress(Func<Land, Land> dress)
    {
        m_dress = dress;
        return this;
    }

    /// <summary>Another ground, on the whole piece or on a part of it.</summary>
    public Slope On(Ground ground, float from = 0, float to = float.MaxValue)
    {
        m_shapes[^1].cover = new Cover(ground, from, to);
        return this;
    }

    /// <summary>
    /// Adds things whose place depends on the shape of the line. The delegate is given the piece's object, to use as the parent of what it makes.
    /// </summary>
    public Slope Along(Action<SceneObject, SlopeLine> put)
    {
        m_shapes[^1].things.Add(put);
        return this;
    }

    /// <summary>An upright object, usually behind the track and out of everybody's way.</summary>
    public Slope Behind(float x, float depth, Action<SceneObject> fill) =>
        Along((piece, line) => fill(piece.Node("behind", new Vector3(line.Point(x), depth))));

    /// <summary>Metres of clear ground that riders need after a landing.</summary>
    const float Landing = 10;

    static void KeepFree(SceneObject piece, SlopeLine line, float x, float length) => piece.Node("room", new Vector3(line.Point(x), 0))
        .With<SpawnBlocker>(room => room.distance = length);

    /// <summary>Puts a thing on the track, and keeps this much room free before and after it. The spawn rules still apply to the rest of the piece.</summary>
    public Slope Home(float x, string thing, float before, float after) => Along((piece, line) =>
    {
        var place = piece.Node("home", new Vector3(line.Point(x), 0));
        place.LocalEulerAngles = new Vector3(0, 0, line.Tilt(x));
        Always(place, thing);
        KeepFree(piece, line, x - before, before + after);
    });

    // ---- when it comes ----

    /// <summary>Comes this many times as often as others.</summary>
    public Slope Often(int times) => With(s => s.occurances = times);

    /// <summary>Does not come before this distance, unless it follows another piece by <see cref="Then"/>, or a modifier lifts the limit.</summary>
    public Slope From(float distance) => With(s => s.requiredDistance = distance);

    /// <summary>Makes <paramref name="next"/> follow this piece. If this is called several times, one of those pieces follows.</summary>
    public Slope Then(Slope next)
    {
        m_followers.Add(next);
        return this;
    }

    public Slope With(Action<TerrainChunkSpawnSettings> tune)
    {
        m_settings.Add(tune);
        return this;
    }

    // ---- things laid on it by hand, which keep the usual spawn rules off the piece ----

    /// <summary>Name of objects that were laid by hand. <see cref="Place"/> keeps its spawn rules for things and creatures off a piece that has one.</summary>
    public const string LaidName = "laid";

    /// <summary>An object on the track, tilted with the slope, for <paramref name="fill"/> to complete.</summary>
    public Slope At(float x, Action<SceneObject> fill) => Along((piece, line) =>
    {
        var node = piece.Node(LaidName, new Vector3(line.Point(x), 0));
        node.LocalEulerAngles = new Vector3(0, 0, line.Tilt(x));
        fill(node);
    });

    /// <summary>An upright object at the last node added so far.</summary>
    public Slope AtNode(Action<SceneObject> fill)
    {
        var node = m_shapes[^1].way.Count;
        return Along((piece, line) => fill(piece.Node(LaidName, new Vector3(line.Point(line.NodeX(node)), 0))));
    }

    public Slope Put(float x, string thing) => At(x, o => Always(o, thing));

    /// <summary>A thing that stands upright at the last node added so far.</summary>
    public Slope Stand(string thing) => AtNode(o => Always(o, thing));

    static void Always(SceneObject o, string thing)
    {
        if (Rules.Find(thing) is { } prefab) o.With<RandomPrefab>(only => only.prefabs = [prefab]);
    }

    /// <summary>One of several things, chosen at random. A thing that is named twice is twice as likely.</summary>
    public Slope PutOneOf(float x, params string[] things) => At(x, o => o.With<RandomSpawner>(one =>
    {
        one.items = [.. things.CountBy(thing => thing).Select(thing => new RandomSpawner.Item { spawnParams = Laid(thing.Key, 8), weighting = thing.Value })];
        one.spawnFlags = SpawnManager.SpawnFlags.IgnoreAll;
    }));

    /// <param name="gap">Distance from one thing to the next. An odd number counts as the even one below it.</param>
    public Slope PutRow(float x, float length, int gap, string thing) => At(x, o => o.With<TrajectorySpawner>(row =>
    {
        (row.spawnParams, row.totalDistance, row.randomChance) = (Laid(thing, gap / 2), length, 1);
        row.spawnFlags = SpawnManager.SpawnFlags.IgnoreAll;
    }));

    /// <summary>
    /// A row of coins that begins just after a lip, or any other point. The usual row follows the path of a rider who flies over the lip without doing
    /// anything.
    /// </summary>
    public Slope CoinsOver(float lip, string chain = "Chains/coins_arc") => Along((piece, line) => piece.Node(LaidName, new Vector3(lip + 8, line.At(lip), 0))
        .With<CollectableChainSpawner>(coins => (coins.prefab, coins.spawnChance) = (AssetStore.Load<CollectableChain>(chain), 1))
        .With<CollectableClearRegion>(region => (region.offset, region.size) = (new Vector2(10, -10), new Vector2(50, 60))));

    /// <summary>
    /// Coins on the first slope of a run, soon after the start. Players who press the key in time get more of them than those who do nothing.
    /// </summary>
    public Slope Greeting(float x) => CoinsOver(x, "Chains/coins_low");

    static SpawnParams Laid(string path, int room)
    {
        var prop = AssetStore.Load<SceneObject>(path)!;
        var rule = SceneObject.NewTemplate("laid " + prop.Name).Add<SpawnParams>();
        (rule.category, rule.prefabs, rule.leftClearance, rule.rightClearance) = (prop.Name, [prop], 1, room - 1);
        return rule;
    }

    /// <summary>Builds the piece on the first call, with the land given there. Later calls return the same piece.</summary>
    public TerrainChunk Build(Land land)
    {
        if (m_chunk is not null) return m_chunk;
        var around = land;
        land = m_dress(land);
        m_chunk = SceneObject.NewTemplate(name).Add<TerrainChunk>();
        m_chunk.settings.segmentWidth = SlopeBaker.Step;
        m_chunk.spawnSettings.chunkCategory = name;
        foreach (var tune in m_settings) tune(m_chunk.spawnSettings);
        foreach (var next in m_followers) m_chunk.spawnSettings.nextChunks.Add(next.Build(around));
        foreach (var shape in m_shapes)
        {
            var line = new SlopeLine(m_begin ?? land.Joint, land.Joint);
            foreach (var part in shape.way) part(line);
            m_chunk.variants.Add(SlopeBaker.Bake(name, line, shape.growth is { } growth ? land with { Growth = growth } : land, shape.cover));
            var piece = m_chunk.variants[^1].mesh!;
            foreach (var thing in shape.things) thing(piece, line);

            // Keeps free only the places where riders come down. Things below their flight are not in the way, and an empty course would be no course at all.
            foreach (var landing in line.Landings(land.Gravity)) KeepFree(piece, line, landing - Landing / 2, 1.5f * Landing);
        }
        return m_chunk;
    }
}
