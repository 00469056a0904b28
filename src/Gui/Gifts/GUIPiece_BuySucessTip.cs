using System.Text;

namespace Vornhale.Gui;

/// <summary>The delivery note: what has come, and how many of each.</summary>
public sealed class GUIPiece_BuySucessTip : GUIDialog
{
    const string Gold = "FFCD50FF";

    public GUIButton? OKButton;
    public Label? contentLabel, countLabel;

    /// <summary>What has come, as pictures in a row; those that are left over stay away.</summary>
    public Sprite[] pictures = [];
    public float pictureStep = 300;

    /// <summary>What flies when a parcel is torn open, and before what.</summary>
    public SceneObject? openEffect;
    public Widget? openEffectWidget;

    SceneObject? m_effect;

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
        List<string> icons = [];
        foreach (var part in ShopValueManager.GetRewards(item))
        {
            if (NameOf(part) is not { } name) continue;
            icons.Add(IconOf(part) ?? "");
            names.Append(GameTools.SetEncodeColor(name, Gold)).Append('\n');
            counts.Append(" ×").Append(part.count).Append('\n');
        }
        if (contentLabel is not null) contentLabel.text = names.ToString();
        if (countLabel is not null) countLabel.text = counts.ToString();
        LayOut(icons);
        Show();
        m_effect.OrNull()?.Destroy();
        m_effect = GUIUtils.Instantiate(openEffect, openEffectWidget);
    }

    void LayOut(List<string> icons)
    {
        var count = Math.Min(icons.Count, pictures.Length);
        for (var i = 0; i < pictures.Length; i++)
        {
            var place = pictures[i].Object;
            place.SetActive(i < count);
            if (i >= count) continue;
            pictures[i].spriteName = icons[i];
            place.LocalPosition = place.LocalPosition with { X = (i - (count - 1) / 2f) * pictureStep };
            pictures[i].width = pictures[i].height = count == 1 ? 1.25f * pictureStep : 0.93f * pictureStep;
        }
    }

    static string? IconOf(ShopValueItem part) => part.itemid switch
    {
        "token" => "gui_item_token",
        "coin" => "gui_item_coin",
        _ => GUIPiece_GiftPack.GetItemBuyName(part.itemid, part.count) switch
        {
            Mission place => GameTools.GetLocationCircleIcon(place),
            var item => item?.iconName,
        },
    };

    static string? NameOf(ShopValueItem part) => part.itemid switch
    {
        "token" => GUIUtils.GetTermTranslation("ITEM_CATEGORY_TOKENS"),
        "coin" => GUIUtils.GetTermTranslation("ITEM_CATEGORY_COINS"),
        _ => GUIPiece_GiftPack.GetItemBuyName(part.itemid, part.count) is { } item ? GUIUtils.GetTermTranslation(item.DisplayName) : null,
    };

    public void Close(GUIButton button) => Hide();

    protected override void OnHiding()
    {
        base.OnHiding();
        m_effect.OrNull()?.Destroy();
        m_effect = null;
    }
}
