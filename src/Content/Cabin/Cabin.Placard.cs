using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

// On the title screen, creatures parade past the rider's bed. The last penguin has stopped there: when a place is new or on sale, he holds up its picture.
static partial class Cabin
{
    static void AddPlacard(GUIWorldHub hub)
    {
        var place = hub.root!.Node("placard", default);
        var bearer = place.Node("bearer", Vector3.Zero);
        bearer.LocalScale = new Vector3(0.8f);
        bearer.Place("Figures/shop_penguin", Vector3.Zero, 118);

        // The sign over his head, which only appears while there is something to show.
        var sign = bearer.Node("Sign", new(0, 5.25f, -0.2f));
        sign.Mesh(m =>
        {
            m.Box(new(0, -1.9f, 0.1f), new(0.2f, 1.6f, 0.12f), Palette.WoodDark);
            m.Box(Vector3.Zero, new(3.5f, 3.1f, 0.14f), Palette.WoodLight);
            m.Box(new(0, 0, -0.05f), new(3.1f, 2.7f, 0.1f), Palette.Cream);
        }, new Material("Placard") { Emission = 0.35f });
        var banner = sign.Add<GUITitleNotification_Mission>();
        banner.transition = Hidden(PopWithFigure(sign));
        var touch = sign.Node("Touch", new(0, -1.8f, 0)).With<TouchArea>(area => area.size = new(3.6f, 6.8f));
        banner.button = touch.Add<GUIButton>();
        (banner.button.canViewBeDragged, banner.button.navigation.priority) = (true, -1);

        var picture = sign.Node("Picture", new(0, 0, -0.16f));
        picture.LocalScale = new Vector3(1 / Fine);
        picture.Add<Panel>();
        banner.itemSprite = picture.AddSprite("", 0, 0, 250, 250, name: "Place");
        banner.newObject = Word("CABIN_NEW", Colour.Hex("#E8483A"));
        banner.discountedObject = Word("CABIN_SALE", Colour.Hex("#3FB56B"));
        hub.flipNodes = [.. hub.flipNodes, picture];
        place.With<HoldsUp>(holds => (holds.bearer, holds.banner, holds.head, holds.wings) =
            (bearer, banner, bearer.FindBelow("head")!, [bearer.FindBelow("wing_l")!, bearer.FindBelow("wing_r")!]));

        SceneObject Word(string term, Colour colour)
        {
            var word = picture.AddNode(term, 142, 126);
            word.AddSprite("disc", 0, 0, 128, 128, colour).depth = 2;
            Term(word, term, 46, 0, 0).Fit(112, 64).depth = 3;
            return word;
        }
    }

    /// <summary>Whenever the title opens, checks whether there is a place whose picture the penguin can hold up. If not, he only looks around.</summary>
    sealed class HoldsUp : Component
    {
        public GUITitleNotification_Mission banner = null!;
        public SceneObject bearer = null!, head = null!;
        public SceneObject[] wings = [];

        Vector3 m_place;
        float m_share;
        bool m_wasHome;

        protected override void OnCreated() => m_place = banner.Object.LocalPosition;

        // Hides the sign at first. Players can set out from the map, without the title, and must not be offered a place that they have just bought.
        protected override void OnEnabled()
        {
            m_wasHome = false;

            // He stands behind the creatures that walk past the bed. On the ice there is less room for him.
            Object.LocalPosition = Ocean.Instance is null ? new(19.2f, -0.57f, -1.2f) : new(19.2f, -0.72f, -2.7f);
            banner.transition!.SetVisible(false, snap: true);
        }

        protected override void OnFrame()
        {
            var isHome = GUIScreen.Get<GUIScreen_Title>() is { IsOpen: true };

            // On the very first morning, two beds stand in his place.
            if (isHome) bearer.SetActive(true);
            else if (GUIScreen.Get<GUIScreen_Tutorials>() is { IsOpen: true }) bearer.SetActive(false);
            if (isHome && !m_wasHome)
            {
                if (banner.ShouldShow) banner.Show(m_place);
                else banner.Hide();
            }
            m_wasHome = isHome;

            // The sign cannot be clicked while a panel is open.
            banner.button!.Object.SetActive(GUIScreen.Get<GUIScreen_Title>() is { IsOpen: true, IsMainMenuShown: true });
            var t = Time.RealNow;
            m_share += ((banner.IsShowing ? 1 : 0) - m_share) * (1 - MathF.Exp(-8 * MathF.Min(0.05f, Time.RealDelta)));
            for (var i = 0; i < wings.Length; i++) wings[i].LocalEulerAngles = new((i == 0 ? 1 : -1) * (132 * m_share + 3 * MathF.Sin(t * 2.1f + i)), 0, 0);
            head.LocalEulerAngles = new(0, 22 * MathF.Sin(t * 0.6f) * MathF.Abs(MathF.Sin(t * 0.23f)), 8 - 14 * m_share);
        }
    }
}
