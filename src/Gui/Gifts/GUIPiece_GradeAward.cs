namespace Vornhale.Gui;

/// <summary>What the next rank brings.</summary>
public sealed class GUIPiece_GradeAward : GUIDialog;
