/*
 * Runs the change from one screen to the next as a routine over several frames. The stack methods
 * change the stack first, then call BeginTransition with the former top; DoTransition closes that
 * screen, swaps bundles and opens the new top. Either side can be null: the old one at the start,
 * the new one when the stack is emptied. Close and Open return the seconds that their side needs,
 * and the routine counts them down. While it runs, IsBlocked is true, so the fields here serve one
 * change at a time.
 */
using System.Collections;

namespace Vornhale.Gui;

// How one screen gives way to the next.
public sealed partial class GUIScreenManager
{
    readonly List<Bundle> m_bundlesToUnload = [], m_bundlesToLoad = [];
    readonly List<GUIPiece?> m_pieces = [];
    GUIScreen? m_transitionFromScreen, m_transitionToScreen;
    bool m_isTransitioning;

    void BeginTransition(GUIScreen? old)
    {
        m_transitionFromScreen = old;
        m_transitionToScreen = CurrentScreen;
        StartRoutine(DoTransition());
    }

    IEnumerator DoTransition()
    {
        m_isTransitioning = true;
        var from = m_transitionFromScreen;
        var to = m_transitionToScreen;
        SortBundles(from, to);
        if (m_bundlesToLoad.Count > 0) BundleManager.AddReference(m_bundlesToLoad, Name);

        var closing = 0f;
        // Decides whether the two screens overlap. If closing takes 0.5 s and opening 0.3 s, both
        // finish within 0.5 s when nothing is unloaded; otherwise the 0.3 s start only after the
        // 0.5 s and the unloading.
        var unloads = from is not null && m_bundlesToUnload.Count > 0;
        if (from is not null) closing = Close(from, to);
        if (unloads)
        {
            // The old screen still shows content of its bundles, so they are unloaded only once it is hidden. The new screen opens after that.
            while (closing > 0)
            {
                closing -= Time.RealDelta;
                if (closing > 0) yield return null;
            }
            closing = 0;
            BundleManager.RemoveReference(m_bundlesToUnload, Name);
            yield return null;
            from!.OnClosed();
        }

        if (to is not null)
        {
            if (m_bundlesToLoad.Count > 0)
            {
                BundleManager.ForceLink(m_bundlesToLoad, -1);
                yield return null;
            }
            var remaining = Math.Max(Open(from, to), closing);
            while (remaining > 0)
            {
                remaining -= Time.RealDelta;
                if (remaining > 0) yield return null;
            }
            // The old screen is told that it is closed before the new one is told that it is open,
            // in both orders of events.
            if (from is not null && !unloads) from.OnClosed();
            to.OnOpened();
            AnalyticsManager.SendEvent("screen_opened", "screen", to.Name, "prev_screen", from?.Name ?? "none");
        }
        else if (from is not null && !unloads)
        {
            // With an empty stack, nothing else would close the old screen.
            while (closing > 0)
            {
                closing -= Time.RealDelta;
                if (closing > 0) yield return null;
            }
            from.OnClosed();
        }

        m_transitionFromScreen = m_transitionToScreen = null;
        m_isTransitioning = false;
    }

    // Lists the bundles to load and to unload. What both screens need stays loaded.
    void SortBundles(GUIScreen? from, GUIScreen? to)
    {
        m_bundlesToUnload.Clear();
        m_bundlesToLoad.Clear();
        if (from is not null) m_bundlesToUnload.AddRange(from.bundles);
        if (to is null) return;
        foreach (var bundle in to.bundles)
            if (!m_bundlesToUnload.Contains(bundle)) m_bundlesToLoad.Add(bundle);
        // Must come after the loop above, which needs the old screen's full list. Going from A, B
        // to B, C loads C and unloads A; if B were removed first, it would be loaded again.
        foreach (var bundle in to.bundles) m_bundlesToUnload.RemoveAll(b => ReferenceEquals(b, bundle));
    }

    float Close(GUIScreen from, GUIScreen? to)
    {
        var duration = from.minTransitionDuration;
        // Dialogs go before OnClosing, which clears the selection, including one that a closing
        // dialog has brought back.
        CloseDialogs();
        from.OnClosing();
        duration = Math.Max(duration, GUITransitionUtils.HideAll(from.LocalTransitions));
        ListPiecesOf(from, to);
        foreach (var piece in m_pieces)
            if (piece is not null && GUIPiece.Find(piece.Name) is { } live) duration = Math.Max(duration, live.Hide());
        return duration;
    }

    float Open(GUIScreen? from, GUIScreen to)
    {
        var duration = to.minTransitionDuration;
        // OnOpening activates the screen's object, so it comes before its transitions are shown.
        to.OnOpening();
        duration = Math.Max(duration, GUITransitionUtils.AutoShowAll(to.LocalTransitions));
        ListPiecesOf(to, from);
        foreach (var piece in m_pieces)
            if (piece is not null && GUIPiece.Find(piece.Name) is { } live) duration = Math.Max(duration, live.Show());
        return duration;
    }

    // Lists the pieces that one screen has and the other does not.
    void ListPiecesOf(GUIScreen screen, GUIScreen? other)
    {
        m_pieces.Clear();
        m_pieces.AddRange(screen.pieces);
        if (other is null) return;
        foreach (var piece in other.pieces)
        {
            // Matches by name, as a screen may list templates instead of live pieces. Coins, Score
            // against Score leaves Coins.
            var shared = m_pieces.FindIndex(p => p?.Name == piece?.Name);
            if (shared >= 0) m_pieces.RemoveAt(shared);
        }
    }

    /// <summary>Goes back to the screen with which the game begins. Nothing calls this at present.</summary>
    public static void gotoTile()
    {
        if (Instance is { } manager) manager.StartRoutine(manager.back());
    }

    IEnumerator back()
    {
        if (CurrentScreen is { IsTransitioning: false } screen) screen.OnBack();
        yield return new WaitSeconds(1.5f);
        // The stack may refuse the launcher during a transition or an advert, so the request goes
        // through Insist.
        Screens.Insist(this, SetScreen<GUIScreen_Launcher>);
    }
}
