using System.Numerics;

namespace Vornhale.Gui;

/// <summary>A bubble with a line of chatter that pops up, stays a while and shrinks away.</summary>
public sealed class GUISpeechBubble : Component
{
    const float GrowDuration = 0.4f, ShrinkDuration = 0.2f;

    public SceneObject? speechBubbleRoot;
    public Label? speechLabel;
    public float speechDuration = 2;
    public Sound?[] speechSounds = [];

    protected override void OnEnabled()
    {
        if (speechLabel is not null) speechLabel.text = "";
        HideSpeech(false);
    }

    protected override void OnDisabled() => HideSpeech(false);

    protected override void OnPaused(bool paused) => HideSpeech(false);

    /// <summary>
    /// Shows a line of speech, which replaces the last one. The parameter is inserted into the term. Both may come from another computer: text that is not a
    /// term is shown as it is written, and cut if it is too long.
    /// </summary>
    public void ShowSpeech(string speechTerm, string speechParameter)
    {
        if (speechBubbleRoot.OrNull() is not { } bubble) return;
        bubble.SetActive(true);
        if (speechLabel is not null)
        {
            speechLabel.colourMarks = false;
            speechLabel.text = Localisation.TryGet(speechTerm, out _) ? Terms.Translate(speechTerm, MatchNames.Shown(speechParameter))
                : speechTerm.Cut(ForeignText.LongestLine);
        }
        HideSpeech(false);
        Tween.Scale(bubble, Vector3.One, GrowDuration).Ease(EaseKind.BounceOut);
        Tween.Scale(bubble, Vector3.Zero, ShrinkDuration).Ease(EaseKind.CubicIn).Delay(GrowDuration + speechDuration);
        SoundManager.Instance?.PlayRandomSound(speechSounds, SoundGroup.UI);
    }

    public void HideSpeech(bool animate)
    {
        if (speechBubbleRoot.OrNull() is not { } bubble) return;
        Tween.StopAll(bubble);
        if (animate) Tween.Scale(bubble, Vector3.Zero, ShrinkDuration).Ease(EaseKind.CubicIn);
        else bubble.LocalScale = Vector3.Zero;
    }
}
