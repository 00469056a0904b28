namespace Vornhale.Gui;

/// <summary>Starts the current mission.</summary>
public sealed class GUIButton_Go : GUIButton
{
    protected override void DoClick()
    {
        // A run that starts from the title may have to wait for an offer. In the cabin there is none.
        if (GUIScreen.Get<GUIScreen_Title>()?.OfferBeforeRun() != true) Mission.Instance?.Begin();
    }
}
