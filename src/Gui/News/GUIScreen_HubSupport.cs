/*
 * Runs the letter as a state machine that OnUpdate advances. OnOpening resets it to None, and the
 * next update calls Begin, which goes to Category or, if a link gave data, straight to Composing.
 * The send button creates a task and enters Sending, where OnStateUpdated polls the task until
 * TellResult picks Sent or Failed. From Failed, a retry goes back to Sending with the same task.
 * The send, cancel and retry handlers check the state first, so a late press does nothing.
 */
namespace Vornhale.Gui;

/// <summary>Lets players write a letter to whoever runs the server. They choose a subject, write the text, and see whether it was sent.</summary>
public sealed class GUIScreen_HubSupport : GUIScreen
{
    public enum State { None = 0, Category = 1, Composing = 2, Sending = 3, Failed = 4, Sent = 5 }

    public sealed class Category
    {
        /// <summary>The subject's name, as it is sent to the server. <see cref="ShowForLink"/> takes it, too.</summary>
        public string name = "";

        /// <summary>Term for the text on the subject's button.</summary>
        public string text = "";
    }

    /// <summary>How long the backdrop takes to uncover what is drawn behind it, or to cover it again, in seconds.</summary>
    internal const float StageFadeTime = 0.25f;

    public string titleText = "";
    public GUITransition? categoryTransition;
    public List<Category> categories = [];
    public GUIElementList? categoryList;
    public GUITransition? composeTransition;
    public TextInput? bodyInput;
    public SceneObject? bodyTypePromptObject;
    public GUIButton? sendButton;
    public GUIButtonTheme? sendButtonEnabledTheme, sendButtonDisabledTheme;
    public GUIButton? cancelButton;
    public GUITransition? sendingTransition;
    public float sendingMinShowDuration = 2;
    public GUITransition? sentTransition;
    public float sentShowDuration = 3;
    public GUITransition? failedTransition;
    public Label? failedReasonLabel;
    public GUIButton? failedRetryButton, failedCancelButton;

    readonly SimpleStateMachine<State> m_stateMachine = new();
    readonly SecondTry m_secondTry = new();
    bool m_canSend;
    /// <summary>
    /// Null on an ordinary opening. Begin reads it during an update and OnOpening doesn't need it,
    /// so ShowForLink can set it after the push.
    /// </summary>
    string? m_deepLinkData;
    /// <summary>
    /// Empty for a new letter, otherwise the link data that matched no category name.
    /// </summary>
    string m_ticketId = "";
    /// <summary>
    /// Index into categories. It stays 0 for link data that matches none, so such an answer goes
    /// out under the first category's name.
    /// </summary>
    int m_categoryIndex;
    /// <summary>
    /// Kept after a failure, as a retry restarts this same task and doesn't read the body again.
    /// </summary>
    OnlineTask_SubmitSupportTicket? m_submitSupportTicketTask;

    public State CurrentState => m_stateMachine.State;

    static GUIPiece_CommonBackButton? BackButton => GUIPiece.Get<GUIPiece_CommonBackButton>();

    /// <summary>Opens the screen with the letter ready to be written, without asking for a subject.</summary>
    /// <param name="deepLinkData">The name of a subject, or else the id of the letter that the player is answering.</param>
    public static void ShowForLink(string deepLinkData)
    {
        // The data is stored only if the push succeeds, so a refused push leaves nothing behind
        // for a later opening.
        if (Get<GUIScreen_HubSupport>() is { } screen && GUIScreenManager.PushScreen(screen)) screen.m_deepLinkData = deepLinkData;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        m_stateMachine.StateUpdated = OnStateUpdated;
    }

    // ---- coming and going ----

    public override void OnOpening()
    {
        base.OnOpening();
        GUIPiece.Get<GUIPiece_HubScreenTitle>()?.SetTitleText(titleText);
        GUIPiece.Get<GUIPiece_HubScreenBackground>()?.HideCurrentScreenOverlay(StageFadeTime);
        m_stateMachine.SetState(State.None, false);
        m_categoryIndex = 0;
        BuildCategories();
        if (bodyInput is { } input)
        {
            input.Value = "";
            // OnClosing leaves the two body handlers attached, so they are removed before they are
            // added. Otherwise, from the second opening on, each change would run OnBodyChanged
            // more than once.
            input.Changed -= OnBodyChanged;
            input.Changed += OnBodyChanged;
            input.LeftBehind -= OnBodyLeft;
            input.LeftBehind += OnBodyLeft;
        }
        // On the first opening the body is emptied before OnBodyChanged is attached, so the button
        // and the prompt are set here directly.
        SetCanSend(false);
        GUIUtils.Listen(sendButton, OnSendButtonClicked);
        GUIUtils.Listen(cancelButton, OnCancelButtonClicked);
        GUIUtils.Listen(failedCancelButton, OnFailedCancelButtonClicked);
        GUIUtils.Listen(failedRetryButton, OnFailedRetryButtonClicked);
    }

    /// <summary>
    /// Fills the list only while it is empty, so later openings reuse the buttons. OnOpened and
    /// OnCategoryButtonClicked take an element's index as the index of its category, so both must
    /// keep the same order.
    /// </summary>
    void BuildCategories()
    {
        if (categoryList is not { ElementCount: 0 } list) return;
        foreach (var category in categories)
        {
            if (list.AddElement<GUIElement_HubSupportCategory>() is not { } element) continue;
            element.Object.Name = category.name;
            GUIUtils.Listen(element.button, OnCategoryButtonClicked);
            // The count already includes the new element, so 1 means the first button, which alone
            // gets the higher priority.
            if (element.button is not null) element.button.navigation.priority = list.ElementCount == 1 ? 1 : 0;
        }
        list.UpdateElementPositions();
    }

    /// <summary>
    /// Sets the button texts, which BuildCategories leaves out. The loop ends with the shorter of
    /// the two lists, and a null categoryList makes the comparison false at once.
    /// </summary>
    public override void OnOpened()
    {
        base.OnOpened();

        // The language may have changed since the last letter.
        for (var i = 0; i < categories.Count && i < categoryList?.ElementCount; i++)
            GUIUtils.SetTerm(categoryList.GetElementAt<GUIElement_HubSupportCategory>(i)?.nameLabel, categories[i].text);
    }

    /// <summary>
    /// Link data left here would take the next ordinary opening straight to Composing, and a
    /// leftover ticket id would turn a new letter into an answer. The task is only let go here, not
    /// aborted.
    /// </summary>
    public override void OnClosing()
    {
        base.OnClosing();
        m_submitSupportTicketTask = null;
        m_deepLinkData = null;
        m_ticketId = "";
        if (sendButton is not null) sendButton.Clicked -= OnSendButtonClicked;
        if (cancelButton is not null) cancelButton.Clicked -= OnCancelButtonClicked;
        if (failedCancelButton is not null) failedCancelButton.Clicked -= OnFailedCancelButtonClicked;
        if (failedRetryButton is not null) failedRetryButton.Clicked -= OnFailedRetryButtonClicked;
        BackButton?.Hide();
        foreach (var view in new[] { categoryTransition, composeTransition, sendingTransition, sentTransition, failedTransition }) view?.Hide();
        GUIPiece.Get<GUIPiece_HubScreenBackground>()?.ShowCurrentScreenOverlay(StageFadeTime);
    }

    /// <summary>
    /// Leaves the whole screen, even from Composing, where it doesn't return to the subjects. In
    /// the other states it returns false without popping.
    /// </summary>
    public override bool OnBack() => m_stateMachine.State is State.Category or State.Composing && GUIScreenManager.PopScreen();

    public override void OnUpdate()
    {
        base.OnUpdate();
        m_stateMachine.UpdateState();
        LeaveBodyByPad();
    }

    void OnStateUpdated(State state, float realTime, float gameTime)
    {
        switch (state)
        {
            case State.None:
                Begin();
                break;
            // Both conditions must hold. With the default of 2, a reply that comes after 0.3
            // seconds still waits, so that the sending view doesn't just flash up.
            case State.Sending when realTime > sendingMinShowDuration && m_submitSupportTicketTask is { Status: OnlineTaskStatus.Finished } task:
                // IsPending may replace this copy with the login error, which TellResult then
                // shows. While it returns true, the screen stays in Sending, as it waits for the
                // login or has just called SendAgain. It returns false for OK, so success reaches
                // TellResult the same way.
                var result = task.LastResult;
                if (!m_secondTry.IsPending(ref result, SendAgain)) TellResult(result);
                break;
            case State.Sent when realTime > sentShowDuration:
                GUIScreenManager.PopScreen();
                break;
        }
    }

    void Begin()
    {
        if (m_deepLinkData is not { } data)
        {
            categoryTransition?.Show();
            BackButton?.Show();
            m_stateMachine.SetState(State.Category, false);
            return;
        }
        // With categories named "bug" and "other", the data "other" gives index 1 and no ticket
        // id, while "x17" leaves index 0 and becomes the ticket id.
        var index = categories.FindIndex(category => category.name == data);
        if (index >= 0) m_categoryIndex = index;
        else m_ticketId = data;
        Compose();
    }

    void OnCategoryButtonClicked(GUIButton button)
    {
        // A negative index, for a button that isn't found, becomes 0, so later lookups need to
        // check only the upper bound.
        m_categoryIndex = Math.Max(0, categoryList?.FindElementIndex<GUIElement_HubSupportCategory>(element => element.button == button) ?? 0);
        categoryTransition?.Hide();
        Compose();
    }

    // ---- writing ----

    void Compose()
    {
        composeTransition?.Show();
        BackButton?.Show();
        // Without any categories, index 0 fails this check, and the title set in OnOpening stays.
        if (m_categoryIndex < categories.Count) GUIPiece.Get<GUIPiece_HubScreenTitle>()?.SetTitleText(categories[m_categoryIndex].text);
        if (bodyInput is not null) UiInput.Selected = bodyInput.Object;
        m_stateMachine.SetState(State.Composing, false);
    }

    /// <summary>
    /// Text counts only if trimming leaves something. Two spaces trim to length 0 while the value
    /// has length 2, so the value is emptied, and the nested call with length 0 then turns sending
    /// off. A text with spaces around it is kept and sent as typed.
    /// </summary>
    void OnBodyChanged()
    {
        if (bodyInput is not { } input) return;
        var hasText = input.Value.AsSpan().Trim().Length > 0;
        if (!hasText && input.Value.Length > 0)
        {
            // This calls OnBodyChanged again.
            input.Value = "";
            return;
        }
        SetCanSend(hasText);
    }

    /// <summary>
    /// Only the button's theme changes, so a press can still arrive without text. That is why
    /// OnSendButtonClicked checks m_canSend.
    /// </summary>
    void SetCanSend(bool canSend)
    {
        m_canSend = canSend;
        bodyTypePromptObject?.SetActive(!canSend);
        if (sendButton is not null) sendButton.Theme = canSend ? sendButtonEnabledTheme : sendButtonDisabledTheme;
    }

    void OnBodyLeft(int direction)
    {
        if (direction > 0) UiInput.Selected = sendButton?.Object;
    }

    void LeaveBodyByPad()
    {
        if (bodyInput is not { IsSelected: true } || !GUICustomInput.LeavesLine) return;
        UiInput.Scheme = ControlScheme.Controller;
        UiInput.Selected = sendButton?.Object;
        sendButton?.SkipSecondPress();
    }

    void OnCancelButtonClicked(GUIButton button)
    {
        if (m_stateMachine.State == State.Composing) GUIScreenManager.PopScreen();
    }

    // ---- sending ----

    void OnSendButtonClicked(GUIButton button)
    {
        // The first press moves the state to Sending, so a second one can't create another task.
        if (!m_canSend || m_stateMachine.State != State.Composing) return;
        composeTransition?.Hide();
        ShowSending();
        m_submitSupportTicketTask = new OnlineTask_SubmitSupportTicket(m_ticketId, m_categoryIndex < categories.Count ? categories[m_categoryIndex].name : "",
            bodyInput?.Value ?? "");
        m_submitSupportTicketTask.Finished += OnSubmitSupportTicketTaskFinished;
        Send(m_submitSupportTicketTask);
    }

    /// <summary>Sends a letter. The player's current name is sent first, as the server signs the letter with the name it knows.</summary>
    static void Send(OnlineTask letter) => OnlineManager.Instance?.AddTask(new OnlineTask_UpdateProfile(), profile =>
    {
        // OnStateUpdated polls only the letter, so a failed profile update must be passed on to
        // it. Otherwise the letter would never be queued, and the screen would stay in Sending.
        if (profile.LastResult == OnlineClient.Result.OK) OnlineManager.Instance?.AddTask(letter);
        else letter.Abort(profile.LastResult);
    });

    /// <summary>
    /// Used by the first send and by the retry button. The reset allows each of these presses one
    /// automatic resend after a lost login.
    /// </summary>
    void ShowSending()
    {
        m_secondTry.Reset();
        sendingTransition?.Show();
        BackButton?.Hide();
        m_stateMachine.SetState(State.Sending, false);
    }

    /// <summary>Does nothing, as <see cref="OnStateUpdated"/> checks by itself how the request went.</summary>
    void OnSubmitSupportTicketTaskFinished(OnlineTask task) { }

    /// <summary>
    /// Called by SecondTry when the login is back, and by the retry button. It goes through Send,
    /// so the profile is updated again before the letter.
    /// </summary>
    void SendAgain()
    {
        if (m_submitSupportTicketTask is not { } task) return;
        task.Restart();
        Send(task);
    }

    void TellResult(OnlineClient.Result result)
    {
        sendingTransition?.SnapHide();
        BackButton?.Hide();
        if (result == OnlineClient.Result.OK)
        {
            sentTransition?.Show();
            m_stateMachine.SetState(State.Sent, false);

            // Loads the news again, as it may hold an answer to the letter.
            OnlineManager.Instance?.LoadNews(true);
            return;
        }
        failedTransition?.Show();
        GUIUtils.SetTerm(failedReasonLabel, OnlineClient.GetDisplayErrorMessage(result));
        // Keys and controllers need a selected button to go on from. With the mouse, the selection
        // is left alone.
        if (UiInput.Scheme != ControlScheme.Mouse) UiInput.Selected = failedRetryButton?.Object;
        m_stateMachine.SetState(State.Failed, false);
    }

    void OnFailedRetryButtonClicked(GUIButton button)
    {
        if (m_stateMachine.State != State.Failed) return;
        failedTransition?.SnapHide();
        ShowSending();
        SendAgain();
    }

    void OnFailedCancelButtonClicked(GUIButton button)
    {
        if (m_stateMachine.State == State.Failed) GUIScreenManager.PopScreen();
    }
}
