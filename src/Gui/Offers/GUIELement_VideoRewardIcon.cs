namespace Vornhale.Gui;

/// <summary>A place that adds to the coins of a video.</summary>
public sealed class GUIELement_VideoRewardIcon : GUIElement_Base;
