namespace Vornhale.Gui;

// What a video pays, or when there is another one.
public sealed partial class Title_Button
{
    static readonly Colour s_gold = new(0.96f, 0.82f, 0.25f), s_goldEdge = new(0.4275f, 0.29f, 0.043f);

    void ShowAsCoins()
    {
        GUIUtils.SetSprite(TokenSprite, "gui_icon_coin");
        if (TokenCountlabel is { } label) (label.colour, label.effectColour) = (s_gold, s_goldEdge);
    }

    /// <summary>True while there is none to watch yet.</summary>
    public bool ResetAdWatch() => false;

    public void ReSetLabel(bool act, string text) { }
}
