namespace Vornhale.Game;

/// <summary>Knows what the commentator may say in this run, and lets him say it.</summary>
public sealed class CommentManager : Component
{
    /// <summary>Those that belong to no item and no mission.</summary>
    public List<Comment> commonComments = [];

    static CommentManager? s_instance;

    public static CommentManager? Instance => s_instance.OrNull();

    public bool IsShowingCommentator => false;

    protected override void OnCreated() => s_instance = this;

    public void LoadComments(List<Comment> comments) { }

    public void UnloadComments(List<Comment> comments) { }

    public void SyncComments() { }

    /// <summary>Another run began.</summary>
    public void IncrementRuns() { }

    public void ResetComments() { }

    /// <summary>0 seconds: as long as usual.</summary>
    public void ShowMessage(CommentMessage message, float duration, bool setColer) { }

    public void ShowMessages(CommentMessage[] messages, bool clearCurrentMessages) { }

    public void ClearMessage() { }

    public void Show() { }

    public void Hide() { }

    public void OnComplete(Comment comment) { }
}
