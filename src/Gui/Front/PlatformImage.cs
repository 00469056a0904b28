namespace Vornhale.Gui;

/// <summary>Dresses a surface with a picture by its name.</summary>
public sealed class PlatformImage : Component
{
}
