namespace Vornhale.Gui;

// The questions before the first ride: who, on what, and how hard. One answer is always selected, so that a single key leads onto the slope.
public sealed partial class GUIScreen_Tutorials
{
    const string MaleOwner = "choose_male_costume", FemaleOwner = "choose_female_costume";

    /// <summary>Seconds after which the questions go on without a figure that is still loading.</summary>
    const float LongestLoading = 0.5f;

    public CommentMessage[] chooseLanguageComments = [], chooseEquipmentComments = [], chooseCostumeComments = [], chooseDifficultyComments = [];
    public GUITransition? chooseLanguageTransition, chooseEquipmentTransition, chooseCostumeTransition, chooseDifficultyTransition, PlayerNameTransition;
    public GUIButton_Language[] languageButtons = [];
    public GUIButton? snowboardButton, skisButton, maleButton, femaleButton, easyButton, hardButton, SureEditName;
    public Item? defaultSnowboard, defaultSkis, maleCostume, femaleCostume, maleAvatar, femaleAvatar;
    public ModelRenderer? maleModel, femaleModel;
    public GUIPlayerName? playerName;

    /// <summary>The question about the rider in other words, for players who have not noticed that they are being asked.</summary>
    public CommentMessage[] askAgainComments = [];

    /// <summary>Seconds without an answer after which a question is asked again.</summary>
    public float askAgainDelay = 6;

    /// <summary>
    /// Seconds until a hint shows how to confirm the name. This hint comes sooner than the others, as the name is filled in already and only needs to be
    /// confirmed.
    /// </summary>
    public float nameHintDelay = 2.5f;

    CommentMessage[] m_nextComments = [];
    float m_askAgainTime;

    /// <summary>Whether the player has had time enough to answer, and may want a hint.</summary>
    public bool IsHesitating { get; private set; }

    static ItemSet? SetOf(string name) => ItemManager.Instance?.GetItemSet(name);

    void ListenToChoices()
    {
        foreach (var button in languageButtons) GUIUtils.Listen(button, OnLanguageClicked);
        GUIUtils.Listen(skisButton, OnEquipmentButtonClicked);
        GUIUtils.Listen(snowboardButton, OnEquipmentButtonClicked);
        GUIUtils.Listen(maleButton, OnCostumeButtonClicked);
        GUIUtils.Listen(femaleButton, OnCostumeButtonClicked);
        GUIUtils.Listen(easyButton, OnDifficultyButtonClicked);
        GUIUtils.Listen(hardButton, OnDifficultyButtonClicked);
        GUIUtils.Listen(SureEditName, OnSureEditNameClicked);
        if (playerName?.nameInput is { } line) line.Submitted += () => CallLater(ConfirmName, 0);
    }

    void UpdateChoices(State state, float stateTime)
    {
        var isLate = stateTime >= LongestLoading;
        if (state is State.ChoosingCostume or State.ChoosingEquipment or State.ChoosingDifficulty && stateTime >= m_askAgainTime) AskAgain();
        switch (state)
        {
            case State.LoadingCostumes when isLate || (BundleManager.IsLoaded(maleCostume?.PreviewBundles)
                && BundleManager.IsLoaded(femaleCostume?.PreviewBundles)):
                BundleManager.ForceLink(maleCostume?.PreviewBundles, -1);
                Ask(chooseCostumeTransition, chooseCostumeComments, maleButton, "SHOW_CHOOSE_COSTUME", State.ChoosingCostume);
                m_nextComments = askAgainComments;
                if (MainCamera.Instance is { } camera) camera.EnableModelLookAt = true;
                break;
            case State.PlayName:
                PlayerNameTransition?.Show();
                chooseCostumeTransition?.Hide();
                IsHesitating = stateTime >= nameHintDelay;
                ListenToLetters();
                break;
            case State.HidingCostumes when chooseCostumeTransition is not { IsHidden: false }:
                Refer(() =>
                {
                    BundleManager.RemoveReference(maleCostume?.PreviewBundles, MaleOwner);
                    BundleManager.RemoveReference(femaleCostume?.PreviewBundles, FemaleOwner);
                    BundleManager.AddReference(defaultSkis?.PreviewBundles, this);
                    BundleManager.AddReference(defaultSnowboard?.PreviewBundles, this);
                });
                StopLooking();
                m_stateMachine.SetState(State.LoadingEquipment, false);
                break;
            case State.LoadingEquipment when isLate || (BundleManager.IsLoaded(defaultSkis?.PreviewBundles)
                && BundleManager.IsLoaded(defaultSnowboard?.PreviewBundles)):
                Ask(chooseEquipmentTransition, chooseEquipmentComments, skisButton, "SHOW_CHOOSE_SNOWBOARD", State.ChoosingEquipment);
                break;
            case State.HidingEquipment when chooseEquipmentTransition is not { IsHidden: false }:
                Refer(() =>
                {
                    BundleManager.RemoveReference(defaultSkis?.PreviewBundles, this);
                    BundleManager.RemoveReference(defaultSnowboard?.PreviewBundles, this);
                });
                Ask(chooseDifficultyTransition, chooseDifficultyComments, easyButton, null, State.ChoosingDifficulty);
                break;
            case State.HidingDifficulty when chooseDifficultyTransition is not { IsHidden: false }:
                AnalyticsManager.SendEvent("intro_choices", "costume", SetOf("costume")?.EquippedItem?.Name, "equipment",
                    SetOf("equipment")?.EquippedItem?.Name,
                    "difficulty", (RankManager.Instance?.CurrentDifficulty ?? Difficulty.Unknown).ToString());
                m_stateMachine.SetState(State.ReturningToTitle, false);
                break;
        }
    }

    void Refer(Action change)
    {
        BundleManager.BeginReferenceScope(Name);
        change();
        BundleManager.EndReferenceScope(Name);
    }

    static void StopLooking()
    {
        if (MainCamera.Instance is { } camera) camera.EnableModelLookAt = false;
    }

    void Ask(GUITransition? question, CommentMessage[] comments, GUIButton? first, string? tell, State state)
    {
        question?.Show();
        if (comments.Length > 0) CommentManager.Instance?.ShowMessages(comments, true);
        if (tell is not null) OrvikDataAnalytics.TrackCustomEvent(tell);
        UiInput.Selected = first?.Object;
        (m_nextComments, m_askAgainTime, IsHesitating) = (comments, askAgainDelay, false);
        m_stateMachine.SetState(state, false);
    }

    void AskAgain()
    {
        IsHesitating = true;

        // Asks less and less often, as somebody may have gone to make tea.
        m_askAgainTime *= 2.5f;
        CommentManager.Instance?.ShowMessages(m_nextComments, true);
    }

    void BeginChoices()
    {
        Refer(() =>
        {
            BundleManager.AddReference(maleCostume?.PreviewBundles, MaleOwner);
            BundleManager.AddReference(femaleCostume?.PreviewBundles, FemaleOwner);
        });
        m_stateMachine.SetState(State.LoadingCostumes, false);
    }

    // ---- who ----

    static string NameOf(Item costume) => GUIPlayerName.CleanName(GUIUtils.GetTermTranslation(costume.DisplayName));

    void OnCostumeButtonClicked(GUIButton button)
    {
        if (CurrentState is not (State.ChoosingCostume or State.PlayName)) return;
        var isMale = button == maleButton;
        var (isChange, other) = (CurrentState == State.PlayName, isMale ? femaleCostume : maleCostume);
        if (isChange && SetOf("costume")?.EquippedItem?.Name != other?.Name) return;
        var (costume, avatar, model, word) = isMale ? (maleCostume, maleAvatar, maleModel, "MALE") : (femaleCostume, femaleAvatar, femaleModel, "FEMALE");
        OrvikSDKManager.EventWithSwitchScreenAndType("ENTER_PLAYER_CHOOSE", OrvikSDKManager.EventKind.NONE, "");
        if (costume is not null)
        {
            SetOf("costume")?.EquipItem(costume.Name);

            // Players keep a name that they have chosen themselves, even if they have closed the game since and are asked again.
            var name = SaveGameManager.LocalPlayerName;
            if (GameManager.IsNameless(name) || (other is not null && name == NameOf(other))) GUIPlayerName.Rename(NameOf(costume));
            if (isChange && playerName?.nameInput is { } line) line.Value = SaveGameManager.LocalPlayerName;
        }
        if (avatar is not null)
        {
            SetOf("avatar")?.EquipItem(avatar.Name);
            SaveGameManager.LocalPlayerAvatar = avatar;
            if (OnlineManager.Instance is { } online) online.PlayerAvatar = avatar.Name;
        }
        model?.SendVOEvent2D(VOEvent.Select, true);
        OrvikSDKManager.EventWithSwitchScreenAndType("FIRST_LOGIN_GUIDE_" + word, OrvikSDKManager.EventKind.CLICK, "");
        OrvikDataAnalytics.TrackCustomEvent("CHOOSE_COSTUME", new Dictionary<string, int> { [word] = 1 });
        CommentManager.Instance?.Hide();

        // Shown at once, as with keys a button that is still hidden would not stay selected.
        PlayerNameTransition?.Show();
        UiInput.Selected = SureEditName?.Object;
        m_stateMachine.SetState(State.PlayName, false);
    }

    /// <summary>Selects the name field as soon as somebody types, so that no button has to be pressed first.</summary>
    void ListenToLetters()
    {
        // The letter that selects the field is not lost: the field receives it later in this frame.
        var isTyping = (Input.Typed.Length > 0 && !char.IsWhiteSpace(Input.Typed[0])) || BeginsWord();
        if (isTyping && playerName?.nameInput is { IsSelected: false } line) line.Select();
    }

    /// <summary>
    /// Whether the player may have begun to type with an input method, which keeps the letters until the word is complete. Control counts too, because Control
    /// and Space switch the input method on. The name field must be selected before the word is complete, or the Space that completes it would press the button
    /// that confirms the name.
    /// </summary>
    static bool BeginsWord()
    {
        if (Input.IsHeld(Key.LeftAlt) || Input.IsHeld(Key.RightAlt)) return false;
        if (Input.WasPressed(Key.LeftControl) || Input.WasPressed(Key.RightControl)) return true;
        for (var key = Key.A; key <= Key.Z; key++)
            if (Input.WasPressed(key)) return true;
        return false;
    }

    void OnSureEditNameClicked(GUIButton button) => ConfirmName();

    void ConfirmName()
    {
        if (CurrentState != State.PlayName) return;
        OrvikSDKManager.EventWithSwitchScreenAndType("RENAME_PLAYER", OrvikSDKManager.EventKind.NONE, "");
        OrvikSDKManager.EventWithSwitchScreenAndType("ENTER_BOARD_CHOOSE", OrvikSDKManager.EventKind.NONE, "");
        OrvikDataAnalytics.TrackCustomEvent("SET_NICKNAME");
        chooseCostumeTransition?.Hide();
        CommentManager.Instance?.Hide();
        playerName?.SureNameEidt();
        PlayerNameTransition?.Hide();
        StopLooking();
        m_stateMachine.SetState(State.HidingCostumes, false);
    }

    // ---- on what, and how hard ----

    void OnEquipmentButtonClicked(GUIButton button)
    {
        if (CurrentState != State.ChoosingEquipment) return;
        var (board, word) = button == skisButton ? (defaultSkis, "SKIS") : (defaultSnowboard, "SNOWBOARD");
        if (board is not null) SetOf("equipment")?.EquipItem(board.Name);
        OrvikSDKManager.EventWithSwitchScreenAndType("FIRST_LOGIN_GUIDE_" + word, OrvikSDKManager.EventKind.NONE, "");
        OrvikDataAnalytics.TrackCustomEvent("CHOOSE_BOARD", new Dictionary<string, int> { [word] = 1 });
        CommentManager.Instance?.Hide();
        chooseEquipmentTransition?.Hide();
        m_stateMachine.SetState(State.HidingEquipment, false);
    }

    void OnDifficultyButtonClicked(GUIButton button)
    {
        if (CurrentState != State.ChoosingDifficulty) return;
        var isEasy = button == easyButton;
        if (RankManager.Instance is { } ranks) ranks.CurrentDifficulty = isEasy ? Difficulty.Easy : Difficulty.Hard;
        OrvikSDKManager.EventWithJson(isEasy ? "CLICK_NEWGAME_EASY" : "CLICK_NEWGAME_HARD", "");
        CommentManager.Instance?.Hide();
        chooseDifficultyTransition?.Hide();
        m_stateMachine.SetState(State.HidingDifficulty, false);
    }

    // ---- in which language ----

    /// <summary>Asks for the language. The game starts in the system's language, so only players whose language it does not know are asked.</summary>
    public void ChooseLanguage()
    {
        foreach (var button in languageButtons) GUIButton_Language.Mark(button, button.languageName, button.ownName);
        chooseLanguageTransition?.Show();
        UiInput.Selected = Array.Find(languageButtons, static button => button.IsSelected)?.Object;
        CommentManager.Instance?.ShowMessages(chooseLanguageComments, true);
        m_stateMachine.SetState(State.ChoosingLanguage, false);
    }

    void OnLanguageClicked(GUIButton button)
    {
        if (CurrentState != State.ChoosingLanguage) return;
        AnalyticsManager.SendEvent("language_init", "language", ((GUIButton_Language)button).languageName);
        CommentManager.Instance?.Hide();
        chooseLanguageTransition?.Hide();
        ShowNextPage();
    }
}
