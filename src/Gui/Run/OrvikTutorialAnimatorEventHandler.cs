namespace Vornhale.Gui;

/// <summary>Sits on the small rider who shows how to do tricks. His animation clip calls it when a trick begins.</summary>
public sealed class OrvikTutorialAnimatorEventHandler : Component
{
    public void StartTrick() => GUIPiece.Get<GUIPiece_OrvikTutorialTrick>()?.StartTrick();
}
