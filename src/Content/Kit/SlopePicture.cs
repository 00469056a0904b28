namespace Vornhale.Content;

/// <summary>
/// Builds the mesh of a course piece on a background thread, when the piece is first laid. It is still far ahead then, and pieces that nobody reaches cost
/// nothing.
/// </summary>
sealed class SlopePicture : Component
{
    /// <summary>Once a piece is this close to the edge of the view, the game waits for its mesh, as there must be no hole.</summary>
    const float Margin = 60;

    public Lazy<Task<Mesh>>? work;

    protected override void OnEnabled() => HangUp();

    protected override void OnFrame() => HangUp();

    void HangUp()
    {
        if (Object.Get<MeshRenderer>() is not { mesh: null } renderer || work is null) return;
        var isFar = MainCamera.Instance is { } view && Object.Position.X > view.GetCameraRightPosX(0) + Margin;
        if (work.Value.IsCompleted || (!isFar && ScreenTransitionManager.Instance?.StayFor(work.Value) != true)) renderer.mesh = work.Value.Result;
    }
}
