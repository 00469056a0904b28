namespace Vornhale.Game;

/// <summary>Slows the world down while the player passes it.</summary>
public sealed class SlowMotionTrigger : Component
{
    /// <summary>Speed of time in the middle.</summary>
    public float slowTimeAmount = 0.1f;

    /// <summary>Up to the first distance, time is at its slowest; beyond the second, it runs as usual.</summary>
    public float innerHalfWidth = 1, outerHalfWidth = 3;
    public float halfHeight = 6;
    public Sound? beginSlowMotionSound;

    string m_timeScaleRequestId = "";
    float m_previousTimeScale = 1;

    protected override void OnCreated() => m_timeScaleRequestId = $"{Object.Name}_{Id}";

    protected override void OnEnabled() => m_previousTimeScale = 1;

    protected override void OnDisabled() => Request(1);

    protected override void OnFrame()
    {
        var scale = TimeScaleFor(Player.Instance);
        if (scale < 1 && m_previousTimeScale >= 1) SoundManager.Instance?.PlaySound(beginSlowMotionSound, SoundGroup.UI);
        Request(scale);
    }

    /// <summary>The speed of time where the player is. Once he has been caught it is the usual one, or the game would stay slow.</summary>
    float TimeScaleFor(Player? player)
    {
        if (player is null or Player_Dead) return 1;
        var way = player.Object.Position - Object.Position;
        var distance = MathF.Abs(way.X);
        if (distance >= outerHalfWidth || MathF.Abs(way.Y) >= halfHeight) return 1;
        return MathUtils.Lerp(slowTimeAmount, 1, MathUtils.Clamp01((distance - innerHalfWidth) / (outerHalfWidth - innerHalfWidth)));
    }

    void Request(float scale)
    {
        if (scale == m_previousTimeScale) return;
        m_previousTimeScale = scale;
        TimeScaleManager.SetTimeScale(m_timeScaleRequestId, scale);
    }
}
