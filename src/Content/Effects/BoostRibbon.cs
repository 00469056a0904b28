using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// The ribbon of arrows that flies for a moment behind a rider whom a boost strip has sped up. It is gone before his hunter gets there, or the arrows would
/// seem to be the hunter's.
/// </summary>
sealed class BoostRibbon : Component
{
    public FXBoostTrail trail = null!;

    protected override void OnCreated() => BoostTrigger.Boosted += Begin;

    protected override void OnDestroyed() => BoostTrigger.Boosted -= Begin;

    void Begin()
    {
        trail.Object.SetActive(false);
        Follow();
        trail.Object.SetActive(true);
    }

    protected override void OnFrame()
    {
        if (trail.Object.ActiveSelf) Follow();
    }

    // The ribbon follows the rider, whatever body he has by now. It is further into the screen, or it would cover him.
    void Follow()
    {
        if (Player.Instance is { } player) trail.Object.Position = player.Object.Position + new Vector3(0, 0, 1.5f);
        else trail.Object.SetActive(false);
    }

    [Asset("Managers/BoostRibbon")]
    static SceneObject Manager()
    {
        var manager = Make.Template("BoostRibbon");
        var line = manager.Node("arrows", Vector3.Zero);
        line.SetActive(false);
        return manager.With<BoostRibbon>(ribbon => ribbon.trail = line.With<FXBoostTrail>(trail =>
        {
            (trail.lifeTime, trail.maxSegments, trail.minSegmentDistance, trail.startWidth, trail.endWidth) = (0.7f, 20, 1.2f, 6.4f, 3);
            (trail.startColor, trail.endColor) = (Colour.White, Colour.White);

            // Drawn over the flame that the boost strip has lit.
            trail.material = new Material("Boost ribbon", Shading.Plain)
            {
                IsTransparent = true, IsTwoSided = true, DrawOrder = 2455, MainTexture = Arrows(),
                MainTextureScale = new(3, 1)
            };
        }).With<UVStepper>(runs => (runs.step, runs.interval, runs.useRealTime, runs.wrap) = (new(-0.25f, 0), 0.04f, false, false)).Get<FXBoostTrail>()!);
    }

    /// <summary>The ribbon's texture: one arrow, and the gap to the next.</summary>
    static Texture Arrows()
    {
        const int width = 64, height = 64;
        var pixels = new uint[width * height];
        for (var x = 0; x < width; x++)
            for (var y = 0; y < height; y++)
            {
                var across = MathF.Abs((y + 0.5f) / height * 2 - 1);

                // How far this pixel is behind the tip of its arrow, which is on the rider's side.
                var back = (1 + (x + 0.5f) / width - across * 0.5f) % 1;
                var alpha = Math.Clamp((0.42f - back) * 14, 0, 1) * Math.Clamp(back * 14, 0, 1) * Math.Clamp((0.92f - across) * 14, 0, 1);
                pixels[y * width + x] = (back < 0.17f ? Palette.Coat : Palette.CoatShade).WithAlpha(alpha).ToRgba32();
            }
        return new Texture("boost_arrows", width, height) { Pixels = pixels, Repeats = true, isFinished = true };
    }
}
