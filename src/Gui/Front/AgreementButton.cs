namespace Vornhale.Gui;

/// <summary>Leads to the terms.</summary>
public sealed class AgreementButton : Component
{
}
