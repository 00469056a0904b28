namespace Vornhale.Gui;

// The text on a video button: what a video pays, or when the next one is ready.
public sealed partial class Title_Button
{
    static readonly Colour s_gold = new(0.96f, 0.82f, 0.25f), s_goldEdge = new(0.4275f, 0.29f, 0.043f);

    void ShowAsCoins()
    {
        GUIUtils.SetSprite(TokenSprite, "gui_icon_coin");
        if (TokenCountlabel is { } label) (label.colour, label.effectColour) = (s_gold, s_goldEdge);
    }

    /// <summary>Shows what a video pays, or the time until the next one. Returns true while the player has to wait for the next one.</summary>
    public bool ResetAdWatch()
    {
        if (OrvikSDKManager.Instance is not { } videos) return false;
        if (videos.GetVideoWatchedCount() < 1 || videos.videoTimeInterval <= 0)
        {
            ReSetLabel(true, videos.AdRewardCount().ToString());
            return false;
        }
        ReSetLabel(false, videos.GetformatTime(videos.videoTimeInterval));
        videos.GetformatTime(Timerlabel, videos.videoTimeInterval, () => ResetAdWatch());
        return true;
    }

    /// <summary>Writes on the gift row's video button, or on this button if the row has none.</summary>
    public void ReSetLabel(bool act, string text)
    {
        if (GUIPiece.Get<GUIPiece_GiftBagButton>() is not { } row) return;
        var target = row.GetButton(GUIPiece_GiftBag.GiftType.videoAd) ?? this;
        target.namelabel?.Object.SetActive(act);
        target.TokenCountlabel?.Object.SetActive(act);
        target.Timerlabel?.Object.SetActive(!act);
        if (!ReferenceEquals(target, this)) target.ShowAsCoins();
        if ((act ? target.TokenCountlabel : target.Timerlabel) is { } label) label.text = text;
    }
}
