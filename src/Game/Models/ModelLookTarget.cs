namespace Vornhale.Game;

/// <summary>Makes all figures look at its object.</summary>
public sealed class ModelLookTarget : Component
{
    protected override void OnAfterFrame() => MainCamera.TellLookAt(Object.Position);
}
