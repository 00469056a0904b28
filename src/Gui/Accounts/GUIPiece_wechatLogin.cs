namespace Vornhale.Gui;

/// <summary>By which account the player wants to log in.</summary>
public sealed class GUIPiece_wechatLogin : GUIPiece;
