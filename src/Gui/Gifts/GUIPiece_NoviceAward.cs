namespace Vornhale.Gui;

/// <summary>The calendar: a little door a day.</summary>
public sealed class GUIPiece_NoviceAward : GUIDialog;
