/*
 * Shows one day's reward behind a door, and hands it over when the door is clicked. Init has to
 * come first: it stores the day that the other methods read, and deselects the door. SetHighLight
 * and Selet then change the looks that Init has set. A click on the selected door passes the
 * reward to the gift piece and marks the door as opened.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>A day of the calendar.</summary>
public sealed class GUIElement_NoviceAwardItem : GUIElement_Base
{
    static readonly Colour s_grey = new(168 / 255f, 168 / 255f, 168 / 255f), s_special = new(1, 1, 153 / 255f);

    public Sprite? bg, icon;

    /// <summary>Markers for a door that has been opened, and for the one that can be opened now.</summary>
    public SceneObject? recive, get;
    public Label? name, num;
    public GUIButton? button;

    /// <summary>The door, which is larger for every fifth day.</summary>
    public SceneObject? door;
    public Vector3 largeDoor = Vector3.One;
    public Sound? openSound;

    NoviceAwardData? mNoviceAwardData;
    /// <summary>
    /// Set through Selet; OnClick ignores the door while this is false.
    /// </summary>
    bool bSelet;

    protected override void OnCreated() => GUIUtils.Listen(button, _ => OnClick());

    public void Init(NoviceAwardData data)
    {
        mNoviceAwardData = data;
        recive?.SetActive(data.Received);
        Selet(false);
        // Without an item the markers are already right, but picture, name and number stay
        // untouched.
        if (data.noviceReward?.item is not { } item) return;
        if (num is not null) num.text = "×" + data.num;
        var (picture, term) = item switch
        {
            Item_CoinPack => Money.Coins,
            Item_TokenPack => Money.Tokens,
            _ => (item.IconName, item.DisplayName),
        };
        GUIUtils.SetSprite(icon, picture);
        GUIUtils.SetTerm(name, term);
        if (!data.Received) return;
        foreach (var part in new Widget?[] { bg, icon, name, num })
            if (part is not null) part.colour = s_grey;
    }

    /// <summary>Makes the door and its picture larger, for every fifth day.</summary>
    public void SetHighLight()
    {
        if (door is not null) door.LocalScale = largeDoor;
        // The door has grown by now; the rest needs a day from Init with an item, and a picture to
        // enlarge.
        if (mNoviceAwardData is not { noviceReward.item: { } item } data || icon is not { } picture) return;
        if (data.num == 1)
        {
            num?.Object.SetActive(false);
            picture.Object.LocalPosition = Vector3.One;
        }
        // A day already received keeps the grey name from Init.
        if (name is not null && !data.Received) name.colour = s_special;
        (picture.Object.LocalScale, picture.Object.LocalRotation) = item switch
        {
            Item_Equipment => (new Vector3(2, 2, 1), Rotations.AboutZ(-50)),
            Item_Costume => (new Vector3(1.5f), Quaternion.Identity),
            _ => (new Vector3(1.8f), Rotations.AboutZ(ItemManager.Instance?.GetItemSet(item)?.name == "scarf" ? -10 : 0)),
        };
    }

    public void Selet(bool select)
    {
        bSelet = select;
        get?.SetActive(select);
        if (select && name is not null) name.colour = s_special;
    }

    public void OnClick()
    {
        // Reacts just to a selected day that is not yet received and has a reward.
        if (!bSelet || mNoviceAwardData is not { Received: false, noviceReward: { } reward } data) return;
        SoundManager.Instance?.PlaySound(openSound, SoundGroup.UI);
        GUIPiece.Get<GUIPiece_NoviceAward>()?.Hide();
        GUIPiece.Get<GUIPiece_Gift>()?.ShowGift(reward, data.TransactionId, "");
        // Deselecting makes a second click do nothing; Received cannot be relied on for that, as
        // it is not changed here.
        Selet(false);
        recive?.SetActive(true);
        OrvikDataAnalytics.TrackCustomEvent("FRESH_LOGIN_REWARD", new Dictionary<string, string> { ["Day"] = data.index.ToString() });
    }
}
