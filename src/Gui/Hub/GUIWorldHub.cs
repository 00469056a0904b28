/*
 * Shows the cabin while a GUIWorldHubAnchor exists and the main camera is drawing, and hides it
 * otherwise. OnAfterFrame checks this every frame and calls OnShow or OnHide only when m_isShowing
 * has to change. OnShow subscribes to the events that call for new contents, starts the shop
 * routine and fills everything through UpdateGUI; OnHide undoes the subscriptions and stops the
 * routine. While the cabin is shown, each frame also moves it to the anchor, fades its labels and
 * matches its mirroring to the camera.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>The cabin beside the start, and the things in it. It stands wherever a location has its anchor.</summary>
public sealed partial class GUIWorldHub : Singleton<GUIWorldHub>
{
    public sealed class PhotoThumbnail
    {
        /// <summary>
        /// ShowPhoto swaps the texture of this material, so each frame on the wall needs a material
        /// of its own.
        /// </summary>
        public Material? material;

        /// <summary>Id of the photo in this frame; 0 for none.</summary>
        public int ScreenshotId { get; set; }
    }

    public SceneObject? hubButton, root;
    public Vector3 rootPositonOffset;

    /// <summary>Writing and pictures. When the view is mirrored, each is turned back, so that it stays readable.</summary>
    public SceneObject[] flipNodes = [];
    public Panel? labelPanel;
    public float labelFadeInDuration = 0.5f, labelFadeOutDelay = 1, labelFadeOutDuration = 0.5f;
    public TextureResourceLoader? mapTextureLoader;
    public GUITransition? worldMapNewTransition, worldMapDiscountedTransition;
    public Label? rankLabel;
    public TextureResourceLoader? profileTextureLoader;
    public SceneObject? easyDifficultyObject, hardDifficultyObject;
    public Label? coinCountLabel;

    /// <summary>The photos in the cabin, the latest first.</summary>
    public List<PhotoThumbnail> photos = [];
    public Label? newsCountLabel;
    public SceneObject? giftPivot;
    public GUIButton? giftButton;
    public SceneObject? giftNotAllowedObject;

    /// <summary>
    /// What each material showed at creation, by the same index as photos. ShowPhoto puts it back
    /// in an empty frame, so photos must keep its length and order after OnCreated.
    /// </summary>
    Texture?[] m_initialPhotoTextures = [];
    bool m_isShowing, m_shouldKeepLabelsVisible, m_isFlipped;
    /// <summary>
    /// Seconds of visibility in store for the labels: FadeLabels fills it while they are wanted and
    /// drains it afterwards.
    /// </summary>
    float m_labelFadeTimer;

    /// <summary>Keeps the labels visible for this frame.</summary>
    public void KeepLabelsVisible() => m_shouldKeepLabelsVisible = true;

    protected override void OnCreated()
    {
        base.OnCreated();
        m_shopItemInitialPos = shopItemContainer?.Object.LocalPosition ?? Vector3.Zero;
        m_initialPhotoTextures = [.. photos.Select(photo => photo.material?.MainTexture)];
    }

    protected override void OnStarted()
    {
        // OnShow may already have run, and its cabin must not be switched off again.
        if (!m_isShowing) root?.SetActive(false);
    }

    protected override void OnDisabled()
    {
        // Without this the events would go on calling a disabled hub. As m_isShowing becomes
        // false, OnAfterFrame can show the cabin afresh once the hub is enabled again.
        if (m_isShowing) OnHide();
    }

    protected override void OnAfterFrame()
    {
        if (GUIWorldHubAnchor.Instance is { } anchor && MainCamera.Instance is { IsDrawingEnabled: true } camera)
        {
            if (!m_isShowing) OnShow();
            // Set every frame, so that the cabin follows an anchor that moves or is replaced by
            // another.
            if (root is not null) root.Position = anchor.Object.Position + rootPositonOffset;
            FadeLabels();
            if (camera.FlipHorizontal != m_isFlipped) Flip();
            if (mapTextureLoader is not null && Mission.Instance is { } mission && mapTextureLoader.TextureName != mission.imageName)
                mapTextureLoader.TextureName = mission.imageName;
        }
        else if (m_isShowing)
        {
            OnHide();
        }
    }

    void Flip()
    {
        // Each call turns the nodes over once more, so the flag must change together with the
        // scales. It outlives OnHide for the same reason: the nodes keep their scale while hidden.
        m_isFlipped = !m_isFlipped;
        foreach (var node in flipNodes) node.LocalScale *= new Vector3(-1, 1, 1);
    }

    // ---- coming and going ----

    void OnShow()
    {
        m_isShowing = true;
        root?.SetActive(true);
        if (GUIScreen.Get<GUIScreen_Title>() is { enableWorldHub: true } title)
        {
            // The events report only changes from now on, so the present state has to be read
            // here.
            hubButton?.SetActive(title.IsOpen);
            title.Opening += OnTitleOpening;
            title.Closing += OnTitleClosing;
        }
        else
        {
            hubButton?.SetActive(false);
        }
        if (GUIScreen.Get<GUIScreen_Hub>() is { } hub) hub.Opening += OnHubOpening;
        if (OnlineManager.Instance is { } online) online.NewsItemsLoaded += OnNewsItemsLoaded;
        SaveGameManager.Synchronised += UpdateGUI;

        // Parcels are unwrapped in the cabin, too, and some bring coins.
        if (GUIPiece.Get<GUIPiece_BuySucessTip>() is { } note) note.Hiding += UpdateGUI;
        labelPanel?.Object.SetActive(false);
        m_labelFadeTimer = 0;
        StartRoutine(ShowShopItems());
        UpdateGUI();
    }

    void OnHide()
    {
        m_isShowing = false;
        root?.SetActive(false);
        // This does not ask for enableWorldHub, as OnShow does: the setting may have changed
        // since, and removing a handler that was not added does nothing.
        if (GUIScreen.Get<GUIScreen_Title>() is { } title)
        {
            title.Opening -= OnTitleOpening;
            title.Closing -= OnTitleClosing;
        }
        if (GUIScreen.Get<GUIScreen_Hub>() is { } hub) hub.Opening -= OnHubOpening;
        if (OnlineManager.Instance is { } online) online.NewsItemsLoaded -= OnNewsItemsLoaded;
        SaveGameManager.Synchronised -= UpdateGUI;
        if (GUIPiece.Get<GUIPiece_BuySucessTip>() is { } note) note.Hiding -= UpdateGUI;
        StopAllRoutines();
        // The routine may have been stopped with an item on the stage, which would still be there
        // at the next OnShow.
        ClearShopItem();
    }

    void OnTitleOpening(GUIScreen title) => hubButton?.SetActive(true);

    void OnTitleClosing(GUIScreen title) => hubButton?.SetActive(false);

    void OnHubOpening(GUIScreen hub) => UpdateGUI();

    void OnNewsItemsLoaded(OnlineClient.Result result) => newsCountLabel?.Object.SetActive(false);

    // ---- what it shows about the player ----

    void UpdateGUI()
    {
        for (var i = 0; i < photos.Count; i++) ShowPhoto(i);
        newsCountLabel?.Object.SetActive(false);
        if (ItemManager.Instance?.GetItemSet("costume")?.EquippedItem is Item_Costume costume)
        {
            if (profileTextureLoader is not null) profileTextureLoader.TextureName = costume.CurrentImageName;
            // Without a RankManager the comparison is between null and a difficulty, which is
            // false, so both objects are hidden.
            easyDifficultyObject?.SetActive(RankManager.Instance?.CurrentDifficulty == Difficulty.Easy);
            hardDifficultyObject?.SetActive(RankManager.Instance?.CurrentDifficulty == Difficulty.Hard);
        }
        if (rankLabel is not null) rankLabel.text = (RankManager.Instance?.CurrentRank ?? 1).ToString();
        if (coinCountLabel is not null) coinCountLabel.text = SaveGameManager.Coins.ToString("N0", Localisation.NumberFormat);
        OnlineManager.Instance?.LoadNews(false);
        giftPivot?.SetActive(false);
        giftButton?.Object.SetActive(false);
        giftNotAllowedObject?.SetActive(true);

        var place = MissionManager.Instance?.NextDiscountedOrNewMission;
        // At most one of the two signs shows. A discount counts only while the mission is locked;
        // any other mission found here gets the new sign, and no mission hides both.
        var isDiscounted = place is { IsDiscounted: true, Unlocked: false };
        worldMapDiscountedTransition?.SetVisible(isDiscounted, snap: false);
        worldMapNewTransition?.SetVisible(place is not null && !isDiscounted, snap: false);
    }

    void ShowPhoto(int index)
    {
        var frame = photos[index];
        if (frame.material is not { } material || ScreenshotManager.Instance is not { } album) return;
        // Counts back from the end of the album. With 3 screenshots, frame 0 gets the last, frame
        // 2 gets the first, and frame 3 gets 0, which empties it.
        var wanted = index < album.Screenshots.Count ? album.Screenshots[^(index + 1)].screenshotId : 0;
        // UpdateGUI runs often, so a frame that already has its photo is left alone. The id is
        // kept through OnHide, which spares a reload at the next OnShow.
        if (frame.ScreenshotId == wanted) return;
        // Has to come before the load, while ScreenshotId still names the old photo, because both
        // calls work on the same material.
        if (frame.ScreenshotId != 0) album.UnloadThumbnailImage(material, frame.ScreenshotId);
        if (wanted != 0) album.LoadThumbnailImage(material, wanted);
        else material.MainTexture = m_initialPhotoTextures[index];
        frame.ScreenshotId = wanted;
    }

    void FadeLabels()
    {
        // The wish is used up each frame, so KeepLabelsVisible must be called again every frame
        // for as long as the labels should stay.
        var isWanted = m_shouldKeepLabelsVisible;
        m_shouldKeepLabelsVisible = false;
        if (labelPanel is null) return;
        if (isWanted)
        {
            if (!labelPanel.Object.ActiveSelf)
            {
                labelPanel.Object.SetActive(true);
                m_labelFadeTimer = 0;
            }
            // The timer stops at fade-in plus delay, by default 1.5 seconds, however long the
            // labels are wanted. Once they are not, it runs down: alpha stays 1 for a second until
            // 0.5 is left, and then fades. Labels wanted again in mid-fade go on from the present
            // timer, without a jump as long as both fade durations are equal.
            m_labelFadeTimer = MathF.Min(m_labelFadeTimer + Time.Delta, labelFadeInDuration + labelFadeOutDelay);
            labelPanel.alpha = MathUtils.Ease(0, 1, EaseKind.CubicInOut, MathF.Min(m_labelFadeTimer, labelFadeInDuration), labelFadeInDuration);
        }
        else if (m_labelFadeTimer > 0)
        {
            m_labelFadeTimer -= Time.Delta;
            if (m_labelFadeTimer <= 0) labelPanel.Object.SetActive(false);
            else labelPanel.alpha = m_labelFadeTimer < labelFadeOutDuration ? MathUtils.Ease(0, 1, EaseKind.CubicInOut, m_labelFadeTimer, labelFadeOutDuration)
                : 1;
        }
    }
}
