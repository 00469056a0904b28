namespace Vornhale.Content;

/// <summary>The bubble with what a player in a match says.</summary>
static class SpeechBubble
{
    /// <summary>Adds a bubble. Its tail is at the lower left until <see cref="Place"/> turns it.</summary>
    public static GUISpeechBubble Add(SceneObject parent, float x, float y)
    {
        SpriteAtlas.Add("speech", new SpriteDrawing(500, 190)
            .Paint(Shape.Polygon(6, new(-262, -8), new(-300, -72), new(-208, -60)), ScreenKit.DarkInk, ScreenKit.DarkInk)
            .Box(58, ScreenKit.DarkInk, ScreenKit.DarkInk, left: -9, above: -9, right: -9, below: -11).Box(50, ScreenKit.Paper, Colour.Hex("#E8E9F8"))
            .Paint(Shape.Polygon(4, new(-246, -18), new(-284, -62), new(-200, -52)), Colour.Hex("#EDEDF8"), Colour.Hex("#E8E9F8")));
        var place = parent.AddNode("Speech", x, y);
        var bubble = place.Add<GUISpeechBubble>();
        var root = bubble.speechBubbleRoot = place.AddNode("Bubble");
        root.AddSprite("speech", 0, 0, 500, 190);
        bubble.speechLabel = root.AddLabel("", 62, 0, 4, colour: ScreenKit.Ink).Fit(420, 140);
        bubble.speechLabel.depth = 1;
        bubble.speechSounds = [Pop("speech high", 520), Pop("speech", 430), Pop("speech low", 340)];
        return bubble;
    }

    /// <summary>Places the bubble to the left or right of the speaker; its tail points at them.</summary>
    public static void Place(SceneObject bubble, bool isLeft, float aside, float y, bool isBelow = false)
    {
        bubble.LocalPosition = new(isLeft ? -aside : aside, y, 0);
        var paper = bubble[0][0].Get<Sprite>()!;
        (paper.flipX, paper.flipY) = (isLeft, isBelow);
    }

    static Sound Pop(string name, float pitch) =>
        Track.Cook(name, 0.16f, -22, t => t.Tone(0, 0.08f, pitch * 0.6f, pitch * 1.7f, 0.4f, Wave.Sine, 0.003f, 2)
        .Noise(0.05f, 0.04f, 2200, 1500, 0.15f, 0.3f, 0.002f, 5));

    /// <summary>A bubble to look at: somebody cannot make up his mind, and says something else a second later.</summary>
    [Asset("Sheets/speech")]
    static SceneObject Sheet()
    {
        var sheet = SceneObject.NewTemplate("Speech");
        sheet.Add<Panel>();
        sheet.AddBox("box", 0, 0, 4000, 2000, Colour.Hex("#A9B6E8"));
        Add(sheet, 0, 0).Object.With<Undecided>();
        return sheet;
    }

    sealed class Undecided : Component
    {
        protected override void OnStarted()
        {
            Say();
            CallLater(Say, 1);
        }

        void Say() => Object.Get<GUISpeechBubble>()!.ShowSpeech(Time.Now < 0.5f ? "GOAT_FLIP_1" : "GOAT_FLIP_2", "");
    }
}
