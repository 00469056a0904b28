namespace Vornhale.Gui;

/// <summary>
/// The samovar before a run: each drink that is paid for gives one of four extras at random. The rules keep the extras in <see cref="RunBonuses"/>, and decide
/// what they do. The run is started from this dialog.
/// </summary>
public sealed class GUIPiece_OrvikVideo : GUIDialog
{
    /// <summary>How one of the four extras is shown.</summary>
    public sealed class Buff
    {
        public SceneObject? cup;
        public Sprite? back, icon;
        public SceneObject? effect;
    }

    const string Coins = "1", Tokens = "2", NothingLeft = "-----,max", SeenKey = "samovar_seen";
    const int None = 5, FirstPrice = 30;

    /// <summary>Seconds after a purchase in which nothing else is sold, as a double click is only meant to pay the price that the player has read.</summary>
    const float RestTime = 0.5f;

    static readonly string[] m_buffList = ["blue", "coin", "score", "max"];
    static readonly int[] s_weights = [45, 30, 15, 10];

    /// <summary>
    /// The prices of the first drink for a run, the second, and so on: a currency and an amount. The last entry means that there is nothing left to buy.
    /// </summary>
    public static readonly string[] expends = [$"{Coins},{FirstPrice}", "1,80", "2,5", "2,10", NothingLeft];

    public GUITransition? m_transition;
    public Buff[] buffs = [];
    public GUIButton? m_GOButton, m_VideoButton, m_AndroidGoinButton, closeButton;
    public Label? m_videoLabel, m_AndroidGoinLabel, m_AndroidCoinDescribe2;
    public Sprite? m_videoButtonSprite, m_videoIcon, m_AndroidGoinSprite, m_AndroidSprite;
    public SceneObject? m_AndroidPriceRow;

    /// <summary>Prefix for the names of the cups' pictures, as other pictures have the same names without it.</summary>
    public string atlasPrefix = "";

    // A random generator of its own, so that drinks do not change the course.
    readonly Random m_chance = new();
    readonly int[] m_randomList = new int[RunBonuses.Count];
    Action? m_start, m_bringBack;
    int m_videoCount = RunBonuses.Count;
    bool m_hasVideo;

    public int OwnedBuffBuyCount { get; private set; }

    /// <summary>Raised when a cup is being filled.</summary>
    public event Action? Served;

    /// <summary>How many extras the next run has.</summary>
    int Granted { get; set; }

    protected override GUIButton? SafeAnswer => m_GOButton;

    /// <summary>Shows the offer. Returns false if there is none; the run can then begin at once.</summary>
    /// <param name="start">Begins the run.</param>
    /// <param name="bringBack">Called if the player does not ride after all, to bring back whatever was hidden for the offer.</param>
    /// <param name="isFromHome">Whether the run starts from the title or the map, instead of right after another run.</param>
    public static bool Offer(Action start, Action? bringBack = null, bool isFromHome = false)
    {
        if (!(OrvikSDKManager.IsOpenLuckyView || (isFromHome && IsDueToday)) || Get<GUIPiece_OrvikVideo>() is not { } counter) return false;

        // Nothing is drunk where no extra would help, as on the ride past the credits.
        if (!RunBonuses.IsUseful(RunBonuses.Kind.Coin)) return false;
        (counter.m_start, counter.m_bringBack) = (start, bringBack);
        counter.Show();
        return true;
    }

    /// <summary>Whether today's offer is still to come. It is only made to players who can pay for the first drink.</summary>
    static bool IsDueToday => OrvikSDKManager.IsOpenLuckyViewOnceADay && SaveGameManager.Coins >= FirstPrice && SaveGameManager.GetProperty(SeenKey) != Today;

    static int Today => DateOnly.FromDateTime(Time.Clock()).DayNumber;

    protected override void OnCreated()
    {
        base.OnCreated();
        GUIUtils.Listen(m_GOButton, GOButtonDelegate);
        GUIUtils.Listen(m_VideoButton, VideoButtonDelegate);
        GUIUtils.Listen(m_AndroidGoinButton, AndroidGoinButtonDelegate);
        GUIUtils.Listen(closeButton, _ => OnBack());
    }

    protected override void OnShowing()
    {
        base.OnShowing();
        SaveGameManager.SetProperty(SeenKey, Today);
        OrvikDataAnalytics.TrackCustomEvent("SHOW_BUFF_COUNT");
        OrvikSDKManager.EventWithSwitchScreenAndType("VIDEO_BUFFER_SHOW", OrvikSDKManager.EventKind.NONE, "");
        m_hasVideo = m_VideoButton is not null && OrvikSDKManager.HasAdVideo();
        GUIUtils.SetTerm(m_videoLabel, m_hasVideo ? "BUFF_VIDEO" : "BUFF_VIDEO_NONE");
        foreach (var part in new Widget?[] { m_videoButtonSprite, m_videoIcon, m_videoLabel })
            if (part is not null) part.colour = m_hasVideo ? OrvikSDKManager.lightColor : OrvikSDKManager.darkColor;
        m_VideoButton?.Object.SetActive(false);
        m_AndroidGoinButton?.Object.SetActive(true);

        // Cups may still be full, if the player paid and then closed the dialog. They count towards the price of the next drink.
        OwnedBuffBuyCount = Granted = 0;
        for (var i = 0; i < RunBonuses.Count; i++)
        {
            var isUseful = RunBonuses.IsUseful((RunBonuses.Kind)i);
            var isFull = isUseful && RunBonuses.Has((RunBonuses.Kind)i);
            m_randomList[i] = isUseful && !isFull ? s_weights[i] : 0;
            if (isFull) OwnedBuffBuyCount = ++Granted;
            if (i < buffs.Length) buffs[i].cup?.SetActive(isUseful);
        }
        ResetVideoValue();
        ShowNextPrice();
        m_transition?.Show();
        m_videoCount = int.TryParse(OrvikSDKManager.GetOnlineParams("LUCKYVIEW_VIDEO_COUNT"), out var count) ? count : RunBonuses.Count;
    }

    // ---- what they do ----

    public static float GetScoreBuffer() => RunBonuses.ScoreFactor;

    public static int GetCoinBuffer() => RunBonuses.MoreCoins;

    public static int CalculateScore(float score) => (int)MathF.Round(score * GetScoreBuffer());

    public void ActiveBuffEffect(int type, bool active)
    {
        if ((uint)type >= RunBonuses.Count) return;
        RunBonuses.Set((RunBonuses.Kind)type, active);
        if (type >= buffs.Length) return;
        var suffix = active ? "_active" : "";
        GUIUtils.SetSprite(buffs[type].icon, atlasPrefix + m_buffList[type] + suffix);
        GUIUtils.SetSprite(buffs[type].back, "icon_back" + suffix);
        buffs[type].effect?.SetActive(active);
    }

    /// <summary>Shows which cups are full. Those that the last run has used are empty by now.</summary>
    public void ResetVideoValue()
    {
        for (var i = 0; i < RunBonuses.Count; i++) ActiveBuffEffect(i, RunBonuses.Has((RunBonuses.Kind)i));
    }

    // ---- buying ----

    void AndroidGoinButtonDelegate(GUIButton button)
    {
        if (m_randomList.Sum() == 0 || !OnAndroidGoinButtonDown(button, expends[OwnedBuffBuyCount])) return;
        OwnedBuffBuyCount++;
        CallbackVedioReward(true);
        ShowNextPrice();
        button.restsUntil = Time.RealNow + RestTime;
        SaveGameManager.Save();
    }

    void ShowNextPrice() => ChangeAndroidGoinShow(m_randomList.Sum() > 0 ? expends[OwnedBuffBuyCount] : NothingLeft);

    /// <summary>Pays for an extra. Returns false if that was not possible.</summary>
    public bool OnAndroidGoinButtonDown(GUIButton button, string entry)
    {
        if (entry.Split(',') is not [Coins or Tokens, var amount] || !int.TryParse(amount, out var price)) return false;
        var isPaidWithCoins = entry.StartsWith(Coins, StringComparison.Ordinal);
        if ((isPaidWithCoins ? SaveGameManager.Coins : SaveGameManager.Tokens) < price)
        {
            Explain(isPaidWithCoins ? GameConst.Tip.COIN_NOT_ENOUGH : GameConst.Tip.TOKEN_NOT_ENOUGH);
            return false;
        }
        OrvikSDKManager.EventWithJson(isPaidWithCoins ? "COST_COIN_ITEM" : "COST_TOKEN_ITEM", "buff");
        if (isPaidWithCoins) OrvikDataAnalytics.TrackItemPurchase("buff", 1, price, OrvikDataAnalytics.CurrencyType.COIN);
        if (isPaidWithCoins) SaveGameManager.RemoveCoins(price);
        else SaveGameManager.RemoveTokens(price);
        return true;
    }

    void Explain(string term)
    {
        m_AndroidPriceRow?.SetActive(false);
        GUIUtils.SetTerm(m_AndroidCoinDescribe2, term);
        m_AndroidCoinDescribe2?.Object.SetActive(true);
        if (m_AndroidSprite is not null) m_AndroidSprite.colour = OrvikSDKManager.darkColor;
    }

    public void ChangeAndroidGoinShow(string entry)
    {
        if (entry.Split(',') is not [var currency, var amount]) return;
        if (m_AndroidGoinLabel is not null) m_AndroidGoinLabel.text = amount;

        // Players who cannot pay can press the button all the same, and are told why they get nothing.
        var isTooDear = int.TryParse(amount, out var price) && (currency == Coins ? SaveGameManager.Coins : SaveGameManager.Tokens) < price;
        if (m_AndroidGoinButton is { } buy) (buy.allowDisabledClicks, buy.IsDisabled) = (true, isTooDear);
        if (currency is not (Coins or Tokens))
        {
            Explain("BUFF_ALL");
            return;
        }
        GUIUtils.SetSprite(m_AndroidGoinSprite, currency == Coins ? "gui_icon_coin" : "gui_icon_token");
        m_AndroidPriceRow?.SetActive(true);
        m_AndroidCoinDescribe2?.Object.SetActive(false);
        if (m_AndroidSprite is not null) m_AndroidSprite.colour = OrvikSDKManager.lightColor;
    }

    // ---- drawing an extra ----

    /// <summary>Hands out the extra that was paid for, or that a video has brought.</summary>
    public void CallbackVedioReward(bool finished)
    {
        if (!finished) return;
        OrvikSDKManager.EventWithJson("VIDEO_BUFFER_TOTAL", "");
        var drawn = GetRandom();
        if (drawn == None)
        {
            Tell("MAP_AD_LOADING");
            return;
        }
        OrvikSDKManager.EventWithJson("VIDEO_BUFFER_SUCCESS", "SUCCESS");
        ActiveBuffEffect(drawn, true);
        Served?.Invoke();
        m_randomList[drawn] = 0;
        Granted++;
        OrvikSDKManager.EventWithJson("CLICK_VIDEO_BUFFER_" + Granted, "");
        if (Granted == m_videoCount) m_hasVideo = false;
        GUIUtils.SetTerm(m_videoLabel, Granted == m_videoCount ? "BUFF_VIDEO_NONE" : "BUFF_VIDEO_AGAIN");
    }

    /// <summary>Draws one of the extras that are left, by weight. Returns 5 if there are none.</summary>
    public int GetRandom()
    {
        var sum = m_randomList.Sum();
        var left = sum > 0 ? m_chance.Next(sum) : 0;
        for (var i = 0; i < m_randomList.Length; i++)
        {
            if (left < m_randomList[i]) return i;
            left -= m_randomList[i];
        }
        return None;
    }

    void VideoButtonDelegate(GUIButton button)
    {
        if (!m_hasVideo)
        {
            Tell("NOVIDEO_TIP_BUFF");
            return;
        }
        OrvikSDKManager.EventWithJson("CLICK_AD", "GAME_START");
        OrvikSDKManager.ShowAdVideo(OrvikSDKManager.VideoStatus.BUFFER);
        OrvikSDKManager.EventWithJson("VIDEO_BUFFER_", "");
    }

    static void Tell(string term)
    {
        if (Get<GUIPiece_Reward>() is not { } notice) return;
        notice.changeMessageText(GUIUtils.GetTermTranslation(term));
        notice.Show();
    }

    // ---- setting off ----

    void GOButtonDelegate(GUIButton button)
    {
        if (Granted == 0) OrvikSDKManager.EventWithJson("CLICK_GAME_BEGIN_WITHOUTBUFF", "");
        var start = m_start;
        (m_start, m_bringBack) = (null, null);
        Hide();
        start?.Invoke();
        OrvikSDKManager.EventWithJson("GAME_START" + (Mission.Instance is { MirrorMode: true } ? "_Horizontally" : "_Nothing"), "");
        OrvikSDKManager.EventWithJson("GAME_START" + (RankManager.Instance?.CurrentDifficulty == Difficulty.Easy ? "_Easy" : "_Hard"), "");
    }

    /// <summary>If the player does not ride after all, brings back whatever was hidden for the offer.</summary>
    protected override void OnHiding()
    {
        base.OnHiding();
        var back = m_bringBack;
        (m_start, m_bringBack) = (null, null);
        back?.Invoke();
    }
}
