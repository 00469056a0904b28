/*
 * Shows one player's standing in a match. Setup ties the element to a player and chooses between
 * pips and a bar, then UpdateStatus takes in each later report. It stores the points and place
 * that ShowChallengePlacement uses after a dare, and sets m_targetBarFill, towards which OnFrame
 * moves the bar. Results, lamps and the win effect react only to a change, so UpdateStatus can be
 * called as often as needed.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>One player in the strip along the top of the screen: their face, their points, and how the last dare went.</summary>
public sealed partial class GUIElement_GameNetPlayerPoints : GUIElement_Base
{
    /// <summary>If it takes this many points or more to win a match, each player's points are shown as a bar, not one by one.</summary>
    const int TooManyPips = 11;
    /// <summary>
    /// Each frame covers only a share of the gap, so the bar would creep towards its target; within
    /// this distance it jumps there.
    /// </summary>
    const float BarTolerance = 0.01f;

    static readonly Colour s_gone = new(0.3f, 0.3f, 0.3f);

    public Label? nameLabel;
    public GUILabelTheme? localNameLabelTheme, remoteNameLabelTheme, disconnectedNameLabelTheme;
    public Sprite? costumeSprite;
    public Sprite? tickSprite, crossSprite;
    public float resultPunchScale = 1.5f, resultPunchDuration = 0.5f;
    public GUIElementList? pointList;
    public SceneObject? progressBarRoot;
    public Sprite? progressBarFill;
    public float progressBarLerpSpeed = 6;
    public GUIButton? button;

    /// <summary>Created under <see cref="winEffectParent"/> when the player wins.</summary>
    public SceneObject? winEffect;
    public Widget? winEffectParent, winWidget;
    public float winWidgetShowDuration = 0.5f;
    public SceneObject? pingWarningRoot;

    /// <summary>
    /// The starting points, added points and place are those of the latest UpdateStatus; the
    /// starting points leave out what the dare has just brought.
    /// </summary>
    int m_playerUID, m_maxPoints, m_startingPoints, m_addedPoints, m_challengePlacement;
    float m_targetBarFill;
    /// <summary>
    /// m_hasPlayedWinEffect keeps later updates from repeating the win effect, and also doubles the
    /// speed of the bar.
    /// </summary>
    bool m_isPowerupTarget, m_hasPlayedWinEffect;
    GUISpeechBubble? m_speechBubble;
    SceneObject? m_winEffectInstance;

    public int PlayerUID => m_playerUID;

    public string PlayerName => nameLabel?.text ?? "";

    public bool IsLocalPlayer => m_playerUID == NetManager.LocalPlayerUID;

    /// <summary>Position of the player's face in world space.</summary>
    public Vector3 TargetPlayerPosition => costumeSprite?.Object.Position ?? Object.Position;

    protected override void OnCreated()
    {
        m_speechBubble = Object.GetBelow<GUISpeechBubble>(includeInactive: true);
        pingWarningRoot?.SetActive(false);
    }

    protected override void OnEnabled()
    {
        tickSprite?.Object.SetActive(false);
        crossSprite?.Object.SetActive(false);
        powerupReceivedSprite?.Object.SetActive(false);
        // The indicator's object stays active; only its alpha and scale hide it.
        powerupTargetIndicator?.Object.SetActive(true);
        IsPowerupTarget = false;
        m_speechBubble?.HideSpeech(false);
    }

    protected override void OnDisabled()
    {
        Tween.StopAllOf(powerupReceivedSprite);
        Tween.StopAllOf(powerupTargetIndicator);
        Tween.StopAllOf(winWidget);
        m_winEffectInstance.OrNull()?.Destroy();
        m_winEffectInstance = null;
    }

    public void Say(BlackboardMessage message) => m_speechBubble?.ShowSpeech(message.dataString, message.extraDataString);

    // ---- what the match says about the player ----

    public void Setup(ClientBlackboard clientBlackboard, BlackboardPlayer player)
    {
        // Comes first, because IsLocalPlayer, which chooses how the name is written and themed,
        // compares this id.
        m_playerUID = player.uid;
        winWidget?.Object.SetActive(false);
        (m_winEffectInstance, m_hasPlayedWinEffect) = (null, false);
        MatchNames.Write(nameLabel, player.displayName, IsLocalPlayer);
        if (costumeSprite is not null) costumeSprite.spriteName = player.GetAvatarIconName();
        // Sets the field and not the property, so that the indicator vanishes at once on the next
        // line instead of being animated away.
        m_isPowerupTarget = false;
        if (powerupTargetIndicator is not null) (powerupTargetIndicator.Object.LocalScale, powerupTargetIndicator.Alpha) = (Vector3.Zero, 0);
        // Outside a multiplayer mission the maximum is 0, which hides both pips and bar.
        BuildPoints(Mission.Instance is Mission_Multiplayer match ? match.maxPoints : 0);
        UpdateStatus(clientBlackboard, player);
    }

    void BuildPoints(int maxPoints)
    {
        // The same match keeps its pips and bar. A maximum of 0 is let through, since m_maxPoints
        // also starts at 0 and the first call still has to hide both displays.
        if (maxPoints > 0 && maxPoints == m_maxPoints) return;
        m_maxPoints = maxPoints;
        // A maximum of 1 to 10 gives pips, 11 or more gives the bar.
        var hasPips = maxPoints is > 0 and < TooManyPips;
        pointList?.Object.SetActive(hasPips);
        progressBarRoot?.SetActive(maxPoints >= TooManyPips);
        if (progressBarFill is not null) progressBarFill.fillAmount = 0;
        if (!hasPips || pointList is null || pointList.ElementCount == maxPoints) return;
        pointList.ClearElements();
        for (var i = 0; i < maxPoints; i++) pointList.AddElement<GUIElement_CommonToggleSprite>()?.SetToggled(false, false);
        pointList.UpdateElementPositions();
    }

    public void UpdateStatus(ClientBlackboard clientBlackboard, BlackboardPlayer player)
    {
        ShowResult(tickSprite, player.challengeStatus == BlackboardPlayer.ChallengeStatus.Successful);
        ShowResult(crossSprite, player.challengeStatus == BlackboardPlayer.ChallengeStatus.Failed);

        // Includes points that are just being added, so that the lamps that stand for them go on flashing whatever else changes.
        var points = player.gamePoints + (IsShowingAddedPoints ? player.challengePoints : 0);
        // With no list the comparison is false and the loop ends at once. A lamp already flashing
        // towards the wanted state is left to finish, because SetToggled ignores a request that
        // changes nothing.
        for (var i = 0; i < pointList?.ElementCount; i++) pointList.GetElementAt<GUIElement_CommonToggleSprite>(i)?.SetToggled(i < points, false);
        // The cast keeps the fraction: 3 points of 12 give 0.25. Points still being added are left
        // out, so the bar moves only when they are part of gamePoints.
        m_targetBarFill = m_maxPoints > 0 ? player.gamePoints / (float)m_maxPoints : 0;
        (m_startingPoints, m_addedPoints, m_challengePlacement) = (player.gamePoints, player.challengePoints, player.challengePlacement);

        // The face turns grey for any disconnected player, but the local player's name keeps its
        // own theme even then.
        if (costumeSprite is not null) costumeSprite.colour = player.IsConnected ? Colour.White : s_gone;
        if (nameLabel is not null)
            (IsLocalPlayer ? localNameLabelTheme : player.IsConnected ? remoteNameLabelTheme : disconnectedNameLabelTheme)?.ApplyToLabel(nameLabel);
        if (player.isWinner && !m_hasPlayedWinEffect)
        {
            PlayWinEffect();
            // Fills the bar for the winner, in place of the share worked out above.
            m_targetBarFill = 1;
        }
        UpdatePingState(player);
    }

    public void UpdatePingState(BlackboardPlayer player) => pingWarningRoot?.SetActive(player.pingState != BlackboardPlayer.PingState.Low);

    void ShowResult(Sprite? sign, bool isShown)
    {
        // Acts only on a change, so repeated updates with the same result do not start the punch
        // again.
        if (sign is null || sign.Object.ActiveSelf == isShown) return;
        sign.Object.SetActive(isShown);
        Tween.StopAll(sign.Object);
        // A punch stopped halfway leaves an odd scale, and the next one has to start from 1.
        sign.Object.LocalScale = Vector3.One;
        if (isShown) Tween.Scale(sign.Object, new Vector3(resultPunchScale), resultPunchDuration).Ease(EaseKind.Punch);
    }

    void PlayWinEffect()
    {
        m_hasPlayedWinEffect = true;
        if (winWidget is not null)
        {
            Tween.StopAll(winWidget);
            winWidget.Object.SetActive(true);
            winWidget.Alpha = 0;
            Tween.Alpha(winWidget, 1, winWidgetShowDuration);
        }
        // Clears away an earlier effect before its reference is overwritten.
        m_winEffectInstance.OrNull()?.Destroy();
        m_winEffectInstance = GUIUtils.Instantiate(winEffect, winEffectParent);
    }

    protected override void OnFrame()
    {
        // The exact comparison works because the last step below copies the target itself into
        // fillAmount.
        if (progressBarRoot is not { IsActive: true } || progressBarFill is not { } bar || bar.fillAmount == m_targetBarFill) return;
        // At speed 6 and 1/60 second a frame, the bar covers 0.1 of the gap, or 0.2 once the win
        // effect has played. The limit of 1 keeps a long frame from overshooting.
        var share = Math.Min(1, (m_hasPlayedWinEffect ? 2 : 1) * Time.RealDelta * progressBarLerpSpeed);
        bar.fillAmount += (m_targetBarFill - bar.fillAmount) * share;
        if (MathF.Abs(m_targetBarFill - bar.fillAmount) < BarTolerance) bar.fillAmount = m_targetBarFill;
    }
}
