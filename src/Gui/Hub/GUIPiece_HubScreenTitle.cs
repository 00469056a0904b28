namespace Vornhale.Gui;

/// <summary>The title bar of the hub's pages.</summary>
public sealed class GUIPiece_HubScreenTitle : GUIPiece
{
    public Label? titleLabel;

    public void SetTitleText(string term) => GUIUtils.SetTerm(titleLabel, term);
}
