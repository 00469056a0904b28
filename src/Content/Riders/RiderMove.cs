namespace Vornhale.Content;

/// <summary>
/// One more thing that the rider on his feet can do, for whoever brings him into a new plight: registered as "Moves/NAME" it needs no line elsewhere.
/// It comes before all that he does otherwise.
/// </summary>
/// <param name="when">Conditions of the animator, such as "stuck" or "idle=4 &amp; snowboard"; the flag is set by his body or his menu.</param>
/// <param name="until">Then he rides on.</param>
sealed class RiderMove(Clip clip, string when, string until) : Asset(clip.Name)
{
    public float Blend { get; init; } = 0.12f;

    public RiderMove(Clip clip, string flag) : this(clip, flag, "!" + flag) { }

    /// <summary>A figure that begins with it does not stand first.</summary>
    public bool CanBeFirst { get; init; }

    /// <summary>The one state that it comes from; otherwise any.</summary>
    public string? From { get; init; }

    /// <summary>Waits until what it comes from has been played this often, and is played to its end: then that goes on.</summary>
    public int Waits { get; init; }

    public void AddTo(AnimatorRules rules)
    {
        rules.State(clip.Name, clip);
        if (CanBeFirst) rules.Go("ride", clip.Name, when, 0);
        if (Waits > 0) rules.Go(From, clip.Name, when, Blend, after: Waits).Go(clip.Name, From!, until, Blend, after: 1);
        else rules.Go(From, clip.Name, when, Blend).Go(clip.Name, "ride", until, Blend);
    }
}
