using System.Collections.Concurrent;
using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// The parts that screens are built from, all in one style. Positions are in canvas units, relative to the parent; the canvas is 1800 high, or higher in a
/// narrow window. To keep something at a corner or an edge of the window, add it to a <see cref="Corner"/>, and animate that thing, not the corner.
/// </summary>
public static class ScreenKit
{
    public static readonly Colour Ink = Colour.Hex("#2B3268"), DarkInk = Colour.Hex("#232A5C"), Paper = Colour.Hex("#FFFDF8"), Quiet = Colour.Hex("#7B82B8"),
        Sun = Colour.Hex("#FFDD71"), Ember = Colour.Hex("#FF9D6E");

    /// <summary>A darker ember, which can be read on paper: for counts, for example, and for goals that have been reached.</summary>
    public static readonly Colour EmberOnPaper = Colour.Hex("#D04510");

    public const float Score = 200, Heading = 130, ButtonText = 160, Text = 70, Small = 60;

    static readonly ConcurrentDictionary<string, GUIButtonTheme> s_themes = [];

    // ---- roots ----

    /// <summary>Makes a screen's template. The higher its depth, the further in front it lies.</summary>
    public static T Screen<T>(string name, int depth = 0) where T : GUIScreen, new()
    {
        var root = Root(name, depth);
        var screen = root.Add<T>();
        screen.minTransitionDuration = 0.3f;
        return screen;
    }

    /// <summary>A piece's template. By default, it lies in front of the screens.</summary>
    public static T Piece<T>(string name, int depth = 50) where T : GUIPiece, new() => Root(name, depth).Add<T>();

    static SceneObject Root(string name, int depth)
    {
        var root = SceneObject.NewTemplate(name);
        root.Layer = Canvas.Layer;
        root.Add<Panel>().depth = depth;
        return root;
    }

    /// <summary>
    /// An invisible object that is anchored to a point of the window: (0, 1) is its upper left corner, (0.5, 0) the middle of its lower edge.
    /// </summary>
    public static SceneObject Corner(SceneObject parent, float atX, float atY, float x = 0, float y = 0, string name = "Corner") =>
        parent.AddGroup(name).At(new Vector2(atX, atY), x, y).Object;

    /// <summary>Whether the window is taller than wide. Then things that are usually side by side are one below the other.</summary>
    public static bool IsTall => Canvas.Height > Canvas.Width;

    /// <summary>Moves a <see cref="Corner"/> to another point while the window is taller than wide.</summary>
    public static SceneObject WhenTall(this SceneObject corner, float atX, float atY, float x = 0, float y = 0) =>
        corner.When(static () => IsTall, atX, atY, x, y);

    /// <summary>Moves a <see cref="Corner"/> to another point of the window while the condition is true.</summary>
    public static SceneObject When(this SceneObject corner, Func<bool> reason, float atX, float atY, float x = 0, float y = 0) =>
        corner.With<TwoPlaces>(places => (places.isOther, places.at, places.offset) = (reason, new(atX, atY), new(x, y)));

    sealed class TwoPlaces : Adaptive
    {
        public Func<bool> isOther = null!;
        public Vector2 at, offset;

        Anchor m_anchor = null!;
        Vector2 m_usualAt, m_usualOffset;

        protected override void OnCreated()
        {
            m_anchor = Object.Get<Widget>()!.anchor!;
            (m_usualAt, m_usualOffset) = (m_anchor.at, m_anchor.offset);
        }

        protected override void Adapt() => (m_anchor.at, m_anchor.offset) = isOther() ? (at, offset) : (m_usualAt, m_usualOffset);
    }

    /// <summary>Dims what lies behind a dialog and keeps fingers off it.</summary>
    public static void Veil(SceneObject parent, float alpha = 0.45f)
    {
        // The fade is on a separate group, as it would raise the veil's own alpha to 1.
        var veil = Ground(Fade(parent.AddGroup("Veil").Object).Object, alpha);
        veil.depth = -100;
        veil.Object.Add<TouchArea>();
    }

    /// <summary>Darkens the whole window, whatever its shape.</summary>
    public static Sprite Ground(SceneObject parent, float alpha)
    {
        var ground = parent.AddBox("box", 0, 0, 100, 100, DarkInk.WithAlpha(alpha), "Ground");
        ground.anchor = new Anchor { stretchWidth = true, stretchHeight = true, margin = new Vector2(-200) };
        return ground;
    }

    // ---- texts ----

    /// <summary>The text of a term, in the player's language.</summary>
    public static Label Term(SceneObject parent, string term, float size, float x = 0, float y = 0, Pivot pivot = Pivot.Centre, Colour? colour = null)
    {
        var label = parent.AddLabel(term, size, x, y, pivot, colour, term);
        label.Object.Add<TermLabel>().term = term;
        return label;
    }

    /// <summary>Keeps a text inside a box: it wraps, then shrinks.</summary>
    public static Label Fit(this Label label, float width, float height)
    {
        label.overflow = LabelOverflow.Shrink;
        (label.width, label.height) = (width, height);
        return label;
    }

    /// <summary>
    /// A picture that is loaded by name. The name can be changed while the picture is shown; the frame stays empty as long as there is no such picture.
    /// </summary>
    public static TextureResourceLoader NamedPicture(SceneObject parent, string name, float x, float y, float width, float height)
    {
        var picture = parent.AddNode("Picture", x, y).Add<Picture>();
        (picture.width, picture.height) = (width, height);
        var loader = picture.Object.Add<TextureResourceLoader>();
        loader.TextureName = name;
        return loader;
    }

    // ---- buttons ----

    /// <summary>The look of a button: "go", "usual", "buy", "danger" and so on, round or with corners.</summary>
    public static GUIButtonTheme Theme(string kind, bool isRound = false)
    {
        var name = (isRound ? "round " : "button ") + kind;
        if (s_themes.TryGetValue(name, out var theme)) return theme;
        var off = isRound ? "round off" : "button off";
        return s_themes[name] = new GUIButtonTheme(name)
        {
            defaultSpriteSize = new Vector2(250, 250),
            normalSpriteName = name,
            pressedSpriteName = name + " pressed",
            normalFocusedSpriteName = name + " focused",
            pressedFocusedSpriteName = name + " pressed focused",
            normalDisabledSpriteName = off,
            pressedDisabledSpriteName = off + " pressed",
            normalDisabledFocusedSpriteName = off + " focused",
            pressedDisabledFocusedSpriteName = off + " pressed focused",
        };
    }

    /// <summary>The look of a switch or a choice: one face while it is off, another while it is on. Meant for toggle buttons.</summary>
    public static GUIButtonTheme SwitchTheme(string off, string on, bool isRound = false)
    {
        var shape = isRound ? "round " : "button ";
        var name = $"{shape}{off} or {on}";
        if (s_themes.TryGetValue(name, out var theme)) return theme;
        return s_themes[name] = new GUIButtonTheme(name)
        {
            pressedContentOffset = Vector2.Zero,
            normalSpriteName = shape + off,
            normalFocusedSpriteName = shape + off + " focused",
            pressedSpriteName = shape + on,
            pressedFocusedSpriteName = shape + on + " focused",
            normalDisabledSpriteName = shape + off,
            pressedDisabledSpriteName = shape + on,
        };
    }

    /// <summary>A button with nothing on its face yet. Add what it should show to the button's content.</summary>
    public static T Button<T>(SceneObject parent, string kind, float x, float y, float width, float height, bool isRound = false, string name = "Button")
        where T : GUIButton, new()
    {
        var theme = Theme(kind, isRound);
        var face = parent.AddBox(theme.normalSpriteName!, x, y, width, height, name: name);
        face.Object.Add<TouchArea>();
        var button = face.Object.Add<T>();
        button.sprite = face;
        button.content = face.Object.AddNode("Content");
        button.Theme = theme;
        face.Object.Add<EdgedLetters>();
        return button;
    }

    /// <summary>
    /// Gives white letters a dark edge, as they could hardly be read on gold and green. Skips buttons whose look is not made here, as they style their own
    /// letters. Badges are not part of a button's content, so they are skipped, too: an edge would fill their small numbers.
    /// </summary>
    sealed class EdgedLetters : Component
    {
        const float Width = 0.1f;

        /// <summary>The widest edge. Short words have the largest letters, and a wider edge would fill the holes in them.</summary>
        const float Widest = 12;

        protected override void OnCreated()
        {
            var button = Object.Get<GUIButton>()!;
            var face = button.Theme!.normalSpriteName ?? "";
            if (!face.StartsWith("button ", StringComparison.Ordinal) && !face.StartsWith("round ", StringComparison.Ordinal)) return;

            // Includes hidden labels, as prices appear later.
            foreach (var label in button.content!.GetAllBelow<Label>(includeInactive: true))
                if (label.effect == LabelEffect.None && label.colour == Colour.White) label.Outline(label.size * Width).effectDistance.Y = Widest;
        }
    }

    public static T IconButton<T>(SceneObject parent, string kind, string icon, float x, float y, float size = 250, bool isRound = false)
        where T : GUIButton, new()
    {
        var button = Button<T>(parent, kind, x, y, size, size, isRound, icon);
        button.content!.AddSprite(icon, 0, 8, size * 0.56f, size * 0.56f);
        return button;
    }

    public static GUIButton IconButton(SceneObject parent, string kind, string icon, float x, float y, float size = 250, bool isRound = false) =>
        IconButton<GUIButton>(parent, kind, icon, x, y, size, isRound);

    /// <param name="turn">Angle of the arrow in degrees; 0 points to the right.</param>
    public static GUIButton ArrowButton(SceneObject parent, float turn, float size = 200)
    {
        var button = IconButton(parent, "usual", "icon arrow", 0, 0, size, isRound: true);
        button.content![0].LocalEulerAngles = new Vector3(0, 0, turn);
        return button;
    }

    /// <summary>Shows how many new things are waiting behind a button.</summary>
    public static GUINotificationIndicator Badge(GUIButton button, float away)
    {
        var badge = button.Object.AddNode("Badge", away, away);
        var indicator = badge.Add<GUINotificationIndicator>();
        badge.AddSprite("badge", 0, 0, 92, 92);
        indicator.label = badge.AddLabel("1", 56, 0, 3).Fit(76, 60);
        badge.SetActive(false);
        return indicator;
    }

    /// <summary>The button that leaves a screen, at its top left. Usually, it is not selected by default.</summary>
    public static GUITransition BackButton(SceneObject screen)
    {
        var back = IconButton<GUIButton_Back>(Corner(screen, 0, 1, 225, -215), "usual", "icon back", 0, 0, 230, isRound: true);
        (back.soundType, back.navigation.priority) = (ButtonSoundType.Back, -1);
        return Slide(back.Object, 0, 500);
    }

    public static T TextButton<T>(SceneObject parent, string kind, string term, float x, float y, float width, float height = 220) where T : GUIButton, new()
    {
        var button = Button<T>(parent, kind, x, y, width, height, name: term);
        button.contentLabels = [Term(button.content!, term, Math.Min(ButtonText, (height - 45) * 0.58f), 0, 10).Fit(width - 140, height - 50)];
        return button;
    }

    public static GUIButton TextButton(SceneObject parent, string kind, string term, float x, float y, float width, float height = 220) =>
        TextButton<GUIButton>(parent, kind, term, x, y, width, height);

    // ---- boxes ----

    public static Sprite Sheet(SceneObject parent, float x, float y, float width, float height, string look = "panel")
    {
        // Panels make a sound when they appear and disappear; small things that move do not.
        if (parent.Get<GUITransition>() is { } transition) transition.soundType = TransitionSoundType.Normal;
        return parent.AddBox(look, x, y, width, height, name: "Sheet");
    }

    /// <summary>An icon and a number on dark ground, for coins and tokens. Returns the number's label.</summary>
    public static Label Chip(SceneObject parent, string icon, string text, float x, float y, float width = 360)
    {
        var chip = parent.AddBox("chip", x, y, width, 127, name: "Chip").Object;
        chip.AddSprite(icon, -width / 2 + 68, 0, 104, 104);
        return chip.AddLabel(text, 72, width / 2 - 48, 0, Pivot.Right).Fit(width - 190, 100);
    }

    // ---- movement ----

    /// <summary>Makes an object slide in from one side with a small overshoot, and out again faster. It comes to rest where it is now.</summary>
    public static GUITransition Slide(SceneObject o, float fromX, float fromY, float delay = 0) => Move(o, new Vector3(fromX, fromY, 0), 1, delay);

    /// <summary>Grows into place.</summary>
    public static GUITransition Pop(SceneObject o, float delay = 0) => Move(o, Vector3.Zero, 0.6f, delay);

    /// <summary>
    /// Grows into place, and shrinks away as a whole. For models, such as figures and signs, and for windows with a model in them: models cannot fade, and
    /// would be left hanging in the air.
    /// </summary>
    public static GUITransition PopWithFigure(SceneObject o)
    {
        var transition = Move(o, Vector3.Zero, 0.01f, 0);

        // An overshoot below size 0 would turn the window upside down.
        transition.easeType = EaseKind.QuintOut;
        return transition;
    }

    static GUITransition Move(SceneObject o, Vector3 from, float scale, float delay)
    {
        var transition = o.Add<GUITransition>();
        transition.showPos = o.LocalPosition;
        transition.hidePos = o.LocalPosition + from;
        transition.hideScale = scale;
        transition.showDelay = delay;
        transition.showDuration = 0.35f;
        transition.hideDuration = 0.2f;
        transition.easeType = EaseKind.BackOut;
        if (scale != 1) transition.hideColor = Colour.White.WithAlpha(0);
        return transition;
    }

    /// <summary>Fades without moving.</summary>
    public static GUITransition Fade(SceneObject o, float seconds = 0.25f)
    {
        var transition = o.Add<GUITransition>();
        transition.hideColor = Colour.White.WithAlpha(0);
        transition.showDuration = transition.hideDuration = seconds;
        transition.easeType = EaseKind.QuadOut;
        return transition;
    }

    /// <summary>Leaves a part hidden when its screen opens.</summary>
    public static GUITransition Hidden(GUITransition transition)
    {
        transition.autoShow = false;
        return transition;
    }
}
