namespace Vornhale.Game;

/// <summary>Draws the eyes of all figures.</summary>
public sealed class ModelLookTarget : Component
{
    protected override void OnAfterFrame() => MainCamera.TellLookAt(Object.Position);
}
