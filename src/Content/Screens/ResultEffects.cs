using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// Gold dust, mostly for the results: it trails behind each star that flies, and bursts where the star lands. Panels during a ride and the map use it, too.
/// </summary>
static class ResultEffects
{
    static readonly Colour s_pale = Colour.Hex("#FFF6D0"), s_gold = Colour.Hex("#FFC93C"), s_ember = Colour.Hex("#FF9D2E");

    public static void AddTo(GUIScreen_Rank screen)
    {
        screen.addStarPreDetachEffect = AssetStore.Load<SceneObject>("Effects/star_wakes");
        screen.addStarDetachEffect = AssetStore.Load<SceneObject>("Effects/star_leaves");
        screen.addStarHoverEffect = AssetStore.Load<SceneObject>("Effects/star_trail");
        screen.addStarLandEffect = AssetStore.Load<SceneObject>("Effects/star_lands");
        screen.giftSwapEffect = screen.addStarLandEffect;
        screen.rankUpStarLandEffect = AssetStore.Load<SceneObject>("Effects/rank_blow");
        screen.changeRankEffect = AssetStore.Load<SceneObject>("Effects/rank_new");
    }

    static SceneObject Dust(string name, int count, float speed, float size, float longest, Action<ParticleSystem>? tune = null) =>
        Make.Template(name, Canvas.Layer).Particles("dust", Vector3.Zero, p =>
    {
        p.shape = ParticleShape.Lump; p.realTime = true; p.rate = 0;
        p.burst = p.maxParticles = count; p.duration = 0.1f; p.lifetime = (longest / 2, longest);
        p.size = (size * 0.4f, size); p.scale = (1, 1, 0); p.speed = (speed * 0.35f, speed); p.spread = 180; p.drag = 2.2f; p.spin = 300;
        (p.startColour, p.endColour) = (s_pale, s_gold);
        tune?.Invoke(p);
    }, new Material("star dust", Shading.Plain));

    /// <summary>Dust around a star that is about to set off.</summary>
    [Asset("Effects/star_wakes")]
    static SceneObject Wakes() => Dust("star_wakes", 0, 380, 30, 0.5f, static p =>
    {
        p.rate = 36; p.maxParticles = 24; p.duration = 0.45f; p.box = new(70, 70, 0);
    });

    [Asset("Effects/star_leaves")]
    static SceneObject Leaves() => Dust("star_leaves", 16, 620, 36, 0.55f, static p => p.worldSpace = true);

    /// <summary>Dust that stays behind where the star has been.</summary>
    [Asset("Effects/star_trail")]
    static SceneObject Trail() => Dust("star_trail", 0, 110, 46, 0.7f, static p =>
    {
        p.worldSpace = true; p.rate = 120; p.maxParticles = 100; p.duration = 0; p.box = new(60, 60, 0); p.gravity = 260;
    });

    [Asset("Effects/star_lands")]
    static SceneObject Lands() => Dust("star_lands", 34, 1150, 50, 0.9f, static p => p.gravity = 700);

    /// <summary>Sparks for a powerup that sets out for its slot, and again when it lands there.</summary>
    [Asset("Effects/sparks")]
    static SceneObject Sparks() => Dust("sparks", 26, 950, 44, 0.6f).With<PooledParticles>();

    /// <summary>Sparks as wide as the ring round a rider who may be photographed.</summary>
    [Asset("Effects/sparks_wide")]
    static SceneObject WideSparks() => Dust("sparks_wide", 34, 420, 48, 0.8f, static p => p.box = new(460, 460, 0)).With<PooledParticles>();

    /// <summary>Adds dust that flies up from a button that players have been waiting for.</summary>
    public static ParticleSystem AddGlitter(SceneObject button, Widget face)
    {
        var glitter = Glitter();
        glitter.SetParent(button);
        glitter.LocalPosition = new Vector3(0, face.height / 2, 0);
        glitter.With<SetUIRenderQueue>(queue => queue.m_target = face);
        return glitter.GetBelow<ParticleSystem>(includeInactive: true)!;
    }

    static SceneObject Glitter() => Dust("glitter", 0, 420, 46, 1.2f, static p =>
    {
        p.rate = 26; p.maxParticles = 40; p.duration = 0; p.box = new(760, 10, 0); p.direction = Vector3.UnitY; p.spread = 35;
    });

    /// <summary>Sparks for each star of a completed rank, as it strikes the number of the rank.</summary>
    [Asset("Effects/rank_blow")]
    static SceneObject Blow() => Dust("rank_blow", 24, 1500, 52, 0.6f, static p => (p.startColour, p.endColour) = (s_gold, s_ember));

    [Asset("Effects/rank_new")]
    static SceneObject New() => Dust("rank_new", 90, 2600, 64, 1.6f, static p =>
    {
        p.gravity = 900; p.drag = 1.6f; p.box = new(240, 240, 0); p.endColour = s_ember;
    });
}
