/*
 * Keeps this banner from being offered, as ShouldShow is false and both hooks are empty.
 */
namespace Vornhale.Gui;

/// <summary>Accounts can be linked.</summary>
public sealed class GUITitleNotification_Online : GUITitleNotification
{
    public override bool ShouldShow => false;

    protected override void OnButtonClicked() { }

    protected override void OnShow() { }
}
