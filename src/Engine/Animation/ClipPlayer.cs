namespace Vornhale.Engine;

/// <summary>
/// Plays named clips on the nodes of its object. Clips play once or in a loop, and can blend in from the last pose. A single moment can be shown, too.
/// </summary>
public sealed class ClipPlayer : Component
{
    public List<Clip> clips = [];
    public string? playOnEnable;

    /// <summary>Keeps going while the game is paused, for menus and lessons.</summary>
    public bool realTime;

    Rig? m_rig;
    Clip? m_clip;
    float m_time, m_blendTime, m_blendLeft;
    bool m_isPlaying;

    public bool IsPlaying => m_isPlaying;

    /// <summary>Speed of playing; backwards when below 0.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>0 to 1 through the clip.</summary>
    public float NormalisedTime
    {
        get => m_clip is { Length: > 0 } ? m_time / m_clip.Length : 0;
        set => m_time = value * (m_clip?.Length ?? 0);
    }

    public Clip? Find(string name)
    {
        for (var i = 0; i < clips.Count; i++)
            if (clips[i].Name == name) return clips[i];
        return null;
    }

    /// <summary>Plays a clip from its start (from its end when played backwards). Without a name: the first clip. An unknown name changes nothing.</summary>
    public void Play(string? name = null, float blend = 0)
    {
        var clip = name is not null ? Find(name) : clips.Count > 0 ? clips[0] : null;
        if (clip is null) return;
        BindAll();
        if (blend > 0) m_rig!.StartBlend();
        m_blendTime = m_blendLeft = blend;
        m_clip = clip;
        m_time = Speed < 0 ? clip.Length : 0;
        m_isPlaying = true;
    }

    /// <summary>Stops the clip. The figure keeps its pose.</summary>
    public void Stop() => m_isPlaying = false;

    /// <summary>Shows one moment of the clip without playing it.</summary>
    public void Sample(string name, float time)
    {
        if (Find(name) is not { } clip) return;
        BindAll();
        m_clip = clip;
        m_time = time;
        m_blendLeft = 0;
        Pose();
    }

    protected override void OnEnabled()
    {
        Animation.s_players.Add(this);
        if (playOnEnable is not null) Play(playOnEnable);
    }

    protected override void OnDisabled()
    {
        Animation.s_players.Remove(this);
        m_isPlaying = false;
    }

    // Binds all clips at once, before the first pose: after that, the nodes are no longer at rest.
    internal void BindAll()
    {
        m_rig ??= new Rig(Object);
        for (var i = 0; i < clips.Count; i++) m_rig.Bind(clips[i]);
    }

    internal void Step()
    {
        if (!m_isPlaying || m_clip is not { } clip) return;
        var delta = realTime ? Engine.Time.RealDelta : Engine.Time.Delta;
        var before = m_time;
        m_time += delta * Speed;
        m_blendLeft = Math.Max(0, m_blendLeft - delta);
        var hasEnded = !clip.Loops && (Speed >= 0 ? m_time >= clip.Length : m_time <= 0);
        if (hasEnded) m_isPlaying = false;
        if (hasEnded || clip.Loops) m_time = clip.Wrap(m_time);
        Pose();

        // Last, since a handler may start the next clip.
        Animation.Tell(Object, clip, before, m_time, Speed);
    }

    void Pose()
    {
        var rig = m_rig!;
        var time = m_clip!.Wrap(m_time);
        rig.BeginPose();
        rig.Add(m_clip, time, 1);
        rig.EndPose(m_blendTime > 0 && m_blendLeft > 0 ? 1 - m_blendLeft / m_blendTime : 1);
        rig.Show();
        rig.WriteFields(m_clip, time);
    }
}
