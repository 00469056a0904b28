namespace Vornhale.Content;

/// <summary>What one rides on.</summary>
/// <param name="Surface">For the skis and the ears.</param>
/// <param name="Light">In the sun.</param>
/// <param name="Shade">In the hollows that the wind has left.</param>
/// <param name="Lip">Its front edge, the brightest line of the picture.</param>
sealed record Ground(SurfaceMaterial Surface, Colour Light, Colour Shade, Colour Lip);

/// <summary>What the slopes of a place are made of, and what stands on them. A stretch that looks otherwise is one <c>with</c> away.</summary>
sealed record Land
{
    public required Ground Ground { get; init; }

    /// <summary>The mountain's inside, cut open below the track: from above to below, each layer thicker than the last.</summary>
    public required Colour[] Layers { get; init; }

    /// <summary>What stands on the hillside throws it up the hill.</summary>
    public required Colour Shadow { get; init; }

    /// <summary>Rise a unit at both ends of every piece, so that any two of them fit together without a bump.</summary>
    public float Joint { get; init; } = -0.42f;

    /// <summary>How the hillside climbs behind the track: 0 is a plain, and less sinks away.</summary>
    public float Rise { get; init; } = 0.2f;

    /// <summary>Plants on a hundred units of hillside.</summary>
    public float Growth { get; init; } = 26;

    /// <summary>Draws what stands on the hillside. Runs on any thread.</summary>
    public Action<Hillside> Behind { get; init; } = static _ => { };

    /// <summary>Stands beside the track, another thing each time, so that nobody knows a piece by heart.</summary>
    public Row[] Beside { get; init; } = [];

    /// <summary>Frozen, lost or asleep in the cut face, to be found at the second look. There a row's depth counts downwards from the track.</summary>
    public Row[] Buried { get; init; } = [];

    /// <param name="Depth">Behind the track, which is 4 deep.</param>
    /// <param name="Gap">From one place to the next.</param>
    /// <param name="Chance">That something stands there.</param>
    /// <param name="Things">Templates; one that stands there twice is twice as likely.</param>
    public sealed record Row(FloatRange Depth, FloatRange Gap, float Chance, params string[] Things);
}
