namespace Vornhale.Gui;

/// <summary>Starts the current mission.</summary>
public sealed class GUIButton_Go : GUIButton
{
    protected override void DoClick()
    {
        // In the cabin nothing is on offer.
        if (GUIScreen.Get<GUIScreen_Title>()?.OfferBeforeRun() != true) Mission.Instance?.Begin();
    }
}
