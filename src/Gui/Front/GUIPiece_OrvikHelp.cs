namespace Vornhale.Gui;

/// <summary>All keys on one sheet, and the version.</summary>
public sealed class GUIPiece_OrvikHelp : GUIPiece
{
    public enum OrvikHelpType { Normal = 0, Special = 1 }

    public GUIButton? m_closeButton;
    public Label? m_version, m_invokeDes;
    public Sprite? m_bg;

    public void Init(OrvikHelpType type) { }

    public void CloseDelegate(GUIButton button) => Hide();

    public override bool OnBack()
    {
        Hide();
        return true;
    }
}
