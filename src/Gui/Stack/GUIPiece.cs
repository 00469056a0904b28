namespace Vornhale.Gui;

/// <summary>
/// A part of the interface that screens can share: a score bar, a coin counter, a pop-up. There is one of each; code reaches it by its exact type.
/// </summary>
public abstract class GUIPiece : Component
{
    public enum State { Hidden, Showing, Hiding }

    static readonly List<GUIPiece> s_pieces = [];

    public float minShowDuration, minHideDuration;

    public event Action? Showing, Hiding;

    readonly List<GUITransition> m_localTransitions = [];
    State m_pieceState = State.Hidden;
    float m_showStartTime, m_showEndTime, m_hideEndTime;

    /// <summary>Where the player opened the piece, as passed to <see cref="Show"/>. For statistics.</summary>
    protected string m_from = "";

    public IReadOnlyList<GUITransition> LocalTransitions => m_localTransitions;

    public bool IsShowing => m_pieceState == State.Showing;

    /// <summary>Whether the piece is showing, and has stopped moving.</summary>
    public bool IsShown => IsShowing && Time.RealNow >= m_showEndTime;

    public bool IsHiding => m_pieceState == State.Hiding;

    public float TimeSinceShow => Time.RealNow - m_showStartTime;

    public virtual bool OnBack() => false;

    protected virtual void OnShowing() { }

    protected virtual void OnHiding() { }

    protected virtual void OnHidden() { }

    /// <summary>Called in each frame while the piece is showing.</summary>
    protected virtual void OnUpdate() { }

    /// <summary>Shows the piece. Returns how many seconds that takes; 0 if it is showing already.</summary>
    public float Show(string from = "")
    {
        if (IsShowing) return 0;
        m_from = from;
        m_pieceState = State.Showing;
        Object.SetActive(true);
        var duration = Math.Max(minShowDuration, GUITransitionUtils.AutoShowAll(m_localTransitions));
        m_showStartTime = Time.RealNow;
        m_showEndTime = m_showStartTime + duration;
        OnShowing();
        Showing?.Invoke();
        if (MainCamera.Instance is { } camera) Object.GetBelow<GUIMirrorFlip>(includeInactive: true)?.UpdateFlip(camera.FlipHorizontal);
        return duration;
    }

    /// <summary>Hides the piece. Returns how many seconds that takes; 0 if it is not showing.</summary>
    public float Hide()
    {
        if (!IsShowing) return 0;
        m_pieceState = State.Hiding;
        var duration = Math.Max(GUITransitionUtils.HideAll(m_localTransitions), minHideDuration);
        m_hideEndTime = Time.RealNow + duration;
        Hiding?.Invoke();
        OnHiding();
        return duration;
    }

    public void SnapHide()
    {
        if (!IsShowing) return;
        m_pieceState = State.Hiding;
        GUITransitionUtils.SnapHideAll(m_localTransitions);
        OnHiding();
        BecomeHidden();
    }

    public static void SnapHideAll()
    {
        for (var i = 0; i < s_pieces.Count; i++) s_pieces[i].SnapHide();
    }

    /// <summary>Shows the piece without a game around it, for people who are working on it.</summary>
    void ShowAlone() => Show();

    void BecomeHidden()
    {
        Object.SetActive(false);
        m_pieceState = State.Hidden;
        OnHidden();
    }

    protected override void OnCreated()
    {
        s_pieces.Add(this);
        Object.GetAllBelow(m_localTransitions, includeInactive: true);
        for (var i = 0; i < m_localTransitions.Count; i++) m_localTransitions[i].Object.SetActive(true);
    }

    protected override void OnDestroyed() => s_pieces.Remove(this);

    protected override void OnStarted()
    {
        if (m_pieceState == State.Hidden) Object.SetActive(false);
    }

    protected override void OnFrame()
    {
        if (IsHiding && Time.RealNow >= m_hideEndTime) BecomeHidden();
        else if (IsShowing) OnUpdate();
    }

    public static GUIPiece? Find(string pieceName)
    {
        for (var i = 0; i < s_pieces.Count; i++)
            if (s_pieces[i].Name == pieceName) return s_pieces[i];
        return null;
    }

    /// <summary>The piece of exactly this type that was created first.</summary>
    public static T? Get<T>() where T : GUIPiece
    {
        for (var i = 0; i < s_pieces.Count; i++)
            if (s_pieces[i].GetType() == typeof(T)) return (T)s_pieces[i];
        return null;
    }
}
