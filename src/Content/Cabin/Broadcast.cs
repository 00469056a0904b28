using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// The arcade cabinet is bored while nobody plays: now and then its tube shows what the camera sees, the cabinet included. This picture is small, and only
/// drawn for those seconds.
/// </summary>
sealed class Broadcast : Component
{
    const int Width = 240, Height = 135;
    const float Period = 15, Seconds = 4.5f;

    MeshRenderer m_screen = null!;
    RenderToTexture? m_copies;
    RenderTexture? m_seen;
    float m_since;

    /// <summary>Puts the broadcast over the usual picture of a tube. The tube is nearly square, so the broadcast is cut off at both sides.</summary>
    public static void AddTo(SceneObject tube)
    {
        var screen = tube.Surface("Broadcast", new(0, 0, -0.09f), 1.46f, 1.26f);
        var glass = screen.Get<MeshRenderer>()!.SharedMaterial!;
        (glass.Shading, glass.MainTextureScale, glass.MainTextureOffset) = (Shading.Plain, new Vector2(0.65f, 1), new Vector2(0.175f, 0));
        screen.With<Broadcast>();
    }

    protected override void OnCreated()
    {
        m_screen = Object.Get<MeshRenderer>()!;
        m_screen.Enabled = false;
    }

    protected override void OnFrame()
    {
        m_since = GUIScreenManager.CurrentScreen is GUIScreen_Hub ? m_since + Time.RealDelta : 0;
        var isOn = m_since % Period > Period - Seconds;
        if (isOn == m_screen.Enabled) return;
        if (isOn) Begin();
        else End();
    }

    protected override void OnDisabled() => End();

    void Begin()
    {
        if (MainCamera.Instance?.Camera is not { } view) return;
        m_seen = new RenderTexture("broadcast", Width, Height);
        var second = new SceneObject("broadcast", view.Object).Add<Camera>();
        (second.clear, second.mask, second.near, second.far, second.target, second.Enabled) = (ClearMode.Sky, view.mask, view.near, view.far, m_seen, false);
        m_copies = view.Object.Get<RenderToTexture>() ?? view.Object.Add<RenderToTexture>();
        m_copies.subCamera = second;
        m_screen.OwnMaterial!.MainTexture = m_seen;
        m_screen.Enabled = true;
    }

    void End()
    {
        m_screen.Enabled = false;
        if (m_copies.OrNull() is { subCamera: { } second } copies)
        {
            copies.subCamera = null;
            second.Object.Destroy();
        }
        if (m_seen is not null) Runtime.Platform.Graphics.Release(m_seen);
        m_seen = null;
    }
}
