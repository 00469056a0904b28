/*
 * Holds copies of the comments that may be spoken now and passes messages on to the current
 * screen's commentator. SyncComments and each equipped item bring the copies into line with the
 * common comments and the equipped items, using LoadComments and UnloadComments. A comment that is
 * through reports to OnComplete, which removes its copy. IncrementRuns and ResetComments work on
 * the templates instead, as the rest is stored in the preferences by name.
 */
namespace Vornhale.Game;

/// <summary>Knows what the commentator may say in this run, and lets him say it.</summary>
public sealed class CommentManager : Component
{
    /// <summary>Comments that belong to no item and no mission.</summary>
    public List<Comment> commonComments = [];

    static CommentManager? s_instance;

    readonly List<Comment> m_activeComments = [];
    List<Item> m_itemsWithComments = [];

    public static CommentManager? Instance => s_instance.OrNull();

    /// <summary>
    /// Read anew on each call, since the current screen can change. Without a commentator, showing
    /// and clearing messages does nothing.
    /// </summary>
    static ICommentator? Commentator => Screens.Current.Commentator;

    public bool IsShowingCommentator => Commentator is { IsShowing: true };

    protected override void OnCreated()
    {
        s_instance = this;
        ItemManager.ItemEquipped += OnItemEquipped;
    }

    protected override void OnDestroyed() => ItemManager.ItemEquipped -= OnItemEquipped;

    void OnItemEquipped(Item? item) => SyncItemComments();

    public void LoadComments(IEnumerable<Comment> comments)
    {
        foreach (var template in comments)
        {
            // Skips templates that still rest or already have a copy. Copies are matched by name,
            // so a copy must bear the name of its template.
            if (!template.CanActivate || m_activeComments.Exists(active => active.Name == template.Name)) continue;
            m_activeComments.Add(template.Object.Copy(Object).Get<Comment>()!);
        }
    }

    public void UnloadComments(IEnumerable<Comment> comments)
    {
        // Goes to OnComplete directly and not through the comment's own Complete, so no new rest
        // is set and the comment can be loaded again later.
        foreach (var template in comments)
            if (m_activeComments.Find(active => active.Name == template.Name) is { } comment) OnComplete(comment);
    }

    public void SyncComments()
    {
        LoadComments(commonComments);
        SyncItemComments();
    }

    void SyncItemComments()
    {
        var items = new List<Item>();
        foreach (var set in ItemManager.Instance?.itemSets ?? [])
        {
            // Sets with nothing equipped, or with an item that has no comments, add nothing.
            if (set.EquippedItem is not { comments.Count: > 0 } item) continue;
            items.Add(item);
            LoadComments(item.comments);
        }
        // Compares with the items of the last call, so that comments of an item that has been
        // taken off go away.
        foreach (var item in m_itemsWithComments)
            if (!items.Contains(item)) UnloadComments(item.comments);
        m_itemsWithComments = items;
    }

    /// <summary>All comments that exist.</summary>
    IEnumerable<Comment> All()
    {
        // Takes the whole list of each set, not just the equipped item, so that comments of items
        // left aside get their rest shortened, too.
        var items = (ItemManager.Instance?.itemSets ?? []).SelectMany(set => set.itemsList);
        if (MissionManager.Instance is { } missions)
            items = [.. items, .. missions.mainMissions, .. missions.multiplayerMissions, .. missions.eventMissions, .. missions.creditsMission is { } credits
                ? [credits] : Array.Empty<Mission>()];
        return commonComments.Concat(items.SelectMany(item => item.comments));
    }

    /// <summary>Counts a run, so that comments that are resting have one run less to wait.</summary>
    public void IncrementRuns()
    {
        // Counts down before syncing, so a comment whose rest goes from 1 to 0 can be loaded in
        // this same call. The rest may fall below 0, which also means ready.
        foreach (var comment in All()) comment.IncrementRuns();
        SyncComments();
    }

    public void ResetComments()
    {
        // Only sets the rest to 0; the comments are loaded at the next sync.
        foreach (var comment in All()) comment.Reset();
    }

    /// <summary>Shows a message; 0 seconds means as long as usual.</summary>
    public void ShowMessage(CommentMessage message, float duration, bool setColer) => ShowMessage(message, duration, setColer, isInvited: false);

    internal static void ShowMessage(CommentMessage message, float duration, bool setColer, bool isInvited)
    {
        Commentator?.UpdatePosition();
        Commentator?.ShowMessage(message, duration, setColer, isInvited);
    }

    public void ShowMessages(CommentMessage[] messages, bool clearCurrentMessages)
    {
        Commentator?.UpdatePosition();
        if (clearCurrentMessages) ClearMessage();
        foreach (var message in messages) Commentator?.ShowMessage(message, 0, false);
    }

    public void ClearMessage() => Commentator?.ClearMessage();

    public void Show() => Commentator?.Show();

    public void Hide() => Commentator?.Hide();

    /// <summary>Ends a comment that has been spoken, or is not wanted any more.</summary>
    public void OnComplete(Comment comment)
    {
        // Expects an active copy: its whole object is destroyed, which must not happen to a
        // template.
        m_activeComments.Remove(comment);
        comment.Object.Destroy();
    }
}
