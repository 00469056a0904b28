/*
 * Sets a penguin with a newspaper in front of the cabin, paints the paper, and makes him something
 * to click. The motion is split over nested nodes, so that the components don't overwrite each
 * other: StandsFree places and scales the company node, Lifts moves the reader within it, and
 * ReadsThePaper moves his head, body and paper.
 */
using System.Numerics;

namespace Vornhale.Content;

// The penguin in front of the cabin, who is reading the newspaper.
static partial class Cabin
{
    static void AddReader(SceneObject room, GUIWorldHub hub)
    {
        const float Size = 0.62f;
        Vector3 at = new(-3.55f, -0.37f, -3.9f);
        var company = hub.root!.Node(Company, at);
        var reader = company.Node("reader", Vector3.Zero);
        reader.LocalScale = new Vector3(Size);
        reader.Place("Figures/shop_penguin", Vector3.Zero, 84);
        // The model has to contain these four nodes. The wings are used at once, the body and head
        // on each frame.
        SceneObject body = Part("body"), head = Part("head"), left = Part("wing_l"), right = Part("wing_r");

        // Both wings hold the paper, and it is upside down.
        (left.LocalEulerAngles, right.LocalEulerAngles) = (new(0, 0, 78), new(0, 0, 78));
        var paper = reader.Node("paper", new(0.04f, 1.72f, -1.32f));
        foreach (var side in Sides)
        {
            // Each half turns about the fold. Its page is 1.24 wide and shifted by 0.62, so its
            // inner edge lies on the fold.
            var half = paper.Node("half", Vector3.Zero);
            half.LocalEulerAngles = new(0, side * 16, 0);
            half.Surface("page", new(side * 0.62f, 0, 0), 1.24f, 1.5f, side < 0 ? Page("front page", isFront: true) : Page("back page", isFront: false))
                .LocalEulerAngles = new(0, 0, 180);
            half.Mesh(m => m.Box(new(side * 0.62f, 0, 0.03f), new(1.3f, 1.56f, 0.02f), Colour.Hex("#D8D2E4")));
        }
        reader.With<ReadsThePaper>(reads => (reads.body, reads.head, reads.paper) = (body, head, paper));
        // Without a thing to click, the penguin still reads, but he doesn't lift, and he stays
        // where he is on a mirrored screen.
        if (Thing(room, hub, "CABIN_NEWS", at, new(0, 1.05f), new(1.75f, 2.1f), "HubNews", "news", "newspaper") is not { Parent: { } thing }) return;
        thing.Get<Lifts>()!.look = reader;
        room.With<StandsFree>(stands => (stands.company, stands.thing) = (company, thing));

        SceneObject Part(string name) => reader.FindBelow(name)!;
    }

    /// <summary>
    /// AddFigures finds the node by this name to add the second penguin, so AddReader has to run
    /// first.
    /// </summary>
    const string Company = "company";

    /// <summary>On a mirrored screen, moves the penguins to the other end of the house, or the button that leads onto the slope would hide them.</summary>
    sealed class StandsFree : Component
    {
        const float OtherEnd = 10.5f, Seconds = 0.25f;

        public SceneObject company = null!, thing = null!;

        /// <summary>
        /// Where both stood at first. Stand adds its shift to these, so repeated moves don't add
        /// up.
        /// </summary>
        Vector3 m_company, m_thing;
        float m_size = 1;
        bool m_isAway;

        protected override void OnCreated() => (m_company, m_thing) = (company.LocalPosition, thing.LocalPosition);

        /// <summary>
        /// Puts them back at once, without shrinking. The size is kept, and OnFrame carries on from
        /// it.
        /// </summary>
        protected override void OnDisabled() => Stand(false);

        protected override void OnFrame()
        {
            var isMirrored = MainCamera.Instance is { FlipHorizontal: true };
            if (m_isAway == isMirrored && m_size == 1) return;
            // Shrinks while they stand at the wrong end, moves them at size 0, then grows them
            // again, a quarter of a second each way. If the screen flips back midway, they grow
            // again where they are. Clamping yields exactly 0 and 1, which the comparisons rely
            // on.
            m_size = MathUtils.Clamp01(m_size + (m_isAway == isMirrored ? 1 : -1) * Time.RealDelta / Seconds);
            if (m_size == 0) Stand(isMirrored);
            company.LocalScale = new Vector3(MathF.Max(0.001f, MathUtils.Ease(0, 1, EaseKind.BackOut, m_size, 1)));
        }

        /// <summary>
        /// Shifts the click area by the same distance as the penguins, so that it stays over them.
        /// </summary>
        void Stand(bool isAway)
        {
            m_isAway = isAway;
            var way = new Vector3(isAway ? OtherEnd : 0, 0, 0);
            (company.LocalPosition, thing.LocalPosition) = (m_company + way, m_thing + way);
        }
    }

    /// <summary>A page of the newspaper, with no more detail than can be made out from the slope.</summary>
    static Texture Page(string name, bool isFront)
    {
        var ink = Engraving.Ink;
        // 96 by 116 has nearly the proportions of the page's surface, 1.24 by 1.5. In the
        // painting, y counts upwards.
        var page = new Painting(96, 116, Colour.Hex("#FFFBF2"));
        if (isFront)
        {
            page.Paint(Shape.Path("M12 100L84 100", 6), ink).Paint(Shape.Path("M12 86L84 86", 1.5f), ink)
                .Paint(Shape.Box(48, 56, 76, 42), Colour.Hex("#C9CDEB"))
                .Paint(Shape.Polygon(1, new(10, 35), new(10, 50), new(22, 64), new(34, 49), new(48, 68), new(62, 48), new(72, 58), new(86, 44), new(86, 35)),
                    ink)
                .Paint(Shape.Circle(74, 70, 4.5f), Colour.Hex("#F2B23E"));
        }
        else
        {
            page.Paint(Shape.Path("M12 98L60 98", 4), ink).Paint(Shape.Box(66, 60, 34, 30), Colour.Hex("#3C4488"))
                .Paint(Shape.Circle(72, 66, 5), Colour.Hex("#FFE6A0"))
                .Paint(Shape.Polygon(1, new(49, 45), new(49, 52), new(59, 60), new(70, 51), new(77, 56), new(83, 52), new(83, 45)), Colour.Hex("#C9CDEB"));
            // These lines end at x = 42 or 39, clear of the picture, which begins at 49.
            for (var i = 0; i < 4; i++) page.Paint(Shape.Path($"M12 {82 - 10 * i}L{42 - 3 * (i % 2)} {82 - 10 * i}", 1.6f), ink.WithAlpha(0.7f));
        }
        for (var i = 0; i < 3; i++) page.Paint(Shape.Path($"M12 {26 - 8 * i}L{84 - 9 * (i % 2)} {26 - 8 * i}", 1.6f), ink.WithAlpha(0.7f));
        return page.Texture(name);
    }

    /// <summary>
    /// The penguin reads line by line, and turns his head to and fro. If there is news, he rustles the paper, and peeps over its edge to see whether anybody
    /// wants to know.
    /// </summary>
    sealed class ReadsThePaper : Component
    {
        const float Pause = 4.6f;

        public SceneObject body = null!, head = null!, paper = null!;

        float m_nextLook, m_peep;
        /// <summary>
        /// Both hold for one round of Pause seconds: whether there was news at its start, and
        /// whether the sound has had its turn.
        /// </summary>
        bool m_hasNews, m_hasRustled;
        Vector3 m_rest;

        protected override void OnCreated() => m_rest = paper.LocalPosition;

        protected override void OnFrame()
        {
            var t = Time.RealNow;
            if (t > m_nextLook)
            {
                (m_nextLook, m_hasRustled) = (t + Pause, false);
                // Read once per round, so news that is opened meanwhile doesn't cut a peep short.
                m_hasNews = GUIScreen_HubNews.NewNewsCount > 0;
            }

            // He peeps for nearly two seconds, then hides again.
            var since = t - (m_nextLook - Pause);
            var isPeeping = m_hasNews && since is > 0.5f and < 2.3f;
            // Moves a share of the remaining way, about 14% at 60 frames a second. The cap of 0.05
            // seconds limits it to 36% after a long frame, so that he doesn't jump.
            m_peep += ((isPeeping ? 1 : 0) - m_peep) * (1 - MathF.Exp(-9 * Math.Min(0.05f, Time.RealDelta)));
            var rustle = m_hasNews && since < 0.6f ? MathF.Sin(t * 46) : 0;
            paper.LocalPosition = m_rest - new Vector3(0, 0.62f * m_peep, 0);
            paper.LocalEulerAngles = new(-6 - 10 * m_peep, 2.5f * rustle, 3 * rustle + 1.2f * MathF.Sin(t * 0.7f));
            // The turning fades out as he peeps, so he looks straight ahead over the paper.
            head.LocalEulerAngles = new(0, (1 - m_peep) * 16 * MathF.Sin(t * 1.1f), -6 + 10 * m_peep);
            body.LocalEulerAngles = new(0, 0, 1.5f * MathF.Sin(t * 1.4f));
            if (m_hasRustled || !m_hasNews || since < 0.05f) return;
            // Set before the screen is checked: if another screen is open, this round's rustle is
            // dropped and not played late.
            m_hasRustled = true;
            if (GUIScreenManager.CurrentScreen is GUIScreen_Hub) SoundManager.Instance?.PlaySound(SoundTemplates.Load("newspaper"), SoundGroup.UI);
        }
    }
}
