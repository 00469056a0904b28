namespace Vornhale.Gui;

/// <summary>The tip that asks for a tick, and floats away.</summary>
public sealed class AgreementTipsCtrl : Component
{
}
