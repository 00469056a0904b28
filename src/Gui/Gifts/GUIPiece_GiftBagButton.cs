using System.Numerics;

namespace Vornhale.Gui;

using GiftType = GUIPiece_GiftBag.GiftType;

/// <summary>
/// The row of parcels and offers near the Go button. All screens share one row. On the map and in the shop, it could only hold the button for watching a video.
/// Videos are switched off, so it is empty there.
/// </summary>
public sealed class GUIPiece_GiftBagButton : GUIPiece
{
    const string Ring = "FX_Burst_Ring";

    public GUITransition? transition;
    public Title_Button? buttonSrc;

    /// <summary>
    /// Whether a hand points at the button of the gift list while there is something to take. Once the player has opened the list from here, the hand is gone
    /// until the next run is over.
    /// </summary>
    public bool isShowHandIcon = true;
    public int btnGap = -300;

    /// <summary>Where the row begins: all its buttons are placed relative to this point.</summary>
    public Vector3 origin;
    public float duration = 0.12f;

    readonly Dictionary<GiftType, Title_Button> buttonList = [];
    readonly List<GiftType> m_order = [];
    Vector3 m_ownShowPos, m_ownHidePos;
    DateTime m_countedOn;

    /// <summary>Whether the buttons have to be switched on again once the row is out of sight. Any earlier, they would flash up as the row leaves.</summary>
    bool m_shallWake;

    public GUIScreen? ScreenUI { get; private set; }

    public IReadOnlyDictionary<GiftType, Title_Button> ButtonList => buttonList;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (transition is { } row) (m_ownShowPos, m_ownHidePos) = (row.showPos, row.hidePos);
        foreach (var type in Enum.GetValues<GiftType>())
            if (IsOffered(type)) AddButton(type);
        SetGiftBagButtonActive(true, null);
        Item_Product_Gift.Taken += OnTaken;
    }

    protected override void OnDestroyed()
    {
        Item_Product_Gift.Taken -= OnTaken;
        base.OnDestroyed();
    }

    /// <summary>Whether there is a button for a kind of gift now. If the game does not have the gift itself, there is no button either.</summary>
    static bool IsOffered(GiftType type) => type switch
    {
        GiftType.videoAd => OrvikSDKManager.IsOpenVideoAdvert,
        GiftType.QGiftBag => !SaveGameManager.QGiftBag && OrvikSDKManager.IsOpenNoviceGift && Exists("Item_Gift_Fresh"),
        GiftType.LuxuryGiftBag => true,
        GiftType.DayGiftBag => GiftManager.Instance.GetDailyGiftStatus() && Exists("Item_Gift_Daily"),
        _ => false,
    };

    static bool Exists(string gift) => ItemManager.Instance?.GetItem(gift) is not null;

    // ---- for screens ----

    public void SetParenScreentUI<T>(T screen) where T : GUIScreen => ScreenUI = screen;

    public T? GetParentUI<T>() where T : GUIScreen => ScreenUI as T;

    public Title_Button? GetButton(GiftType type) => buttonList.GetValueOrDefault(type);

    /// <summary>Shows the row on a screen that has the Go button, next to that button.</summary>
    public static void ShowFor(GUIScreen screen)
    {
        if (Get<GUIPiece_GiftBagButton>() is not { } row) return;
        row.SetParenScreentUI(screen);
        if (row.transition is { } way)
        {
            // Another screen may have moved the row to a place of its own.
            if (way.showPos != row.m_ownShowPos) row.SnapHide();
            (way.showPos, way.hidePos) = (row.m_ownShowPos, row.m_ownHidePos);
        }
        row.m_shallWake = false;
        SetGiftBagButtonActive(true, screen);
        row.Show();
    }

    public static void ShowAdvideoButton(Vector3 showPos, Vector3 hidePos, GUIScreen screen)
    {
        if (Get<GUIPiece_GiftBagButton>() is not { } row) return;
        SetGiftBagButtonActive(false, screen);
        if (row.transition is { } way) (way.showPos, way.hidePos) = (showPos, hidePos);
        row.m_shallWake = false;
        row.Show();
        row.SetParenScreentUI(screen);
    }

    public static void HideAdvideoButton(Vector3 showPos, Vector3 hidePos)
    {
        if (Get<GUIPiece_GiftBagButton>() is not { IsShowing: true } row) return;
        if (row.transition is { } way) (way.showPos, way.hidePos, way.showDuration) = (showPos, hidePos, 0.5f);
        row.m_shallWake = true;
        row.Hide();
    }

    public static void SetGiftBagButtonActive(bool act, GUIScreen? screen)
    {
        if (Get<GUIPiece_GiftBagButton>() is not { } row) return;
        foreach (var (type, button) in row.buttonList)
            if (type != GiftType.videoAd) button.Object.SetActive(act);
    }

    // ---- the buttons ----

    public void AddButton(GiftType type)
    {
        if (buttonSrc is null || transition is null || buttonList.ContainsKey(type) || GUIScreenManager.CurrentScreen is GUIScreen_HubShop
            || (type == GiftType.videoAd && !OrvikSDKManager.IsOpenVideoAdvert)) return;
        if (TransformUtils.Instantiate(buttonSrc, transition.Object) is not { } button) return;
        TransformUtils.SetLayerRecursively(button.Object, Canvas.Layer);
        button.Type = type;
        if (type is GiftType.SuperGiftBag or GiftType.LuxuryGiftBag && AssetStore.Load<SceneObject>("FX/" + Ring) is { } glitter)
        {
            // Draws the glitter in front of the parcel, but behind whatever opens over the row.
            var ring = glitter.Copy(button.Object);
            ring.Name = Ring;
            ring.Add<SetUIRenderQueue>().m_target = button.icon;
        }
        buttonList.Add(type, button);
        m_order.Add(type);
        UpdateButtonsPos();
    }

    public void RemoveButton(GiftType type)
    {
        if (!buttonList.Remove(type, out var button)) return;
        m_order.Remove(type);
        button.Object.SetActive(false);
        button.Object.Destroy();
        UpdateButtonsPos();
    }

    void UpdateButtonsPos()
    {
        float x = 58, baseY = 0;
        var index = 0;
        foreach (var type in m_order)
        {
            btnGap = -270;
            (x, baseY, index) = type switch
            {
                GiftType.videoAd => (x, baseY, -1),
                GiftType.QGiftBag or GiftType.DayGiftBag => (x, baseY, 1),
                GiftType.LuxuryGiftBag => (x, -10, 0),
                _ => (-295, baseY, -1),
            };
            var button = buttonList[type];
            button.Object.LocalPosition = origin + new Vector3(x, baseY + index * btnGap, 0);
            button.Object.LocalScale = Vector3.One;
            button.actionIndexEvent = OnButtonClick;
        }
    }

    void OnButtonClick(GiftType type)
    {
        var screen = ScreenUI is GUIScreen_Hub or GUIScreen_Title or GUIScreen_HubVersus or GUIScreen_HubShop or GUIScreen_HubMainMissions ? ScreenUI.GetType()
            .Name : "";
        switch (type)
        {
            case GiftType.videoAd:
                if (OrvikSDKManager.Instance?.CheckCanWatchVideo() != true) break;
                OrvikSDKManager.EventWithSwitchScreenAndType("VIDEO", OrvikSDKManager.EventKind.CLICK, screen);
                OrvikSDKManager.ShowAdVideo(OrvikSDKManager.VideoStatus.FREETOKEN);
                break;
            case GiftType.QGiftBag: Open("Item_Gift_Fresh", "OPEN_QGIFTBAG"); break;
            case GiftType.DayGiftBag: Open("Item_Gift_Daily", "OPEN_DAYGIFTBAG"); break;
            case GiftType.WorldCupSoccerGift: Open("Item_Gift_WorldCupSoccerGift", null); break;
            case GiftType.LuxuryGiftBag:
                GUIPiece_GiftList.ShowBeside(Get<GUIPiece_CommonGoButton>()?.button);
                OrvikSDKManager.EventWithSwitchScreenAndType("SALEGIFT", OrvikSDKManager.EventKind.CLICK, screen);
                OrvikSDKManager.EventWithJson(screen + "_CLICK_SALEGIFT", "");
                OrvikSDKManager.EventWithJson("OPEN_NOBILITYGIFT" + screen, "");
                OrvikDataAnalytics.TrackCustomEvent("CLICK_HOME_GIFT");
                isShowHandIcon = false;
                GetButton(type)?.headIcon?.SetActive(false);
                break;
        }

        void Open(string gift, string? eventId)
        {
            Get<GUIPiece_GiftPack>()?.Init(ItemManager.Instance?.GetItem(gift));
            if (eventId is not null) OrvikSDKManager.EventWithJson(eventId + screen, "");
        }
    }

    // ---- showing ----

    protected override void OnShowing()
    {
        base.OnShowing();
        transition?.Show();
        UpdateCalling();
        if (GUIPiece.Get<GUIPiece_CommonGoButton>()?.button is { } go && GetButton(GiftType.LuxuryGiftBag) is { Object.ActiveSelf: true } parcel)
            (go.navigation.left, parcel.navigation.right) = (parcel.Object, go.Object);
    }

    protected override void OnHiding()
    {
        base.OnHiding();
        if (GUIPiece.Get<GUIPiece_CommonGoButton>()?.button is { } go) go.navigation.left = null;
        SetGlitter(false);
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        if (m_shallWake) SetGiftBagButtonActive(true, null);
        m_shallWake = false;
    }

    /// <summary>Looks for gifts again at midnight, when new ones come.</summary>
    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (Time.Clock().Date != m_countedOn) UpdateCalling();
    }

    void OnTaken(Item_Product_Gift gift)
    {
        if (IsShowing) UpdateCalling();
    }

    /// <summary>
    /// While there is something to take, makes the button of the gift list wobble and glitter, and may point a hand at it. Otherwise, the button rests.
    /// </summary>
    void UpdateCalling()
    {
        m_countedOn = Time.Clock().Date;
        var hasAny = GiftManager.Instance.HasAnythingToTake;
        foreach (var (type, button) in buttonList) button.WobbleTime = hasAny && type is GiftType.SuperGiftBag or GiftType.LuxuryGiftBag ? duration : 0;
        GetButton(GiftType.LuxuryGiftBag)?.headIcon?.SetActive(hasAny && isShowHandIcon);
        GetButton(GiftType.LuxuryGiftBag)?.Sleeps(!hasAny);
        SetGlitter(hasAny);
    }

    void SetGlitter(bool isOn)
    {
        foreach (var button in buttonList.Values)
            if (button.Object.Children.FirstOrDefault(static child => child.Name == Ring) is { } ring) ring.SetActive(isOn);
    }
}
