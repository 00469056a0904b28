namespace Vornhale.Gui;

/// <summary>The world holds its breath while the next dare is read.</summary>
public sealed class GUIScreen_GameNetChallengeIntro : GUIScreen
{
    public float timeTransitionDuration = 0.5f, flashChallengeDelay = 0.2f, flashSpeedScaleMax = 1.6f;
    public List<Sound> beginSounds = [];

    /// <summary>The dares come faster towards the end.</summary>
    public float FlashSpeedScale => 1;

    public float TotalShowDuration => flashChallengeDelay + (GUIPiece.Get<GUIPiece_GameNetChallenge>()?.CalculateFlashAudioDuration(FlashSpeedScale) ?? 0);
}
