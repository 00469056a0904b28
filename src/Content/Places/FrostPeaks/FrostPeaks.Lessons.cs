namespace Vornhale.Content;

// Where newcomers learn to fly: the first slopes are laid for them, until they have done a flip.
static partial class FrostPeaks
{
    /// <summary>
    /// A jump for the first flip, a few seconds into the ride. Players who tap the key and players who touch nothing both get high enough, with time to turn
    /// and to land.
    /// </summary>
    static Slope FirstFlip() => new Slope(Lessons.Flip)
        .To(60, -36, -0.7f).To(30, -10, 0).Lip(16, 4, 0.5f, -1.5f).To(26, -40, -1.2f).End(60, -50).CoinsOver(106)
        .Then(FirstTrick());

    /// <summary>A jump for the first trick: off an edge instead of a ramp, with free slope to land on.</summary>
    static Slope FirstTrick() => new Slope(Lessons.Trick)
        .To(90, -50, -0.6f).To(26, -13, -0.45f).Lip(12, -4, -0.3f, -2).To(20, -28, -0.9f).To(50, -34, -0.5f).End(80, -36).PutOneOf(252, "Props/rock")
        .Then(FirstRocks());

    /// <summary>Things to jump over, with room between them: anyone who does nothing runs into them.</summary>
    static Slope FirstRocks() => new Slope(Lessons.Rocks)
        .To(60, -30, -0.45f).To(80, -34, -0.4f).End(60, -24).PutOneOf(70, "Props/rock").PutOneOf(160, "Props/fence");
}
