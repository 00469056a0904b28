using System.Collections;
using System.Numerics;

namespace Vornhale.Gui;

// What comes out of the parcel, and what is said about it.
public sealed partial class GUIPiece_Gift
{
    public GUITransition? rewardModelTransition, rewardDetailsTransition;
    public SceneObject? rewardModelNode, rewardShadowScaleNode;

    /// <summary>The model is drawn in front of this widget.</summary>
    public Widget? rewardModelWidget;

    /// <summary>The bow of the parcel, which looks like two ears. Coins, tokens and boosters still wear it when they come out of the parcel.</summary>
    public SceneObject? rewardEars;

    /// <summary>Shown for a reward without a model.</summary>
    public GUIModel? lastResortModel;

    /// <summary>The largest that a model may be, in canvas units.</summary>
    public Vector2 rewardModelSize = new(760, 720);
    public ModelMesh.ModelEvent rewardModelUnlockedEvent = new() { name = "thaw" };
    public Label? unlockedLabel;

    public SceneObject? rewardCoinsObject, rewardTokensObject, rewardBoosterObject, rewardMountObject, rewardMaxComboObject, rewardKeyObject, rewardItemObject;
    public Label? rewardCoinCountLabel, rewardTokenCountLabel, rewardBoosterNameLabel, rewardBoosterCountLabel, rewardMountTitleLabel, rewardMaxComboLabel,
        rewardKeyTitleLabel, rewardItemNameLabel;
    public Sprite? rewardBoosterSprite;
    public SceneObject? rewardItemSelectObject, rewardItemSelectedObject;
    public GUIButton? rewardItemSelectButton;
    public ParticleSystem? dressingPuff;
    public Sound? dressingSound;

    /// <summary>Small pictures that hop from the gift to its number, and the note that each of them plays.</summary>
    public Sprite[] hoppers = [];
    public Sound?[] countSounds = [];

    const float LongestLoading = 3, HopTime = 0.34f, HopInterval = 0.05f, EarsAt = 0.8f;

    GUIModel? m_rewardModel;
    Routine? m_counting;
    int? m_counterDepth;

    static GUIPiece_GameCoinCount? Counter => Get<GUIPiece_GameCoinCount>();

    IReadOnlyList<Bundle> BundlesOf(Reward reward) => reward.Model is null ? [] : reward.Bundles;

    // ---- the model ----

    /// <summary>Makes a copy of the reward's model. Its parts load while the parcel is still knocking.</summary>
    void LoadModel(Reward reward)
    {
        if (reward.Model is null) Log.Warning($"{reward.GetType().Name} \"{reward.Name}\" has no model; a sock stands in for it.");
        BundleManager.AddReference(BundlesOf(reward), this);
        if ((reward.Model ?? lastResortModel) is not { } template || rewardModelNode is not { } node) return;
        var copy = template.Object.Copy(node);
        TransformUtils.SetLayerRecursively(copy, Object.Layer);
        (copy.LocalPosition, copy.LocalScale) = (Vector3.Zero, Vector3.One);
        GUIUtils.SetRenderQueue(copy, rewardModelWidget, isInFront: true);
        m_rewardModel = copy.Get<GUIModel>()!;
        m_rewardModel.SetEffectsEnabled(false);
        m_rewardModel.SetLookAtEnabled(false);
        m_rewardModel.SendEvents([rewardModelUnlockedEvent]);
        var size = m_rewardModel.localBounds.Size;
        node.LocalScale = new Vector3(MathF.Min(rewardModelSize.X / MathF.Max(0.1f, size.X), rewardModelSize.Y / MathF.Max(0.1f, size.Y)));
        if (rewardEars is not null) rewardEars.LocalPosition = new Vector3(0, size.Y * EarsAt * node.LocalScale.Y, 0);
        rewardEars?.SetActive(reward is Reward_Coins or Reward_Tokens or Reward_Booster
            or NoviceAwardData.NoviceReward { item: Item_CoinPack or Item_TokenPack or Item_Booster });
        if (rewardShadowScaleNode is { } shadow) shadow.LocalScale = new Vector3(size.X / 2, size.Y / 2, size.Z / 2);
    }

    void ShowModel()
    {
        rewardModelTransition?.SnapShow();
        PutCounterInFront(true);
        if (MainCamera.Instance is { } camera)
        {
            camera.EnableModelLookAt = true;
            if (Canvas.Camera.OrNull() is { } eye) camera.SetModelLookAtFixed(eye.Object.Position);
        }
        if (m_rewardModel.OrNull() is not { } model) return;
        TransformUtils.SetLayerRecursively(model.Object, Object.Layer);
        model.SetEffectsEnabled(true);
        model.SetLookAtEnabled(true);
        model.SetInteger("idle", 2);
    }

    /// <summary>Draws the purse, which counts what comes out of the parcel, in front of the dark background, or puts it back.</summary>
    void PutCounterInFront(bool isInFront)
    {
        if (Counter?.Object.Get<Panel>() is not { } panel || Object.Get<Panel>() is not { } own) return;
        m_counterDepth ??= panel.depth;
        panel.depth = isInFront ? own.depth + 5 : m_counterDepth.Value;
    }

    /// <summary>Removes the reward's model, and gives other figures back the clothes that they share with it.</summary>
    void UnloadModel()
    {
        rewardModelTransition?.SnapHide();
        PutCounterInFront(false);
        m_rewardModel.OrNull()?.Object.Destroy();
        m_rewardModel = null;
        if (m_reward is { } reward) BundleManager.RemoveReference(BundlesOf(reward), this);
        if (MainCamera.Instance is not { } camera) return;
        camera.ClearModelLookAtFixed();
        camera.EnableModelLookAt = false;
    }

    // ---- the words ----

    void ShowDetails(Reward reward)
    {
        foreach (var part in new[] { rewardCoinsObject, rewardTokensObject, rewardBoosterObject, rewardMountObject, rewardMaxComboObject, rewardKeyObject,
            rewardItemObject }) part?.SetActive(false);
        switch (reward)
        {
            case NoviceAwardData.NoviceReward { item: null }: break;
            case NoviceAwardData.NoviceReward { item: Item_CoinPack } award: ShowCoins(award.num); break;
            case NoviceAwardData.NoviceReward { item: Item_TokenPack } award: ShowTokens(award.num); break;
            case NoviceAwardData.NoviceReward { item: Item_Booster booster } award: ShowBooster(booster, award.num); break;
            case NoviceAwardData.NoviceReward award: ShowItem(award.item); break;
            case Reward_Coins coins: ShowCoins(coins.coins); break;
            case Reward_Tokens tokens: ShowTokens(tokens.tokens); break;
            case Reward_Booster { boosterItem: { } booster } boosters: ShowBooster(booster, boosters.boosterCount); break;
            case MissionStartingMount mount:
                rewardMountObject?.SetActive(true);
                GUIUtils.SetTerm(rewardMountTitleLabel, mount.selectTitle);
                break;
            case Reward_MaxCombo combo:
                // Shows the combo that this gift allows, multiplied on hard slopes. The player's own may already be higher: rank rewards count at once, even
                // while their parcels are still wrapped.
                var most = StuntManager.Instance?.OnThisDifficulty(combo.maxCombo) ?? combo.maxCombo;
                GUIUtils.SetTerm(rewardMaxComboLabel, "REWARD_MAX_COMBO", most);
                if (rewardMaxComboObject?.GetBelow<GUIMaxCombo>(includeInactive: true) is { } gauge) gauge.combo = most;
                rewardMaxComboObject?.SetActive(true);
                break;
            case Reward_Key key:
                rewardKeyObject?.SetActive(true);
                if (rewardKeyTitleLabel is not null) rewardKeyTitleLabel.text = key.title;
                break;
            case Reward_Item { Item: { } item }: ShowItem(item); break;
        }
    }

    void ShowCoins(int count)
    {
        rewardCoinsObject?.SetActive(true);
        m_counting = StartRoutine(CountUp(rewardCoinCountLabel, count, "coin", static left => (left, 0)));
    }

    void ShowTokens(int count)
    {
        rewardTokensObject?.SetActive(true);
        m_counting = StartRoutine(CountUp(rewardTokenCountLabel, count, "token", static left => (0, left)));
    }

    void ShowBooster(Item_Booster booster, int count)
    {
        rewardBoosterObject?.SetActive(true);
        GUIUtils.SetTerm(rewardBoosterNameLabel, booster.DisplayName);
        GUIUtils.SetSprite(rewardBoosterSprite, booster.IconName);
        if (rewardBoosterCountLabel is not null) rewardBoosterCountLabel.text = $"+{count}";
    }

    void ShowItem(Item item)
    {
        rewardItemObject?.SetActive(true);
        GUIUtils.SetTerm(rewardItemNameLabel, item.DisplayName);
        rewardItemSelectObject?.SetActive(false);
        rewardItemSelectedObject?.SetActive(false);
    }

    Item? RevealedItem => (m_reward as Reward_Item)?.Item ?? (m_reward as NoviceAwardData.NoviceReward)?.item;

    /// <summary>Offers to put the item on. Called only once the button that leads on is there, or players who just keep pressing would put it on.</summary>
    void OfferClothes()
    {
        if (rewardItemObject is not { ActiveSelf: true } || RevealedItem is not { } item || ItemManager.Instance is not { } items
            || items.GetItemSet(item) is not { canEquipItems: true }) return;
        var isWorn = items.IsItemEquipped(item);
        rewardItemSelectObject?.SetActive(!isWorn);
        rewardItemSelectedObject?.SetActive(isWorn);
    }

    void PutOn()
    {
        if (RevealedItem is not { } item) return;
        ItemManager.Instance?.EquipItem(item);
        rewardItemSelectObject?.SetActive(false);
        rewardItemSelectedObject?.SetActive(true);
        dressingPuff?.Play();
        SoundManager.Instance?.PlaySound(dressingSound, SoundGroup.UI);
        UiInput.Selected = continueButton?.Object;
    }

    // ---- the number ----

    /// <summary>Counts the gift up: with each picture that hops over, the number takes one step and a note sounds.</summary>
    IEnumerator CountUp(Label? label, int count, string picture, Func<int, (int Coins, int Tokens)> purse)
    {
        CountOnTheirWay(purse(count));
        if (label is null) yield break;
        label.text = "0";
        var (steps, landed) = (Math.Min(count, hoppers.Length), 0);
        var start = Time.RealNow;
        while (landed < steps)
        {
            for (var i = landed; i < steps; i++)
            {
                var share = (Time.RealNow - start - i * HopInterval) / HopTime;
                if (share < 0) break;
                Hop(hoppers[i], picture, label, share);
                if (share < 1) continue;
                landed = i + 1;
                label.text = (count * landed / steps).ToString("N0", Localisation.NumberFormat);
                CountOnTheirWay(purse(count - count * landed / steps));
                if (countSounds.Length > 0) SoundManager.Instance?.PlaySound(countSounds[Math.Min(i, countSounds.Length - 1)], SoundGroup.UI);
            }
            yield return null;
        }
        label.text = count.ToString("N0", Localisation.NumberFormat);
    }

    void Hop(Sprite hopper, string picture, Label label, float share)
    {
        hopper.Object.SetActive(share < 1);
        if (share >= 1 || rewardModelNode is not { } from) return;
        hopper.spriteName = picture;
        var (start, end) = (from.Position + new Vector3(0, 260, 0), label.Object.Position);
        hopper.Object.Position = Vector3.Lerp(start, end, share) + new Vector3(0, MathF.Sin(share * MathF.PI) * 260, 0);
        hopper.Object.LocalEulerAngles = new Vector3(0, 0, -200 * share);
    }

    /// <summary>
    /// Tells the purse what is still on its way to it: the rest of this gift, and what is in other parcels that were given already. Parcels that were left
    /// wrapped do not count, as their coins arrived long ago, and may have been spent.
    /// </summary>
    void CountOnTheirWay((int Coins, int Tokens) left)
    {
        if (m_gift is { wasLeft: true }) left = default;
        foreach (var gift in m_queuedGifts)
        {
            if (!gift.isGiven || gift.wasLeft) continue;
            var (coins, tokens) = MoneyIn(gift.reward);
            left = (left.Coins + coins, left.Tokens + tokens);
        }
        Counter?.OnTheirWay = left;
    }

    static (int Coins, int Tokens) MoneyIn(Reward? reward) => reward switch
    {
        NoviceAwardData.NoviceReward { item: Item_CoinPack } award => (award.num, 0),
        NoviceAwardData.NoviceReward { item: Item_TokenPack } award => (0, award.num),
        Reward_Coins coins => (coins.coins, 0),
        Reward_Tokens tokens => (0, tokens.tokens),
        _ => default,
    };

    /// <summary>Stops counting, and shows the whole number at once.</summary>
    void StopCounting()
    {
        StopRoutine(m_counting);
        m_counting = null;
        var (coins, tokens) = MoneyIn(m_reward);
        rewardCoinCountLabel?.Write($"{coins:N0}");
        rewardTokenCountLabel?.Write($"{tokens:N0}");
        CountOnTheirWay(default);
        foreach (var hopper in hoppers) hopper.Object.SetActive(false);
    }
}
