/*
 * Shows a message about play time and, for some statuses, ends the game when it is closed. A
 * caller runs init with a title term and a status, which picks the message, and may write the
 * minutes left with UpdateAddTime. Both buttons lead to OnCloseButtonClick, which reads CurrStatus
 * to decide between quitting and just hiding.
 */
namespace Vornhale.Gui;

/// <summary>Tells a child how long it may still play.</summary>
public sealed class GUIPiece_AddictionTip : GUIPiece
{
    public enum AddictionStatus { nullStatus = -1, stopPlay = 1, remainingTime = 2, overPlayChild = 3, overPlayTP = 4, stopPlayTP = 5 }

    public GUIButton? OkButton, CloseButton;
    public Label? title, MainMessage, RemainingTime;
    public GUITransition? transition;
    public AddictionStatus CurrStatus = AddictionStatus.nullStatus;

    /// <summary>Seconds for which the player may go on.</summary>
    public long ccc = 600;

    protected override void OnCreated()
    {
        base.OnCreated();
        GUIUtils.Listen(CloseButton, OnCloseButtonClick);
        GUIUtils.Listen(OkButton, OnCloseButtonClick);
    }

    protected override void OnShowing()
    {
        base.OnShowing();
        transition?.Show();
    }

    /// <param name="title">A term.</param>
    /// <param name="status">What there is to tell.</param>
    public void init(string title, AddictionStatus status)
    {
        // Stored before the message is chosen, because ChangeAddictionTipStatus falls back to the
        // error text while CurrStatus is nullStatus.
        CurrStatus = status;
        GUIUtils.SetTerm(this.title, title);
        ChangeAddictionTipStatus(status);
    }

    public void ChangeAddictionTipStatus(AddictionStatus status)
    {
        if (CurrStatus == AddictionStatus.nullStatus) status = AddictionStatus.nullStatus;
        switch (status)
        {
            case AddictionStatus.nullStatus:
                GUIUtils.SetTerm(MainMessage, "PLAY_TIME_ERROR");
                // Here title is the label, and this replaces the term that init has just set.
                GUIUtils.SetTerm(title, "PLAY_TIME_ERROR_TITLE");
                break;
            case AddictionStatus.stopPlay:
                Tell("PLAY_TIME_NIGHT");
                break;
            case AddictionStatus.remainingTime:
                GUIUtils.SetTerm(MainMessage, "PLAY_TIME_LIMIT");
                break;
            case AddictionStatus.overPlayChild or AddictionStatus.overPlayTP:
                Tell("PLAY_TIME_OVER");
                // Has to follow Tell, which blanks the same label; the player then reads zero
                // minutes.
                UpdateAddTime(0);
                break;
            case AddictionStatus.stopPlayTP:
                Tell("PLAY_TIME_NO_TRIAL");
                break;
        }

        void Tell(string term)
        {
            GUIUtils.SetTerm(MainMessage, term);
            if (RemainingTime is not null) RemainingTime.text = "";
        }
    }

    /// <summary>
    /// Whole minutes, rounded down: 600 seconds give 10, 119 give 1 and 59 give 0.
    /// </summary>
    public void UpdateAddTime(long time) => GUIUtils.SetTerm(RemainingTime, "PLAY_TIME_LEFT", time / 60);

    public void OnCloseButtonClick(GUIButton button)
    {
        // The four statuses that end play quit the game; remainingTime and nullStatus only close
        // the tip.
        if (CurrStatus is AddictionStatus.stopPlay or AddictionStatus.overPlayChild or AddictionStatus.overPlayTP or AddictionStatus.stopPlayTP) QuitGame();
        Hide();
    }

    public override bool OnBack()
    {
        Hide();
        return true;
    }

    public static void QuitGame()
    {
        // Saved first, since nothing after Quit can be relied on to run.
        SaveGameManager.Save();
        Runtime.Quit();
    }
}
