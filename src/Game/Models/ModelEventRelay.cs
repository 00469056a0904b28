namespace Vornhale.Game;

/// <summary>Passes a figure's events on to the other figures that are attached to it.</summary>
public sealed class ModelEventRelay : Component
{
    public ModelRenderer[] pieces = [];

    public void OnModelEvent(ModelMesh.ModelEvent modelEvent)
    {
        foreach (var piece in pieces) piece.Mesh?.Object.Send("OnModelEvent", modelEvent);
    }
}
