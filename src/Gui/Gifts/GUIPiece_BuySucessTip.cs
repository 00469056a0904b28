using System.Text;

namespace Vornhale.Gui;

/// <summary>The delivery note: what has arrived, and how many of each.</summary>
public sealed class GUIPiece_BuySucessTip : GUIDialog
{
    const string Gold = "FFCD50FF";

    public GUIButton? OKButton;
    public Label? contentLabel, countLabel;

    /// <summary>Pictures of what has arrived, in a row. Those that are not needed stay hidden.</summary>
    public Sprite[] pictures = [];
    public float pictureStep = 300;

    /// <summary>The effect of a parcel being torn open, and the widget in front of which it is shown.</summary>
    public SceneObject? openEffect;
    public Widget? openEffectWidget;

    /// <summary>The button that puts on clothes which have just arrived. Shown beside the OK button if there are any.</summary>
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

    /// <summary>The picture of a thing, and the term for its name; null if it does not exist.</summary>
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

    /// <summary>Puts on what has arrived and closes the note, which has nothing left to say.</summary>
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
