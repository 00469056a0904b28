namespace Vornhale.Gui;

/// <summary>All keys on one sheet, and the version.</summary>
public sealed class GUIPiece_OrvikHelp : GUIDialog
{
    public enum OrvikHelpType { Normal = 0, Special = 1 }

    const int NormalHeight = 600;

    public GUIButton? m_closeButton;
    public Label? m_version;

    /// <summary>The part about the keys. Without it the sheet is shorter by its height.</summary>
    public Label? m_invokeDes;
    public Sprite? m_bg;

    protected override GUIButton? SafeAnswer => m_closeButton;

    protected override void OnCreated()
    {
        base.OnCreated();
        GUIUtils.Listen(m_closeButton, CloseDelegate);
        Init(OrvikHelpType.Special);
    }

    // Writes the version again each time, as the language may have changed.
    protected override void OnShowing()
    {
        base.OnShowing();
        ShowVersion();
    }

    public void Init(OrvikHelpType type)
    {
        ShowVersion();
        var hasKeys = type == OrvikHelpType.Special;
        if (m_bg is not null) m_bg.height = NormalHeight + (hasKeys ? m_invokeDes?.height ?? 0 : 0);
        m_invokeDes?.Object.SetActive(hasKeys);
    }

    void ShowVersion() => GUIUtils.SetTerm(m_version, "ORVIK_HELP_VERSION_DES", AppInfo.Version);

    public void CloseDelegate(GUIButton button) => Hide();
}
