namespace Vornhale.Gui;

/// <summary>How much there is to read.</summary>
public sealed class GUITitleNotification_News : GUITitleNotification
{
    public override bool ShouldShow => false;

    protected override void OnButtonClicked() { }

    protected override void OnShow() { }
}
