/*
 * Displays the balances of coins, tokens and stars, animates what is paid or gained, and opens the
 * shop on clicks. The rain and increase methods expect the saved balance to have changed before
 * they are called. During a rain the label shows the saved balance plus a rest that OnUpdate
 * counts down to 0, so the paid sum seems to drain away. Without a rain, OnUpdate rewrites a coin
 * or token label when the saved balance differs from the number shown. Hiding drops a running
 * rain, and showing starts with fresh labels and the gain animations at rest.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>The purse: coins, tokens and stars.</summary>
public sealed class GUIPiece_HubCoinCount : GUIPiece
{
    public GUIButton? button, tokenButton;
    public Label? coinCountLabel, tokenCountLabel;
    public Label? addedCoinsLabel, addedTokensLabel;
    public Vector2 addedCoinsLabelOffset = new(40, 0), addedTokensLabelOffset = new(40, 0);
    public SceneObject? addedCoinsMoveOffsetPivot, addedTokensMoveOffsetPivot;
    /// <summary>
    /// Where the pivot ends its drift, starting from zero, after the show duration.
    /// </summary>
    public Vector2 addedCoinsMoveOffset = new(0, 50), addedTokensMoveOffset = new(0, 50);
    public SceneObject? addedCoinsPunchPivot, addedTokensPunchPivot;
    public float addedCoinsPunchDuration = 0.35f, addedTokensPunchDuration = 0.35f;
    public float addedCoinsPunchScale = 1.2f, addedTokensPunchScale = 1.2f;
    public float addedCoinsShowDuration = 2, addedTokensShowDuration = 2;
    public float addedCoinsFadeOutDuration = 0.5f, addedTokensFadeOutDuration = 0.5f;

    /// <summary>What the shop should open on after a click on the coins, the tokens or the stars.</summary>
    public Item? defaultCoinPack, defaultTokenPack, defaultStarPack;
    public ParticleSystem? coinRainParticles, tokenRainParticles;

    /// <summary>Seconds that a coin takes to fly from the purse to the item.</summary>
    public float coinRainTravelTime = 0.4f;
    public Sound? outOfCoinsSound, outOfTokensSound;
    public SceneObject? outOfCoinsPunchPivot, outOfTokensPunchPivot;
    public float outOfCoinsPunchDuration = 0.35f, outOfTokensPunchDuration = 0.35f;
    public float outOfCoinsPunchScale = 1.2f, outOfTokensPunchScale = 1.2f;
    public Widget? effectWidget, tokenEffectWidget;
    public FXEmissionController? coinCountIncreaseEffect, tokenCountIncreaseEffect;
    public Sound? coinCountIncreaseSound, tokenCountIncreaseSound;
    public GUIButton? starCountButton;
    public Label? starCountLabel;

    /// <summary>
    /// Numbers last written to the labels, including the rest of a rain.
    /// </summary>
    int m_coinCount, m_tokenCount;
    float m_coinRainStartTime, m_coinRainDuration, m_tokenRainStartTime, m_tokenRainDuration;
    /// <summary>
    /// The start count is the full sum of a rain; the current count is what has yet to leave, and 0
    /// means that no rain is running.
    /// </summary>
    int m_coinRainStartCount, m_coinRainCurrentCount, m_tokenRainStartCount, m_tokenRainCurrentCount;

    protected override void OnCreated()
    {
        base.OnCreated();
        GUIUtils.Listen(button, OnButtonClicked);
        GUIUtils.Listen(tokenButton, OnTokenButtonClicked);
        GUIUtils.Listen(starCountButton, OnStarButtonClicked);
    }

    // ---- what is in the purse ----

    public void UpdateCoinCount()
    {
        // Example: 300 of 1000 coins were paid. The save holds 700 and the rest is 300, so the
        // label starts at 1000 and falls to 700.
        m_coinCount = SaveGameManager.Coins + m_coinRainCurrentCount;
        if (coinCountLabel is not null) coinCountLabel.text = m_coinCount.ToString("N0", Localisation.NumberFormat);
    }

    public void UpdateTokenCount()
    {
        m_tokenCount = SaveGameManager.Tokens + m_tokenRainCurrentCount;
        if (tokenCountLabel is not null) tokenCountLabel.text = m_tokenCount.ToString("N0", Localisation.NumberFormat);
    }

    /// <summary>
    /// Without a ChallengeManager the label shows 0. OnUpdate does not watch the stars, so a change
    /// while the purse is visible needs a call to this method.
    /// </summary>
    public void UpdateStarCount()
    {
        if (starCountLabel is not null) starCountLabel.text = (ChallengeManager.Instance?.TotalCurrentStars ?? 0).ToString(Localisation.NumberFormat);
    }

    protected override void OnShowing()
    {
        base.OnShowing();
        UpdateCoinCount();
        UpdateTokenCount();
        UpdateStarCount();
        ResetGain(addedCoinsLabel, addedCoinsMoveOffsetPivot, addedCoinsPunchPivot);
        ResetGain(addedTokensLabel, addedTokensMoveOffsetPivot, addedTokensPunchPivot);
        Rain(coinRainParticles, false);
        Rain(tokenRainParticles, false);
    }

    protected override void OnHiding()
    {
        base.OnHiding();
        // Otherwise the next showing would add an unfinished rain to the saved balance.
        m_coinRainCurrentCount = m_tokenRainCurrentCount = 0;
        Rain(coinRainParticles, false);
        Rain(tokenRainParticles, false);
        Rest(outOfCoinsPunchPivot);
        Rest(outOfTokensPunchPivot);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // The rest is recomputed before the label is written, so the last step of a rain shows
        // exactly the saved balance.
        if (m_coinRainCurrentCount >= 1)
        {
            m_coinRainCurrentCount = Left(m_coinRainStartTime, m_coinRainDuration, m_coinRainStartCount);
            if (m_coinRainCurrentCount == 0) Rain(coinRainParticles, false);
            UpdateCoinCount();
        }
        else if (m_coinCount != SaveGameManager.Coins)
        {
            // Comparing with the number shown avoids formatting text in every frame.
            UpdateCoinCount();
        }
        if (m_tokenRainCurrentCount >= 1)
        {
            m_tokenRainCurrentCount = Left(m_tokenRainStartTime, m_tokenRainDuration, m_tokenRainStartCount);
            if (m_tokenRainCurrentCount == 0) Rain(tokenRainParticles, false);
            UpdateTokenCount();
        }
        else if (m_tokenCount != SaveGameManager.Tokens)
        {
            UpdateTokenCount();
        }
    }

    /// <summary>
    /// Falls evenly with Time.RealNow and stops at 0. With start 10, duration 2 and count 300, time
    /// 10.5 gives 0.75 * 300 = 225, and from time 12 on it gives 0. The duration is a divisor and
    /// must be above 0.
    /// </summary>
    static int Left(float start, float duration, int count) => Math.Max(0, (int)MathF.Round((1 - (Time.RealNow - start) / duration) * count));

    // ---- what leaves the purse ----

    /// <summary>Lets coins rain from the purse, for a sum that has been paid already.</summary>
    public void RainCoins(int count, float duration)
    {
        (m_coinRainStartCount, m_coinRainCurrentCount, m_coinRainStartTime, m_coinRainDuration) = (count, count, Time.RealNow, duration);
        // Writes the label at once, so it does not show the reduced balance before the next
        // OnUpdate.
        UpdateCoinCount();
        Rain(coinRainParticles, true);
    }

    public void RainTokens(int count, float duration)
    {
        (m_tokenRainStartCount, m_tokenRainCurrentCount, m_tokenRainStartTime, m_tokenRainDuration) = (count, count, Time.RealNow, duration);
        UpdateTokenCount();
        Rain(tokenRainParticles, true);
    }

    static void Rain(ParticleSystem? particles, bool isOn)
    {
        if (particles is not null) particles.Emission = isOn;
    }

    public void ShowOutOfCoins()
    {
        SoundManager.Instance?.PlaySound(outOfCoinsSound, SoundGroup.UI);
        Punch(outOfCoinsPunchPivot, outOfCoinsPunchScale, outOfCoinsPunchDuration);
    }

    public void ShowOutOfTokens()
    {
        SoundManager.Instance?.PlaySound(outOfTokensSound, SoundGroup.UI);
        Punch(outOfTokensPunchPivot, outOfTokensPunchScale, outOfTokensPunchDuration);
    }

    static void Rest(SceneObject? pivot)
    {
        if (pivot is null) return;
        // A tween still running would overwrite the scale set below.
        Tween.StopAll(pivot);
        pivot.LocalScale = Vector3.One;
    }

    static void Punch(SceneObject? pivot, float scale, float seconds)
    {
        // Back to scale 1 first, so that quick repeats do not build on a half-finished punch.
        Rest(pivot);
        if (pivot is not null) Tween.Scale(pivot, new Vector3(scale), seconds).Ease(EaseKind.Punch);
    }

    // ---- what comes into the purse ----

    /// <summary>Shows that coins were added; they are in the purse already.</summary>
    public void ShowCoinIncrease(int addedAmount)
    {
        GUIUtils.Instantiate(coinCountIncreaseEffect, effectWidget, pooled: true);
        SoundManager.Instance?.PlaySound(coinCountIncreaseSound, SoundGroup.UI);
        // With nothing added, the effect and the sound still play, but no "+0" appears.
        if (addedAmount == 0) return;
        // Must precede ShowGain, which places the "+N" by the printed width of the balance.
        UpdateCoinCount();
        ShowGain(addedAmount, coinCountLabel, addedCoinsLabel, addedCoinsLabelOffset, addedCoinsMoveOffsetPivot, addedCoinsMoveOffset, addedCoinsShowDuration,
            addedCoinsFadeOutDuration);
        Punch(addedCoinsPunchPivot, addedCoinsPunchScale, addedCoinsPunchDuration);
    }

    public void ShowTokenIncrease(int addedAmount)
    {
        GUIUtils.Instantiate(tokenCountIncreaseEffect, tokenEffectWidget, pooled: true);
        SoundManager.Instance?.PlaySound(tokenCountIncreaseSound, SoundGroup.UI);
        if (addedAmount == 0) return;
        UpdateTokenCount();
        ShowGain(addedAmount, tokenCountLabel, addedTokensLabel, addedTokensLabelOffset, addedTokensMoveOffsetPivot, addedTokensMoveOffset,
            addedTokensShowDuration, addedTokensFadeOutDuration);
        Punch(addedTokensPunchPivot, addedTokensPunchScale, addedTokensPunchDuration);
    }

    /// <summary>
    /// Needed because a purse hidden in mid-animation could otherwise reappear with an old "+N".
    /// </summary>
    static void ResetGain(Label? gain, SceneObject? way, SceneObject? punch)
    {
        gain?.Object.SetActive(false);
        if (gain is not null) Tween.StopAll(gain);
        if (way is not null) Tween.StopAll(way);
        Rest(punch);
    }

    /// <summary>Shows "+N" near the balance. It drifts away, then fades.</summary>
    static void ShowGain(int amount, Label? balance, Label? gain, Vector2 offset, SceneObject? way, Vector2 drift, float showSeconds, float fadeSeconds)
    {
        if (gain is null || way is null || balance is null) return;
        // The chain below runs first on the pivot and then on the label, so an earlier one may be
        // active on either.
        Tween.StopAll(gain);
        Tween.StopAll(way);
        gain.text = "+" + amount.ToString("N0", Localisation.NumberFormat);
        gain.Alpha = 1;
        way.LocalPosition = Vector3.Zero;
        var end = balance.Object.LocalPosition;
        // Starts right of the printed number: a balance at X 100, 80 wide, with offset 40 puts it
        // at X 220.
        gain.Object.LocalPosition = new Vector3(end.X + balance.PrintedSize.X + offset.X, end.Y + offset.Y, 0);
        gain.Object.SetActive(true);
        // With the default times it drifts for 2 seconds, fades for 0.5 and is then switched off.
        Tween.LocalPosition(way, new Vector3(drift, 0), showSeconds).Ease(EaseKind.Linear).UseAfterFrame()
            .Then(Tween.Alpha(gain, 0, fadeSeconds).Ease(EaseKind.QuintOut).UseAfterFrame())
            .Then(() => gain.Object.SetActive(false));
    }

    // ---- ways into the shop ----

    void OnButtonClicked(GUIButton clicked)
    {
        if (GUIScreen.Get<GUIScreen_HubShop>() is not { } shop) return;
        shop.SetPruductTabs(true);
        shop.SelectItem(defaultCoinPack);
        OrvikDataAnalytics.TrackCustomEvent("Hub_Coin_Jump");
        shop.Open();
    }

    void OnTokenButtonClicked(GUIButton clicked)
    {
        if (GUIScreen.Get<GUIScreen_HubShop>() is not { } shop) return;
        shop.SetPruductTabs(true);
        // Without a mission, or with an empty challenge list, the shop opens without a token pack
        // being chosen here.
        if (Mission.Instance?.GenerateChallengeList().Count > 0) shop.SelectItem(defaultTokenPack);
        OrvikDataAnalytics.TrackCustomEvent("Hub_Token_Jump");
        shop.Open();
    }

    void OnStarButtonClicked(GUIButton clicked)
    {
        if (GUIScreen.Get<GUIScreen_HubShop>() is not { } shop) return;
        shop.SetPruductTabs(true);
        shop.SelectItem(defaultStarPack);
        shop.Open();
    }
}
