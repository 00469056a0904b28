/*
 * Runs the profile page: it switches between three tabs, shows the player's figure and steers the
 * camera. OnCreated wires buttons and tab callbacks once, OnOpening subscribes to online events
 * and shows the current tab, and OnClosing undoes the subscriptions and the camera changes. Every
 * switch goes through SelectTab, which tells the old tab and then the new one. The current tab
 * outlives closing, so the page reopens where it was left unless SetCurrentTab chose another tab
 * before.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>The player's own page: figure, rank, difficulty, friends and goals.</summary>
public sealed partial class GUIScreen_HubProfile : GUIScreen
{
    public bool modelLookAtEnabled;
    public GUITouchInteraction? touchInteraction;
    public GUITransition? playerModelTransition;
    public ModelRenderer? playerModel;
    public ProfileTab profileTab = new();
    public FriendsTab friendsTab = new();
    public ChallengesTab challengesTab = new();
    public GUIButton? photosButton;
    public CameraTargetSettings cameraTargetSettings = new();
    public EaseKind cameraEaseType = EaseKind.CubicOut;
    public float cameraEaseDuration = 0.5f;

    Tab[] m_tabs = [];
    Tab? m_currentTab;

    public override bool ShouldLookAtUICamera => true;

    /// <summary>Sets the tab that is shown when the screen opens next.</summary>
    public void SetCurrentTab(Tab tab) => m_currentTab = tab;

    protected override void OnCreated()
    {
        base.OnCreated();
        // These are the same objects as in the public fields, so a tab object assigned to a field
        // later would be unknown to the tab buttons.
        m_tabs = [profileTab, friendsTab, challengesTab];
        foreach (var tab in m_tabs) GUIUtils.Listen(tab.tabButton, OnTabButtonClicked);
        (profileTab.Selected, profileTab.Deselected) = (OnProfileTabSelected, OnProfileTabDeselected);
        (friendsTab.Selected, friendsTab.Deselected) = (OnFriendsTabSelected, OnFriendsTabDeselected);
        challengesTab.Selected = OnChallengesTabSelected;
        GUIUtils.Listen(profileTab.easyDifficultyButton, OnDifficultyButtonClicked);
        GUIUtils.Listen(profileTab.hardDifficultyButton, OnDifficultyButtonClicked);
        GUIUtils.Listen(friendsTab.noFriendsAccountsButton, OnNoFriendsAccountsButtonClicked);
        GUIUtils.Listen(photosButton, OnPhotosButtonClicked);
    }

    /// <summary>
    /// GUIScreen_HubScreenTransition also calls this for its next or last page, so it must not rely
    /// on OnOpening having run. False means that the target was left untouched.
    /// </summary>
    public override bool UpdateCameraTarget(float deltaTime, float elapsedTime, CameraTarget initialTarget, CameraTarget currentTarget)
    {
        if (!GUIScreenManager.IsScreenInStack(Get<GUIScreen_Hub>()) || Mission.Instance is null) return false;
        currentTarget.GlideToStart(initialTarget, GUIScreen_Hub.Fit(cameraTargetSettings), cameraEaseType, elapsedTime, cameraEaseDuration);
        return true;
    }

    // ---- coming and going ----

    public override void OnOpening()
    {
        base.OnOpening();
        Intent.MarkPointer();
        // Holds until the first OnUpdate, which from then on ties look-at to the touch being held.
        if (MainCamera.Instance is { } camera) camera.EnableModelLookAt = modelLookAtEnabled;
        m_currentTab ??= profileTab;

        // Hides the friends tab if no server is set, as there is nobody to meet. If one is set but cannot be used, the tab says why.
        friendsTab.tabButton?.Object.SetActive(OnlineClient.Instance is { IsServerWanted: true });
        // Goes over all tabs because SetCurrentTab changes the current tab without clearing the
        // button of the one before.
        foreach (var tab in m_tabs)
            if (tab.tabButton is not null) tab.tabButton.IsSelected = tab == m_currentTab;
        if (OnlineManager.Instance is { } online)
        {
            online.LoggedIn += OnLoggedIn;
            online.FriendPlayersChanged += OnFriendPlayersChanged;
            // A stored avatar that is not in the item set is replaced by the set's default.
            // Without a default item, the stored name stays.
            if (ItemManager.Instance?.GetItemSet("avatar") is { DefaultItem: { } usual } && ItemManager.Instance.GetItem("avatar", online.PlayerAvatar) is null)
                online.PlayerAvatar = usual.Name;
        }
        // The tab is already the current one, so SelectTab would return at once without force.
        // With it, the same tab gets Deselected and then Selected, so Deselected must cope with a
        // tab that was not yet shown.
        SelectTab(m_currentTab, force: true);
    }

    public override void OnUpdate()
    {
        base.OnUpdate();
        StopWaitingForFriends();
        // Shows the figure again whenever it is found hidden, and passes on the equipped item at
        // that moment only.
        if (playerModelTransition is { IsShowing: false })
        {
            playerModelTransition.Show();
            if (playerModel is not null) (ItemManager.Instance?.GetItemSet("equipment")?.EquippedItem as Item_Equipment)?.TellFigure(playerModel);
        }
        if (MainCamera.Instance is not { } camera) return;
        var isHeld = touchInteraction is { IsHeld: true };
        camera.EnableModelLookAt = isHeld;
        // The depth is the canvas camera's Z with its sign turned: a camera at Z -10 gives 10.
        if (isHeld && Canvas.Camera.OrNull() is { } canvas)
            camera.SetModelLookAtFixed(canvas.ScreenToWorld(new Vector3(touchInteraction!.LastTouchCenter, -canvas.Object.Position.Z)));
        else camera.ClearModelLookAtFixed();
    }

    public override void OnClosing()
    {
        base.OnClosing();
        if (MainCamera.Instance is { } camera)
        {
            camera.EnableModelLookAt = false;
            camera.ClearModelLookAtFixed();
        }
        if (OnlineManager.Instance is { } online)
        {
            online.LoggedIn -= OnLoggedIn;
            online.FriendPlayersChanged -= OnFriendPlayersChanged;
        }
        m_selectedFriend = null;
        // Leaves the method if there is no pivot, so cleanup that must run in any case belongs
        // above. The tweens are stopped first, or they could overwrite the scale again.
        if (profileTab.comboPunchPivot is not { } pivot) return;
        Tween.StopAll(pivot);
        pivot.LocalScale = Vector3.One;
    }

    public override bool OnBack() => GUIScreenManager.PopScreen();

    // ---- tabs ----

    void OnTabButtonClicked(GUIButton button)
    {
        if (Array.Find(m_tabs, tab => tab.tabButton == button) is { } tab) SelectTab(tab, force: false);
    }

    void SelectTab(Tab tab, bool force)
    {
        if (tab == m_currentTab && !force) return;
        if (m_currentTab is { } old)
        {
            old.transition?.Hide();
            if (old.tabButton is not null) old.tabButton.IsSelected = false;
            old.Deselected?.Invoke();
        }
        m_currentTab = tab;
        if (tab.tabButton is not null) tab.tabButton.IsSelected = true;
        // The handler runs before the transition, so a tab can prepare its content before it
        // appears.
        tab.Selected?.Invoke();
        tab.transition?.Show();
        GUIPiece.Get<GUIPiece_HubScreenTitle>()?.SetTitleText(tab.title);
    }

    void OnPhotosButtonClicked(GUIButton button) => GUIScreen_HubScreenTransition.TransitionTo(Get<GUIScreen_HubPhotos>(), "photos");
}
