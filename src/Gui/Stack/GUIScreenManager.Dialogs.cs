namespace Vornhale.Gui;

// Dialogs in front of the current screen.
public sealed partial class GUIScreenManager
{
    readonly List<(GUIDialog Dialog, SceneObject? SelectedBefore)> m_dialogs = [];

    /// <summary>The dialog in front, which gets all input.</summary>
    public static GUIDialog? TopDialog => Instance is { m_dialogs: [.., var (top, _)] } ? top : null;

    internal void Open(GUIDialog dialog)
    {
        m_dialogs.Add((dialog, UiInput.Selected));
        UiInput.Selected = null;
    }

    /// <summary>
    /// Closes a dialog, and selects again what was selected before it opened. If another dialog is in front of it, the selection only comes back when that one
    /// closes.
    /// </summary>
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

    /// <summary>Whether keys and pointer can reach an object. If a dialog is open, they can only reach its own parts.</summary>
    public static bool IsInReach(SceneObject o) => TopDialog is not { } top || IsPartOf(o, top);

    /// <summary>
    /// Whether an object may be pressed. With a dialog in front, only its parts can be, and only once it has stopped moving: otherwise, the second half of a
    /// double press would answer a dialog that the player has not even seen. Pieces that are being hidden take no presses either, as the player has already
    /// dealt with them.
    /// </summary>
    internal static bool TakesPress(SceneObject o) =>
        !IsBlocked && o.GetAbove<GUIPiece>() is not { IsHiding: true } && (TopDialog is not { } top || (top.IsShown && IsPartOf(o, top)));

    static bool IsPartOf(SceneObject? o, GUIDialog dialog)
    {
        while (o is not null && !ReferenceEquals(o, dialog.Object)) o = o.Parent;
        return o is not null;
    }
}
