using System.Numerics;

namespace Vornhale.Game;

/// <summary>A view for the main camera to take. Screens fill in the values and blend them.</summary>
public sealed class CameraTarget
{
    /// <summary>The point that is framed.</summary>
    public Vector3 pos;

    /// <summary>Where the camera is, relative to that point.</summary>
    public Vector3 offset;

    /// <summary>Where the view axis meets the screen: (0, 0) is the lower left corner, (1, 1) the upper right one.</summary>
    public Vector2 centre = new(0.5f, 0.5f);

    /// <summary>Degrees, blended as plain numbers.</summary>
    public Vector3 rotation;
    public float zoom = 1;
    public float fovScale = 1;

    public void Copy(CameraTarget other) => LerpTo(other, 1);

    public void LerpTo(CameraTarget other, float t)
    {
        t = Math.Clamp(t, 0, 1);
        pos = t == 1 ? other.pos : Vector3.Lerp(pos, other.pos, t);
        Blend(other.offset, other.centre, other.rotation, other.zoom, other.fovScale, t);
    }

    public void EaseTo(CameraTarget other, EaseKind easeType, float elapsedTime, float totalTime) =>
        LerpTo(other, MathUtils.Ease(0, 1, easeType, elapsedTime, totalTime));

    public void ApplySettings(CameraTargetSettings settings) => LerpToSettings(settings, 1);

    public void LerpToSettings(CameraTargetSettings settings, float t) =>
        Blend(settings.offset, settings.centre, settings.rotation, settings.zoom, settings.fovScale, Math.Clamp(t, 0, 1));

    public void EaseToSettings(CameraTargetSettings settings, EaseKind easeType, float elapsedTime, float totalTime) =>
        LerpToSettings(settings, MathUtils.Ease(0, 1, easeType, elapsedTime, totalTime));

    /// <summary>Glides from another view to a view of the start of the course, where the cabin is.</summary>
    public void GlideToStart(CameraTarget from, CameraTargetSettings settings, EaseKind easeType, float elapsedTime, float totalTime)
    {
        Copy(from);
        pos = Mission.Instance?.StartPos ?? Vector3.Zero;
        EaseToSettings(settings, easeType, elapsedTime, MathF.Max(0.1f, totalTime));
    }

    void Blend(Vector3 toOffset, Vector2 toCentre, Vector3 toRotation, float toZoom, float toFovScale, float t)
    {
        if (t == 1)
        {
            (offset, centre, rotation, zoom, fovScale) = (toOffset, toCentre, toRotation, toZoom, toFovScale);
            return;
        }
        offset = Vector3.Lerp(offset, toOffset, t);
        centre = Vector2.Lerp(centre, toCentre, t);
        rotation = Vector3.Lerp(rotation, toRotation, t);
        zoom += (toZoom - zoom) * t;
        fovScale += (toFovScale - fovScale) * t;
    }
}

/// <summary>A preset that targets are blended towards.</summary>
public sealed class CameraTargetSettings
{
    public Vector3 offset = new(0, 0, -50);
    public Vector2 centre = new(0.5f, 0.5f);
    public Vector3 rotation;
    public float zoom = 1;
    public float fovScale = 1;

    public void Copy(CameraTargetSettings other) => (offset, centre, rotation, zoom, fovScale) =
        (other.offset, other.centre, other.rotation, other.zoom, other.fovScale);

    public void LerpTo(CameraTargetSettings other, float t)
    {
        t = Math.Clamp(t, 0, 1);
        offset = Vector3.Lerp(offset, other.offset, t);
        centre = Vector2.Lerp(centre, other.centre, t);
        rotation = Vector3.Lerp(rotation, other.rotation, t);
        zoom += (other.zoom - zoom) * t;
        fovScale += (other.fovScale - fovScale) * t;
    }
}
