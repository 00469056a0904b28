using System.Numerics;

namespace Vornhale.Gui;

/// <summary>The trick lesson: four arrows, and a small rider who does a trick again and again, even while time stands still.</summary>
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

    /// <summary>Called by the small rider's animation clip when a trick begins.</summary>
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

/// <summary>Code shared by the lessons in which a small rider shows something.</summary>
static class Demonstration
{
    const string Background = "Texture/gui_window_orvik_tutorial";

    public static SceneObject? Begin(SceneObject? skier, SceneObject? boardNode, Picture? background)
    {
        if (background is not null) background.texture = AssetStore.Load<Texture>(Background);
        skier?.Get<ModelRenderer>()?.SetBool("snowboard", true);

        // Searches everything below this node in the hierarchy, as the board is a part of the rider's figure.
        return boardNode?.FindBelow("snowboard");
    }

    public static void KeepGoing(SceneObject? skier)
    {
        if (skier?.Get<ModelRenderer>()?.Mesh is { animator: { realTime: false } animator }) animator.realTime = true;
    }
}
