namespace Vornhale.Gui;

/// <summary>A piece of news in the paper.</summary>
public sealed class GUIElement_HubNewsItem : GUIElement_Base;
