/*
 * Appears from a minimum rank on, and passes its zone to the gift screen when clicked.
 */
namespace Vornhale.Gui;

/// <summary>A present that can be had.</summary>
public sealed class GUITitleNotification_Gift : GUITitleNotification
{
    public int minRankToShow = 2;
    public string zoneId = "cabin";

    /// <summary>
    /// Without a rank manager the comparison is with null, which gives false.
    /// </summary>
    public override bool ShouldShow => RankManager.Instance?.CurrentRank >= minRankToShow;

    protected override void OnShow() { }

    protected override void OnButtonClicked() => GUIScreen.Get<GUIScreen_HubGift>()?.SetZoneId(zoneId);
}
