using System.Numerics;

namespace Vornhale.Content;

/// <summary>Somebody behind the hills has a reason to celebrate: now and then a rocket rises there. Its bang takes a moment to arrive.</summary>
sealed class FarRockets : Component
{
    /// <summary>Seconds from one round of rockets to the next. <see cref="Starts"/> says when the rockets of a round rise.</summary>
    public const float Round = 22;

    public static ReadOnlySpan<float> Starts => [2.5f, 12, 14];

    /// <summary>Seconds until a rocket bursts, and the delay with which its sounds are heard.</summary>
    public const float Flight = 1.3f, Delay = 0.9f;

    static readonly Material s_light = new("Rocket", Shading.Plain) { IsTwoSided = true };

    static readonly Colour[] s_colours = [Colour.Hex("#FFD24A"), Colour.Hex("#FF6A8A"), Colour.Hex("#7AF0D0"), Colour.Hex("#FFA04A"), Colour.Hex("#B9A0FF")];

    public ParticleSystem trail = null!, stars = null!;

    Vector3 m_foot, m_top;
    float m_time, m_flight = 1;
    int m_count;

    public static SceneObject Build(SceneObject sky)
    {
        var o = sky.Node("Rockets", Vector3.Zero);
        o.Particles("trail", Vector3.Zero, p =>
        {
            p.worldSpace = true; p.rate = 46; p.maxParticles = 60; p.lifetime = (0.4f, 0.8f);
            p.size = (0.7f, 1.3f); p.scale = (1, 1, 0); p.spread = 180; p.speed = (0, 1.5f);
            (p.startColour, p.endColour) = (Colour.Hex("#FFF0B8"), Colour.Hex("#FF9A4A")); p.realTime = true;
        }, s_light);
        o.Particles("stars", Vector3.Zero, p =>
        {
            p.playOnEnable = false; p.rate = 0; p.burst = 46; p.duration = 0.1f; p.maxParticles = 100;
            p.lifetime = (0.8f, 1.7f); p.size = (1.5f, 3); p.scale = (1, 1, 0);
            p.spread = 180; p.speed = (12, 34); p.drag = 1.9f; p.gravity = 5; p.stretch = 0.04f; p.realTime = true;
        }, s_light);
        var bangs = AssetStore.Load<AudioSourceSettings>("Sounds/settings_rider")!.CreateSource(o);
        (bangs.clip, bangs.loop, bangs.playOnEnable) = (SoundTemplates.Load("cabin_rockets").clip, true, true);
        return o.With<Fireware>(sound => sound.audioSource = bangs)
            .With<FarRockets>(rockets => (rockets.trail, rockets.stars) = (o.Children[0].Get<ParticleSystem>()!, o.Children[1].Get<ParticleSystem>()!));
    }

    protected override void OnEnabled() => (m_time, m_flight, trail.Emission) = (0, 1, false);

    protected override void OnFrame()
    {
        var before = m_time;
        m_time = (m_time + Time.RealDelta) % Round;
        foreach (var start in Starts)
            if (before < start && m_time >= start) Rise();
        if (m_flight == 1) return;
        m_flight = MathF.Min(1, m_flight + Time.RealDelta / Flight);
        trail.Object.LocalPosition = stars.Object.LocalPosition = Vector3.Lerp(m_foot, m_top, 1 - (1 - m_flight) * (1 - m_flight));
        if (m_flight < 1) return;
        trail.Emission = false;
        stars.startColour = s_colours[m_count % s_colours.Length];
        stars.endColour = stars.startColour;
        stars.Play();
    }

    /// <summary>Sends up a rocket above the right half of the roof.</summary>
    void Rise()
    {
        m_count++;
        m_top = new Vector3(52 + 50 * FacetMesh.Hash(m_count, 5), 49 + 6 * FacetMesh.Hash(m_count, 6), 300);
        m_foot = m_top - new Vector3(6 * (FacetMesh.Hash(m_count, 7) - 0.5f), 46, 0);
        (m_flight, trail.Emission) = (0, true);
    }
}
