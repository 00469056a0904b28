using System.Numerics;

namespace Vornhale.Gui;

// The view through the viewfinder, and the tools that change it.
public sealed partial class GUIScreen_GamePhoto
{
    public enum Tool { None = 0, Rotate = 1, Pan = 2, Eye = 3, Zoom = 4 }

    const float LeastZoom = 0.1f;

    /// <summary>UsualRadius is that of a skier: anyone larger is photographed from further away. FurthestDepth limits how far the camera moves back.</summary>
    const float UsualRadius = 2, FurthestDepth = -110;

    /// <summary>A notch of the mouse wheel brings the rider nearer by this factor, or tilts the camera by this many degrees.</summary>
    const float WheelZoom = 1.12f, WheelTilt = 3;

    public EaseKind initialCameraEaseType = EaseKind.QuintOut;
    public float initialCameraEaseDuration = 0.5f;

    public GUITouchInteraction? touchInteraction;
    public string touchSettingsRotate = "rotate", touchSettingsPan = "pan";

    /// <summary>Angles of the random views, in degrees.</summary>
    public FloatRange automaticOrbitPitchRange = new(-5, 10), automaticOrbitYawRange = new(-30, 5);
    public float minPan = 1;
    public FloatRange automaticPanXRange = new(-0.75f, 0.75f), automaticPanYRange = new(-0.75f, 0.75f);
    public float defaultZ = -20;
    public FloatRange automaticZoomRange = new(0.4f, 2);

    /// <summary>How far the camera can go round the rider to either side, in degrees.</summary>
    public FloatRange yawLimit = new(-180, 180);

    /// <summary>
    /// Pairs of a yaw and the lowest pitch allowed there: from further below, the snow would hide the rider. Sorted by yaw; between two pairs, the pitch
    /// changes evenly.
    /// </summary>
    public Vector2[] lowestPitches = [];

    public GUIButton? rotateButton, panButton, eyeButton, zoomButton;
    public Sprite? cameraToolSprite;
    public GUITransition? cameraToolTransition;
    public Sound?[] quietCameraSounds = [], loudCameraSounds = [];

    /// <summary>The smallest change in 1/60 s at which the camera can be heard.</summary>
    public float panNoiseThreshold = 0.03f, rotateNoiseThreshold = 1, zoomNoiseThreshold = 0.01f;

    readonly CameraTarget m_target = new();
    Tool m_tool = Tool.Rotate;
    Vector2 m_orbit, m_pan;

    /// <summary>The middle of the rider, his mount and his team, relative to the point that the game follows, and how large they are together.</summary>
    Vector2 m_middle;
    float m_size = 1;
    bool m_isLookFixed, m_isPanHeard, m_isRotateHeard, m_isZoomHeard;
    float m_nextQuietNoise, m_nextLoudNoise, m_previousZoom = 1;

    GUIButton?[] ToolButtons => [rotateButton, panButton, eyeButton, zoomButton];

    static float Side => Mission.Instance is { MirrorMode: true } ? -1 : 1;

    static float Pick(FloatRange range) => MathUtils.Lerp(range.min, range.max, Random.Shared.NextSingle());

    void SetUpTools()
    {
        foreach (var button in ToolButtons) GUIUtils.Listen(button, OnToolButton, (_, _, _) => cameraToolTransition is { IsShowing: true });
        UiInput.SchemeChanged += OnSchemeChanged;
    }

    protected override void OnDestroyed()
    {
        UiInput.SchemeChanged -= OnSchemeChanged;
        base.OnDestroyed();
    }

    void SetTouchable(bool isTouchable) => touchInteraction?.Object.SetActive(isTouchable);

    void BeginView()
    {
        if (MainCamera.Instance is { } camera)
        {
            camera.EnableModelLookAt = true;
            camera.ClearModelLookAtFixed();
        }
        m_isLookFixed = false;
        SetTouchable(!IsAutomaticPhoto);
        m_isPanHeard = m_isRotateHeard = m_isZoomHeard = !IsAutomaticPhoto;
        m_nextQuietNoise = m_nextLoudNoise = Time.RealNow;
        touchInteraction?.Reset();
        Measure();
        ChooseView();
        if (!IsAutomaticPhoto) ChooseFirstTool();
    }

    void EndView()
    {
        if (MainCamera.Instance is { } camera)
        {
            camera.ClearModelLookAtFixed();
            camera.EnableModelLookAt = false;
        }
        cameraToolTransition?.Hide();
        HideCrop(0);
        ResetView();
    }

    /// <summary>Goes back to the usual view, which shows the rider's face. The pause screen uses it, too.</summary>
    public void ResetView()
    {
        m_tool = Tool.Rotate;
        m_orbit = m_pan = Vector2.Zero;
        Measure();
        if (touchInteraction is null) return;
        touchInteraction.Reset();
        touchInteraction.ApplyDragSettings(touchSettingsRotate);
        if (touchInteraction.DragX is { } yaw) yaw.Reset(Side * yaw.defaultValue);
    }

    /// <summary>Picks a random view: for a photo that the game takes itself, or for the player to begin with.</summary>
    void ChooseView()
    {
        m_orbit = new Vector2(Pick(automaticOrbitYawRange) * Side, Pick(automaticOrbitPitchRange));
        m_pan = new Vector2(Pick(automaticPanXRange) * Side, Pick(automaticPanYRange));
        if (touchInteraction is null) return;
        touchInteraction.zoom.Reset(Pick(automaticZoomRange));
        m_previousZoom = touchInteraction.zoom;
        Take(touchSettingsPan, m_pan);
        Take(touchSettingsRotate, m_orbit);
    }

    /// <summary>Chooses whether dragging turns or shifts the view, and lets it go on from where it was left.</summary>
    void Take(string settings, Vector2 drag)
    {
        touchInteraction?.ApplyDragSettings(settings);
        touchInteraction?.ResetDrag(drag.X, drag.Y);
    }

    // ---- framing ----

    void Measure()
    {
        (m_middle, m_size) = (Vector2.Zero, 1);
        if (Player.Instance is not { } player) return;
        var parts = new List<MeshRenderer>();
        player.Object.GetAllBelow(parts);
        float front = player.Object.Position.X, back = front;
        foreach (var follower in player.Followers)
        {
            var place = follower.Object.Position.X;
            (back, front) = (MathF.Min(back, place), MathF.Max(front, place));
            parts.AddRange(follower.Object.GetAllBelow<MeshRenderer>());
        }
        float low = float.MaxValue, high = float.MinValue;
        foreach (var part in parts)
        {
            // Leaves out his shadow, which may lie far below him.
            if (part.mesh is not { } mesh || part.SharedMaterial is { IsTransparent: true }) continue;
            var bounds = mesh.bounds;
            for (var i = 0; i < 8; i++)
            {
                var corner = new Vector3((i & 1) == 0 ? bounds.Min.X : bounds.Max.X, (i & 2) == 0 ? bounds.Min.Y : bounds.Max.Y, (i & 4) == 0 ? bounds.Min.Z
                    : bounds.Max.Z);
                var height = Vector3.Transform(corner, part.Object.WorldMatrix).Y;
                (low, high) = (MathF.Min(low, height), MathF.Max(high, height));
            }
        }
        if (high <= low) return;
        m_middle = new Vector2((front + back) / 2, (low + high) / 2) - new Vector2(player.LookAtPos.X, player.LookAtPos.Y);
        m_size = MathF.Max(1, MathF.Max((high - low) / 2, (front - back) / 2 + UsualRadius) / UsualRadius);
    }

    public override bool UpdateCameraTarget(float deltaTime, float elapsedTime, CameraTarget initialTarget, CameraTarget currentTarget)
    {
        if (IsAutomaticPhoto || Player.Instance is not { } player) return false;
        Frame(player, ViewCentre);
        currentTarget.Copy(initialTarget);
        currentTarget.EaseTo(m_target, initialCameraEaseType, elapsedTime, initialCameraEaseDuration);
        return true;
    }

    /// <summary>The view for a photo that the game takes by itself: a different one each time.</summary>
    public CameraTarget GetAutomaticCameraTarget()
    {
        ChooseView();
        m_tool = Tool.None;
        if (Player.Instance is { } player) Frame(player, new Vector2(0.5f));
        return m_target;
    }

    void Frame(Player player, Vector2 centre)
    {
        var camera = MainCamera.Instance;
        var zoom = MathF.Max(LeastZoom, touchInteraction is { } touch ? touch.zoom : 1f);
        var depth = MathF.Max(FurthestDepth, defaultZ / zoom * m_size - player.cameraSettings.photoZoomOffset);
        var fieldOfView = (camera?.Camera?.fieldOfView ?? 0) * MathF.PI / 180;
        var panLimit = MathF.Max(minPan, MathF.Max(0, depth * MathF.Tan(fieldOfView) * -0.5f) - player.cameraSettings.visualRadius * m_size);
        var sixtieths = Time.RealDelta * 60;
        if (touchInteraction is { DragX: { } x, DragY: { } y })
        {
            var drag = new Vector2(x, y);
            if (m_tool == Tool.Pan) m_isPanHeard |= Follow(ref m_pan, drag, panNoiseThreshold * sixtieths);
            else if (m_tool == Tool.Rotate) m_isRotateHeard |= Follow(ref m_orbit, drag, rotateNoiseThreshold * sixtieths);
            if (m_tool == Tool.Rotate) KeepToCourse(x, y);
        }
        m_isZoomHeard |= MathF.Abs(zoom - m_previousZoom) > zoomNoiseThreshold * sixtieths;
        m_previousZoom = zoom;

        var rotation = new Vector3(m_orbit.Y, m_orbit.X, touchInteraction is { } hands ? hands.rotate : 0f);
        var offset = new Vector3(-panLimit * m_pan.X, -panLimit * m_pan.Y, depth);
        if (camera is { FlipHorizontal: true }) (rotation.Y, rotation.Z, offset.X) = (-rotation.Y, -rotation.Z, -offset.X);
        (m_target.pos, m_target.centre, m_target.rotation) = (player.LookAtPos + new Vector3(m_middle, 0), centre, rotation);
        m_target.offset = Vector3.Transform(offset, Rotations.FromEuler(rotation));
    }

    static bool Follow(ref Vector2 value, Vector2 drag, float threshold)
    {
        var isHeard = Vector2.DistanceSquared(value, drag) > threshold * threshold;
        value = drag;
        return isHeard;
    }

    /// <summary>Keeps the camera in front of the course. How far it may go round the rider to each side depends on the direction of the run.</summary>
    void KeepToCourse(MomentumScalar yaw, MomentumScalar pitch)
    {
        yaw.limit = Side < 0 ? new FloatRange(-yawLimit.max, -yawLimit.min) : yawLimit;
        pitch.limit.min = LowestPitch(yaw * Side);
    }

    float LowestPitch(float yaw)
    {
        if (lowestPitches.Length == 0) return -90;
        for (var i = 1; i < lowestPitches.Length; i++)
        {
            var (before, after) = (lowestPitches[i - 1], lowestPitches[i]);
            if (yaw <= after.X) return MathUtils.Lerp(before.Y, after.Y, MathUtils.Clamp01((yaw - before.X) / (after.X - before.X)));
        }
        return lowestPitches[^1].Y;
    }

    // ---- tools ----

    void OnSchemeChanged(ControlScheme scheme)
    {
        if (IsOpen && !IsAutomaticPhoto && CurrentState == State.WaitingForUser) ChooseFirstTool();
    }

    /// <summary>
    /// Chooses the first tool. With mouse or fingers, dragging turns the camera at once; with keys or a game pad, the player chooses a tool first.
    /// </summary>
    void ChooseFirstTool()
    {
        var isPad = UiInput.Scheme == ControlScheme.Controller;
        if (cameraToolTransition is { IsShowing: true }) HideToolPanel();
        foreach (var button in ToolButtons)
        {
            if (button is null) continue;
            button.toggleMode = isPad ? GUIButton.ToggleMode.Toggle : GUIButton.ToggleMode.StickyToggle;
            button.IsSelected = !isPad && button == rotateButton;
        }
        m_tool = isPad ? Tool.None : Tool.Rotate;
        if (!isPad) Take(touchSettingsRotate, m_orbit);
        zoomButton?.Object.SetActive(isPad);
        eyeButton?.Object.SetActive(!isPad);
        cancelButton?.Object.SetActive(!isPad);
    }

    void OnToolButton(GUIButton clicked)
    {
        // Ignores the tools once the shutter has been pressed: the photo waits until all controls have left the screen, and a tool could bring them back.
        if (CurrentState != State.WaitingForUser) return;
        foreach (var button in ToolButtons)
            if (button is not null && button != clicked) button.IsSelected = false;
        m_tool = !clicked.IsSelected ? Tool.None : clicked == rotateButton ? Tool.Rotate : clicked == panButton ? Tool.Pan : clicked == zoomButton ? Tool.Zoom
            : Tool.Eye;
        if (m_tool == Tool.Rotate) Take(touchSettingsRotate, m_orbit);
        else if (m_tool == Tool.Pan) Take(touchSettingsPan, m_pan);
        if (m_tool == Tool.None)
        {
            if (cameraToolTransition is { IsShowing: true }) HideToolPanel();
            return;
        }
        if (UiInput.Scheme != ControlScheme.Controller) return;
        HideControls();
        cameraToolTransition?.Show();
        if (cameraToolSprite is not null && clicked.contentTintWidgets is [Sprite icon, ..]) cameraToolSprite.spriteName = icon.spriteName;
    }

    void HideToolPanel()
    {
        cameraToolTransition?.Hide();
        ShowControls();
        foreach (var button in ToolButtons)
        {
            if (button is not null) button.IsSelected = false;
        }
        m_tool = Tool.None;

        // Once the view is right, the next step is the photo.
        if (takePhotoButton is not null) UiInput.Selected = takePhotoButton.Object;
    }

    void UseTool()
    {
        if (touchInteraction is null) return;
        TurnWheel(touchInteraction);
        if (cameraToolTransition is { IsShowing: true } hand)
        {
            if (hand.IsShown && (Controls.Confirm.WasPressed || Controls.Jump.WasPressed))
            {
                HideToolPanel();
                return;
            }
            var direction = GUICustomInput.Direction;
            if (m_tool is Tool.Rotate or Tool.Pan && touchInteraction.CurrentDragSettings is { } drag)
            {
                Push(drag.dragX, direction.X, drag.dragSensitivityX * 2);
                Push(drag.dragY, direction.Y, drag.dragSensitivityY * 2);
            }
            else if (m_tool == Tool.Zoom)
            {
                Push(touchInteraction.zoom, direction.Y, touchInteraction.zoomSensitivity * 0.5f);
            }
        }
        else if (m_tool == Tool.Eye && touchInteraction.IsHeld)
        {
            m_isLookFixed = true;
            LookAtFinger();
        }
    }

    static void Push(MomentumScalar value, float direction, float speed)
    {
        value.Drag(direction * speed * Time.RealDelta);
        value.SetIsPressed(direction != 0);
        value.Update();
    }

    static void TurnWheel(GUITouchInteraction touch)
    {
        if (Input.Wheel == 0) return;
        if (Input.IsHeld(Key.LeftShift) || Input.IsHeld(Key.RightShift))
            touch.rotate.SetTarget(touch.rotate.limit.Clamp(touch.rotate + Input.Wheel * WheelTilt));
        else touch.zoom.SetTarget(touch.zoom.limit.Clamp(touch.zoom * MathF.Pow(WheelZoom, Input.Wheel)));
    }

    void LookAtFinger()
    {
        if (touchInteraction is not null && MainCamera.Instance is { } camera)
            camera.SetModelLookAtFixed(camera.ProjectScreenLookAtPos(touchInteraction.LastTouchCenter));
    }

    // ---- what the camera sounds like ----

    void PlayCameraNoises()
    {
        if (m_isPanHeard || m_isRotateHeard) Hum(quietCameraSounds, ref m_nextQuietNoise);
        if (m_isZoomHeard) Hum(loudCameraSounds, ref m_nextLoudNoise);
        m_isPanHeard = m_isRotateHeard = m_isZoomHeard = false;
    }

    static void Hum(Sound?[] sounds, ref float nextTime)
    {
        if (Time.RealNow < nextTime) return;
        var clip = sounds.Length == 0 ? null : sounds[Random.Shared.Next(sounds.Length)]?.AnyClip;
        SoundManager.Instance?.PlaySound(clip, SoundGroup.UI);
        nextTime = Time.RealNow + (clip is { IsReady: true } ? clip.Length : 0.1f);
    }
}
