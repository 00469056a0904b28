namespace Vornhale.Game;

/// <summary>Passes the signals of a figure on to whatever hangs on it and is a figure of its own.</summary>
public sealed class ModelEventRelay : Component
{
    public ModelRenderer[] pieces = [];

    public void OnModelEvent(ModelMesh.ModelEvent modelEvent)
    {
        foreach (var piece in pieces) piece.Mesh?.Object.Send("OnModelEvent", modelEvent);
    }
}
