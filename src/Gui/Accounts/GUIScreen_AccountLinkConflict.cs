namespace Vornhale.Gui;

/// <summary>Asks to which of two players an account should belong: the current one, or the one who has already linked it.</summary>
public sealed class GUIScreen_AccountLinkConflict : GUIScreen
{
    /// <summary>Two halves of the main view, which are always shown and hidden together.</summary>
    public GUITransition? mainTransition, mainTransition2;
    public Sprite? accountIconSprite;
    public Label? accountPlayerNameLabel;
    public GUIButton? dontLinkButton;
    public GUILinkConflictPlayer? player, otherPlayer;
    public GUITransition? confirmLinkAccountTransition;
    public GUIButton? confirmLinkAccountButton, cancelLinkAccountButton;
    public GUITransition? confirmSwitchProfileTransition;
    public GUIButton? confirmSwitchProfileButton, cancelSwitchProfileButton;
    public GUITransition? loadingTransition;

    OnlineTask_LinkAccount? m_linkAccountTask;

    /// <summary>Whether a request is waiting for the player's choice.</summary>
    public static bool ShouldShow => OnlineManager.Instance is { CurrentTask: OnlineTask_LinkAccount { HasConflict: true } };

    protected override void OnCreated()
    {
        base.OnCreated();
        GUIUtils.Listen(dontLinkButton, _ =>
        {
            if (mainTransition is not { IsShowing: true }) return;
            m_linkAccountTask?.ResolveConflict(OnlineTask_LinkAccount.ConflictResolution.Abort);
            GUIScreenManager.PopScreen();
        });
        GUIUtils.Listen(player?.button, _ => Go(mainTransition, confirmLinkAccountTransition));
        GUIUtils.Listen(otherPlayer?.button, _ => Go(mainTransition, confirmSwitchProfileTransition));
        GUIUtils.Listen(cancelLinkAccountButton, _ => Go(confirmLinkAccountTransition, mainTransition));
        GUIUtils.Listen(cancelSwitchProfileButton, _ => Go(confirmSwitchProfileTransition, mainTransition));
        GUIUtils.Listen(confirmLinkAccountButton, _ => Resolve(confirmLinkAccountTransition, OnlineTask_LinkAccount.ConflictResolution.CurrentPlayer));
        GUIUtils.Listen(confirmSwitchProfileButton, _ => Resolve(confirmSwitchProfileTransition, OnlineTask_LinkAccount.ConflictResolution.OtherPlayer));
    }

    public override void OnOpening()
    {
        base.OnOpening();
        if (OnlineManager.Instance?.CurrentTask is not OnlineTask_LinkAccount task) return;
        m_linkAccountTask = task;
        task.Restarted += OnLinkAccountTaskResetted;
        task.Finished += OnLinkAccountTaskFinished;
        GUIUtils.SetSprite(accountIconSprite, task.Account.iconName);
        if (accountPlayerNameLabel is not null) accountPlayerNameLabel.text = task.Account.AccountName;
        if (task.CurrentConflictPlayer is { } current) player?.Setup(current, task.Account);
        if (task.OtherConflictPlayer is { } other) otherPlayer?.Setup(other, task.Account);
        SetMain(true);
    }

    /// <summary>A player who leaves without choosing declines to link the account.</summary>
    public override void OnClosing()
    {
        base.OnClosing();
        if (m_linkAccountTask is not { } task) return;
        m_linkAccountTask = null;
        task.Restarted -= OnLinkAccountTaskResetted;
        task.Finished -= OnLinkAccountTaskFinished;
        if (task.CurrentConflictResolution == OnlineTask_LinkAccount.ConflictResolution.None)
            task.ResolveConflict(OnlineTask_LinkAccount.ConflictResolution.Abort);
    }

    public override bool OnBack() => GUIScreenManager.PopScreen();

    void SetMain(bool isShown)
    {
        mainTransition?.SetVisible(isShown, snap: false);
        mainTransition2?.SetVisible(isShown, snap: false);
    }

    /// <summary>Changes from one view to another. Does nothing, and returns false, unless the first one is showing.</summary>
    bool Go(GUITransition? from, GUITransition? to)
    {
        if (from is not { IsShowing: true }) return false;
        if (from == mainTransition) SetMain(false);
        else from.Hide();
        if (to == mainTransition) SetMain(true);
        else to?.Show();
        return true;
    }

    void Resolve(GUITransition? view, OnlineTask_LinkAccount.ConflictResolution resolution)
    {
        if (Go(view, loadingTransition)) m_linkAccountTask?.ResolveConflict(resolution);
    }

    /// <summary>Called when the server has reported a conflict again. The player then has to choose once more.</summary>
    void OnLinkAccountTaskResetted(OnlineTask task)
    {
        confirmLinkAccountTransition?.Hide();
        confirmSwitchProfileTransition?.Hide();
        loadingTransition?.Hide();
        SetMain(true);
    }

    void OnLinkAccountTaskFinished(OnlineTask task)
    {
        if (!IsTransitioning) GUIScreenManager.PopScreen();
    }
}
