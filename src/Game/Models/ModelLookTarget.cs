namespace Vornhale.Game;

/// <summary>Makes figures look at its object.</summary>
public sealed class ModelLookTarget : Component
{
    protected override void OnAfterFrame() => MainCamera.TellLookAt(Object.Position);
}
