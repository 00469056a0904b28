namespace Vornhale.Content;

/// <summary>
/// A movement of the rider on his feet, for any new plight that he gets into. It only has to be an asset "Moves/NAME"; no other code needs to know about it. It
/// takes precedence over his usual movements.
/// </summary>
/// <param name="when">
/// Conditions of the animator under which the move starts, such as "stuck" or "idle=4 &amp; snowboard". The flags are set by the body that he has at the
/// moment, or by the menu that shows him.
/// </param>
/// <param name="until">Conditions under which the move ends.</param>
sealed class RiderMove(Clip clip, string when, string until) : Asset(clip.Name)
{
    public float Blend { get; init; } = 0.12f;

    public RiderMove(Clip clip, string flag) : this(clip, flag, "!" + flag) { }

    /// <summary>If true, a figure that begins with this move goes straight into it, instead of standing first.</summary>
    public bool CanBeFirst { get; init; }

    /// <summary>The only state that can lead to this move; null for any.</summary>
    public string? From { get; init; }

    /// <summary>
    /// How many times the state in <see cref="From"/> has to play before this move may start. The move then plays to its end, and the state goes on. With 0 it
    /// starts at once, and lasts until its end condition holds.
    /// </summary>
    public int Waits { get; init; }

    public void AddTo(AnimatorRules rules)
    {
        rules.State(clip.Name, clip);
        if (CanBeFirst) rules.Go("ride", clip.Name, when, 0);
        if (Waits > 0) rules.Go(From, clip.Name, when, Blend, after: Waits).Go(clip.Name, From!, until, Blend, after: 1);
        else rules.Go(From, clip.Name, when, Blend).Go(clip.Name, "ride", until, Blend);
    }
}
