namespace Vornhale.Content;

/// <summary>
/// Draws a piece of the course when it is first laid, beside the game: it lies far ahead then, and stretches that nobody reaches cost nothing.
/// </summary>
sealed class SlopePicture : Component
{
    /// <summary>From the edge of the view: closer than this nobody may find a hole.</summary>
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
