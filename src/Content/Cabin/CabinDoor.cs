using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// Opens the cabin: when somebody comes in, the front wall sinks into the snow, evening falls outside, and the room is lit. When the player leaves, all of this
/// is undone.
/// </summary>
sealed class CabinDoor : Component
{
    const float Seconds = 0.85f, WallHeight = 9.5f;

    /// <summary>
    /// The lamp light is painted into the room this many seconds after the title has opened, or as soon as somebody comes in, if that is earlier.
    /// </summary>
    const float PaintDelay = 0.4f;

    const float CalmWind = 0.12f;

    static readonly Lighting s_evening = new()
    {
        sunDirection = Vector3.Normalize(new(0.3f, 0.8f, -0.5f)), sunColour = new(0.2f, 0.18f, 0.3f), shadeBelow = new(0.17f, 0.18f, 0.42f),
        shadeAbove = new(0.42f, 0.42f, 0.78f), ambientStrength = 1,
        skyTop = Colour.Hex("#202A7A"), skyMiddle = Colour.Hex("#7480E4"), skyHorizon = Colour.Hex("#C49AD8"), sunDiscColour = Colour.Clear,
        fogColour = Colour.Hex("#333C96"), fogStart = 40, fogEnd = 150,
    };

    public SceneObject front = null!, room = null!, stars = null!;
    public ParticleSystem snow = null!;
    public LampLight light = null!;

    readonly Lighting m_light = new();
    float m_share;
    bool m_isPainted;

    protected override void OnCreated()
    {
        room.SetActive(false);
        stars.SetActive(false);
    }

    protected override void OnFrame()
    {
        if (!m_isPainted && (m_share > 0 || GUIScreen.Get<GUIScreen_Title>() is { IsOpen: true, TimeSinceOpen: > PaintDelay })) m_isPainted = light.Show();
        var isInside = GUIScreenManager.IsScreenInStack(GUIScreen.Get<GUIScreen_Hub>());
        if (m_share == (isInside ? 1 : 0))
        {
            if (m_share > 0) Darken();
            return;
        }
        if (m_share == 0) snow.Play();
        if (SkyParticles.Instance is { } flakes) flakes.Wind = isInside ? CalmWind : 1;

        // Behind a page nobody sees the wall move, so it moves at once.
        var step = MainCamera.Instance is { IsDrawingEnabled: true } ? Time.RealDelta / Seconds : 1;
        m_share = MathUtils.Clamp01(m_share + (isInside ? step : -step));
        room.SetActive(m_share > 0);
        stars.SetActive(m_share > 0);
        front.SetActive(m_share < 1);

        // Backdrops are hidden, as from here a mast behind the cabin would seem to grow out of its chimney.
        BackgroundSpawnManager.Instance?.Object.SetActive(m_share < 0.5f);
        front.LocalPosition = new Vector3(0, -WallHeight * MathUtils.Ease(0, 1, EaseKind.CubicIn, m_share, 1), 0);
        Darken();
    }

    protected override void OnDestroyed()
    {
        if (MainCamera.Instance?.Camera is { } camera) camera.light = null;
        BackgroundSpawnManager.Instance?.Object.SetActive(true);
    }

    void Darken()
    {
        if (MainCamera.Instance?.Camera is not { } camera) return;
        camera.light = m_share > 0 ? m_light : null;
        if (m_share == 0) return;
        var (day, share) = (Lighting.World, MathUtils.Ease(0, 1, EaseKind.SineInOut, m_share, 1));
        m_light.Mix(day, s_evening, share);
        m_light.sunDirection = Vector3.Normalize(Vector3.Lerp(day.sunDirection, s_evening.sunDirection, share));
        m_light.ambientStrength = MathUtils.Lerp(day.ambientStrength, s_evening.ambientStrength, share);
        m_light.fogColour = Colour.Lerp(day.fogColour, s_evening.fogColour, share);

        // In narrow windows the camera is further away. The fog begins further away, too, so that the room stays as bright as ever.
        var far = GUIScreen_Hub.BackOff;
        (m_light.fogStart, m_light.fogEnd) = (MathUtils.Lerp(day.fogStart, s_evening.fogStart * far, share),
            MathUtils.Lerp(day.fogEnd, s_evening.fogEnd * far, share));
        (m_light.sunDiscColour, m_light.sunDiscDirection, m_light.sunDiscSize) =
            (day.sunDiscColour.WithAlpha(day.sunDiscColour.A * (1 - share)), day.sunDiscDirection, day.sunDiscSize);
        if (stars.Get<MeshRenderer>() is { } sky) sky.tint = Colour.White.WithAlpha(share);
    }
}
