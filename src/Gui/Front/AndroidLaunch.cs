using System.Collections;

namespace Vornhale.Gui;

/// <summary>
/// The page before the game, where players accept the terms of use. If there are none, or the player has accepted them before, the game begins without this
/// page.
/// </summary>
public sealed class AndroidLaunch : Component, IScreens
{
    public const string ReadPolicyAndTermsStateKey = "ReadPolicyAndTermsState";

    const float SplashTime = 2;

    /// <summary>Template for the publisher's services, which start while the player reads the terms.</summary>
    public SceneObject? SDKManagerTemplate;
    public SceneObject? StartGameObj, TXLoginBtn, StoreSplash, AgeTips;

    public GUIButton? StartButon;

    /// <summary>The box to tick before the game begins.</summary>
    public GUIButton? PolicyMask;
    public AgreementTipsCtrl? TipsCtrl;
    public GUIButton? termsButton, policyButton, ageButton, closeAgeButton;

    /// <summary>A notice from the publisher, shown before the game has begun.</summary>
    public SceneObject? notice;
    public Label? noticeLabel;
    public GUIButton? closeNoticeButton;

    /// <summary>The scene that replaces this one when the game begins.</summary>
    public string gameScene = "Scenes/Start";

    Action? m_onNoticeRead;

    public static AndroidLaunch? Instance { get; private set; }

    /// <summary>Whether the player has accepted the terms. Stored, so that the next start of the game does not ask again.</summary>
    public static bool IsReadPolicyAndTerms
    {
        get => Preferences.GetInt(ReadPolicyAndTermsStateKey) != 0;
        set => Preferences.SetInt(ReadPolicyAndTermsStateKey, value ? 1 : 0);
    }

    /// <summary>Whether there are terms that nobody has accepted yet.</summary>
    public static bool IsNeeded => !IsReadPolicyAndTerms && (OrvikSDKManager.HasPage("terms") || OrvikSDKManager.HasPage("privacy"));

    protected override void OnCreated()
    {
        TipsCtrl?.Hide();
        if (SDKManagerTemplate is { } template && OrvikSDKManager.Instance is null) template.Copy().Name = nameof(OrvikSDKManager);
        Instance ??= this;
        Screens.Current = this;
        Time.Scale = 1;
        GUIUtils.Listen(StartButon, _ => OnStartButtonDelegate());
        GUIUtils.Listen(TXLoginBtn?.Get<GUIButton>(), _ => OnButtonDelegate("1"));
        GUIUtils.Listen(PolicyMask, box => OnPolicyToggleValueChange(box.IsSelected));
        GUIUtils.Listen(termsButton, _ => TermsLinkButtonDelegate());
        GUIUtils.Listen(policyButton, _ => PolicyLinkButtonDelegate());
        GUIUtils.Listen(ageButton, _ => ShowAgeTips());
        GUIUtils.Listen(closeAgeButton, _ => CloseAgeTips());
        GUIUtils.Listen(closeNoticeButton, _ => CloseNotice());
        ShowTick();
    }

    protected override void OnStarted()
    {
        notice?.SetActive(false);
        OfferPages(termsButton, policyButton);
        var isByAccount = OrvikSDKManager.needTXLogin();
        TXLoginBtn?.SetActive(isByAccount);
        SetStartGameButtonState(!isByAccount);
        StoreSplash?.SetActive(OrvikSDKManager.IS_SPLASH_STORE);
        if (OrvikSDKManager.IS_SPLASH_STORE) StartRoutine(CloseStoreSplash());
        CloseAgeTips();
    }

    protected override void OnDestroyed()
    {
        if (Instance == this) Instance = null;
        if (ReferenceEquals(Screens.Current, this)) Screens.Current = Screens.None;
    }

    /// <summary>Shows a button for each page that exists: two side by side, or a single one in the middle.</summary>
    internal static void OfferPages(GUIButton? terms, GUIButton? policy)
    {
        terms?.Object.SetActive(OrvikSDKManager.HasPage("terms"));
        policy?.Object.SetActive(OrvikSDKManager.HasPage("privacy"));
        terms?.Object.Parent?.Get<Grid>()?.Reposition();
    }

    // ---- for the publisher's services, as long as there are no other screens ----

    void IScreens.SetStartGameButton(bool isRelogin, bool isShown) => SetStartGameButtonState(isShown);

    void IScreens.ContinueGame(bool isRelogin) => GameContinue();

    void IScreens.ShowNotice(string text, Action? onConfirmed)
    {
        m_onNoticeRead = onConfirmed;
        GUIUtils.SetTerm(noticeLabel, text);
        notice?.SetActive(true);
        if (UiInput.Scheme == ControlScheme.Controller) UiInput.Selected = closeNoticeButton?.Object;
    }

    void CloseNotice()
    {
        notice?.SetActive(false);
        var then = m_onNoticeRead;
        m_onNoticeRead = null;
        then?.Invoke();
    }

    IEnumerator CloseStoreSplash()
    {
        yield return new WaitSeconds(SplashTime);
        StoreSplash?.SetActive(false);
    }

    void ShowTick()
    {
        if (PolicyMask is not null) PolicyMask.IsSelected = IsReadPolicyAndTerms;
    }

    public void SetStartGameButtonState(bool state) => StartGameObj?.SetActive(state);

    public void OnStartButtonDelegate() => OnButtonDelegate(null);

    public void OnButtonDelegate(string? type)
    {
        if (!IsReadPolicyAndTerms)
        {
            TipsCtrl?.Show();
            return;
        }
        SetStartGameButtonState(false);
        Preferences.Save();

        // Without a publisher, a login would never be answered.
        if (OrvikSDKManager.Instance is { } services && OrvikSDKManager.Publisher is not IPublisher.Nobody) services.Login(isRelogin: false, type);
        else GameContinue();
    }

    public void OnPolicyToggleValueChange(bool value)
    {
        IsReadPolicyAndTerms = value;
        if (value) TipsCtrl?.Hide();
    }

    public void TermsLinkButtonDelegate() => OrvikSDKManager.GetTermsLink();

    public void PolicyLinkButtonDelegate() => OrvikSDKManager.GetPolicyLink();

    public void ShowAgeTips()
    {
        AgeTips?.SetActive(true);
        if (UiInput.Scheme == ControlScheme.Controller) UiInput.Selected = closeAgeButton?.Object;
    }

    public void CloseAgeTips()
    {
        if (UiInput.Scheme == ControlScheme.Controller && AgeTips is { ActiveSelf: true }) UiInput.Selected = ageButton?.Object;
        AgeTips?.SetActive(false);
    }

    /// <summary>Meant to withdraw the consent when the terms change. Nothing calls it.</summary>
    public void AgreementUpdate(bool value)
    {
        if (value) IsReadPolicyAndTerms = false;
        ShowTick();
    }

    public void GameContinue()
    {
        if (AssetStore.Load<SceneObject>(gameScene) is not { } game) return;
        Object.Destroy();
        game.Copy().SetActive(true);
    }
}
