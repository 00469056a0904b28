using System.Numerics;
using static Vornhale.Content.SoftLight;

namespace Vornhale.Content;

// What peeps out from under the cloths: whoever cannot pay yet shall at least wonder. Seen from all sides, for one walks round the table.
static partial class MapTable
{
    /// <summary>Height of the cloth's hem, with its folds.</summary>
    const float Hem = 3.55f;

    /// <summary>Three places at the hem, one of them in front.</summary>
    static IEnumerable<SceneObject> Gaps(SceneObject o)
    {
        for (var i = 0; i < 3; i++)
        {
            var side = o.Node("gap", default);
            side.LocalEulerAngles = new(0, 120 * i + 14, 0);
            yield return side;
        }
    }

    /// <summary>Smoke from the volcano below its cloth.</summary>
    static void Smoke(SceneObject o)
    {
        AddPool(o, "glow", new(0, 0.5f, 0), 5, Hex("#FF6A2A"), 0.7f, 2430, Shading.Glow);
        foreach (var gap in Gaps(o)) gap.Particles("smoke", new(0.4f, 0.5f, -Hem), Puff, new Material("Map smoke", Shading.Plain));
        o.Particles("chimney", new(0, 5.2f, 0), p =>
        {
            Puff(p);
            (p.rate, p.maxParticles, p.minSize, p.maxSize, p.minLifetime, p.maxLifetime) = (3.6f, 14, 1.5f, 2.4f, 2.6f, 3.4f);
        }, new Material("Map smoke", Shading.Plain));

        static void Puff(ParticleSystem p)
        {
            (p.shape, p.realTime, p.worldSpace) = (ParticleShape.Lump, true, false);
            (p.rate, p.maxParticles, p.minLifetime, p.maxLifetime, p.minSize, p.maxSize) = (2.2f, 8, 1.8f, 2.8f, 0.8f, 1.4f);
            (p.startScale, p.middleScale, p.endScale, p.direction, p.spread, p.minSpeed, p.maxSpeed, p.spin) =
                (0.3f, 1, 0, new Vector3(0.1f, 1, 0), 12, 0.9f, 1.3f, 30);
            (p.startColour, p.endColour) = (Hex("#E89A78"), Hex("#A98CC0"));
        }
    }

    /// <summary>Every few seconds the whole cloth lights up.</summary>
    static void Lightning(SceneObject o)
    {
        var flash = o.Node("flash", default);
        AddPool(flash, "light", new(0, 0.5f, 0), 6, Hex("#C8B8FF"), 0.9f, 2430, Shading.Glow);
        foreach (var gap in Gaps(flash))
            gap.Node("bolt", default).Mesh(m =>
            {
                Vector3[] way = [new(0.9f, 0.4f, -Hem), new(0.2f, 0.9f, -Hem - 0.2f), new(0.7f, 1.3f, -Hem - 0.1f), new(-0.3f, 2.1f, -Hem - 0.3f),
                    new(0.1f, 2.4f, -Hem - 0.1f), new(-0.7f, 3.5f, -Hem - 0.2f)];
                for (var i = 0; i + 1 < way.Length; i++) m.Limb(way[i], way[i + 1], 0.17f - 0.025f * i, 0.145f - 0.025f * i, Hex("#FFF8D0"), 5);
            }, Make.Shining);
        o.With<Flashes>(flashes => flashes.flash = flash);
    }

    sealed class Flashes : Component
    {
        const float Pause = 3.4f;

        public SceneObject flash = null!;

        Renderer? m_cloth;

        protected override void OnCreated() => m_cloth = Object.Parent?.Get<Renderer>();

        protected override void OnFrame()
        {
            // Twice, as lightning does.
            var isLit = Time.RealNow % Pause is < 0.09f or > 0.16f and < 0.34f;
            if (flash.ActiveSelf == isLit) return;
            flash.SetActive(isLit);
            if (m_cloth is not null) m_cloth.tint = isLit ? new Colour(1.35f, 1.3f, 1.5f) : Colour.White;
        }
    }

    /// <summary>Something looks out, now here, now there. Whoever stands before it hears it, too.</summary>
    static void Howl(SceneObject o)
    {
        AddPool(o, "mist", new(0, 0.5f, 0), 4.8f, Hex("#7FE03A"), 0.6f, 2430, Shading.Glow);
        var number = 0;
        foreach (var gap in Gaps(o))
        {
            gap.Node("dark", default).Mesh(m =>
            {
                for (var i = -3; i < 3; i++) m.Triangle(OnHem(i), OnHem(i + 1), new(0.15f, 2.2f, -3.16f), Hex("#1E1238"), -Vector3.UnitZ);
            }, s_glowing);
            var phase = 1.7f * number++;
            gap.Node("eyes", new(0, 0.95f, -Hem - 0.05f)).Mesh(m =>
            {
                foreach (var side in (ReadOnlySpan<int>)[-1, 1]) m.Boulder(new(side * 0.3f, 0, 0), new(0.2f, 0.17f, 0.08f), Hex("#E4FF6A"), 1, 5, 8, 0);
            }, Make.Shining).With<Watches>(eyes => eyes.phase = phase);
        }
        o.Add<Howls>();

        static Vector3 OnHem(int step)
        {
            var (sin, cos) = MathF.SinCos(step * 0.11f);
            return new(sin * (Hem + 0.06f), 0.3f, -cos * (Hem + 0.06f));
        }
    }

    sealed class Watches : Component
    {
        public float phase;

        Vector3 m_rest;

        protected override void OnCreated() => m_rest = Object.LocalPosition;

        protected override void OnFrame()
        {
            var t = Time.RealNow + phase;
            Object.LocalPosition = m_rest + new Vector3(0.16f * MathF.Sin(t * 0.9f), 0, 0);
            Object.LocalScale = new Vector3(1, t % 3.1f < 0.14f ? 0.08f : 1, 1);
        }
    }

    sealed class Howls : Component
    {
        const float FirstPause = 1.1f, Pause = 14;

        float m_next = float.MaxValue;

        protected override void OnFrame()
        {
            if (GUIScreen.Get<GUIScreen_HubMainMissions>() is not { IsOpen: true, CurrentMission.mapCameraNode: "beast_mountain" }) m_next = float.MaxValue;
            else if (m_next == float.MaxValue) m_next = Time.RealNow + FirstPause;
            if (Time.RealNow < m_next) return;
            m_next = Time.RealNow + Pause;
            SoundManager.Instance?.PlaySound(SoundTemplates.Load("wolf_howl"), SoundGroup.UI);
        }
    }

    /// <summary>Northern lights, which shine through the cloth.</summary>
    static void NorthernLights(SceneObject o)
    {
        var lights = o.Node("lights", new(0, 2.3f, 0));

        // Over the pale ground of that place a glow would be white.
        var material = new Material("Map lights", Shading.Plain) { IsTransparent = true, IsTwoSided = true, DrawOrder = 2450 };
        var curtain = Aurora();
        foreach (var turn in (ReadOnlySpan<float>)[0, 70])
        {
            var part = lights.Node("curtain", default).Mesh(curtain, material);
            part.Get<Renderer>()!.tint = Colour.White.WithAlpha(0.85f);
            (part.LocalEulerAngles, part.LocalScale) = (new(0, turn, 0), new(0.95f, 1.25f, 1));
        }
        lights.Add<Turning>().degreesASecond = new Vector3(0, 7, 0);
        AddPool(o, "glow", new(0, 0.5f, 0), 4.8f, Hex("#5CFFC4"), 0.3f, 2430, Shading.Glow);
    }

    /// <summary>It waits until nobody looks, and then looks itself.</summary>
    static void Visitor(SceneObject o)
    {
        var saucer = o.Node("saucer", default).Mesh(m => DrawSaucer(m, default), s_glowing);
        AddHalo(saucer, "light", new(0, -0.3f, 0), new(1.5f, 1.1f), Hex("#9FE8FF"), 0.5f);
        saucer.Add<Peeps>();
    }

    /// <summary>From hiding place to hiding place, always half behind the cloth.</summary>
    sealed class Peeps : Component
    {
        const float Stay = 2.6f, Flight = 0.5f;

        protected override void OnFrame()
        {
            var t = Time.RealNow / Stay;
            var move = MathUtils.Ease(0, 1, EaseKind.SineInOut, MathF.Min(Flight, t % 1 * Stay), Flight);
            var (sin, cos) = MathF.SinCos((MathF.Floor(t) + move) * 2.1f);
            var away = 3.1f + 0.9f * MathF.Sin(MathF.PI * move) + 0.25f * MathF.Sin(Time.RealNow * 1.3f);
            Object.LocalPosition = new(sin * away, 3.3f + 0.25f * MathF.Sin(Time.RealNow * 2.2f), -cos * away);
            Object.LocalEulerAngles = new(0, 0, 9 * MathF.Sin(Time.RealNow * 1.7f));
        }
    }
}
