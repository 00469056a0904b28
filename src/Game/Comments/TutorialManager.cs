namespace Vornhale.Game;

public enum TutorialButtonAction { NoButton = 0, ShowWorldMap = 1, ShowProfile = 2, ShowShopBoosters = 3, ShowPhotos = 4 }

/// <summary>Knows the pages of explanations, and which of them are due. Each falls due only once.</summary>
public sealed class TutorialManager : Singleton<TutorialManager>
{
    public sealed class Page
    {
        public string textureName = "";
        public string description = "", gamepadDescription = "";
        public TutorialButtonAction buttonAction;
        public string buttonText = "";
        public CommentMessage[] commentMessages = [];

        public string Description => gamepadDescription.Length > 0 && PlatformUtils.IsAndroidTV() ? gamepadDescription : description;
    }

    public sealed class PageSet
    {
        public string name = "";
        public TutorialCondition condition = new(), skipCondition = new();

        /// <summary>Name of the screen to which the pages belong. Has no effect: the conditions decide when the pages are shown.</summary>
        public string hubScreen = "";
        public Page[] pages = [];
    }

    public const string PageSetKeyPrefix = "Tutorial-";

    /// <summary>The sets of pages, in the order in which they are shown.</summary>
    public List<PageSet> pageSets = [];

    protected override void OnCreated()
    {
        base.OnCreated();
        RankManager.Loaded += OnRankLoaded;
    }

    protected override void OnDestroyed()
    {
        RankManager.Loaded -= OnRankLoaded;
        base.OnDestroyed();
    }

    // Explanations are skipped only once: at the start of the game, when the stars have been counted.
    void OnRankLoaded()
    {
        RankManager.Loaded -= OnRankLoaded;
        UpdateSkippedPageSets();
    }

    public PageSet? GetPageSet(string name) => pageSets.Find(set => set.name == name);

    public static string GetPageSetKey(PageSet pageSet) => PageSetKeyPrefix + pageSet.name;

    public bool HasPageSetBeenViewed(PageSet pageSet) => SaveGameManager.GetProperty(GetPageSetKey(pageSet)) != 0;

    public void MarkPageSetViewed(PageSet pageSet) => SaveGameManager.SetProperty(GetPageSetKey(pageSet), 1);

    public bool ShouldShowPageSet(PageSet pageSet) => !HasPageSetBeenViewed(pageSet) && pageSet.condition.IsMet() && !pageSet.skipCondition.IsMet();

    public bool ShouldShowPageSet(string name) => GetPageSet(name) is { } pageSet && ShouldShowPageSet(pageSet);

    public bool HasUnviewedPageSets() => pageSets.Exists(ShouldShowPageSet);

    public List<PageSet> GetPageSetsToShow() => pageSets.FindAll(ShouldShowPageSet);

    public List<PageSet> GetViewedPageSets() => pageSets.FindAll(HasPageSetBeenViewed);

    public void ResetViewedPageSets()
    {
        foreach (var pageSet in pageSets) SaveGameManager.DeleteProperty(GetPageSetKey(pageSet));
    }

    /// <summary>Marks explanations as read if the player already knows what they are about.</summary>
    public void UpdateSkippedPageSets()
    {
        foreach (var pageSet in pageSets)
            if (!HasPageSetBeenViewed(pageSet) && pageSet.condition.IsMet() && pageSet.skipCondition.IsMet()) MarkPageSetViewed(pageSet);
    }
}
