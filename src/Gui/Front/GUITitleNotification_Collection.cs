namespace Vornhale.Gui;

/// <summary>A suit that is new or cheaper.</summary>
public sealed class GUITitleNotification_Collection : GUITitleNotification
{
    public override bool ShouldShow => false;

    protected override void OnButtonClicked() { }

    protected override void OnShow() { }
}
