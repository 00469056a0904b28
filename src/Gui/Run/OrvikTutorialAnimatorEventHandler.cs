namespace Vornhale.Gui;

/// <summary>Sits on the small rider and hears from his clip when a trick begins.</summary>
public sealed class OrvikTutorialAnimatorEventHandler : Component
{
    public void StartTrick() => GUIPiece.Get<GUIPiece_OrvikTutorialTrick>()?.StartTrick();
}
