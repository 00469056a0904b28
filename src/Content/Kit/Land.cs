namespace Vornhale.Content;

/// <summary>What one rides on.</summary>
/// <param name="Surface">For the skis and the ears.</param>
/// <param name="Light">In the sun.</param>
/// <param name="Shade">In the hollows that the wind has left.</param>
/// <param name="Lip">Its front edge, the brightest line of the picture.</param>
sealed record Ground(SurfaceMaterial Surface, Colour Light, Colour Shade, Colour Lip)
{
    public static Ground Between(Ground a, Ground b, float share) => new(share < 0.5f ? a.Surface : b.Surface,
        Colour.Lerp(a.Light, b.Light, share), Colour.Lerp(a.Shade, b.Shade, share), Colour.Lerp(a.Lip, b.Lip, share));
}

/// <summary>What the slopes of a place are made of, and what stands on them. A stretch that looks otherwise is one <c>with</c> away.</summary>
sealed record Land
{
    static readonly Material s_paint = new("Slope");

    public required Ground Ground { get; init; }

    /// <summary>What lies further up the hillside, if the track is made of something else.</summary>
    public Ground? Hill { get; init; }

    /// <summary>The mountain's inside, cut open below the track: from above to below, each layer thicker than the last.</summary>
    public required Colour[] Layers { get; init; }

    /// <summary>What stands on the hillside throws it up the hill.</summary>
    public required Colour Shadow { get; init; }

    /// <summary>What the air makes of things far up the hillside: nothing there may be as strong as what stands on the track.</summary>
    public Colour Air { get; init; } = Colour.Hex("#D9BFE6");

    /// <summary>Rise a unit at both ends of every piece, so that any two of them fit together without a bump.</summary>
    public float Joint { get; init; } = -0.42f;

    /// <summary>How the hillside climbs behind the track: 0 is a plain, and less sinks away.</summary>
    public float Rise { get; init; } = 0.2f;

    /// <summary>Where the piece before it climbs otherwise.</summary>
    public float? RiseBefore { get; init; }

    /// <summary>Ground that somebody has levelled.</summary>
    public Yard? Levelled { get; init; }

    /// <summary>What brings down whoever jumps there, as in its <see cref="Place"/>.</summary>
    public float Gravity { get; init; } = Place.Gravity;

    /// <summary>Its own, for a place whose colours change as a whole.</summary>
    public Material Paint { get; init; } = s_paint;

    /// <summary>Plants on a hundred units of hillside.</summary>
    public float Growth { get; init; } = 26;

    /// <summary>Draws what stands on the hillside. Runs on any thread.</summary>
    public Action<Hillside> Behind { get; init; } = static _ => { };

    /// <summary>Stands beside the track, another thing each time, so that nobody knows a piece by heart.</summary>
    public Row[] Beside { get; init; } = [];

    /// <summary>Draws what runs through the whole cut face: pebbles, bubbles, cracks. Runs on any thread.</summary>
    public Action<CutFace> Inside { get; init; } = static _ => { };

    /// <summary>Draws what is below all of it, where it swims. Runs on any thread.</summary>
    public Action<CutFace> Below { get; init; } = static _ => { };

    /// <summary>Frozen, lost or asleep in the cut face, to be found at the second look: see <see cref="Relief"/>. There a row's depth counts downwards from the
    /// lowest ground within its room.</summary>
    public Row[] Buried { get; init; } = [];

    /// <summary>Of half a width: around what is as large as this nothing else lies.</summary>
    const float Large = 15;

    /// <summary>Where something of each of these rows may lie in a piece of this length.</summary>
    public IEnumerable<(Row Row, float X, float Depth)> PlacesBelow(float length)
    {
        (Row Row, float X, float Depth)[] all = [.. Buried.SelectMany((row, i) => row.Places(length, i + 7).Select(place => (row, place.X, place.Depth)))];
        return all.Where(place => place.Row.Room >= Large
            || !Array.Exists(all, other => other.Row.Room >= Large && MathF.Abs(other.X - place.X) < other.Row.Room + place.Row.Room));
    }

    /// <summary>Large and dark between the rider and the viewer, gone in a blink: see <see cref="Silhouette"/>. There a row's depth counts towards the
    /// viewer.</summary>
    public Row[] InFront { get; init; } = [];

    /// <summary>Set on a piece that leads over from one land to another.</summary>
    (Land From, Land To)? Passage { get; init; }

    public bool IsPassage => Passage is not null;

    /// <summary>A piece in between: it begins as this land and ends as the other.</summary>
    public Land Into(Land other) => this with
    {
        Passage = (this, other),
        Behind = static _ => { },
        Inside = static _ => { },
        Beside = [],
        Buried = [],
        InFront = []
    };

    /// <summary>What it looks like at a share of the way through a piece.</summary>
    public Land At(float share) => Passage is not { } way ? this : way.From with
    {
        Ground = Ground.Between(way.From.Ground, way.To.Ground, share),
        Hill = Ground.Between(way.From.Hill ?? way.From.Ground, way.To.Hill ?? way.To.Ground, share),
        Layers = [.. way.From.Layers.Zip(way.To.Layers, (a, b) => Colour.Lerp(a, b, share))],
        Air = Colour.Lerp(way.From.Air, way.To.Air, share),
    };

    public float RiseAt(float share) => Passage is { } way ? MathUtils.Lerp(way.From.Rise, way.To.Rise, share)
        : MathUtils.Lerp(RiseBefore ?? Rise, Rise, share);

    /// <param name="Depth">Behind the track, which is 4 deep.</param>
    /// <param name="Gap">From one place to the next.</param>
    /// <param name="Chance">That something stands there.</param>
    /// <param name="Things">Templates; one that stands there twice is twice as likely.</param>
    public sealed record Row(FloatRange Depth, FloatRange Gap, float Chance, params string[] Things)
    {
        /// <summary>Around it no plants grow. Of what is buried it is half the width.</summary>
        public float Room { get; init; }

        /// <summary>Where something may stand on a piece of this length. Two rows of one land never lie alike.</summary>
        public IEnumerable<(float X, float Depth)> Places(float length, int seed)
        {
            for (var x = MathF.Ceiling(Gap.min / 2) + 1; x < length - 4; x += MathUtils.Lerp(Gap.min, Gap.max, FacetMesh.Hash(x, length + seed)))
                yield return (x, MathUtils.Lerp(Depth.min, Depth.max, FacetMesh.Hash(length, x)));
        }
    }
}
