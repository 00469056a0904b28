namespace Vornhale.Gui;

/// <summary>The one goal that counts now, and the time it has left.</summary>
public sealed class GUIPiece_GameChallengeAttack : GUIPiece
{
    public GUIElement_GameChallenge? challengeElement;
    public GUITransition? challengeTransition, attentionTransition, pauseTransition;
    public float attentionShowDuration = 3;
    public Sprite? timerSprite, timerFailSprite;
    public Sprite? failStrikeoutSprite;
    public int failStrikeoutWidth = 1200;
    public float failStrikeoutDuration = 0.25f;
    public Label? scoreLabel;

    public void SetChallenge(Challenge challenge) { }

    public void ShowChallengePoints(int points) { }

    public void UpdateTimer(float ratio) { }

    public void HideChallenge() { }

    public void HideAttention() { }
}
