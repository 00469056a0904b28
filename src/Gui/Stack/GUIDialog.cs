namespace Vornhale.Gui;

/// <summary>
/// A piece that needs an answer: a question, a notice, a reward. As long as it is in front, no other button can be pressed or selected, and the back key goes
/// to it. It closes with the screen over which it opened.
/// </summary>
public abstract class GUIDialog : GUIPiece
{
    /// <summary>The button selected first, for keyboard and game pad: the answer that costs nothing.</summary>
    protected virtual GUIButton? SafeAnswer => null;

    protected override void OnShowing()
    {
        base.OnShowing();
        GUIScreenManager.Instance?.Open(this);
        SelectSafeAnswer();
    }

    protected override void OnHiding()
    {
        base.OnHiding();
        GUIScreenManager.Instance?.Close(this);
    }

    /// <summary>Selects the safe answer, so that Return answers the dialog and no longer presses the button that opened it.</summary>
    internal bool SelectSafeAnswer()
    {
        if (SafeAnswer is not { } answer) return false;
        UiInput.Selected = answer.Object;
        return true;
    }

    public override bool OnBack()
    {
        Hide();
        return true;
    }
}
