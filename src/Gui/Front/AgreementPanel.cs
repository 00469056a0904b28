namespace Vornhale.Gui;

/// <summary>The terms themselves, which take five seconds to read.</summary>
public sealed class AgreementPanel : Component
{
}
