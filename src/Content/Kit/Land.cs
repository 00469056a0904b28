namespace Vornhale.Content;

/// <summary>What riders ride on.</summary>
/// <param name="Surface">Decides how skis slide on the ground, and how they sound.</param>
/// <param name="Light">Colour in the sun.</param>
/// <param name="Shade">Colour in the hollows that the wind has left.</param>
/// <param name="Lip">Colour of its front edge, usually its brightest part.</param>
sealed record Ground(SurfaceMaterial Surface, Colour Light, Colour Shade, Colour Lip)
{
    public static Ground Between(Ground a, Ground b, float share) => new(share < 0.5f ? a.Surface : b.Surface,
        Colour.Lerp(a.Light, b.Light, share), Colour.Lerp(a.Shade, b.Shade, share), Colour.Lerp(a.Lip, b.Lip, share));
}

/// <summary>What the slopes of a place are made of, and what stands on them. A stretch that looks different is one <c>with</c> away.</summary>
sealed record Land
{
    static readonly Material s_paint = new("Slope");

    public required Ground Ground { get; init; }

    /// <summary>What lies further up the hillside, if the track is made of something else.</summary>
    public Ground? Hill { get; init; }

    /// <summary>Colours of the mountain's inside, cut open below the track: from top to bottom, each layer thicker than the last.</summary>
    public required Colour[] Layers { get; init; }

    /// <summary>Colour of the shadows that things on the hillside cast up the hill.</summary>
    public required Colour Shadow { get; init; }

    /// <summary>The colour into which things far up the hillside fade: none of them may look as strong as what is on the track.</summary>
    public Colour Air { get; init; } = Colour.Hex("#D9BFE6");

    /// <summary>Usual rise per unit at both ends of a piece, so that any two of them fit together without a bump.</summary>
    public float Joint { get; init; } = -0.42f;

    /// <summary>How steeply the hillside climbs behind the track: at 0 it is a plain, below 0 it sinks away.</summary>
    public float Rise { get; init; } = 0.2f;

    /// <summary><see cref="Rise"/> at the beginning of the piece, if the one before it climbs differently.</summary>
    public float? RiseBefore { get; init; }

    /// <summary>Ground that somebody has levelled.</summary>
    public Yard? Levelled { get; init; }

    /// <summary>Must be the same as the gravity of its <see cref="Place"/>, as it decides where jumps come down.</summary>
    public float Gravity { get; init; } = Place.Gravity;

    /// <summary>A material of its own, for a place whose colours change as a whole.</summary>
    public Material Paint { get; init; } = s_paint;

    /// <summary>Plants per hundred units of hillside.</summary>
    public float Growth { get; init; } = 26;

    /// <summary>Draws what stands on the hillside. Runs on any thread.</summary>
    public Action<Hillside> Behind { get; init; } = static _ => { };

    /// <summary>Things beside the track, different ones each time, so that nobody knows a piece by heart.</summary>
    public Row[] Beside { get; init; } = [];

    /// <summary>Draws what runs through the whole cut face: pebbles, bubbles, cracks. Runs on any thread.</summary>
    public Action<CutFace> Inside { get; init; } = static _ => { };

    /// <summary>For land that floats: draws what is below the whole cut face. Runs on any thread.</summary>
    public Action<CutFace> Below { get; init; } = static _ => { };

    /// <summary>
    /// Things in the cut face, to be found at a second look: see <see cref="Relief"/>. The depth of these rows is measured downwards from the lowest point of
    /// the ground above the thing.
    /// </summary>
    public Row[] Buried { get; init; } = [];

    /// <summary>Buried things of at least this half width count as large: smaller ones that would overlap them are left out.</summary>
    const float Large = 15;

    /// <summary>Where the rows of <see cref="Buried"/> may put things in a piece of this length.</summary>
    public IEnumerable<(Row Row, float X, float Depth)> PlacesBelow(float length)
    {
        (Row Row, float X, float Depth)[] all = [.. Buried.SelectMany((row, i) => row.Places(length, i + 7).Select(place => (row, place.X, place.Depth)))];
        return all.Where(place => place.Row.Room >= Large
            || !Array.Exists(all, other => other.Row.Room >= Large && MathF.Abs(other.X - place.X) < other.Row.Room + place.Row.Room));
    }

    /// <summary>
    /// Large dark things between the rider and the viewer, gone in a blink: see <see cref="Silhouette"/>. The depth of these rows is measured towards the
    /// viewer.
    /// </summary>
    public Row[] InFront { get; init; } = [];

    /// <summary>Set on a piece that leads from one land to another.</summary>
    (Land From, Land To)? Passage { get; init; }

    public bool IsPassage => Passage is not null;

    /// <summary>The land for a piece in between: it begins as this land and ends as the other.</summary>
    public Land Into(Land other) => this with
    {
        Passage = (this, other),
        Behind = static _ => { },
        Inside = static _ => { },
        Beside = [],
        Buried = [],
        InFront = []
    };

    /// <summary>The land at this share of the way through a piece.</summary>
    public Land At(float share) => Passage is not { } way ? this : way.From with
    {
        Ground = Ground.Between(way.From.Ground, way.To.Ground, share),
        Hill = Ground.Between(way.From.Hill ?? way.From.Ground, way.To.Hill ?? way.To.Ground, share),
        Layers = [.. way.From.Layers.Zip(way.To.Layers, (a, b) => Colour.Lerp(a, b, share))],
        Air = Colour.Lerp(way.From.Air, way.To.Air, share),
    };

    public float RiseAt(float share) => Passage is { } way ? MathUtils.Lerp(way.From.Rise, way.To.Rise, share)
        : MathUtils.Lerp(RiseBefore ?? Rise, Rise, share);

    /// <param name="Depth">For things beside the track, how far behind the line of the course; the track reaches back to 4.</param>
    /// <param name="Gap">Distance from one spot to the next, along the track.</param>
    /// <param name="Chance">Chance that something stands there.</param>
    /// <param name="Things">Paths of templates; one that is listed twice is twice as likely.</param>
    public sealed record Row(FloatRange Depth, FloatRange Gap, float Chance, params string[] Things)
    {
        /// <summary>Minimum distance from the thing to the plants around it. For a buried thing, this is half its width.</summary>
        public float Room { get; init; }

        /// <summary>Where something may stand on a piece of this length. The seed keeps the rows of a land from coming out alike.</summary>
        public IEnumerable<(float X, float Depth)> Places(float length, int seed)
        {
            for (var x = MathF.Ceiling(Gap.min / 2) + 1; x < length - 4; x += MathUtils.Lerp(Gap.min, Gap.max, FacetMesh.Hash(x, length + seed)))
                yield return (x, MathUtils.Lerp(Depth.min, Depth.max, FacetMesh.Hash(length, x)));
        }
    }
}
