namespace Vornhale.Gui;

/// <summary>The delivery note: what has come.</summary>
public sealed class GUIPiece_BuySucessTip : GUIDialog;
