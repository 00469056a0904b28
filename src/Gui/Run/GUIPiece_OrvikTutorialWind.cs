namespace Vornhale.Gui;

/// <summary>The lesson of the wind: the small snowboarder lies flat on it.</summary>
public sealed class GUIPiece_OrvikTutorialWind : GUIPiece
{
    public SceneObject? skier, boardNode, circleParticle, ellipParticle;
    public Picture? backgroundTexture;
}
