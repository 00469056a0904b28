using System.Numerics;

namespace Vornhale.Gui;

/// <summary>The commentator and what he says: one line at a time, the others wait.</summary>
public sealed class GUIPiece_Commentator : GUIPiece, ICommentator
{
    const float GrowDuration = 0.4f, FadeDuration = 0.15f, LiftSpeed = 12;

    /// <summary>A part of the commentator's face, and the expressions in which it is visible.</summary>
    public sealed class ExpressionSprite
    {
        public Sprite? sprite;
        public CommentExpressionFlags flags;
    }

    /// <summary>Moved to the commentator's place on screen.</summary>
    public SceneObject? screenOffsetRoot;

    /// <summary>The commentator's height on screens that do not set one.</summary>
    public float defaultOffset = 70;
    public ExpressionSprite[] expressionSprites = [];

    /// <summary>One sound for each <see cref="CommentExpression"/>, in the same order.</summary>
    public Sound[] expressionSounds = [];
    public Label? messageText;
    public Vector3 messageTextPosition = new(-125, 114, 0);
    public SceneObject? speechBubbleRoot;
    public Sprite? bubbleBackground;

    /// <summary>The longest a line is shown, in seconds, unless a caller sets another time. Lines that take less time to read disappear sooner.</summary>
    public float messageShowDuration = 3;
    public int bubbleBackgroundPadding = 120;

    /// <summary>The lower edge of the speech bubble when it is above the commentator, relative to his place.</summary>
    public Vector2 overHead = new(-40, 215);

    static readonly Colour s_ink = new(81 / 255f, 106 / 255f, 156 / 255f);

    readonly List<CommentMessage> m_queuedMessages = [];
    CommentMessage? m_currentMessage;
    CommentExpression m_lastExpression = CommentExpression.None;
    Widget? m_speechBubbleWidget;
    bool m_isShowingBubble;
    float m_completeShowTime, m_usualWrap, m_usualHeight;
    GUIScreen? m_placedFor;
    float m_placedAt;
    Vector3 m_besideHim;

    protected override void OnCreated()
    {
        base.OnCreated();
        m_speechBubbleWidget = speechBubbleRoot?.Get<Widget>();
        if (m_speechBubbleWidget is not null) m_speechBubbleWidget.Alpha = 0;
        m_isShowingBubble = false;
        (m_besideHim, m_usualWrap, m_usualHeight) = (speechBubbleRoot?.LocalPosition ?? default, messageText?.wrapWidth ?? 0, bubbleBackground?.height ?? 0);
        foreach (var part in expressionSprites) part.sprite!.Enabled = false;
    }

    public void UpdatePosition()
    {
        if (GUIScreenManager.CurrentScreen is not { } screen || screenOffsetRoot is null) return;
        m_placedFor = screen;
        var place = new Vector3(GUIUtils.UIWidth / 2, m_placedAt = HeightOn(screen), 0);
        var isFlipped = screen.AllowFlipCommentatorHorizontal && MainCamera.Instance is { FlipHorizontal: true };
        if (isFlipped) place.X = -place.X;

        // The text is mirrored twice, so that it can be read.
        var scale = new Vector3(isFlipped ? -1 : 1, 1, 1);
        screenOffsetRoot.LocalScale = scale;
        Tween.StopAll(screenOffsetRoot);

        // If the commentator is on screen already, he glides to his new height instead of jumping there.
        if (IsShowing && screenOffsetRoot.LocalPosition.X == place.X) Tween.LocalPosition(screenOffsetRoot, place, 0.3f).Ease(EaseKind.CubicOut);
        else screenOffsetRoot.LocalPosition = place;
        if (messageText is null) return;
        messageText.pivot = isFlipped ? Pivot.Left : Pivot.Right;
        (messageText.Object.LocalPosition, messageText.Object.LocalScale) = (messageTextPosition, scale);
        FitBubble(screen.commentatorEdge);
    }

    float HeightOn(GUIScreen screen) => screen.CurrentCommentatorPosition.OrNull()?.LocalPosition.Y ?? defaultOffset;

    /// <summary>
    /// Makes the speech bubble as wide as its text needs. On screens without room beside the commentator, the bubble is above him and grows upwards.
    /// </summary>
    void FitBubble(float edge)
    {
        if (messageText is null || bubbleBackground is null || speechBubbleRoot is null) return;
        var isOverHim = edge > 0;
        var room = isOverHim ? GUIUtils.UIWidth / 2 - edge + 2 * overHead.X
            : GUIScreenManager.CurrentScreen is { commentatorRoom: > 0 and var whole } ? whole + m_besideHim.X : float.MaxValue;
        messageText.wrapWidth = MathF.Min(m_usualWrap, room - bubbleBackgroundPadding);
        Narrow(messageText);
        var size = messageText.PrintedSize;
        bubbleBackground.width = (int)(size.X + bubbleBackgroundPadding);
        bubbleBackground.height = isOverHim ? MathF.Max(m_usualHeight, size.Y + bubbleBackgroundPadding) : m_usualHeight;
        speechBubbleRoot.LocalPosition = isOverHim ? new Vector3(overHead.X, overHead.Y + bubbleBackground.height / 2, 0)
            : m_besideHim with { Y = speechBubbleRoot.LocalPosition.Y };
    }

    /// <summary>Makes a text as narrow as it can be without adding a line. If possible, the last line has more than one word.</summary>
    static void Narrow(Label text)
    {
        text.keepsLastWords = false;
        var lines = text.LineCount;
        text.keepsLastWords = true;
        if (text.LineCount > lines || text.PrintedSize.X > text.wrapWidth) text.keepsLastWords = false;

        var (tooNarrow, enough) = (text.PrintedSize.X / lines, text.wrapWidth);
        while (enough - tooNarrow > 2)
        {
            text.wrapWidth = (tooNarrow + enough) / 2;
            if (text.LineCount > lines) tooNarrow = text.wrapWidth;
            else enough = text.wrapWidth;
        }
        text.wrapWidth = enough;
    }

    public void ShowMessage(CommentMessage message, float showDuration, bool setColer, bool isInvited = false)
    {
        if (message is null || (!isInvited && (GUIScreen.Get<GUIScreen_GameOver>() is { IsOpen: true } || GUIScreen.Get<GUIScreen_HubShop>() is { IsOpen: true }
            || GUIScreen.Get<GUIScreen_GameNetPodium>() is { IsOpen: true }))) return;
        var delay = 0f;
        if (!IsShowing)
        {
            delay = Show() / 2;
            GUIPiece_GameScore.SuppressStyleText = true;
        }
        if (m_currentMessage is not null)
        {
            m_queuedMessages.Add(message);
            return;
        }
        if (message.text.Length == 0) HideBubble();
        else Write(message.text, setColer, delay);
        Pull(message.expression);
        m_currentMessage = message;
        m_completeShowTime = Time.RealNow + (showDuration != 0 ? showDuration : MathF.Min(messageShowDuration, ReadingTime));
    }

    /// <summary>
    /// Seconds that it takes to read the line. A remark about the course is soon out of date, so it disappears as soon as there has been time to read it.
    /// </summary>
    float ReadingTime
    {
        get
        {
            const float look = 0.8f, letter = 1 / 20f, sign = 1 / 6.5f;
            var time = look;
            foreach (var c in messageText?.text ?? "") time += c >= '\u2E80' ? sign : letter;
            return time;
        }
    }

    void Write(string term, bool isWhite, float delay)
    {
        if (messageText is not null)
        {
            messageText.colour = isWhite ? Colour.White : s_ink;
            GUIUtils.SetTerm(messageText, term);
            if (bubbleBackground is not null) bubbleBackground.colour = isWhite ? s_ink : Colour.White;
            FitBubble(GUIScreenManager.CurrentScreen?.commentatorEdge ?? 0);
        }
        ShowBubble(delay);
    }

    /// <summary>Changes the commentator's expression, and plays the sound that belongs to it.</summary>
    void Pull(CommentExpression expression)
    {
        if (expression == CommentExpression.None || expression == m_lastExpression) return;
        m_lastExpression = expression;
        if ((int)expression < expressionSounds.Length) SoundManager.Instance?.PlaySound(expressionSounds[(int)expression], SoundGroup.UI);
        foreach (var part in expressionSprites) part.sprite!.Enabled = ((int)part.flags & (1 << (int)expression)) != 0;
    }

    public void ClearMessage()
    {
        m_currentMessage = null;
        if (m_queuedMessages.Count == 0)
        {
            HideBubble();
            Hide();
            GUIPiece_GameScore.SuppressStyleText = false;
            return;
        }
        var next = m_queuedMessages[0];
        m_queuedMessages.RemoveAt(0);

        // Lines from the queue were already allowed when they were added.
        ShowMessage(next, 0, false, isInvited: true);
    }

    public void ShowBubble(float delay)
    {
        if (m_isShowingBubble || m_speechBubbleWidget is not { } bubble) return;
        m_isShowingBubble = true;
        Tween.StopAllOf(bubble);
        bubble.Object.LocalScale = Vector3.Zero;
        bubble.Alpha = 0;
        Tween.Scale(bubble.Object, Vector3.One, GrowDuration).Ease(EaseKind.BounceOut).Delay(delay);
        Tween.Alpha(bubble, 1, FadeDuration).Ease(EaseKind.Linear).Delay(delay);
    }

    public void HideBubble()
    {
        if (!m_isShowingBubble || m_speechBubbleWidget is not { } bubble) return;
        m_isShowingBubble = false;
        Tween.StopAllOf(bubble);
        Tween.Scale(bubble.Object, Vector3.Zero, FadeDuration).Ease(EaseKind.CubicIn);
        Tween.Alpha(bubble, 0, FadeDuration).Ease(EaseKind.Linear);
    }

    protected override void OnShowing() => m_currentMessage = null;

    protected override void OnHiding()
    {
        m_queuedMessages.Clear();
        ClearMessage();
    }

    /// <summary>Moves the speech bubble to the height that the screen wants. While the bubble is showing, it glides there.</summary>
    void LiftWords(GUIScreen screen)
    {
        if (speechBubbleRoot is null || screen.commentatorEdge > 0) return;
        var (place, lifted) = (speechBubbleRoot.LocalPosition, m_besideHim.Y + screen.commentatorLift);
        speechBubbleRoot.LocalPosition = m_besideHim with
        {
            Y = m_isShowingBubble ? lifted + (place.Y - lifted) * MathF.Exp(-LiftSpeed * Time.RealDelta)
            : lifted
        };
    }

    protected override void OnUpdate()
    {
        if (m_currentMessage is not null && Time.RealNow >= m_completeShowTime) ClearMessage();

        if (GUIScreenManager.CurrentScreen is { } current) LiftWords(current);

        // Places the commentator again if the window has another shape now, if he goes on speaking over another screen, or if the screen has moved his place.
        if (screenOffsetRoot is not null && GUIScreenManager.CurrentScreen is { } screen
            && (MathF.Abs(screenOffsetRoot.LocalPosition.X) != GUIUtils.UIWidth / 2 || !ReferenceEquals(m_placedFor, screen)
                || m_placedAt != HeightOn(screen))) UpdatePosition();
    }
}
