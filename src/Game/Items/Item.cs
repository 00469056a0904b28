using System.Numerics;

namespace Vornhale.Game;

/// <summary>Anything that the player can own. Its object's name is its name everywhere: in the save game, the table of prices and the texts.</summary>
public abstract partial class Item : Component
{
    public enum TargetBuild { Any = 0, Paid = 1, Free = 2 }

    public enum EQuality { None = 0, White = 1, Blue = 2, Purple = 3, Orange = 4 }

    public sealed class Discount
    {
        public int cost;
        public string onlineFlag = "";
    }

    public sealed class Requirements
    {
        /// <summary>The rank from which the shop sells the item.</summary>
        public int rank;
        public Item? item;
        public TargetBuild targetBuild;
    }

    /// <summary>What the player gets for buying the item.</summary>
    public sealed class ItemRewardInfo
    {
        public int coin = -1;
        public int token = -1;
        public List<Item> items = [];
    }

    public bool hiddenAndroid;
    public Item? missionGift;
    public string categoryDisplayName = "", subcategoryDisplayName = "";
    public string iconName = "";

    /// <summary>The model of the item that menus show.</summary>
    public GUIModel? model;

    /// <summary>The item's own row of prices. One in the table of prices takes precedence over it.</summary>
    public ShopValueData? ownValueData;
    public string[] statLines = [], negativeStatLines = [];
    public bool isBuyAble = true;
    public Discount discount = new();
    public Requirements requirements = new();
    public List<Challenge> challenges = [];
    public List<Comment> comments = [];
    public List<string> challengeFlags = [];
    public List<MissionMedal> Orvikmedals = [];
    public List<Bundle> previewBundles = [], bundles = [];
    public string onlineControlParam = "";
    public bool onlineControllShow = true;
    public bool ShouldHidden;
    public SuitManager.SuitType SuitType;
    public bool NAME_PLATFORMED;

    /// <summary>How many of this item are in the parcel or collection whose contents were read last. Nothing uses this number.</summary>
    public int RewardCount;
    public int IdleAnimation = -1;
    public bool TransformNeedFix;
    public Vector3 fixPosition, fixRotation, fixScale;
    public string EventId = "";

    readonly ItemRewardInfo m_rewardInfo = new();
    ShopValueData? m_valueData;

    SaveGameItem Record => SaveGameManager.GetItem(Name);

    string Term(string suffix) => Name.ToUpperInvariant() + suffix + (NAME_PLATFORMED ? "_AND" : "");

    public string DisplayName => Term("_NAME");

    public virtual string Description => Terms.Translate(Term("_DESC"));

    public string FlavourText => Term("_FLAVOUR");

    public string MissionGiftName => Name.ToUpperInvariant() + "_GIFTNAME";

    public string NotificationKey => Name + "_notification";

    public ShopValueData? valueData => m_valueData ??= ShopValueManager.GetDataFromItem(this) ?? ownValueData;

    public void SetValueData() => _ = valueData;

    public virtual int CoinCost => valueData?.CoinCost ?? 0;

    public int TokenCost => valueData?.TokenCost ?? 0;

    public string IconName => iconName;

    public List<Bundle> PreviewBundles => previewBundles;

    public List<Bundle> Bundles => bundles;

    /// <summary>What the server or the almanac changes about the item, or null.</summary>
    public OnlineItemConfig? Config { get; private set; }

    /// <summary>How many the player owns.</summary>
    public int Count => Record.Count;

    public bool Hidden => hiddenAndroid || (onlineControlParam.Length > 0 && onlineControllShow && !OnlineSwitchConfig.GetSwitchByKey(onlineControlParam)
        && !Unlocked);

    public virtual bool IsAvailable => !Hidden && requirements.targetBuild != TargetBuild.Free;

    /// <summary>Whether the player owns the item, or it costs nothing, so that everybody has it.</summary>
    public virtual bool Unlocked => Count > 0 || (isBuyAble && CoinCost < 1 && TokenCost < 1);

    public virtual bool Purchasable => !Unlocked;

    public virtual bool IsCached => true;

    public bool IsNew
    {
        get => Record.HasBeenNew;
        set
        {
            // This is often set to the value that it already has, which must not cause a save.
            var record = Record;
            if (record.HasBeenNew == value && record.HasBeenViewed == !value && record.ChallengesViewedCount == (value ? 0 : challenges.Count)) return;
            record.HasBeenViewed = !value;
            record.HasBeenNew = value;
            record.ChallengesViewedCount = value ? 0 : challenges.Count;
            SaveGameManager.AddExternalModification();
        }
    }

    public bool HasBeenUsed
    {
        get => Record.HasBeenUsed;
        set
        {
            if (Record.HasBeenUsed == value) return;
            Record.HasBeenUsed = value;
            SaveGameManager.AddExternalModification();
        }
    }

    public ItemRewardInfo Reward
    {
        get
        {
            if (m_rewardInfo.items.Count == 0) m_rewardInfo.items = ShopValueManager.GetItemRewardItems(this);
            if (m_rewardInfo.coin < 0) m_rewardInfo.coin = ShopValueManager.GetItemRewardCurrency(this, "coin");
            if (m_rewardInfo.token < 0) m_rewardInfo.token = ShopValueManager.GetItemRewardCurrency(this, "token");
            return m_rewardInfo;
        }
    }

    public virtual int MaxStars
    {
        get
        {
            var stars = 0;
            foreach (var challenge in challenges) stars += challenge.RewardStars;
            return stars;
        }
    }

    public virtual int CurrentStars
    {
        get
        {
            var stars = 0;
            foreach (var challenge in challenges)
                if (challenge.IsFinalised) stars += challenge.RewardStars;
            return stars;
        }
    }

    /// <summary>Stars that were earned, but have not been counted on screen yet.</summary>
    public virtual int PendingStars
    {
        get
        {
            var stars = 0;
            foreach (var challenge in challenges)
                if (challenge.IsComplete && !challenge.IsFinalised) stars += challenge.RewardStars;
            return stars;
        }
    }

    public virtual void GetAllUnfinalisedObjectives(List<IObjective> objectives)
    {
        if (!IsAvailable) return;
        foreach (var challenge in challenges)
            if (challenge.IsComplete && !challenge.IsFinalised) objectives.Add(challenge);
    }

    public virtual bool ShouldBeDiscounted =>
        Config?.discounted ?? (discount.cost >= 1 && discount.onlineFlag.Length > 0 && OnlineManager.Instance?.GetConfigFlag(discount.onlineFlag) == true);

    public virtual void SetConfig(OnlineItemConfig config)
    {
        Config = config;
        OnCurrentCostRefreshed();
    }

    public void RefreshCurrentCost() => OnCurrentCostRefreshed();

    public virtual void OnCurrentCostRefreshed() { }

    /// <summary>
    /// Gives the player what comes with buying the item, but only once for each id, unless the id is empty. Charging for the item is up to the caller.
    /// </summary>
    public virtual void OnPurchase(string transactionId)
    {
        ShopValueManager.AddItemRewards(this, transactionId);
        OrvikDataAnalytics.TrackCustomEvent("BUY_ITEM", new Dictionary<string, int> { [Name] = 1 });
    }

    public virtual void LoadAssets() => BundleManager.AddReference(bundles, this);

    public virtual void UnloadAssets() => BundleManager.RemoveReference(bundles, this);

    /// <summary>Called on the template, each time the item sets load.</summary>
    public virtual void Init() { }

    /// <summary>Called on the live copy of an item: the one that a set makes of its equipped item, or the mission that is being loaded.</summary>
    public virtual void OnInstantiated() { }

    public int GetRandomIdle() => IdleAnimation != -1 ? IdleAnimation : Rng.Range(1, 4);
}
