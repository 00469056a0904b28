using System.Numerics;

namespace Vornhale.Gui;

/// <summary>The wind lesson: a small rider glides on the wind, with his arms spread.</summary>
public sealed class GUIPiece_OrvikTutorialWind : GUIPiece_Lesson
{
    public SceneObject? skier, boardNode, circleParticle, ellipParticle;
    public Picture? backgroundTexture;

    ParticleSystem? particleSystem, ellipsoidParticle;

    public SceneObject? Board { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        (particleSystem, ellipsoidParticle) = (circleParticle?.Get<ParticleSystem>(), ellipParticle?.Get<ParticleSystem>());

        // The wind blows on while time stands still.
        if (particleSystem is not null) particleSystem.realTime = true;
        if (ellipsoidParticle is not null) ellipsoidParticle.realTime = true;
    }

    protected override void OnShowing()
    {
        base.OnShowing();
        Board = Demonstration.Begin(skier, boardNode, backgroundTexture);
        skier?.Get<ModelRenderer>()?.SetBool("trick_right", true);
    }

    protected override void OnHiding()
    {
        base.OnHiding();
        if (backgroundTexture is not null) backgroundTexture.texture = null;
        Object.SetActive(false);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        Demonstration.KeepGoing(skier);
        if (Board is not null) Board.LocalScale = Vector3.One;

        // The first tap ends the lesson, but the sign stays until there has been time to read it.
        if (OrvikTutorialManager.Step == OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_EAGLEDone && TimeOnScreen >= GUIScreen_Game.ReadingTime)
            OrvikTutorialManager.Instance?.HideOrvikTutorial();
    }
}
