/*
 * Holds the scene references and the flip duration of a reward card with a front and a back. Setup
 * and the Begin methods have empty bodies, so calling them changes nothing on the card;
 * IsFlipComplete is false throughout, and CalculateFlipAngle gives 0 for any ratio.
 */
namespace Vornhale.Gui;

/// <summary>A card that turns over and shows a reward.</summary>
public sealed class GUIElement_RankUpReward : GUIElement_Base
{
    /// <summary>
    /// Back is 0 and therefore the default value of a field of this type.
    /// </summary>
    public enum State { Back = 0, FlipToFrontStart = 1, FlipToFrontEnd = 2, Front = 3 }

    public SceneObject? frontContainer, backContainer;
    public Widget? background, modelNode;
    public Label? titleLabel, subtitleLabel;
    public Widget? appearEffectNode;
    public SceneObject? appearEffect;
    public GUITransition? appearTransition;
    public SceneObject? flipEffectBackground, flipEffectForeground;
    public Widget? flipEffectBackgroundNode, flipEffectForegroundNode;
    public SceneObject? flipPivot;
    public Hover? hoverNode;
    public GUIButton? flipButton;
    public float flipDuration = 0.35f;

    public bool IsFlipComplete => false;

    public void Setup(string title, string subtitle, GUIModel? modelTemplate) { }

    public void BeginHover() { }

    public void BeginAppear() { }

    public void BeginFlip() { }

    /// <summary>Degrees at a share of the way.</summary>
    public static float CalculateFlipAngle(float flipRatio) => 0;
}
