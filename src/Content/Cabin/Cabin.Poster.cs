/*
 * Builds the poster as a clickable thing and lets a component decide, frame by frame, whether it
 * hangs in the cabin. AddPoster draws the paper and hands Billposter the whole thing, its picture
 * and the spare skis. Billposter then brings all three into line with the promo screen.
 */
using System.Numerics;

namespace Vornhale.Content;

// A poster beside the mirror. Nobody knows who pastes it up.
static partial class Cabin
{
    static void AddPoster(SceneObject room, GUIWorldHub hub)
    {
        if (Thing(room, hub, "CABIN_POSTER", new(2.78f, 0.94f, 5.05f), Vector2.Zero, new(1.25f, 1.65f), "Promo", "shop", "cabin_paper") is not { } look) return;
        look.LocalEulerAngles = new(0, 0, 4);
        look.LocalScale = new(0.82f);
        look.Part("paper", Vector3.Zero, m =>
        {
            m.Box(Vector3.Zero, new(1.5f, 1.96f, 0.03f), Colour.Hex("#D8402E"));
            m.Box(new(0, 0, -0.02f), new(1.38f, 1.84f, 0.03f), Colour.Hex("#FFF3D8"));
            foreach (var side in Sides) m.Box(new(side * 0.4f, -0.72f, -0.045f), new(0.62f, 0.08f, 0.01f), Colour.Hex("#3A3468"));
            m.Box(new(0, -0.55f, -0.045f), new(1.1f, 0.14f, 0.01f), Colour.Hex("#D8402E"));
        }, 0.4f);
        var picture = look.Node("picture", new(0, 0.24f, -0.06f));
        hub.flipNodes = [.. hub.flipNodes, picture];
        var suit = picture.Surface("suit", Vector3.Zero, 1.2f, 1.2f).Add<TextureResourceLoader>();
        // Billposter gets a node of its own in the room, outside the poster and the skis that it
        // switches. First throws if the room has no part named "spare skis", so they have to be
        // added before this runs.
        room.Node("Billposter", Vector3.Zero).With<Billposter>(posts => (posts.poster, posts.suit, posts.skis) =
            (look.Parent!, suit, room.Children.First(part => part.Name == "spare skis")));
    }

    /// <summary>Puts the poster up while there is something to advertise, and takes it down once it has been read. The spare skis make room for it.</summary>
    sealed class Billposter : Component
    {
        public SceneObject poster = null!, skis = null!;
        public TextureResourceLoader suit = null!;

        protected override void OnFrame()
        {
            if (GUIScreen.Get<GUIScreen_Promo>() is not { } promo) return;
            if (promo.ShouldShow != poster.ActiveSelf) poster.SetActive(promo.ShouldShow);
            // Poster and skis are kept opposite, so here equal values mean that the skis are
            // wrong. Both are written only on a change.
            if (promo.ShouldShow == skis.ActiveSelf) skis.SetActive(!promo.ShouldShow);
            if (promo.NextCollection is { } next && suit.TextureName != next.promoImageName) suit.TextureName = next.promoImageName;
        }
    }
}
