namespace Vornhale.Content;

/// <summary>Pieces of one character, which follow each other by chance for a while.</summary>
sealed class Stretch(string name, Land land, params Slope[] slopes)
{
    public string Name => name;

    public FloatRange Length { get; init; } = new(1000, 1500);

    /// <summary>The same pieces each time.</summary>
    public TerrainChunkSet Build(string setName)
    {
        var set = SceneObject.NewTemplate(setName).Add<TerrainChunkSet>();
        set.chunks = [.. slopes.Select(slope => slope.Build(land))];
        set.averageGradient = set.chunks.Average(chunk => chunk.variants[0].heightDelta) / set.chunks.Average(chunk => chunk.variants[0].length);
        (set.checkDistance, set.endDistanceRange) = (true, Length);
        return set;
    }
}

static class Courses
{
    /// <summary>A run begins on the first stretch, and after each one comes any of the others.</summary>
    /// <param name="start">What lies behind the riders when they set out: it ends at x = 0, at height 0.</param>
    public static SceneObject Lay(string name, Land land, Slope start, params Stretch[] stretches)
    {
        var first = stretches[0].Build(name);
        first.initialChunk = start.With(s => s.preventSpawning = true).Build(land);
        first.startingHeight = -first.initialChunk.variants[0].heightDelta;

        // The first one comes again, but without the start.
        var sets = Array.ConvertAll(stretches, stretch => stretch.Build($"{name}_{stretch.Name}"));
        for (var i = 0; i < sets.Length; i++) sets[i].nextChunkSets = [.. sets.Where((_, other) => other != i || sets.Length == 1)];
        first.nextChunkSets = sets[0].nextChunkSets;
        SlopeBaker.Finish();
        return first.Object;
    }
}
