using System.Text;

namespace Vornhale.Gui;

/// <summary>The delivery note: what has come, and how many of each.</summary>
public sealed class GUIPiece_BuySucessTip : GUIDialog
{
    const string Gold = "FFCD50FF";

    public GUIButton? OKButton;
    public Label? contentLabel, countLabel;

    protected override GUIButton? SafeAnswer => OKButton;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (contentLabel is not null) contentLabel.text = "";
        if (countLabel is not null) countLabel.text = "";
        GUIUtils.Listen(OKButton, Close);
    }

    public void ShowText(Item item)
    {
        StringBuilder names = new(), counts = new();
        foreach (var part in ShopValueManager.GetRewards(item))
        {
            if (NameOf(part) is not { } name) continue;
            names.Append(GameTools.SetEncodeColor(name, Gold)).Append('\n');
            counts.Append(" ×").Append(part.count).Append('\n');
        }
        if (contentLabel is not null) contentLabel.text = names.ToString();
        if (countLabel is not null) countLabel.text = counts.ToString();
        Show();
    }

    static string? NameOf(ShopValueItem part) => part.itemid switch
    {
        "token" => GUIUtils.GetTermTranslation("ITEM_CATEGORY_TOKENS"),
        "coin" => GUIUtils.GetTermTranslation("ITEM_CATEGORY_COINS"),
        _ => GUIPiece_GiftPack.GetItemBuyName(part.itemid, part.count) is { } item ? GUIUtils.GetTermTranslation(item.DisplayName) : null,
    };

    public void Close(GUIButton button) => Hide();
}
