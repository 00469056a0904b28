namespace Vornhale.Game;

/// <summary>Pages that explain something once.</summary>
public sealed class TutorialManager : Singleton<TutorialManager>
{
    public void ResetViewedPageSets() { }
}
