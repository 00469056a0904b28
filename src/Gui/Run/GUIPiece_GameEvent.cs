namespace Vornhale.Gui;

/// <summary>Progress of an event during a run.</summary>
public sealed class GUIPiece_GameEvent : GUIPiece;
