namespace Vornhale.Gui;

/// <summary>What a match shows around its run.</summary>
public class RunDisplay_Multiplayer : RunDisplay;
