namespace Vornhale.Gui;

/// <summary>A present that can be had.</summary>
public sealed class GUITitleNotification_Gift : GUITitleNotification
{
    public override bool ShouldShow => false;

    protected override void OnButtonClicked() { }

    protected override void OnShow() { }
}
