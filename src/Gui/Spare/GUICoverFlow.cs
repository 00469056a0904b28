/*
 * Swaps pages made by a callback, with slides, scaling and optional fades. Init must supply the
 * callback and Count the number of pages before Show can bring anything up. Show sends the old
 * page out through HideInstance, then creates the new one and tweens it in; the old page destroys
 * itself when its slide ends, so both exist for a while.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>Shows one page of several: the old one slides out to one side while the new one comes from the other. Pages are made when needed.</summary>
public sealed class GUICoverFlow : Component
{
    public delegate SceneObject? CreateInstanceFunc(int index, SceneObject parent);

    // Parts of the canvas's width and height.
    public Vector2 initialOffset = new(0, 1), showOffset, prevOffset = new(-1, 0), nextOffset = new(1, 0);
    public float showDuration = 0.5f, hideDuration = 0.5f;
    public float hideScale = 0.75f;
    public bool animatePanelAlpha = true;
    public TransitionSoundType soundType = TransitionSoundType.Normal;

    CreateInstanceFunc? m_createInstanceFunc;
    int m_index = -1;
    SceneObject? m_instance;

    public int Count { get; set; }

    public int Index => m_index;

    public bool HasInstance => m_instance.OrNull() is not null;

    public void Init(CreateInstanceFunc createInstanceFunc) => m_createInstanceFunc = createInstanceFunc;

    /// <summary>
    /// Offsets are shares of the canvas, so (1, 0) lies one full width to the right.
    /// </summary>
    public static Vector3 GetOffsetPos(Vector2 offset) => new(offset * GUIUtils.UISize, 0);

    public void Show(bool forceRecreate) => Show(m_index, forceRecreate);

    public void Show(int index, bool forceRecreate)
    {
        // Out of range indexes are clamped: with 3 pages, 7 becomes 2, and the starting -1 becomes
        // 0.
        var page = Math.Clamp(index, 0, Math.Max(0, Count - 1));
        Vector2 exit = initialOffset, entrance = initialOffset;
        if (HasInstance && m_index >= 0)
        {
            // Going from page 1 to 2, the old page leaves to the left and the new one enters from
            // the right; going back mirrors this. A forced rebuild of the same page counts as
            // forward.
            if (page == m_index && !forceRecreate) return;
            (exit, entrance) = page >= m_index ? (prevOffset, nextOffset) : (nextOffset, prevOffset);
        }
        HideInstance(exit);
        // The old page is already leaving here, so with no pages or no instance the view ends up
        // empty and m_index keeps its value.
        if (Count <= 0 || m_createInstanceFunc?.Invoke(page, Object) is not { } instance) return;

        m_index = page;
        m_instance = instance;
        instance.LocalPosition = GetOffsetPos(entrance);
        instance.LocalScale = new Vector3(hideScale);
        Move(instance, GetOffsetPos(showOffset), 1, showDuration);
        if (animatePanelAlpha && instance.Get<Panel>() is { } panel)
        {
            panel.alpha = 0;
            Fade(panel, 1, showDuration);
        }
        SoundManager.Instance?.PlaySound(SoundManager.Instance.GetTransitionShowSound(soundType), SoundGroup.UI);
    }

    public void Hide() => HideInstance(initialOffset);

    void HideInstance(Vector2 offset)
    {
        if (m_instance.OrNull() is not { } instance) return;
        // Forgotten before the slide ends, so HasInstance is false at once and a second Hide does
        // nothing.
        m_instance = null;
        Tween.StopAll(instance);
        Move(instance, GetOffsetPos(offset), hideScale, hideDuration).Then(() => instance.Destroy());
        if (animatePanelAlpha && instance.Get<Panel>() is { } panel)
        {
            // The fade belongs to the panel, not the page object, so it needs a stop of its own.
            Tween.StopAll(panel);
            Fade(panel, 0, hideDuration);
        }
        SoundManager.Instance?.PlaySound(SoundManager.Instance.GetTransitionHideSound(soundType), SoundGroup.UI);
    }

    static Tween Move(SceneObject page, Vector3 position, float scale, float seconds)
    {
        Tween.Scale(page, new Vector3(scale), seconds).Ease(EaseKind.QuintOut);
        return Tween.LocalPosition(page, position, seconds).Ease(EaseKind.QuintOut);
    }

    static void Fade(Panel panel, float alpha, float seconds) =>
        Tween.Value(panel, panel.alpha, alpha, seconds, value => panel.alpha = value).Ease(EaseKind.QuintOut);
}
