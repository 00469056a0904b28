namespace Vornhale.Game;

/// <summary>The rider in his bed; the first hit only wakes him.</summary>
public sealed class Player_Sleeping : Player_Skier
{
    public ModelRenderer? playerModel;
    public float delayBeforeWake = 2;
    public float breakOutKickForwardSpeed = 20, breakOutKickUpSpeed = 3;
    public SceneObject? breakOutEffect;
}
