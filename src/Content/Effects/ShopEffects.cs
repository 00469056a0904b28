/*
 * Builds the effects of the shop's stage: a burst for a purchase, dust for an arrival, frost on
 * ice and two strengths of glitter. The templates start from New, which puts them on the GUI
 * scene's layer, while AddFrost hangs its emitter on an object that the caller already has.
 * One-off emitters get their basic settings from Once, and lasting ones set a rate themselves.
 * Either way each emitter sets realTime, and a new one has to do the same to keep going during a
 * pause.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>What flies about on the shop's stage. All of it keeps going while the game is paused.</summary>
static class ShopEffects
{
    static SceneObject New(string name) => Make.Template(name, Layers.GUI_Scene);

    /// <summary>Ice bursts around a thing that has just been bought: shards fly over the stage, cold mist runs off it, and there is a warm glow.</summary>
    [Asset("Effects/ice_burst")]
    static SceneObject Burst() => New("ice_burst").With<PooledParticles>()
        .Child("flash", new(0, 3, -2.2f), flash =>
        {
            SoftLight.AddHalo(flash, "warm", Vector3.Zero, new(9, 8), Colour.Hex("#FFD08A"), 0.95f, 2650);
            // The glow starts a quarter larger than its size, so the 9 by 8 halo opens at about 11
            // by 10, and shrinks to nothing in 0.9 seconds, when the shortest-lived shards begin
            // to vanish.
            flash.With<ScaleTween>(fades => (fades.fromScale, fades.toScale, fades.duration) = (1.25f, 0, 0.9f));
        })
        .Particles("shards", new(0, 2.8f, -1), p =>
        {
            Once(p, 70, 0.9f, 1.7f);
            p.size = (0.16f, 0.95f); p.scale = (1, 0.9f, 0); p.box = new(4, 5, 2.4f);
            p.direction = new(0, 0.8f, -0.5f); p.spread = 80; p.speed = (3, 13); p.gravity = 21; p.spin = 480;
            (p.startColour, p.endColour) = (Colour.Hex("#F2FCFF"), Colour.Hex("#8FD0F8"));
        })
        .Particles("mist", new(0, 0.3f, -1.5f), p =>
        {
            Once(p, 26, 0.9f, 1.9f);
            // The mist starts in a layer only 0.2 high and flies off almost level. Weak gravity
            // and strong drag let it creep, where the shards fall at 21.
            p.size = (0.5f, 1.3f); p.scale = (0.4f, 1, 0); p.box = new(5, 0.2f, 2);
            p.direction = new(0, 0.15f, -1); p.spread = 88; p.speed = (2, 7); p.gravity = 0.6f; p.drag = 2; p.spin = 60;
            (p.startColour, p.endColour) = (Colour.Hex("#FFFFFF"), Colour.Hex("#CFE8FF"));
        })
        .Particles("gold", new(0, 3, -1.5f), p =>
        {
            Once(p, 40, 0.8f, 1.6f);
            p.size = (0.08f, 0.2f); p.scale = (1, 1, 0); p.box = new(3, 4, 1);
            p.direction = Vector3.UnitY; p.spread = 75; p.speed = (4, 12); p.gravity = 9; p.drag = 1.4f; p.spin = 300;
            (p.startColour, p.endColour) = (Colour.Hex("#FFF0B0"), Sun);
        });

    /// <summary>Whatever drops onto the music box raises its dust.</summary>
    [Asset("Effects/shop_arrival")]
    static SceneObject Arrival() => New("shop_arrival").With<PooledParticles>().Sounds("shop_arrival").Particles("dust", new(0, 0.1f, -1), p =>
    {
        Once(p, 16, 0.4f, 0.9f);
        p.size = (0.12f, 0.42f); p.scale = (0.4f, 1, 0); p.box = new(3, 0.1f, 1.5f);
        p.direction = new(0, 0.5f, -0.6f); p.spread = 80; p.speed = (2, 5); p.drag = 3; p.spin = 90;
        (p.startColour, p.endColour) = (Colour.Hex("#FFE9C8"), Colour.Hex("#E0A888"));
    });

    /// <summary>Cold air rolls off a block of ice as long as something is frozen in it.</summary>
    public static ParticleSystem AddFrost(SceneObject ice)
    {
        // Particles hands back the object and not the emitter, so the callback passes the emitter
        // out through this variable. That works only because the callback has run by the time
        // Particles returns.
        ParticleSystem? frost = null;
        ice.Particles("frost", new(0, 0.12f, -1.25f), p =>
        {
            p.shape = ParticleShape.Lump; p.realTime = true; p.rate = 16; p.maxParticles = 50; p.lifetime = (1.1f, 2.2f);
            p.size = (0.12f, 0.42f); p.scale = (0, 1, 0); p.box = new(2.5f, 0.1f, 0.2f);
            p.direction = new(0, 0.1f, -1); p.spread = 70; p.speed = (0.5f, 1.4f); p.gravity = 0.7f; p.drag = 0.9f; p.spin = 50;
            (p.startColour, p.endColour) = (Colour.Hex("#FFFFFF"), Colour.Hex("#C4E4FF"));
            p.SharedMaterial = Make.Shining;
            frost = p;
        });
        return frost!;
    }

    /// <summary>
    /// Sets what all one-off bursts share. Callers run it first and then add size, flight and
    /// colours, so whatever they set afterwards wins.
    /// </summary>
    static void Once(ParticleSystem p, int count, float shortest, float longest)
    {
        p.shape = ParticleShape.Lump; p.realTime = true; p.rate = 0;
        // The cap equals the burst, so the whole burst fits and nothing more is needed, as the
        // rate is zero.
        p.burst = p.maxParticles = count; p.duration = 0.1f; p.lifetime = (shortest, longest);
        p.SharedMaterial = Make.Shining;
    }

    /// <summary>Things that the player owns glitter.</summary>
    [Asset("Effects/shop_owned")]
    static SceneObject Owned() => Glitter("shop_owned", 5);

    /// <summary>Things that the player wears glitter even more.</summary>
    [Asset("Effects/shop_worn")]
    static SceneObject WornOn() => Glitter("shop_worn", 16);

    static SceneObject Glitter(string name, float rate) => New(name).With<FXEmissionController>().Particles("glitter", new(0, 3.2f, -1.4f), p =>
    {
        // The cap leaves room for the stronger glitter: 16 a second, living 1.8 seconds at most,
        // makes about 29 at once. A rate above 22 could reach the cap of 40.
        p.shape = ParticleShape.Lump; p.realTime = true; p.rate = rate; p.maxParticles = 40; p.lifetime = (0.8f, 1.8f);
        p.size = (0.05f, 0.16f); p.scale = (0, 1, 0); p.box = new(5.6f, 5.6f, 2.6f);
        p.direction = Vector3.UnitY; p.speed = (0.2f, 0.8f); p.spin = 160;
        (p.startColour, p.endColour) = (Colour.Hex("#FFFBE6"), Flame);
        p.SharedMaterial = Make.Shining;
    });
}
