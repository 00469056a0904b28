namespace Vornhale.Gui;

/// <summary>The dare that counts now.</summary>
public sealed class GUIPiece_GameNetChallenge : GUIPiece
{
    public new enum State { Active = 0, NearTimeout = 1, Success = 2, Fail = 3 }

    public GUITransition? attentionTransition, pauseTransition;
    public float flashDuration = 0.5f;
    public int flashCount = 3;

    public void ShowChallenge(Challenge challenge) => Show();

    public void ShowPauseTransition() => pauseTransition?.Show();

    public void HidePauseTransition() => pauseTransition?.Hide();

    public void ShowAttention() => attentionTransition?.Show();

    public void HideAttention() => attentionTransition?.Hide();

    public void Flash(float speedScale) { }

    public void CancelFlash() { }

    public float CalculateFlashAudioDuration(float speedScale) => flashDuration * flashCount / speedScale;
}
