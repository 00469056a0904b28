using System.Numerics;

namespace Vornhale.Game;

/// <summary>Camera values that an animation clip changes. A screen blends them into its own target, to play a prepared camera movement.</summary>
public sealed class CameraTransitionHelper : Component
{
    public Vector3 offset = new(0, 0, -50);

    /// <summary>Has no effect: the middle of the view stays where the screen has put it.</summary>
    public Vector2 centre = new(0.5f, 0.5f);

    public Vector3 rotation;
    public float fovScale = 1;

    ClipPlayer? m_player;

    public bool IsPlaying => m_player is { IsPlaying: true, NormalisedTime: <= 1 };

    public float AnimationRatio => m_player is { IsPlaying: true } ? m_player.NormalisedTime : 1;

    protected override void OnCreated() => m_player = Object.Get<ClipPlayer>();

    public void Play(Clip clip, float speed)
    {
        if (m_player is null) return;
        m_player.Stop();
        if (!m_player.clips.Contains(clip)) m_player.clips.Add(clip);
        m_player.Speed = speed;
        m_player.Play(clip.Name);
        m_player.Sample(clip.Name, 0);
    }

    public void Stop() => m_player?.Stop();
}

public static class CameraUtils
{
    /// <summary>Whether a point is in the main camera's view, edges included; depth does not count.</summary>
    public static bool IsPointVisible(Vector3 worldPoint)
    {
        if (Camera.Main.OrNull() is not { } camera) return false;
        var p = camera.WorldToViewport(worldPoint);
        return p.X is >= 0 and <= 1 && p.Y is >= 0 and <= 1;
    }
}
