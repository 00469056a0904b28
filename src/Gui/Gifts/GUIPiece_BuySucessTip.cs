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

    /// <summary>Beside the other button if something to wear has come.</summary>
    public GUIButton? wearButton;
    public Sound? dressingSound;
    public float buttonsApart = 330;

    SceneObject? m_effect;
    Item? m_clothes;

    protected override GUIButton? SafeAnswer => OKButton;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (contentLabel is not null) contentLabel.text = "";
        if (countLabel is not null) countLabel.text = "";
        GUIUtils.Listen(OKButton, Close);
        GUIUtils.Listen(wearButton, _ => PutOn());
    }

    public void ShowText(Item item)
    {
        StringBuilder names = new(), counts = new();
        List<string> icons = [];
        foreach (var part in ShopValueManager.GetRewards(item))
        {
            if (LooksOf(part) is not var (icon, term)) continue;
            icons.Add(icon ?? "");
            names.Append(GameTools.SetEncodeColor(GUIUtils.GetTermTranslation(term), Gold)).Append('\n');
            counts.Append(" ×").Append(part.count).Append('\n');
        }
        if (contentLabel is not null) contentLabel.text = names.ToString();
        if (countLabel is not null) countLabel.text = counts.ToString();
        LayOut(icons);
        m_clothes = ShopValueManager.GetRewards(item).Select(static part => ItemManager.Instance?.GetItem(part.itemid)).FirstOrDefault(CanBePutOn);
        PlaceButtons();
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

    /// <summary>Null for what does not exist.</summary>
    static (string? Icon, string Term)? LooksOf(ShopValueItem part) =>
        Money.Find(part.itemid) ?? GUIPiece_GiftPack.GetItemBuyName(part.itemid, part.count) switch
        {
            Mission place => (GameTools.GetLocationCircleIcon(place), place.DisplayName),
            { } item => (item.iconName, item.DisplayName),
            null => null,
        };

    static bool CanBePutOn(Item? item) => item is { Unlocked: true } && ItemManager.Instance is { } items && items.GetItemSet(item) is { canEquipItems: true }
        && !items.IsItemEquipped(item);

    void PlaceButtons()
    {
        wearButton?.Object.SetActive(m_clothes is not null);
        if (wearButton is null || OKButton is null) return;
        var side = m_clothes is null ? 0 : buttonsApart;
        OKButton.Object.LocalPosition = OKButton.Object.LocalPosition with { X = side };
        wearButton.Object.LocalPosition = wearButton.Object.LocalPosition with { X = -side };
    }

    /// <summary>Puts the thing on and closes the note: nothing is left to say then.</summary>
    void PutOn()
    {
        if (m_clothes is not { } clothes) return;
        m_clothes = null;
        ItemManager.Instance?.EquipItem(clothes);
        SoundManager.Instance?.PlaySound(dressingSound, SoundGroup.UI);
        Hide();
    }

    public void Close(GUIButton button) => Hide();

    protected override void OnHiding()
    {
        base.OnHiding();
        m_effect.OrNull()?.Destroy();
        m_effect = null;
    }
}
