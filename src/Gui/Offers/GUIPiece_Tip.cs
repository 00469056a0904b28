using System.Numerics;

namespace Vornhale.Gui;

/// <summary>A dialog for questions and notices, with a title, a text, and one or two buttons.</summary>
public sealed class GUIPiece_Tip : GUIDialog
{
    public enum ETipType { singleButton = 0, doubleButton = 1, buyButton = 2 }

    public Label? nextTitle, titleLabel, desLabel;
    public GUIButton? doButton, SureButton, CancelButton;
    public GUITransition? transition;

    // What to do when the player confirms or cancels. Kept until the next question replaces it.
    public Action? ClickSureBack, ClickCancelBack;

    Vector3 m_desPosition;
    int m_questions;

    protected override GUIButton? SafeAnswer => doButton is { Object.ActiveSelf: true } ? doButton : CancelButton;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (desLabel is not null) m_desPosition = desLabel.Object.LocalPosition;
        GUIUtils.Listen(doButton, ClickDo);
        GUIUtils.Listen(SureButton, ClickSure);
        GUIUtils.Listen(CancelButton, ClickCancel);
    }

    protected override void OnShowing()
    {
        base.OnShowing();
        transition?.Show();
    }

    /// <summary>Fills the dialog. The title and the text can be terms, or the words themselves. Call this right after showing the dialog.</summary>
    public void ShowTip(string? title, string? des, Action? CallSure, Action? CallCancel, ETipType type)
    {
        m_questions++;
        transition?.Show();
        nextTitle?.Object.SetActive(false);
        titleLabel?.Object.SetActive(true);
        var isSingle = type == ETipType.singleButton;
        SureButton?.Object.SetActive(!isSingle);
        CancelButton?.Object.SetActive(!isSingle);
        doButton?.Object.SetActive(isSingle);
        if (!isSingle && SureButton?.contentLabels is { Length: > 0 } labels)
            GUIUtils.SetTerm(labels[0], type == ETipType.buyButton ? GameConst.Tip.TIP_BUY : GameConst.Tip.TIP_SURE);

        if (string.IsNullOrEmpty(title))
        {
            if (titleLabel is not null) titleLabel.text = "";
        }
        else
        {
            GUIUtils.SetTerm(titleLabel, title);
            GUIUtils.SetTerm(nextTitle, title);
        }
        if (desLabel is not null)
        {
            desLabel.text = ReplaceLine(des ?? "");

            // Without a title, the text moves up into the free space.
            desLabel.Object.LocalPosition = m_desPosition + new Vector3(0, string.IsNullOrEmpty(title) ? 110 : 0, 0);
        }
        ClickSureBack = CallSure;
        ClickCancelBack = CallCancel;
        SelectSafeAnswer();
    }

    public string ReplaceLine(string str) => GUIUtils.GetTermTranslation(str);

    /// <summary>Shows the second title instead of the first, and returns it, so that the caller can change it.</summary>
    public Label? SetLabel()
    {
        nextTitle?.Object.SetActive(true);
        titleLabel?.Object.SetActive(false);
        return nextTitle;
    }

    public void ClickDo(GUIButton button) => ClickSure(button);

    public void ClickSure(GUIButton button) => Answer(ClickSureBack);

    public void ClickCancel(GUIButton button) => Answer(ClickCancelBack);

    // Runs the answer and closes the dialog, unless the answer has already filled it with the next question.
    void Answer(Action? callback)
    {
        var question = m_questions;
        callback?.Invoke();
        if (question == m_questions) Hide();
    }
}
