using System.Collections;
using System.Numerics;

namespace Vornhale.Gui;

// Buying an item: coins rain into the ice around it until the ice bursts.
public sealed partial class GUIShopItemPedestal
{
    /// <summary>Between these prices, a higher one makes the coins rain longer and the item grow larger.</summary>
    public FloatRange buyCoinRainCountRange = new(200, 10000);
    public FloatRange buyCoinRainDurationRange = new(2, 6);
    public FloatRange buyModelScaleIncreaseRange = new(1.1f, 1.2f);

    /// <summary>How far the item shakes while it is being bought, in degrees.</summary>
    public Vector3Range buyModelShakeRange = new(-3, -3, -3, 3, 3, 3);
    public FloatRange buyIceCubeCutoffRange = new(1, 0.1f);
    public SceneObject? buyEffect;
    public AudioSourceSettings? audioSourceSettings;
    public Sound? coinRainLoop, coinRainCompleteSound;
    public Sound?[] iceHitSounds = [];
    public FloatRange iceHitSoundVolume = new(0.6f, 1), iceHitSoundInterval = new(0.15f, 0.25f);

    const float BurstSwing = 0.7f;

    Routine? m_buying;

    /// <summary>
    /// The price of the last purchase, stored before paying. A suit is cheaper if the player already owns parts of it, but goes back to its full price once it
    /// has been bought.
    /// </summary>
    int m_price;

    /// <summary>The item worn from each set before the last purchase.</summary>
    Item?[] m_wornBefore = [];

    public event Action<Item>? ItemPurchased;

    /// <summary>Raised with the item that has been put on, and the one worn before it.</summary>
    public event Action<Item, Item?>? ItemEquipped;

#pragma warning disable CS0067 // Never raised, though the shop subscribes: the stage itself tells players what they lack.
    public event Action? NeedMoreCoins, NeedRank;

    public event Action<Item, Item_Collection?>? NeedItem;
#pragma warning restore CS0067

    /// <summary>Whether the shop ignores input, as something is being bought.</summary>
    public bool LockUserInput => m_state == State.BuyingItem || m_shouldShowRankUp;

    static int Stars => ChallengeManager.Instance?.TotalCurrentStars ?? 0;

    // ---- paying ----

    void OnBuyClick(GUIButton button)
    {
        // The button can still be pressed while the last purchase is being shown.
        if (m_state != State.ItemVisible || m_currentItem is not { Sale: Item.SaleState.ForSale } item) return;
        if (item is Item_ChallengeStar) OrvikSDKManager.EventWithJson("CLICK_SHOP_Challenges_BUY", "");
        OrvikSDKManager.EventWithSwitchScreenAndType(item.Name, OrvikSDKManager.EventKind.CLICK, "");
        if (!item.IsAffordable)
        {
            GUIPiece_HubGetCoins.ShowFor(item);
            return;
        }
        var goal = (item as Item_ChallengeStar)?.Challenge;
        RememberBefore(item);
        if (!item.Buy()) return;
        TrackPurchase(item);
        if (item is Item_ChallengeStar)
        {
            AnalyticsManager.SendEvent("buy_challenge_star", "item", item.Name, "challenge", goal?.Name);
            m_shouldShowRankUp = true;
            HideCurrentItem();
            OrvikSDKManager.EventWithJson("CLICK_SHOP_Challenges_BUY_SUCCESS", "");
            OrvikDataAnalytics.TrackCustomEvent("BUY_CHALLENGE_STAR");
            return;
        }
        if (item is not Item_Collection) AnalyticsManager.SendEvent("buy_item", "item", item.Name);
        m_buying = StartRoutine(AnimateBuyItem(item, showRain: true));
    }

    void RememberBefore(Item item) =>
        (m_price, m_wornBefore) = (item.Price, [.. (ItemManager.Instance?.itemSets ?? []).Select(static set => set.EquippedItem)]);

    void TrackPurchase(Item item)
    {
        var name = item.Name;
        if (item.IsPaidWithTokens)
        {
            OrvikSDKManager.EventWithJson("COST_TOKEN_ITEM", name);
            OrvikDataAnalytics.TrackItemPurchase(name + "_TOKEN", 1, m_price, OrvikDataAnalytics.CurrencyType.TOKEN);
            OrvikDataAnalytics.TrackItemPurchase("USE_FOR_" + name, 1, m_price, OrvikDataAnalytics.CurrencyType.TOKEN);
            OrvikSDKManager.EventWithSwitchScreenAndType(name, OrvikSDKManager.EventKind.PURCHASE_SUCCESS, "");
        }
        else
        {
            OrvikSDKManager.EventWithJson("COST_COIN_ITEM", name);
            OrvikDataAnalytics.TrackItemPurchase(name, 1, m_price, OrvikDataAnalytics.CurrencyType.COIN);
            OrvikSDKManager.EventWithSwitchScreenAndType(name, OrvikSDKManager.EventKind.PURCHASE_SUCCESS,
                name.Contains("booster", StringComparison.OrdinalIgnoreCase) ? nameof(GUIScreen_HubShop) : "");
        }
        OrvikSDKManager.EventWithSwitchScreenAndType($"{name}_WITH_{Stars}_STARS", OrvikSDKManager.EventKind.NONE, "");
    }

    void OnStarUnlockClick(GUIButton button)
    {
        if (m_state != State.ItemVisible || m_currentItem is not { } item) return;
        RememberBefore(item);
        if (!item.TakeForStars()) return;
        OrvikSDKManager.EventWithSwitchScreenAndType(item.Name, OrvikSDKManager.EventKind.CLICK, "");
        OrvikSDKManager.EventWithJson("STAR_UNLOCK_ITEM", item.Name);
        OrvikSDKManager.EventWithSwitchScreenAndType(item.Name, OrvikSDKManager.EventKind.PURCHASE_SUCCESS, "");
        OrvikSDKManager.EventWithSwitchScreenAndType($"{item.Name}_WITH_{Stars}_STARS", OrvikSDKManager.EventKind.NONE, "");
        m_buying = StartRoutine(AnimateBuyItem(item, showRain: false));
    }

    // ---- the best moment of the evening; all is paid by now ----

    public IEnumerator AnimateBuyItem(Item item, bool showRain)
    {
        SetState(State.BuyingItem);
        SoundManager.Instance?.StopMusic();
        Play(coinRainLoop);
        var ratio = buyCoinRainCountRange.GetNormalisedValue(m_price);
        var duration = buyCoinRainDurationRange.GetValue(ratio);
        var purse = GUIPiece.Get<GUIPiece_HubCoinCount>();
        if (showRain && purse is not null)
        {
            if (item.IsPaidWithTokens) purse.RainTokens(m_price, duration);
            else purse.RainCoins(m_price, duration);
            yield return new WaitForRealtimeSeconds(purse.coinRainTravelTime);
        }

        Ice?.SetFloat("_OverlayAlpha", 1);
        var largest = buyModelScaleIncreaseRange.GetValue(ratio);
        float time = 0, untilHit = 0;
        while (time < duration)
        {
            var share = time / duration;
            if (modelNode is not null)
                (modelNode.LocalEulerAngles, modelNode.LocalScale) = (buyModelShakeRange.GetRandomValue(), new Vector3(1 + (largest - 1) * share));
            Ice?.SetFloat("_OverlayCutoff", buyIceCubeCutoffRange.GetValue(share));
            if (untilHit <= 0)
            {
                if (iceHitSounds.Length > 0 && iceHitSounds[Random.Shared.Next(iceHitSounds.Length)]?.clip is { } hit)
                    m_audio?.PlayOnce(hit, iceHitSoundVolume.GetRandomValue());
                untilHit += iceHitSoundInterval.GetRandomValue();
            }
            yield return null;
            time += Time.RealDelta;
            untilHit -= Time.RealDelta;
        }

        StandStill();

        // Free of the ice, the item swells for a moment.
        if (modelNode is not null) Tween.Scale(modelNode, new Vector3(largest), BurstSwing).Ease(EaseKind.Punch);
        GUIUtils.Instantiate(buyEffect, modelEffectsWidget, pooled: true);
        m_audio?.Stop();
        if (coinRainCompleteSound?.clip is { } chord) m_audio?.PlayOnce(chord);
        Tell(item);
        ShowWhatCame(item, purse);
        SoundManager.Instance?.PlayMusic(GUIScreen.Get<GUIScreen_HubShop>()?.music, false);
        m_buying = null;
        SetState(State.ItemVisible);
        ProcessQueue();
    }

    Material? Ice => iceCubeRenderer?.OwnMaterial;

    void Play(Sound? sound)
    {
        if (m_audio is null) return;
        m_audio.Stop();
        (m_audio.clip, m_audio.volume) = (sound?.clip, 1);
        m_audio.Play();
    }

    void StandStill()
    {
        if (modelNode is not null) (modelNode.LocalEulerAngles, modelNode.LocalScale) = (Vector3.Zero, Vector3.One);
        Ice?.SetFloat("_OverlayAlpha", 0);
    }

    /// <summary>Cuts the scene short if the shop closes in the middle of a purchase. The player keeps the item, and the stage goes back to normal.</summary>
    void EndBuying()
    {
        if (m_buying is null) return;
        StopRoutine(m_buying);
        m_buying = null;
        StandStill();
        m_audio?.Stop();
        SoundManager.Instance?.PlayMusic(GUIScreen.Get<GUIScreen_HubShop>()?.music, false);
    }

    /// <summary>Tells everything that shows the item that it has been bought. The player has owned it since paying.</summary>
    void Tell(Item item)
    {
        var items = ItemManager.Instance;
        if (items?.IsItemEquipped(item) == true) m_currentItemModelInstance?.SendVOEvent2D(VOEvent.Select, false);
        SetupItemDetails();
        ItemPurchased?.Invoke(item);
        UserInteracted?.Invoke();
        for (var i = 0; i < m_wornBefore.Length; i++)
            if (items?.itemSets[i].EquippedItem is { } worn && worn != m_wornBefore[i]) ItemEquipped?.Invoke(worn, m_wornBefore[i]);
    }

    static void ShowWhatCame(Item item, GUIPiece_HubCoinCount? purse)
    {
        if (item is not Item_Product) return;
        if (item.Reward.coin > 0) purse?.ShowCoinIncrease(item.Reward.coin);
        if (item.Reward.token > 0) purse?.ShowTokenIncrease(item.Reward.token);
    }

    // ---- putting on what the player has ----

    void OnSelectClick(GUIButton button)
    {
        if (m_currentItem is not { Unlocked: true } item || ItemManager.Instance is not { } items || LockUserInput) return;
        var previous = items.GetItemSet(item)?.EquippedItem;
        items.EquipItem(item);
        SayYes();
        SetupItemDetails();
        ItemEquipped?.Invoke(item, previous);
        UserInteracted?.Invoke();
    }

    void SayYes()
    {
        foreach (var model in m_currentItemModelInstance?.ModelRenderers ?? [])
        {
            if (model.Mesh?.VO?.voEvents.select is not { sounds.Length: > 0 } voice) continue;
            SoundManager.Instance?.PlayRandomSound(voice.sounds, SoundGroup.UI);
            return;
        }
    }
}
