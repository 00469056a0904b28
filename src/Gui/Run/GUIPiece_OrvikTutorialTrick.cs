using System.Numerics;

namespace Vornhale.Gui;

/// <summary>The lesson of the tricks: four arrows, and the rider, small, who does one again and again, though time stands still.</summary>
public sealed class GUIPiece_OrvikTutorialTrick : GUIPiece_Lesson
{
    const float TrickTime = 0.5f;

    public SceneObject? skier, boardNode;
    public Picture? backgroundTexture;

    public SceneObject? Board { get; private set; }

    public float TimeBeginAction { get; private set; } = float.MinValue;

    protected override void OnShowing()
    {
        base.OnShowing();
        Board = Demonstration.Begin(skier, boardNode, backgroundTexture);
    }

    protected override void OnHiding()
    {
        base.OnHiding();
        if (backgroundTexture is not null) backgroundTexture.texture = null;
        Object.SetActive(false);
    }

    /// <summary>Told by the clip of the one who shows it.</summary>
    public void StartTrick()
    {
        TimeBeginAction = Time.RealNow;
        skier?.Get<ModelRenderer>()?.SetBool("trick_right", true);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        Demonstration.KeepGoing(skier);
        if (Time.RealNow > TimeBeginAction + TrickTime) skier?.Get<ModelRenderer>()?.SetBool("trick_right", false);
        if (Board is not null) Board.LocalScale = Vector3.One;
    }
}

/// <summary>What the small rider needs wherever he shows something.</summary>
static class Demonstration
{
    const string Background = "Texture/gui_window_orvik_tutorial";

    public static SceneObject? Begin(SceneObject? skier, SceneObject? boardNode, Picture? background)
    {
        if (background is not null) background.texture = AssetStore.Load<Texture>(Background);
        skier?.Get<ModelRenderer>()?.SetBool("snowboard", true);

        // His board hangs somewhere below, wherever his figure has its feet.
        return boardNode?.FindBelow("snowboard");
    }

    public static void KeepGoing(SceneObject? skier)
    {
        if (skier?.Get<ModelRenderer>()?.Mesh is { animator: { realTime: false } animator }) animator.realTime = true;
    }
}
