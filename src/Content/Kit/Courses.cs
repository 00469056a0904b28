using System.Numerics;

namespace Vornhale.Content;

/// <summary>Pieces of the same character, which follow each other in random order for a while.</summary>
sealed class Stretch(string name, Land land, params Slope[] slopes)
{
    public string Name => name;

    public FloatRange Length { get; init; } = new(1000, 1500);

    /// <summary>
    /// Path of the <see cref="Gate"/> through which riders enter the stretch. The usual things and creatures stay off the piece on which it stands.
    /// </summary>
    public string? Gate { get; init; }

    /// <summary>Whether the stretch is almost level, as it is at the sea: there, nobody needs a rest from slopes.</summary>
    bool IsLevel => land.Joint > -0.2f;

    Slope? m_begins, m_beginsWithGate, m_ends;

    /// <summary>Makes this stretch of a course, with the same pieces each time.</summary>
    /// <param name="around">The land that surrounds the stretch. If it looks different, one piece leads in and another leads out.</param>
    /// <param name="hasGate">Whether its <see cref="Gate"/> stands there this time.</param>
    public TerrainChunkSet Build(string setName, Land around, bool hasGate)
    {
        var set = SceneObject.NewTemplate(setName).Add<TerrainChunkSet>();
        set.chunks = [.. slopes.Select(slope => slope.Build(land))];
        set.averageGradient = set.chunks.Average(chunk => chunk.variants[0].heightDelta) / set.chunks.Average(chunk => chunk.variants[0].length);
        (set.checkDistance, set.endDistanceRange) = (true, Length);
        var isAlike = around.Ground == land.Ground && around.Layers.SequenceEqual(land.Layers);
        if (isAlike && !hasGate) return set;
        var begins = hasGate ? m_beginsWithGate ??= Begins(Gate) : m_begins ??= Begins(null);
        set.initialChunk = begins.Build(isAlike ? land : IsLevel ? around.Into(land)
            : around.Into(land) with
            {
                Behind = around.Behind,
                Beside = around.Beside,
                Inside = around.Inside,
                Buried = around.Buried
            });
        if (isAlike) return set;
        set.outroChunk = (m_ends ??= Between($"{name} ends")).Build(land.Into(around));
        return set;
    }

    Slope Begins(string? gate) => IsLevel ? Between($"{name} begins", gate) : Rest($"{name} begins", gate);

    Slope Between(string slopeName, string? gate = null)
    {
        var slope = new Slope(slopeName).To(36, 36 * land.Joint - 2, land.Joint * 0.8f);
        if (gate is not null) slope.Stand(gate);
        return slope.End(44, 44 * land.Joint + 2);
    }

    /// <summary>A run-up, then level ground that even climbs a little: the eye needs a rest from slopes that all go down.</summary>
    Slope Rest(string slopeName, string? gate)
    {
        // Steep enough that riders reach the level ground with some speed.
        var slope = new Slope(slopeName).To(34, 1.25f * 34 * land.Joint, land.Joint * 1.55f).To(46, 1.6f * 46 * land.Joint, land.Joint * 1.6f)
            .To(34, 26 * land.Joint, 0);
        if (gate is not null) slope.Stand(gate);

        // After the level ground, riders are too slow for a row of coins.
        slope.Along((piece, line) => piece.Node("slow", new Vector3(line.Point(172), 0)).With<CollectableClearRegion>(region => region.size = new(50, 60)));
        return slope.To(40, 1.4f, 0.08f).End(46, 19 * land.Joint);
    }
}

static class Courses
{
    /// <summary>
    /// Names of the slopes of each stretch, for <see cref="Whereabouts"/>. Slopes that occur on several stretches are left out, as they do not tell where the
    /// rider is.
    /// </summary>
    public static string[][] TellingNames(params Slope[][] stretches) => [.. stretches.Select(slopes => slopes.Select(slope => slope.Name)
        .Where(name => stretches.Count(other => other.Any(slope => slope.Name == name)) == 1).ToArray())];

    /// <summary>
    /// Makes the course of a place. A run begins on the first stretch, then goes through all the others in a fixed cycle, starting at any of them, before the
    /// first stretch comes round again. Several of the others may have a gate, but only the first of those keeps it in each round, as checkpoints pay well.
    /// </summary>
    /// <param name="start">What lies behind the riders when they set out: it ends at x = 0, at height 0.</param>
    public static SceneObject Lay(string name, Land land, Slope start, params Stretch[] stretches)
    {
        var initial = start.With(s => s.preventSpawning = true).Build(land);
        var first = stretches[0].Build(name, land, hasGate: false);
        first.initialChunk = initial;
        first.startingHeight = -first.initialChunk.variants[0].heightDelta;

        // The first stretch comes again, but without the start.
        var again = stretches[0].Build($"{name}_{stretches[0].Name}", land, stretches[0].Gate is not null);
        var others = stretches[1..];
        for (var entry = 0; entry < others.Length; entry++)
        {
            Stretch[] round = [.. others[entry..], .. others[..entry]];
            var gated = Array.Find(round, stretch => stretch.Gate is not null);
            var last = again;
            foreach (var stretch in round.Reverse())
            {
                var set = stretch.Build($"{name}_{stretch.Name}_{entry}", land, stretch == gated);
                set.nextChunkSets = [last];
                last = set;
            }
            again.nextChunkSets.Add(last);
        }
        if (others.Length == 0) again.nextChunkSets = [again];
        first.nextChunkSets = again.nextChunkSets;
        return first.Object;
    }
}
