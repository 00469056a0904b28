/*
 * Eases or snaps the mirror scales that BuildProjection puts on the lens, chooses the point that
 * models look at, and works out how far the view reaches at a given depth. The flip flags change
 * at once, while the scales follow through tweens. UpdateView calls PublishModelLookAt after the
 * camera has been placed, so listeners get a point that matches the new pose.
 */
using System.Numerics;

namespace Vornhale.Game;

// Mirroring, what models look at, and what the view covers.
public sealed partial class MainCamera
{
    // In very wide windows, the formula for the widest view gives absurd results. With this limit it still covers windows up to 3:1.
    const float WidestAspect = 2.4f;

    public bool FlipHorizontal
    {
        get => m_flipHorizontal;
        set
        {
            if (m_flipHorizontal == value) return;
            m_flipHorizontal = value;
            m_horizontalTween?.Stop();
            // Starts from the present scale, so a flip reversed halfway at 0.2 turns back from 0.2
            // without a jump.
            m_horizontalTween = Tween.Value(this, HPerspScale, value ? -1 : 1, flipTweenDuration, scale => HPerspScale = scale).Ease(flipTweenEaseType);
        }
    }

    public bool FlipVertical
    {
        get => m_flipVertical;
        set
        {
            if (m_flipVertical == value) return;
            m_flipVertical = value;
            m_verticalTween?.Stop();
            m_verticalTween = Tween.Value(this, VPerspScale, value ? -1 : 1, flipTweenDuration, scale => VPerspScale = scale).Ease(flipTweenEaseType);
        }
    }

    public void SnapFlipHorizontal(bool state)
    {
        // A tween left running would overwrite the scale set below.
        m_horizontalTween?.Stop();
        m_horizontalTween = null;
        m_flipHorizontal = state;
        HPerspScale = state ? -1 : 1;
    }

    public bool EnableModelLookAt
    {
        get => m_isModelLookAtEnabled;
        set
        {
            if (m_isModelLookAtEnabled == value) return;
            m_isModelLookAtEnabled = value;
            // Switching on raises nothing here; listeners hear of it with the next published
            // point.
            if (!value) ModelLookAtDisabled?.Invoke();
        }
    }

    public void SetModelLookAtFixed(Vector3 worldPos)
    {
        m_modelLookAtPoint = worldPos;
        m_isModelLookAtFixed = true;
    }

    public void ClearModelLookAtFixed() => m_isModelLookAtFixed = false;

    /// <summary>Makes figures look at this point instead of the camera.</summary>
    internal static void TellLookAt(Vector3 point) => ModelLookAtUpdated?.Invoke(point, false);

    void PublishModelLookAt(bool snap)
    {
        if (!m_isModelLookAtEnabled) return;
        if (!m_isModelLookAtFixed)
        {
            // Only the first guide is asked, even if a later one is steering the camera.
            var usesUiCamera = Screens.Current.CameraGuide(0) is { ShouldLookAtUICamera: true };
            m_modelLookAtPoint = (usesUiCamera ? Canvas.Camera.OrNull()?.Object : null)?.Position ?? Object.Position;
        }
        ModelLookAtUpdated?.Invoke(m_modelLookAtPoint, snap);
    }

    public Vector3 ProjectScreenLookAtPos(Vector2 screenPos)
    {
        if (m_camera is null || Player.Instance is not { } player) return Object.Position;
        // With the default offset of -3, a player 50 away gives a depth of 47, so the point lies
        // in front of the player.
        var depth = Vector3.Distance(Object.Position, player.LookAtPos) + headLookAtOffset;
        return m_camera.ScreenToWorld(new Vector3(screenPos, depth));
    }

    public float GetSmoothedAltitude()
    {
        var position = Object.Position;
        return position.Y - (Terrain.Instance?.GetSmoothedHeight(position.X) ?? 0);
    }

    /// <summary>Half the width of the widest possible view, at this depth.</summary>
    public void GetMaximumWorldWidth(float posZ, out float leftWidth, out float rightWidth)
    {
        var aspect = MathF.Min(m_camera?.Aspect ?? 1, WidestAspect);
        // By default, at depth 0 and an aspect of 2.4 or more, the half angle is 60 degrees and
        // 121 * 1.732 gives about 209.6: left is 209 and right 210. Both are distances, not
        // coordinates.
        var halfWidth = (posZ - minOffsetZ) * MathF.Tan(maxFOV * 0.5f * aspect * MathF.PI / 180);
        leftWidth = MathF.Floor(halfWidth);
        rightWidth = MathF.Ceiling(halfWidth);
    }

    public float GetMaximumWorldHeight(float posZ) => MathF.Ceiling((posZ - minOffsetZ) * MathF.Tan(maxFOV * 0.5f * MathF.PI / 180));

    /// <summary>
    /// Mirroring swaps the viewport's edges, so the left side of the world is then at viewport x 1.
    /// Rounding down here and up on the right keeps the whole view inside the range.
    /// </summary>
    public int GetCameraLeftPosX(float posZ) => (int)MathF.Floor(EdgeX(m_flipHorizontal ? 1 : 0, posZ));

    public int GetCameraRightPosX(float posZ) => (int)MathF.Ceiling(EdgeX(m_flipHorizontal ? 0 : 1, posZ));

    float EdgeX(float viewportX, float posZ) => m_camera?.ViewportToWorld(new Vector3(viewportX, 0, posZ - Object.Position.Z)).X ?? Object.Position.X;
}
