/*
 * Appears while there is unread news, and shows how many entries are new.
 */
namespace Vornhale.Gui;

/// <summary>Something in the paper that nobody has read.</summary>
public sealed class GUITitleNotification_News : GUITitleNotification
{
    public Label? newsCountLabel;

    public override bool ShouldShow => GUIScreen_HubNews.HasNewNews;

    protected override void OnShow()
    {
        // N0 groups the digits and drops decimals: 1234 becomes 1,234 in English.
        if (newsCountLabel is not null) newsCountLabel.text = GUIScreen_HubNews.NewNewsCount.ToString("N0");
    }

    protected override void OnButtonClicked() { }
}
