namespace Vornhale.Gui;

// Dialogs in front of the current screen.
public sealed partial class GUIScreenManager
{
    readonly List<(GUIDialog Dialog, SceneObject? SelectedBefore)> m_dialogs = [];

    /// <summary>The one in front, which has all input.</summary>
    public static GUIDialog? TopDialog => Instance is { m_dialogs: [.., var (top, _)] } ? top : null;

    internal void Open(GUIDialog dialog)
    {
        m_dialogs.Add((dialog, UiInput.Selected));
        UiInput.Selected = null;
    }

    /// <summary>Closes a dialog and gives the selection back to whoever had it before, or leaves that to the dialog still in front.</summary>
    internal void Close(GUIDialog dialog)
    {
        var place = m_dialogs.FindIndex(open => ReferenceEquals(open.Dialog, dialog));
        if (place < 0) return;
        var before = m_dialogs[place].SelectedBefore;
        m_dialogs.RemoveAt(place);
        if (place < m_dialogs.Count) m_dialogs[place] = (m_dialogs[place].Dialog, before);
        else UiInput.Selected = before is { IsActive: true } ? before : null;
    }

    void CloseDialogs()
    {
        for (var i = m_dialogs.Count - 1; i >= 0; i--) m_dialogs[i].Dialog.Hide();
    }

    /// <summary>Whether keys and pointer may go to an object: a dialog keeps them to itself.</summary>
    public static bool IsInReach(SceneObject o) => TopDialog is not { } top || IsPartOf(o, top);

    /// <summary>Whether an object may be pressed: with a dialog in front only that one, and not before it stands, as whoever pressed twice has not even seen
    /// it. What is on its way out has been answered.</summary>
    internal static bool TakesPress(SceneObject o) =>
        !IsBlocked && o.GetAbove<GUIPiece>() is not { IsHiding: true } && (TopDialog is not { } top || (top.IsShown && IsPartOf(o, top)));

    static bool IsPartOf(SceneObject? o, GUIDialog dialog)
    {
        while (o is not null && !ReferenceEquals(o, dialog.Object)) o = o.Parent;
        return o is not null;
    }
}
