namespace Vornhale.Gui;

/// <summary>
/// A piece that wants an answer: a question, a notice, a reward. As long as it is in front, no other button can be pressed or selected
/// and Back speaks to it. It goes with the screen over which it opened.
/// </summary>
public abstract class GUIDialog : GUIPiece
{
    /// <summary>What keys and pad begin with: the answer that costs nothing.</summary>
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

    /// <summary>Return now answers the dialog and no longer the button that opened it.</summary>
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
