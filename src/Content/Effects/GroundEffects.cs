/*
 * Gathers, for each kind of ground, its particles and sounds into a SurfaceEffect, and makes many
 * of the particle effects used for that. All collects whatever is registered below "Surfaces/", so
 * the methods that register a kind are never called by name here. They go through Surface, which
 * resolves effect names below "Effects/" and sound names through SoundTemplates. The effects
 * themselves come from Spray, for a steady stream while sliding, or from Burst, which is a Spray
 * with the stream switched off. Both set their defaults first and then run the caller's tune, so a
 * tune only states what differs.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>
/// What each kind of ground throws up, and how it sounds, when somebody slides over it. A new kind only has to be registered below "Surfaces/".
/// </summary>
static class GroundEffects
{
    /// <summary>The effects of every kind of ground, shared by everybody who slides.</summary>
    [Asset("Effects/surfaces")]
    static SceneObject All() => Make.Template("surfaces").With<SurfaceEffectSet>(set => set.list = AssetStore.LoadAll<SurfaceEffect>("Surfaces/"));

    /// <param name="spray">Thrown up while somebody slides.</param>
    /// <param name="impact">Thrown up where somebody comes down hard.</param>
    static SurfaceEffect Surface(SurfaceMaterial material, string spray, string impact, string slide, string jump, params ReadOnlySpan<string> landings) =>
        new()
        {
            material = material, moveParticles = Load<ParticleSystem>(spray), impactEffect = Load<SceneObject>(impact),
            moveSound = SoundTemplates.Load(slide), jumpSound = SoundTemplates.Load(jump), landSounds = SoundTemplates.Load(landings),
            footstepSounds = Footsteps.On(material),
        };

    /// <summary>
    /// The folder is added here, so callers pass the bare name. A misspelt name stops with an
    /// exception that repeats it, instead of leaving a kind of ground without its effect.
    /// </summary>
    static T Load<T>(string name) where T : class =>
        AssetStore.Load<T>("Effects/" + name) ?? throw new ArgumentException($"There is no effect \"{name}\".");

    /// <summary>
    /// The names after the jump sound are all landing sounds. Snow has three of them, the other
    /// kinds one each.
    /// </summary>
    [Asset("Surfaces/snow")]
    static SurfaceEffect Snow() => Surface(Surfaces.Snow, "snow_spray", "snow_puff", "snow_slide", "jump", "land_1", "land_2", "land_3");

    [Asset("Surfaces/ice")]
    static SurfaceEffect Ice() => Surface(Surfaces.Ice, "ice_spray", "shards", "ice_slide", "jump_ice", "land_ice");

    [Asset("Surfaces/wood")]
    static SurfaceEffect Wood() => Surface(Surfaces.Wood, "bark", "splinters", "wood_slide", "jump_wood", "land_wood");

    [Asset("Surfaces/stone")]
    static SurfaceEffect Stone() => Surface(Surfaces.Stone, "stone_sparks", "rubble", "stone_slide", "jump_stone", "land_stone");

    [Asset("Surfaces/sand")]
    static SurfaceEffect Sand() => Surface(Surfaces.Sand, "sand_spray", "sand_puff", "sand_slide", "jump_sand", "land_sand");

    [Asset("Surfaces/mud")]
    static SurfaceEffect Mud()
    {
        var mud = Surface(Surfaces.Mud, "mud_spray", "mud_splash", "mud_slide", "jump_mud", "land_mud");
        // Surface has no parameter for these particles, so they are added to its result. They come
        // on top of the spray.
        mud.stickyParticles = AssetStore.Load<ParticleSystem>("Effects/mud_drops");
        return mud;
    }

    /// <summary>
    /// Only the particles are slush's own. Its slide, jump and landing sounds are those of mud, so
    /// a change to them is heard on both.
    /// </summary>
    [Asset("Surfaces/slush")]
    static SurfaceEffect Slush() => Surface(Surfaces.Slush, "slush_spray", "slush_splash", "mud_slide", "jump_mud", "land_mud");

    [Asset("Surfaces/dust")]
    static SurfaceEffect Dust()
    {
        var dust = Surface(Surfaces.Dust, "dust_spray", "dust_ring", "dust_slide", "jump_dust", "land_dust");
        // As with mud's drops, this is added afterwards, as Surface knows only the spray and the
        // impact.
        dust.hoverParticles = AssetStore.Load<ParticleSystem>("Effects/dust_stir");
        return dust;
    }

    [Asset("Surfaces/metal")]
    static SurfaceEffect Metal() => Surface(Surfaces.Metal, "metal_sparks", "metal_burst", "metal_slide", "jump_metal", "land_metal");

    /// <summary>Particles that are thrown back and up, and fall down again.</summary>
    static SceneObject Spray(string name, Colour light, Colour dark, float rate, float size, float speed, float gravity, Action<ParticleSystem>? tune = null) =>
        Make.Template(name).With<ParticleSystem>(p =>
    {
        // Size, speed and gravity all grow by this factor. An arc's height goes with speed squared
        // over gravity and its duration with speed over gravity, so arcs grow in step with the
        // particles but take the same time, and lifetimes need no factor.
        const float larger = DrawnSize.Figure;
        p.shape = ParticleShape.Lump;
        // The limit has to cover the particles alive at once, at most the rate times the longest
        // lifetime. For bark, that is 80 * 0.6 = 48, below the limit of 64. A tune that lengthens
        // the lifetime may have to raise the limit as well. A rate of 0 gives a limit of 0, which
        // Burst replaces.
        p.rate = rate; p.maxParticles = (int)(rate * 0.8f); p.lifetime = (0.25f, 0.6f);
        p.size = (size * larger * 0.35f, size * larger); p.scale = (1, 1, 0);
        p.direction = new Vector3(-0.6f, 1, 0); p.spread = 40; p.speed = (speed * larger * 0.4f, speed * larger);
        p.gravity = gravity * larger; p.inheritVelocity = 0.6f; p.spin = 500; (p.startColour, p.endColour) = (light, dark);
        // The tune has to come last, as it overwrites single defaults. Some tunes change only one
        // end of a range, such as lifetime.Max, and rely on the other end set above.
        tune?.Invoke(p);
    });

    /// <summary>
    /// Two tunes are chained: Spray's defaults come first, then the values below, then the caller's
    /// tune, which has the last word.
    /// </summary>
    static SceneObject Burst(string name, Colour light, Colour dark, int count, float size, float speed, float gravity, Action<ParticleSystem>? tune = null) =>
        Spray(name, light, dark, 0, size, speed, gravity, p =>
    {
        // Spray was given a rate of 0 and so has set the limit to 0. It is raised to the count
        // here, or there would be no room for the burst.
        p.burst = p.maxParticles = count; p.duration = 0.1f; p.lifetime = (0.4f, 0.9f);
        p.direction = new Vector3(0.6f, 1, 0); p.spread = 70; p.inheritVelocity = 0; p.box = new Vector3(1.6f, 0.1f, 1);
        tune?.Invoke(p);
    });

    /// <summary>Bark that skis scrape off the wood.</summary>
    [Asset("Effects/bark")]
    static SceneObject Bark() => Spray("bark", Flame, WoodLight, 80, 0.3f, 12, 28);

    /// <summary>Sparks from ski edges on bare stone.</summary>
    [Asset("Effects/stone_sparks")]
    static SceneObject StoneSparks() => Spray("stone_sparks", Flame, Ember, 90, 0.17f, 16, 20, Sparkle);

    /// <summary>
    /// Passed as a tune, this replaces the lifetime, direction and spread of a Spray. Colours,
    /// size, speed and gravity remain those of the caller.
    /// </summary>
    static void Sparkle(ParticleSystem p)
    {
        p.lifetime = (0.12f, 0.35f); p.direction = new Vector3(-1, 0.6f, 0); p.spread = 30; p.SharedMaterial = Make.Shining;
    }

    // ---- sand: a veil that hangs behind him, and grains in it ----

    static readonly Colour s_sand = Colour.Hex("#FFF0CC"), s_sandShade = Colour.Hex("#DDB47E");

    [Asset("Effects/sand_spray")]
    static SceneObject SandSpray() => Spray("sand_spray", s_sand, s_sandShade, 130, 0.42f, 8, 11, p =>
    {
        // Only the upper end of the lifetime changes, so grains last from 0.25 to 0.9. The drag
        // slows them down, which lets them hang as a veil.
        p.lifetime.Max = 0.9f; p.drag = 1.4f; p.scale.Start = 0.5f; p.box = new Vector3(1.2f, 0.1f, 0.9f);
    });

    [Asset("Effects/sand_puff")]
    static SceneObject SandPuff() => Burst("sand_puff", s_sand, s_sandShade, 36, 0.8f, 17, 18, p => p.drag = 2);

    // ---- mud: a few heavy lumps, which keep falling off him ----

    static readonly Colour s_mud = Colour.Hex("#7C6CB4"), s_mudShade = Colour.Hex("#30274E");

    /// <summary>
    /// The spin is 120 instead of the usual 500, so that the lumps tumble slowly and look heavy.
    /// </summary>
    [Asset("Effects/mud_spray")]
    static SceneObject MudSpray() => Spray("mud_spray", s_mud, s_mudShade, 55, 0.55f, 9, 34, p => (p.scale.Start, p.spin) = (0.7f, 120));

    /// <summary>
    /// These start downwards and slowly, from a box 1.8 wide, so they drip instead of spraying.
    /// They still inherit 0.6 of the velocity, as Spray sets it.
    /// </summary>
    [Asset("Effects/mud_drops")]
    static SceneObject MudDrops() => Spray("mud_drops", s_mud, s_mudShade, 26, 0.26f, 2, 30, p => (p.direction, p.box) =
        (-Vector3.UnitY, new Vector3(1.8f, 0.2f, 0.8f)));

    [Asset("Effects/mud_splash")]
    static SceneObject MudSplash() => Burst("mud_splash", s_mud, s_mudShade, 26, 0.85f, 16, 40);

    // ---- slush: a bow wave ----

    static readonly Colour s_slush = Colour.Hex("#F2FFFB"), s_slushShade = Colour.Hex("#5FD8CC");

    [Asset("Effects/slush_spray")]
    static SceneObject SlushSpray() => Spray("slush_spray", s_slush, s_slushShade, 120, 0.62f, 15, 34, p =>
    {
        // The positive x turns the spray forwards, against Spray's default of -0.6, and so makes
        // the wave at the bow.
        p.scale.Start = 0.7f; p.spread = 50; p.direction = new Vector3(0.3f, 1, 0);
    });

    [Asset("Effects/slush_splash")]
    static SceneObject SlushSplash() => Burst("slush_splash", s_slush, s_slushShade, 30, 0.85f, 18, 40);

    // ---- dust without air: each grain flies its own long arc, and nothing hangs ----

    static readonly Colour s_dust = Colour.Hex("#E4E6F0"), s_dustShade = Colour.Hex("#8C94B4");

    [Asset("Effects/dust_spray")]
    static SceneObject DustSpray() => Spray("dust_spray", s_dust, s_dustShade, 90, 0.34f, 13, 9, p =>
    {
        // Grains live about 1.35 on average, so at a rate of 90 some 122 are in flight at once.
        // The default limit of 72 would cut the stream short, hence 130.
        p.lifetime = (0.9f, 1.8f); p.maxParticles = 130; p.inheritVelocity = 0.45f;
    });

    /// <summary>
    /// The longer life lets the grains finish their wide arcs under the low gravity. The lower end
    /// stays at Burst's 0.4.
    /// </summary>
    [Asset("Effects/dust_ring")]
    static SceneObject DustRing() => Burst("dust_ring", s_dust, s_dustShade, 40, 0.6f, 15, 8, p => (p.lifetime.Max, p.spread) = (1.7f, 85));

    /// <summary>Dust that flies up below anybody who comes close to the ground, even before he touches it.</summary>
    [Asset("Effects/dust_stir")]
    static SceneObject DustStir() => Spray("dust_stir", s_dust, s_dustShade, 14, 0.2f, 3, 5, p =>
    {
        // The longest-lived grains need room for 14 * 1.4 = 19.6 particles, where the default
        // limit would be 11. The box has no height, so all of them start at one level.
        p.lifetime.Max = 1.4f; p.maxParticles = 20; p.box = new Vector3(3, 0, 1.4f);
    });

    // ---- metal: skis cannot dig into it, so it gives off sparks ----

    [Asset("Effects/metal_sparks")]
    static SceneObject MetalSparks() => Spray("metal_sparks", Colour.Hex("#FFF9DA"), Sun, 130, 0.15f, 22, 24, Sparkle);

    /// <summary>
    /// Only the material is taken over from the sparks. Sparkle as a whole would also replace
    /// Burst's lifetime, forward direction and wide spread.
    /// </summary>
    [Asset("Effects/metal_burst")]
    static SceneObject MetalBurst() => Burst("metal_burst", Colour.Hex("#FFF9DA"), Ember, 30, 0.2f, 24, 26, p => p.SharedMaterial = Make.Shining);
}
