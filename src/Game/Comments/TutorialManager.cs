namespace Vornhale.Game;

public enum TutorialButtonAction { NoButton = 0, ShowWorldMap = 1, ShowProfile = 2, ShowShopBoosters = 3, ShowPhotos = 4 }

/// <summary>Pages that explain something once.</summary>
public sealed class TutorialManager : Singleton<TutorialManager>
{
    public sealed class Page
    {
        public string textureName = "";
        public string description = "", gamepadDescription = "";
        public TutorialButtonAction buttonAction;
        public string buttonText = "";
        public CommentMessage[] commentMessages = [];

        public string Description => description;
    }

    public sealed class PageSet
    {
        public string name = "";
        public TutorialCondition condition = new(), skipCondition = new();

        /// <summary>Name of the screen to which the pages belong.</summary>
        public string hubScreen = "";
        public Page[] pages = [];
    }

    public const string PageSetKeyPrefix = "Tutorial-";

    /// <summary>The most urgent first.</summary>
    public List<PageSet> pageSets = [];

    public PageSet? GetPageSet(string name) => null;

    public static string GetPageSetKey(PageSet pageSet) => PageSetKeyPrefix + pageSet.name;

    public bool HasPageSetBeenViewed(PageSet pageSet) => false;

    public void MarkPageSetViewed(PageSet pageSet) { }

    public bool ShouldShowPageSet(PageSet pageSet) => false;

    public bool ShouldShowPageSet(string name) => false;

    public bool HasUnviewedPageSets() => false;

    public List<PageSet> GetPageSetsToShow() => [];

    public List<PageSet> GetViewedPageSets() => [];

    public void ResetViewedPageSets() { }

    public void UpdateSkippedPageSets() { }
}
