/*
 * Runs the cover's way in and out with tweens on the container and a routine for the icon's alpha.
 * Showing only sets the start pose; OnUpdate begins the way in once the icon has loaded, so the
 * cover never arrives without its picture. Hiding stops what is still running and starts the way
 * out. The base class decides when the piece is switched off.
 */
using System.Collections;
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>
/// A cover with an icon. It turns while it shrinks into place, and again while it grows and leaves. Behind it, the game changes what it shows.
/// </summary>
public sealed class GUIPiece_ScreenOverlay : GUIPiece
{
    public SceneObject? container;
    public float containerEnterScale = 10, containerEnterRotation = -90, containerEnterDuration = 0.4f;
    public EaseKind containerEnterEaseType = EaseKind.QuintOut;
    /// <summary>
    /// Hide does not count these tweens. The delay plus the duration, 0.7 seconds by default, must
    /// fit within minHideDuration or the longest local transition, or the piece is switched off
    /// halfway.
    /// </summary>
    public float containerExitScale = 10, containerExitRotation = 90, containerExitDelay = 0.2f, containerExitDuration = 0.5f;
    public EaseKind containerExitEaseType = EaseKind.QuintIn, containerExitRotationEaseType = EaseKind.QuintOut;
    public TextureResourceLoader? iconLoader, iconBackgroundLoader;
    public float iconEnterDelay, iconEnterDuration = 0.5f;
    public EaseKind iconEnterEaseType = EaseKind.QuintOut;
    public float iconExitDuration = 0.3f;
    public EaseKind iconExitEaseType = EaseKind.QuintIn;

    /// <summary>
    /// Reset at each showing, so that OnUpdate starts the way in just once per showing.
    /// </summary>
    bool m_hasStartedTransitionIn;
    Routine? m_fade;

    public void SetIcon(string name)
    {
        if (iconLoader is not null) iconLoader.TextureName = name;
        // The background goes by the icon's name with a suffix: "gift" needs a second texture
        // "gift_bg".
        if (iconBackgroundLoader is not null) iconBackgroundLoader.TextureName = name + "_bg";
    }

    protected override void OnShowing()
    {
        base.OnShowing();
        m_hasStartedTransitionIn = false;
        SetIconAlpha(0);
        if (container is null) return;
        // A tween left from the last way out would overwrite the start pose set below.
        Tween.StopAll(container);
        container.LocalRotation = Rotations.AboutZ(containerEnterRotation);
        container.LocalScale = new Vector3(containerEnterScale);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // Without an icon loader there is nothing to wait for, and the way in starts at the first
        // update.
        if (m_hasStartedTransitionIn || iconLoader is { IsLoaded: false }) return;
        m_hasStartedTransitionIn = true;
        if (container is not null)
        {
            Tween.Scale(container, Vector3.One, containerEnterDuration).Ease(containerEnterEaseType);
            Turn(containerEnterRotation, 0, containerEnterDuration, 0, containerEnterEaseType);
        }
        m_fade = StartRoutine(Fade(0, 1, iconEnterDelay, iconEnterDuration, iconEnterEaseType));
    }

    protected override void OnHiding()
    {
        base.OnHiding();
        if (container is not null)
        {
            Tween.StopAll(container);
            Tween.Scale(container, new Vector3(containerExitScale), containerExitDuration).Ease(containerExitEaseType).Delay(containerExitDelay);
            Turn(0, containerExitRotation, containerExitDuration, containerExitDelay, containerExitRotationEaseType);
        }
        // Two fades at once would both write the alpha in each frame.
        StopRoutine(m_fade);
        m_fade = StartRoutine(Fade(1, 0, 0, iconExitDuration, iconExitEaseType));
    }

    // Turns by an angle in degrees, as a tween between two rotations would take the shorter way round.
    void Turn(float from, float to, float seconds, float delay, EaseKind ease)
    {
        // Both callers have checked that the container is not null.
        var turned = container!;
        Tween.Value(turned, from, to, seconds, angle => turned.LocalRotation = Rotations.AboutZ(angle)).Ease(ease).Delay(delay);
    }

    IEnumerator Fade(float from, float to, float delay, float seconds, EaseKind ease)
    {
        if (delay > 0) yield return new WaitSeconds(delay);
        // Counts real time, so the fade goes on while game time is stopped.
        for (var elapsed = 0f; elapsed < seconds; elapsed += Time.RealDelta)
        {
            SetIconAlpha(MathUtils.Ease(from, to, ease, elapsed, seconds));
            yield return null;
        }
        // The loop ends before it reaches the end value, so that is set here. With a duration of
        // 0, this is the only step.
        SetIconAlpha(to);
    }

    void SetIconAlpha(float alpha)
    {
        // Sets the alpha on the material and on the widget, whichever of them exists.
        iconLoader?.Material?.SetFloat("_Alpha", alpha);
        if (iconLoader?.Object.Get<Widget>() is { } icon) icon.Alpha = alpha;
    }
}
