using System.Numerics;

namespace Vornhale.Content;

/// <summary>Puts the stage of the first morning into the world, and takes it away when nobody needs it any more.</summary>
sealed class MorningScene : Component
{
    public GUIScreen_Tutorials screen = null!;
    public SceneObject stage = null!;

    /// <summary>The morning's light on the snow between the trees.</summary>
    public SceneObject dawn = null!;

    /// <summary>The sleeper who is already up, if there is one.</summary>
    public Dreamer? Hero { get; set; }

    /// <summary>Where the sun comes up: in the gap between the beds, large as in a film. It goes to its usual place once all questions are answered.</summary>
    static readonly Vector3 s_rising = new(0, 0.1f, 1);

    static readonly Colour s_sun = Colour.Hex("#FFE6BC"), s_glow = Colour.Hex("#F2A8B4"), s_fire = Colour.Hex("#FFB48C");

    const float LargeSun = 0.09f;

    static MorningScene? s_instance;

    /// <summary>Whether the stage is there. While it is, no other bed is needed.</summary>
    public static bool IsThere => s_instance.OrNull() is not null;

    Lighting? m_light;
    float m_day;
    bool m_isPlaced, m_isCarried;

    public GUIScreen_Tutorials.State State => screen.CurrentState;

    protected override void OnStarted()
    {
        if (GUIScreen_Tutorials.HasShownIntro)
        {
            Object.Destroy();
            return;
        }

        s_instance = this;
        Mission.PlayerSpawned += OnPlayerSpawned;

        // The interface has a world of its own. The stage belongs in the game's world, and outlives the screen.
        Object.SetParent(null, keepWorldPose: false);
    }

    protected override void OnFrame()
    {
        if (!m_isPlaced && Mission.Instance is { } mission && PhysicsManager.Instance?.GetGroundHeight(mission.StartPos.X, out var ground) == true)
        {
            Object.Position = new Vector3(mission.StartPos.X, ground, 0);
            m_isPlaced = true;
        }
        stage.SetActive(m_isPlaced);
        Rise();
        if (Hero is { } hero && Threat.Instance is Avalanche avalanche) Carry(hero.other.Object, avalanche);
        if (!screen.IsOpen && !screen.IsTransitioning && Mission.Instance is not { IsRunning: true }) Object.Destroy();
    }

    /// <summary>The avalanche picks up whoever is still asleep, bed and all, and carries them on its crest through the whole first run.</summary>
    void Carry(SceneObject bed, Avalanche avalanche)
    {
        const float behind = 13, small = DrawnSize.Figure;
        var x = avalanche.Object.Position.X - behind;
        if (!m_isCarried && x < bed.Position.X) return;
        if (!m_isCarried)
        {
            m_isCarried = true;
            bed.LocalScale = new Vector3(small);
            Hero!.Object.SetActive(false);
        }
        if (PhysicsManager.Instance?.GetGroundHeight(x, out var ground) != true) return;
        var now = Time.Now;
        bed.Position = new Vector3(x, ground + avalanche.trailHeight + 0.4f + 0.7f * MathF.Sin(now * 3.1f), -6);
        bed.LocalEulerAngles = new Vector3(0, 0, -14 + 9 * MathF.Sin(now * 2.3f));
    }

    void Rise()
    {
        if (MainCamera.Instance?.Camera is not { } camera || m_day >= 1) return;
        if (State >= GUIScreen_Tutorials.State.ReturningToTitle && m_day == 0)
        {
            SoundManager.Instance?.PlaySound(SoundTemplates.Load("far_rumble"), SoundGroup.World);
            MainCamera.Instance?.Shake(0.8f, 0.12f);
        }
        if (State >= GUIScreen_Tutorials.State.ReturningToTitle) m_day = MathF.Min(1, m_day + Time.RealDelta / 0.6f);
        var day = Lighting.World;
        m_light ??= day.Copy();
        var share = MathUtils.Ease(0, 1, EaseKind.SineInOut, m_day, 1);
        m_light.sunDiscDirection = Vector3.Lerp(s_rising, day.sunDiscDirection, share);
        dawn.Get<MeshRenderer>()!.OwnMaterial!.Colour = Colour.White.WithAlpha(1 - share);
        dawn.SetActive(m_day < 1);
        m_light.sunDiscColour = Colour.Lerp(s_sun, day.sunDiscColour, share);
        m_light.skyMiddle = Colour.Lerp(s_glow, day.skyMiddle, share);
        m_light.skyHorizon = Colour.Lerp(s_fire, day.skyHorizon, share);
        m_light.sunDiscSize = MathUtils.Lerp(LargeSun, day.sunDiscSize, share);
        camera.light = m_day < 1 ? m_light : null;
    }

    // Hides the sleeper who got up, as the player's own rider takes his place from now on.
    void OnPlayerSpawned(Player player) => Hero?.rider.Object.SetActive(false);

    protected override void OnDestroyed()
    {
        Mission.PlayerSpawned -= OnPlayerSpawned;
        if (m_light is not null && MainCamera.Instance?.Camera is { } camera && camera.light == m_light) camera.light = null;
    }
}
