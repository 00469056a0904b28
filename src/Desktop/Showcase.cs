using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Desktop;

/// <summary>Puts one piece of content before a camera, under the sky, whatever kind it is.</summary>
public sealed class Showcase : Component
{
    public float turn, zoom = 1;

    /// <summary>Degrees a second that the piece turns, for a person who watches.</summary>
    public float spin;

    readonly List<Renderer> m_renderers = [];
    SceneObject? m_subject;
    Camera m_camera = null!;
    Vector3 m_centre;
    float m_radius = 1;

    public static Showcase Open(SceneObject subject, float turn = 0, float zoom = 1, float spin = 0)
    {
        var showcase = new SceneObject("Showcase").Add<Showcase>();
        showcase.m_subject = subject;
        showcase.turn = turn;
        showcase.zoom = zoom;
        showcase.spin = spin;
        return showcase;
    }

    protected override void OnCreated()
    {
        m_camera = Object.Add<Camera>();
        m_camera.clear = ClearMode.Sky;
        m_camera.order = -100;
        Camera.Main ??= m_camera;
    }

    protected override void OnAfterFrame()
    {
        if (m_subject.OrNull() is not { } subject) return;
        turn += spin * Time.RealDelta;
        Frame(subject);

        var back = Rotations.FromEuler(9, turn, 0);
        var distance = m_radius / MathF.Sin(m_camera.fieldOfView * MathF.PI / 360) / Math.Min(1, m_camera.Aspect) / zoom;
        Object.SetPose(m_centre - Vector3.Transform(Vector3.UnitZ, back) * distance, back);
        m_camera.near = Math.Max(0.1f, distance / 50);
        m_camera.far = distance * 4 + 2500;
        Lighting.FogStart = distance + m_radius * 2;
        Lighting.FogEnd = Lighting.FogStart + 600;
    }

    /// <summary>Finds the ball around all that can be seen. It only grows, so that the view does not pump with each movement, but follows what falls or runs away.</summary>
    void Frame(SceneObject subject)
    {
        m_renderers.Clear();
        subject.GetAllBelow(m_renderers);
        Bounds? all = null;
        foreach (var renderer in m_renderers)
        {
            if (!renderer.Enabled) continue;
            var bounds = renderer.Bounds;
            if (all is { } sum) { sum.Add(bounds); all = sum; }
            else all = bounds;
        }
        if (all is not { } box) return;
        m_centre = box.Centre;
        m_radius = Math.Max(m_radius == 1 ? 0.05f : m_radius, box.Size.Length() / 2 * 1.05f);
    }
}
