namespace Vornhale.Game;

/// <summary>The commentator. Silent yet.</summary>
public sealed class CommentManager : Component
{
    static CommentManager? s_instance;

    public static CommentManager? Instance => s_instance.OrNull();

    protected override void OnCreated() => s_instance = this;

    public void ShowMessage(CommentMessage message, float duration, bool setColer) { }

    public void SyncComments() { }

    public void LoadComments(List<Comment> comments) { }

    public void UnloadComments(List<Comment> comments) { }
}
