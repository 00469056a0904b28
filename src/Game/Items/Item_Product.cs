namespace Vornhale.Game;

/// <summary>Something that is sold for what it brings.</summary>
public class Item_Product : Item
{
    public string TextureName = "", BuyTextureName = "";

    /// <summary>Can be taken again and again.</summary>
    public bool BuyMultiTimes;
    public bool IsReceiveFree, IsShowCountDown;
    public string orignalText = "", orignalTextIconName = "";
}
