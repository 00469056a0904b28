using System.Numerics;
using static Vornhale.Content.SoftLight;

namespace Vornhale.Content;

// What peeps out from under the cloths: players who cannot pay yet should at least wonder. All of it is seen from all sides, as the view goes round the table.
static partial class MapTable
{
    /// <summary>Smoke from the volcano below its cloth, carried off to one side wherever the viewer is.</summary>
    static void Smoke(SceneObject o)
    {
        AddPool(o, "glow", new(0, 0.5f, 0), 5, Hex("#FF6A2A"), 0.7f, 2430, Shading.Glow);
        o.Particles("chimney", new(0.3f, 4.2f, 0.2f), p =>
        {
            p.shape = ParticleShape.Lump; p.realTime = true; p.worldSpace = false;
            p.rate = 3.6f; p.maxParticles = 14; p.lifetime = (2.2f, 3); p.size = (1, 1.7f); p.scale = (0.3f, 1, 0);
            p.direction = new Vector3(-1, 0.75f, 0.1f); p.spread = 10; p.speed = (0.9f, 1.3f); p.spin = 30;
            (p.startColour, p.endColour) = (Hex("#D8D2E4"), Hex("#8E84AC"));
        }, new Material("Map smoke", Shading.Plain));
        o.Add<TurnsAfterViewer>();
    }

    /// <summary>Every few seconds the whole cloth lights up.</summary>
    static void Lightning(SceneObject o)
    {
        var flash = o.Node("flash", default);
        AddPool(flash, "light", new(0, 0.5f, 0), 6, Hex("#C8B8FF"), 0.9f, 2430, Shading.Glow);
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
            // It flashes twice, as lightning does.
            var isLit = Time.RealNow % Pause is < 0.09f or > 0.16f and < 0.34f;
            if (flash.ActiveSelf == isLit) return;
            flash.SetActive(isLit);
            if (m_cloth is not null) m_cloth.tint = isLit ? new Colour(1.35f, 1.3f, 1.5f) : Colour.White;
        }
    }

    /// <summary>Adds two holes in the cloth, through which somebody looks out.</summary>
    static void AddFace(SceneObject o)
    {
        var holes = o.Node("holes", new(0, 2.7f, -2.4f)).Mesh(m =>
        {
            foreach (var side in (ReadOnlySpan<int>)[-1, 1]) m.Boulder(new(side * 0.62f, 0, 0), new(0.52f, 0.56f, 0.12f), Hex("#1E1238"), 1, 4, 12, 0);
        }, Make.Shining);
        holes.LocalEulerAngles = new(26, 0, 0);
        holes.Node("eyes", new(0, 0, -0.12f)).Mesh(m =>
        {
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                m.Boulder(new(side * 0.62f, 0, 0), new(0.33f, 0.37f, 0.08f), Hex("#E4FF6A"), 1, 4, 10, 0);
                m.Boulder(new(side * 0.62f, 0, -0.06f), new(0.09f, 0.25f, 0.06f), Hex("#1E1238"), 1, 4, 8, 0);
            }
        }, Make.Shining).Add<Watches>();
    }

    /// <summary>Somebody below the quilt, who turns to face the viewer, ears and all, and howls while his world is in view.</summary>
    static void Howl(SceneObject o)
    {
        AddPool(o, "mist", new(0, 0.5f, 0), 4.8f, Hex("#7FE03A"), 0.6f, 2430, Shading.Glow);
        o.Add<Howls>();
        o.Add<TurnsAfterViewer>();
    }

    sealed class Watches : Component
    {
        Vector3 m_rest;

        protected override void OnCreated() => m_rest = Object.LocalPosition;

        protected override void OnFrame()
        {
            Object.LocalPosition = m_rest + new Vector3(0.14f * MathF.Sin(Time.RealNow * 0.9f), 0, 0);
            Object.LocalScale = new Vector3(1, Time.RealNow % 3.1f < 0.14f ? 0.08f : 1, 1);
        }
    }

    /// <summary>Turns its object's parent to face the viewer: a whole cloth, for as long as it lies there, or smoke.</summary>
    sealed class TurnsAfterViewer : Component
    {
        const float Quickness = 3;

        SceneObject? m_viewer;

        protected override void OnEnabled() => m_viewer = Object.GetAbove<ModelRenderer>()?.FindNode("camera_offset", true);

        protected override void OnFrame()
        {
            if (m_viewer.OrNull() is not { } viewer || Object.Parent is not { } parent) return;
            var away = parent.Position - viewer.Position;
            parent.Rotation = Quaternion.Slerp(parent.Rotation, Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(away.X, away.Z)),
                MathF.Min(1, Quickness * Time.RealDelta));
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

    /// <summary>Northern lights above the cloth.</summary>
    static void NorthernLights(SceneObject o)
    {
        var lights = o.Node("lights", new(0, 3.5f, 0));
        var curtain = Aurora();
        foreach (var turn in (ReadOnlySpan<float>)[0, 70])
        {
            var part = lights.Node("curtain", default).Mesh(curtain, s_northernLights);
            part.Get<Renderer>()!.tint = Colour.White.WithAlpha(0.85f);
            (part.LocalEulerAngles, part.LocalScale) = (new(0, turn, 0), new(0.95f, 0.7f, 1));
        }
        lights.Add<Turning>().degreesASecond = new Vector3(0, 7, 0);
        AddPool(o, "glow", new(0, 0.5f, 0), 4.8f, Hex("#5CFFC4"), 0.3f, 2430, Shading.Glow);
    }

    /// <summary>A flying saucer that would like to see without being seen.</summary>
    static void Visitor(SceneObject o)
    {
        var saucer = o.Node("saucer", default).Mesh(m => DrawSaucer(m, default), s_glowing);
        AddHalo(saucer, "light", new(0, -0.3f, 0), new(1.5f, 1.1f), Hex("#9FE8FF"), 0.5f);
        saucer.Add<Peeps>();
    }

    /// <summary>Flies round the cloth, from one hiding place to the next. At each, it is partly inside the cloth.</summary>
    sealed class Peeps : Component
    {
        const float Stay = 2.6f, Flight = 0.5f;

        protected override void OnFrame()
        {
            var t = Time.RealNow / Stay;
            var move = MathUtils.Ease(0, 1, EaseKind.SineInOut, MathF.Min(Flight, t % 1 * Stay), Flight);
            var (sin, cos) = MathF.SinCos((MathF.Floor(t) + move) * 2.1f);
            var away = 2.2f + 1.3f * MathF.Sin(MathF.PI * move) + 0.25f * MathF.Sin(Time.RealNow * 1.3f);
            Object.LocalPosition = new(sin * away, 3.3f + 0.25f * MathF.Sin(Time.RealNow * 2.2f), -cos * away);
            Object.LocalEulerAngles = new(0, 0, 9 * MathF.Sin(Time.RealNow * 1.7f));
        }
    }
}
