namespace Vornhale.Content;

/// <summary>Stops what flaps and wobbles by itself while its figure stands in ice.</summary>
sealed class StiffInIce : Component
{
    public void OnModelEvent(ModelMesh.ModelEvent modelEvent)
    {
        if (modelEvent.name is not ("freeze" or "thaw")) return;
        foreach (var part in Object.GetAllBelow<ClipPlayer>(includeInactive: true)) part.Speed = modelEvent.name == "thaw" ? 1 : 0;
    }
}
