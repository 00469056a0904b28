namespace Vornhale.Gui;

/// <summary>A place that adds to the coins earned with a video.</summary>
public sealed class GUIELement_VideoRewardIcon : GUIElement_Base
{
    public Sprite? icon;

    public void SetIconName(string name) => GUIUtils.SetSprite(icon, name);
}
