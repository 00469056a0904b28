/*
 * Raises the static TitleOpening event whenever the title opens, after the base class has marked
 * the screen as open.
 */
namespace Vornhale.Game;

/// <summary>The title.</summary>
public sealed class GUIScreen_Title : GUIScreen
{
    public static event Action? TitleOpening;

    public override void OnOpening()
    {
        base.OnOpening();
        TitleOpening?.Invoke();
    }
}
