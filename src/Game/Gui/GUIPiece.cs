namespace Vornhale.Game;

/// <summary>Part of the picture that several screens share.</summary>
public abstract class GUIPiece : Component
{
    public enum State { Hidden, Showing, Hiding }

    static readonly List<GUIPiece> s_pieces = [];

    public float minShowDuration, minHideDuration;

    State m_pieceState;
    double m_showStartTime, m_showEndTime, m_hideEndTime;

    /// <summary>From where the piece was last opened.</summary>
    protected string m_from = "";

    public event Action? Showing, Hiding;

    public GUITransition[] LocalTransitions { get; private set; } = [];

    public bool IsShowing => m_pieceState == State.Showing;

    /// <summary>Showing, and done with appearing.</summary>
    public bool IsShown => IsShowing && Time.RealNowExact >= m_showEndTime;

    public bool IsHiding => m_pieceState == State.Hiding;

    public float TimeSinceShow => (float)(Time.RealNowExact - m_showStartTime);

    public static GUIPiece? Find(string pieceName)
    {
        foreach (var piece in s_pieces)
            if (!piece.IsDestroyed && piece.Name == pieceName) return piece;
        return null;
    }

    /// <summary>The piece of exactly this type, or null while none has been made.</summary>
    public static T? Get<T>() where T : GUIPiece
    {
        foreach (var piece in s_pieces)
            if (!piece.IsDestroyed && piece.GetType() == typeof(T)) return (T)piece;
        return null;
    }

    /// <summary>Seconds until it has appeared; 0 when it already shows.</summary>
    public float Show(string from = "")
    {
        if (IsShowing) return 0;
        m_from = from;
        m_pieceState = State.Showing;
        Object.SetActive(true);
        var duration = Math.Max(minShowDuration, GUITransitionUtils.AutoShowAll(LocalTransitions));
        m_showStartTime = Time.RealNowExact;
        m_showEndTime = m_showStartTime + duration;
        OnShowing();
        Showing?.Invoke();
        return duration;
    }

    /// <summary>Seconds until it is gone; 0 when it does not show.</summary>
    public float Hide()
    {
        if (!IsShowing) return 0;
        m_pieceState = State.Hiding;
        var duration = Math.Max(minHideDuration, GUITransitionUtils.HideAll(LocalTransitions));
        m_hideEndTime = Time.RealNowExact + duration;
        Hiding?.Invoke();
        OnHiding();
        return duration;
    }

    public void SnapHide()
    {
        if (!IsShowing) return;
        m_pieceState = State.Hiding;
        GUITransitionUtils.SnapHideAll(LocalTransitions);
        OnHiding();
        FinishHiding();
    }

    public static void SnapHideAll()
    {
        for (var i = 0; i < s_pieces.Count; i++) s_pieces[i].SnapHide();
    }

    void FinishHiding()
    {
        Object.SetActive(false);
        m_pieceState = State.Hidden;
        OnHidden();
    }

    /// <summary>The player wants to go back; true when the piece has dealt with it.</summary>
    public virtual bool OnBack() => false;

    protected virtual void OnShowing() { }

    protected virtual void OnHiding() { }

    protected virtual void OnHidden() { }

    /// <summary>Once a frame while showing.</summary>
    protected virtual void OnUpdate() { }

    protected override void OnCreated()
    {
        s_pieces.Add(this);
        LocalTransitions = [.. Object.GetAllBelow<GUITransition>(includeInactive: true)];
        foreach (var transition in LocalTransitions) transition.Object.SetActive(true);
    }

    protected override void OnStarted()
    {
        if (!IsShowing) Object.SetActive(false);
    }

    protected override void OnFrame()
    {
        if (IsHiding && Time.RealNowExact >= m_hideEndTime) FinishHiding();
        else if (IsShowing) OnUpdate();
    }

    protected override void OnDestroyed() => s_pieces.Remove(this);
}
