namespace Vornhale.Game;

/// <summary>Leans the rider as his board turns.</summary>
public sealed class BoardParamAnimator : Component
{
    public ModelRenderer? model;
    public float angleFilter = 5;
}
