using System.Numerics;

namespace Vornhale.Gui;

/// <summary>The name and the points of a stunt. Both fade as the points are added to the score.</summary>
public sealed class GUIGameScoreStunt : Component
{
    public float baseStartScale = 0.75f;
    public Label? nameText;
    public Colour nameTextColour = new(1, 0.9215686f, 0.0156863f);
    public SceneObject? nameTextScalePivot;
    public float nameTextStartScale = 0.75f;
    public Label? scoreText;
    public Colour scoreTextColour = Colour.White;
    public Sprite? flameSprite;

    /// <summary>Sprites of the flames, from the lowest level up.</summary>
    public string[] flameLevelSpriteNames = [];
    public int flameSpriteNameOffset = -80;

    public event Action<GUIGameScoreStunt>? FinishedAnimating;

    // The next step: the name fades, the points are added, the row is free.
    enum Step { None, Fade, Add, Leave }

    Step m_next;
    double m_nextTime;
    bool m_hasMovedUp;
    float m_height;
    Tween? m_rise;
    string m_stuntName = "";

    public int Points { get; private set; }

    public int Combo { get; private set; }

    /// <summary>Set when other stunts are waiting behind this one, to keep it short.</summary>
    public bool ShortAndSweet { get; set; }

    public Action<int, int>? Callback { get; private set; }

    // Subscribed for good: stunts come and go all the time, and each subscription allocates.
    protected override void OnCreated() => LocManager.LanguageChanged += OnLanguageChanged;

    protected override void OnDestroyed() => LocManager.LanguageChanged -= OnLanguageChanged;

    /// <summary>Adds the points at once if the stunt is removed early.</summary>
    protected override void OnDisabled()
    {
        m_next = Step.None;
        StopTweens();
        if (Runtime.IsQuitting) Callback = null;
        PointsAdded();
    }

    void StopTweens()
    {
        Tween.StopAll(Object);
        if (nameTextScalePivot is not null) Tween.StopAll(nameTextScalePivot);
        if (nameText is not null) Tween.StopAll(nameText);
        Tween.StopAllOf(scoreText);
    }

    public void Setup(int points, int combo, string stuntName, bool ignited, Action<int, int>? callback)
    {
        StopTweens();
        Object.LocalScale = new Vector3(baseStartScale);
        (Points, Combo, Callback, m_stuntName) = (points, combo, callback, stuntName);
        m_hasMovedUp = ShortAndSweet = false;
        if (nameText is not null)
        {
            nameText.colour = nameTextColour;
            GUIUtils.SetTerm(nameText, stuntName);
        }
        if (scoreText is not null)
        {
            scoreText.colour = scoreTextColour;
            scoreText.Object.LocalPosition = Vector3.Zero;
            scoreText.Write($"+{points:N0}");
        }
        ShowFlame(ignited);
        if (nameTextScalePivot is null) return;
        nameTextScalePivot.LocalScale = new Vector3(nameTextStartScale);
        Punch(nameTextScalePivot);
    }

    static void Punch(SceneObject pivot) => Tween.Scale(pivot, new Vector3(1.25f), 0.5f).Ease(EaseKind.Punch).UseGameTime();

    void ShowFlame(bool ignited)
    {
        if (flameSprite is null) return;
        flameSprite.Enabled = ignited && flameLevelSpriteNames.Length > 0;
        if (!flameSprite.Enabled) return;
        var level = (int)(Player.Instance?.IgnitionLevel ?? FlamePowerup.Level.None) - (int)FlamePowerup.Level.Yellow;
        flameSprite.spriteName = flameLevelSpriteNames[Math.Clamp(level, 0, flameLevelSpriteNames.Length - 1)];
        flameSprite.Object.LocalPosition = new Vector3(flameSpriteNameOffset - (nameText?.PrintedSize.X ?? 0), 0, 0);
    }

    void OnLanguageChanged()
    {
        if (!IsActiveAndEnabled) return;
        GUIUtils.SetTerm(nameText, m_stuntName);

        // Hides the flame, as it was placed beside the old word.
        if (flameSprite is not null) flameSprite.Enabled = false;
    }

    /// <summary>Puts the stunt into the list at this height. If the one above is still on its way up, this one starts lower and follows it.</summary>
    public void Place(float height, float start)
    {
        Object.LocalPosition = new Vector3(0, start, 0);
        m_height = height;
        if (start < height) Rise();
    }

    public void AnimateMoveUp(int spacing)
    {
        m_hasMovedUp = true;
        m_height += spacing;
        Rise();
    }

    void Rise()
    {
        m_rise?.Stop();
        m_rise = Tween.LocalPosition(Object, new Vector3(0, m_height, 0), 0.4f).Ease(EaseKind.QuintOut).UseGameTime();
    }

    public void AnimateAddPoints()
    {
        if (m_hasMovedUp)
        {
            Tween.Scale(Object, Vector3.One, 0.5f).Ease(EaseKind.QuintOut).UseGameTime();
        }
        else
        {
            Object.LocalScale = Vector3.One;
            if (nameTextScalePivot is not null)
            {
                Tween.StopAll(nameTextScalePivot);
                nameTextScalePivot.LocalScale = Vector3.One;
                Punch(nameTextScalePivot);
            }
        }
        if (ShortAndSweet) FadeAway();
        else Wait(Step.Fade, 1);
    }

    void Wait(Step next, float seconds) => (m_next, m_nextTime) = (next, Time.NowExact + seconds);

    protected override void OnFrame()
    {
        if (m_next == Step.None || Time.NowExact < m_nextTime) return;
        switch (m_next)
        {
            case Step.Fade:
                FadeAway();
                break;
            case Step.Add:
                Wait(Step.Leave, 0.3f);
                PointsAdded();
                break;
            default:
                m_next = Step.None;
                FinishedAnimating?.Invoke(this);
                break;
        }
    }

    void FadeAway()
    {
        Wait(Step.Add, 0.1f);
        if (nameText is not null) Tween.Alpha(nameText, 0, 0.5f).Ease(EaseKind.QuintOut).UseGameTime();
        if (flameSprite is not null) flameSprite.Enabled = false;
        if (scoreText is null) return;
        if (Combo > 1) scoreText.Write($"+{Points * Combo:N0}");
        Tween.LocalMove(scoreText.Object, new Vector3(0, 80, 0), 0.4f).UseGameTime();
        Tween.Alpha(scoreText, 0, 0.4f).Ease(EaseKind.QuintOut).UseGameTime();
    }

    /// <summary>Passes the points on to the score, once.</summary>
    public void PointsAdded()
    {
        var callback = Callback;
        Callback = null;
        callback?.Invoke(Points, Combo);
    }
}
