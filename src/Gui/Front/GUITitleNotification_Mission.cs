namespace Vornhale.Gui;

/// <summary>A mountain that is new or cheaper.</summary>
public sealed class GUITitleNotification_Mission : GUITitleNotification
{
    public override bool ShouldShow => false;

    protected override void OnButtonClicked() { }

    protected override void OnShow() { }
}
