/*
 * Builds most of the cabin's clickable things and wires them to the hub. AddThings calls the
 * builders one after another. Those that open a hub page go through Thing, which checks that the
 * page loads and then calls Place. Place makes the node, the click area, the button and the hidden
 * name tag, and returns a Look node for the builder to draw on. The builders share the hub as
 * their state: they extend flipNodes and photos and fill fields such as coinCountLabel.
 */
using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

// The things in the cabin that can be clicked. Most of them open a page, and are left out if that page does not exist.
static partial class Cabin
{
    /// <summary>Canvas units in one unit of the world.</summary>
    const float Fine = 100;

    /// <summary>
    /// A row is a key followed by its texts in six languages, in the same order throughout. The
    /// keys are the terms that the builders pass on, so renaming one means changing both places.
    /// </summary>
    [Asset("Texts/cabin")]
    static TextTable Texts() => new("""
        CABIN_COME_IN | Come in! | Komm rein! | Entre ! | Entra! | ¡Pasa! | 进来吧！
        CABIN_MAP | Mountains | Berge | Montagnes | Montagne | Montañas | 群山
        CABIN_SHOP | Shop | Laden | Boutique | Negozio | Tienda | 商店
        CABIN_PROFILE | You | Du | Toi | Tu | Tú | 你自己
        CABIN_PHOTOS | Photos | Fotos | Photos | Foto | Fotos | 照片
        CABIN_EVENTS | This week | Diese Woche | Cette semaine | Questa settimana | Esta semana | 本周挑战
        CABIN_START | What you start on | Dein Start | Ton départ | La tua partenza | Cómo bajas | 出发坐骑
        CABIN_RADIO | Radio | Radio | Radio | Radio | Radio | 收音机
        CABIN_POSTER | Poster | Plakat | Affiche | Manifesto | Cartel | 海报
        CABIN_NEWS | Newspaper | Zeitung | Journal | Giornale | Periódico | 报纸
        CABIN_NEW | new | neu | nouveau | nuovo | nuevo | 新
        CABIN_SALE | sale | Angebot | promo | offerta | oferta | 特价
        """);

    /// <summary>
    /// The order matters in two places. The label panel comes before the shelf and the mirror,
    /// whose numbers hang from it, and the room must already contain the spare skis when the poster
    /// is added.
    /// </summary>
    static void AddThings(SceneObject room, GUIWorldHub hub)
    {
        var labels = room.Node("Labels", Vector3.Zero);
        hub.labelPanel = labels.Add<Panel>();
        AddMapBoard(room, hub);
        AddShelf(room, hub);
        AddMirror(room, hub);
        AddPoster(room, hub);
        AddPhotos(room, hub);
        AddCabinet(room, hub);
        AddSignpost(room, hub);
        AddReader(room, hub);
        AddTub(room, hub);
        AddRadio(room, hub);
        AddPlacard(hub);
    }

    /// <summary>
    /// Adds something to click. It lifts under the pointer and shows its name. Returns the object to draw it on, or null if its page does not exist.
    /// </summary>
    /// <param name="at">Where the thing stands or hangs.</param>
    /// <param name="centre">Middle of the area that can be clicked, relative to <paramref name="at"/>.</param>
    static SceneObject? Thing(SceneObject room, GUIWorldHub hub, string term, Vector3 at, Vector2 centre, Vector2 size, string page, string backdrop,
        string sound)
    {
        // The page is looked up before any node is made, so a missing page leaves nothing half
        // built in the room. Callers have to stop on null, because there is no look to draw on.
        if (AssetStore.Load<GUIScreen>("Screens/" + page) is not { } screen) return null;
        var (thing, look) = Place<GUIButton_PushHubScreen>(room, hub, term, at, centre, size, sound);
        (thing.screen, thing.backgroundName, thing.preserveScreenStack) = (screen, backdrop, true);
        return look;
    }

    /// <summary>
    /// The part that all clickable things share, whatever their button does. The click area sits on
    /// the outer node and the drawing on the Look inside it, so Lifts can move the drawing while
    /// the area stays put. Callers still have to fill in the fields that belong to their type of
    /// button.
    /// </summary>
    static (T Button, SceneObject Look) Place<T>(SceneObject room, GUIWorldHub hub, string term, Vector3 at, Vector2 centre, Vector2 size, string sound)
        where T : GUIButton, new()
    {
        var thing = room.Node(term, at);
        var look = thing.Node("Look", Vector3.Zero);
        thing.With<TouchArea>(area => (area.centre, area.size) = (centre, size));
        var button = thing.Add<T>();
        (button.canViewBeDragged, button.navigation.priority) = (true, -1);
        thing.With<GUIWorldScreenObject>(only => only.screen = AssetStore.Load<GUIScreen>("Screens/Hub"));
        // The tag starts 0.1 above the top of the click area. Subtracting the thing's own depth
        // brings it to -0.9 in the parent's space: for the radio at depth 4.3, the local depth is
        // -5.2 and the height 0.42 + 0.525 + 0.1 = 1.045.
        thing.With<Lifts>(lifts => (lifts.look, lifts.sound, lifts.tag) =
            (look, SoundTemplates.Load(sound), Tag(thing, hub, term, new(centre.X, centre.Y + size.Y / 2 + 0.1f, -0.9f - at.Z))));
        return (button, look);
    }

    /// <summary>
    /// A thing's name on dark ground. It is in front of almost everything in the yard but, seen from the usual viewpoint, appears just above the thing.
    /// </summary>
    static GUITransition Tag(SceneObject thing, GUIWorldHub hub, string term, Vector3 at)
    {
        const float front = -4.6f;
        Vector3 eye = new(0.35f, 3.5f, -28), from = thing.TransformPoint(at);
        // Slides the tag along the line from the eye to its starting point until it reaches the
        // front depth. Scaling it by the same share keeps its apparent size. From a world depth of
        // -0.9, the share is 23.4 / 27.1, or about 0.86.
        var share = (front - eye.Z) / (from.Z - eye.Z);
        var place = thing.Node("Tag", at);
        (place.Position, place.LocalScale) = (eye + (from - eye) * share, new Vector3(share));

        // Drawn with the rider, or he would cover the name.
        place.Layer = Layers.GUI_Scene;
        var tag = place.Node("Name", Vector3.Zero);
        // From here on, sizes are in canvas units: the ground of 330 by 84 becomes 3.3 by 0.84
        // before the share is applied.
        tag.LocalScale = new Vector3(1 / Fine);
        var group = tag.Add<Group>();
        tag.AddBox("chip", 0, 0, 330, 84, name: "Ground").depth = 1;
        // The text is fitted into 290 by 70, which leaves a margin of 20 at the sides and 7 above
        // and below on the ground.
        var label = Term(tag, term, 50, 0, 0).Fit(290, 70);
        label.depth = 2;
        // Builds a new list from the old entries and this one, so that nodes registered by other
        // things are kept. Assigning just the new node would drop them.
        hub.flipNodes = [.. hub.flipNodes, place];
        var transition = Hidden(Fade(tag, 0.15f));
        group.depth = 0;
        return transition;
    }

    /// <summary>A text that is written on something in the world.</summary>
    static SceneObject Lettering(SceneObject parent, string term, Vector3 at, float width, float size, Colour colour)
    {
        // The node carries the canvas scale, so width and size are in canvas units while the
        // position is in units of the parent. A size of 50 gets a box 65 high, which is 0.65 in
        // the parent's space.
        var place = parent.Node("Lettering", at);
        place.LocalScale = new Vector3(1 / Fine);
        Term(place, term, size, 0, 0, colour: colour).Fit(width, size * 1.3f);
        return place;
    }

    /// <summary>One of the player's numbers, such as the coins. They all fade together.</summary>
    static Label Number(GUIWorldHub hub, Vector3 at, float width, float size, Colour colour)
    {
        // The number hangs from the label panel and not from the thing it belongs to. Its position
        // is therefore in the room's space, and has to be changed by hand when the thing is moved.
        var place = hub.labelPanel!.Object.Node("Number", at);
        place.LocalScale = new Vector3(1 / Fine);
        hub.flipNodes = [.. hub.flipNodes, place];
        return place.AddLabel("", size, 0, 0, colour: colour).Fit(width, size * 1.3f);
    }

    /// <summary>A round sticker with a word on it.</summary>
    static GUITransition Sticker(SceneObject look, GUIWorldHub hub, string term, Vector3 at, Colour colour)
    {
        // The outer node holds the position and is what flipNodes receives. The tilt and the scale
        // stay on the inner node, which the transition works on.
        var place = look.Node("Sticker", at);
        hub.flipNodes = [.. hub.flipNodes, place];
        var sticker = place.Node(term, Vector3.Zero);
        sticker.LocalScale = new Vector3(1 / Fine);
        sticker.LocalEulerAngles = new Vector3(0, 0, 10);
        sticker.AddSprite("disc", 0, 0, 96, 96, colour).depth = 3;
        Term(sticker, term, 34, 0, 0).Fit(84, 50).depth = 4;
        // The shown scale has to equal the canvas scale, or the sticker would pop up at the wrong
        // size: at 1 / 100, the disc of 96 is 0.96 wide. The hidden scale is tiny but not zero.
        var transition = Hidden(sticker.Add<GUITransition>());
        (transition.showScale, transition.hideScale, transition.showDuration, transition.easeType) = (1 / Fine, 0.0001f, 0.35f, EaseKind.BackOut);
        return transition;
    }

    // ---- the map ----

    static void AddMapBoard(SceneObject room, GUIWorldHub hub)
    {
        if (Thing(room, hub, "CABIN_MAP", new(-5.2f, 2.78f, 5.7f), Vector2.Zero, new(3.7f, 2.6f), "HubMainMissions", "map", "cabin_paper") is not { } look)
            return;
        // The postcard and both stickers are children of the board, so they shrink with it to 0.88
        // and their positions are in the board's own units.
        var board = look.Part("board", Vector3.Zero, m =>
        {
            m.Box(Vector3.Zero, new(3.9f, 2.6f, 0.12f), Colour.Hex("#8A5646"));
            m.Box(new(0, 0, -0.07f), new(3.6f, 2.3f, 0.06f), Colour.Hex("#FCE6B8"));
            foreach (var side in Sides)
            {
                m.Box(new(0, side * 1.24f, -0.1f), new(4.1f, 0.17f, 0.16f), s_logDark);
                m.Box(new(side * 1.92f, 0, -0.1f), new(0.17f, 2.66f, 0.16f), s_logDark);
            }
            DrawWay(m);
        }, 0.45f, new(0, 0, 2)).Scaled(0.88f);

        // A postcard of the current place, with a red pin.
        var card = board.Node("Postcard", new(1.05f, 0.42f, -0.2f));
        card.LocalEulerAngles = new Vector3(0, 0, -6);
        hub.flipNodes = [.. hub.flipNodes, card];
        card.Part("paper", Vector3.Zero, m => m.Box(Vector3.Zero, new(1.26f, 1.26f, 0.03f), Colour.Hex("#FFFDF4")), 0.4f);
        card.Part("sky", new(0, 0, -0.03f), m => m.Box(Vector3.Zero, new(1.12f, 1.12f, 0.02f), Colour.Hex("#A9BDF2")), 0.4f);
        card.Part("pin", new(0, 0.56f, -0.12f), m => m.Boulder(Vector3.Zero, new(0.09f, 0.09f, 0.09f), Colour.Hex("#F0402E"), 1, 5, 8, 0), 0.4f);
        hub.mapTextureLoader = card.Surface("place", new(0, -0.02f, -0.06f), 1.06f, 1.06f, isCutOut: true).Add<TextureResourceLoader>();
        // Both stickers have the same spot on the board, so they would cover each other if they
        // were shown together. The hub gets a separate transition for each.
        hub.worldMapNewTransition = Sticker(board, hub, "CABIN_NEW", new(-1.75f, 1.2f, -0.35f), Colour.Hex("#E8483A"));
        hub.worldMapDiscountedTransition = Sticker(board, hub, "CABIN_SALE", new(-1.75f, 1.2f, -0.35f), Colour.Hex("#3FB56B"));
    }

    /// <summary>The way from place to place, drawn by somebody who cannot draw: a snow-capped cone, a volcano, mesas, a violet peak, floes.</summary>
    static void DrawWay(FacetMesh m)
    {
        // Centres of the five pictures. Their order is the order of the way, and Draw refers to
        // them by index.
        Vector2[] places = [new(-1.3f, -0.6f), new(-1.1f, 0.45f), new(-0.2f, -0.55f), new(-0.1f, 0.6f), new(0.95f, -0.62f)];
        for (var i = 0; i < 4; i++)
            for (var step = 1; step < 6; step++)
            {
                // Steps 1 to 5 of 6 leave out both ends, so no dot lands on a picture's centre.
                // Halfway between the first two places the point is (-1.2, -0.075), and the dot is
                // drawn 0.12 below it.
                var p = Vector2.Lerp(places[i], places[i + 1], step / 6f);
                m.Box(new(p.X, p.Y - 0.12f, -0.11f), new(0.08f, 0.08f, 0.03f), Colour.Hex("#D0704A"), 0.6f);
            }
        Draw(0, "#5A78E6", (-0.4f, -0.2f), (0.4f, -0.2f), (0.02f, 0.46f));
        // The lower corners of the cap lie on the flanks of the cone: at height 0.16, these are at
        // about -0.17 and 0.19. If the cone changes, the cap has to follow.
        Draw(0, "#FFFFFF", (-0.17f, 0.16f), (0.19f, 0.16f), (0.02f, 0.46f));
        Draw(1, "#B86A3E", (-0.42f, -0.2f), (0.42f, -0.2f), (0.13f, 0.26f), (-0.13f, 0.26f));
        Draw(1, "#FF7A32", (-0.15f, 0.2f), (0.15f, 0.2f), (0.1f, 0.32f), (-0.1f, 0.32f));
        Draw(2, "#B0402E", (-0.38f, -0.2f), (-0.04f, -0.2f), (-0.1f, 0.3f), (-0.32f, 0.3f));
        Draw(2, "#C8503A", (0.06f, -0.2f), (0.4f, -0.2f), (0.34f, 0.12f), (0.12f, 0.12f));
        Draw(3, "#6A44B8", (-0.36f, -0.2f), (0.36f, -0.2f), (0.1f, 0.46f));
        Draw(4, "#7CCAD8", (-0.44f, -0.2f), (0.06f, -0.2f), (-0.1f, 0.14f));
        Draw(4, "#4FA6C0", (0.02f, -0.2f), (0.46f, -0.2f), (0.24f, 0.3f));

        // Outlines are given relative to the centre of their place, so a picture can be moved by
        // changing one entry in places.
        void Draw(int place, string colour, params ReadOnlySpan<(float X, float Y)> outline)
        {
            var shape = new Vector2[outline.Length];
            for (var i = 0; i < shape.Length; i++) shape[i] = places[place] + new Vector2(outline[i].X, outline[i].Y);
            // Snow and lava lie on top of another shape and are therefore 0.03 nearer to the
            // viewer. The choice goes by colour: an overlay in a new colour would get the same
            // depth as the shape beneath it.
            m.Prism(shape, 0.05f, Colour.Hex(colour), colour == "#FFFFFF" || colour == "#FF7A32" ? -0.2f : -0.17f);
        }
    }

    // ---- the shelf with its stage ----

    static void AddShelf(SceneObject room, GUIWorldHub hub)
    {
        if (Thing(room, hub, "CABIN_SHOP", new(2.05f, 2.2f, 5.3f), new(0, 0.9f), new(2.7f, 2.5f), "HubShop", "shop", "cabin_coins") is not { } look) return;
        look.Part("shelf", Vector3.Zero, m =>
        {
            m.Box(new(0.02f, 0, 0), new(2.66f, 0.14f, 0.95f), s_log);
            foreach (var side in Sides)
                m.Prism([new(side * 1.05f, -0.07f), new(side * 1.05f + 0.12f, -0.07f), new(side * 1.05f + 0.1f, -0.55f), new(side * 1.05f, -0.55f)], 0.5f,
                    s_logDark, 0.2f);
            m.Box(new(-0.45f, 0.16f, 0), new(1.65f, 0.18f, 0.8f), Colour.Hex("#C88A4A"));
            m.Box(new(-0.45f, 0.85f, 0.34f), new(1.5f, 1.3f, 0.06f), Colour.Hex("#4A66C8"));
            foreach (var side in Sides)
            {
                m.Box(new(-0.45f + side * 0.8f, 0.85f, -0.32f), new(0.12f, 1.4f, 0.14f), Palette.Sun);
                // Three folds of curtain on either side, in alternating reds. The inner folds are
                // thinner and lean further towards the middle at the top: the outermost goes from
                // 0.72 to 0.70, the innermost from 0.58 to 0.48.
                for (var i = 0; i < 3; i++)
                    m.Limb(new(-0.45f + side * (0.72f - i * 0.07f), 0.26f, -0.24f), new(-0.45f + side * (0.7f - i * 0.11f), 1.45f, -0.24f), 0.07f - i * 0.01f,
                        0.08f, Colour.Hex(i % 2 == 0 ? "#E8382E" : "#B8262E"), 6);
            }
            m.Box(new(-0.45f, 1.56f, -0.32f), new(1.85f, 0.2f, 0.16f), Palette.Sun);
            m.Prism([new(-1.2f, 1.64f), new(0.3f, 1.64f), new(-0.45f, 2)], 0.14f, Palette.Sun, -0.32f);
            for (var i = 0; i < 5; i++) m.Boulder(new(-1.05f + i * 0.3f, 1.42f, -0.3f), new(0.16f, 0.14f, 0.06f), Colour.Hex("#E8382E"), 1, 4, 7, 0);
        });
        look.Part("jar", new(1, 0.08f, -0.05f), m =>
        {
            m.Limb(Vector3.Zero, new(0, 0.46f, 0), 0.27f, 0.29f, Colour.Hex("#FFC63C"), 10);
            // Five coins rise in steps of 0.035, shifted sideways by a cosine so that the pile
            // looks untidy. The top one ends at 0.64, below the lid at 0.76.
            for (var i = 0; i < 5; i++)
                m.Limb(new(0.16f * MathF.Cos(i * 2.2f), 0.46f + 0.035f * i, -0.04f), new(0.16f * MathF.Cos(i * 2.2f), 0.5f + 0.035f * i, -0.04f), 0.13f, 0.13f,
                    Colour.Hex(i % 2 == 0 ? "#FFE27A" : "#FFB82E"), 8);
            m.Limb(new(0, 0.76f, 0), new(0, 0.86f, 0), 0.25f, 0.25f, Colour.Hex("#CDE8FF"), 10);
            foreach (var side in Sides) m.Limb(new(side * 0.29f, 0.05f, -0.08f), new(side * 0.24f, 0.78f, -0.08f), 0.03f, 0.03f, Colour.Hex("#CDE8FF"), 5);
        }, 0.6f);
        look.Part("how many", new(1, 0.28f, -0.42f), m => m.Box(Vector3.Zero, new(0.66f, 0.3f, 0.03f), Colour.Hex("#FFFDF4")), 0.5f);
        look.Halo(new(-0.45f, 0.8f, -0.5f), 0.9f, Colour.Hex("#FFBF66"), 0.22f);

        // The things that the shop sells take the stage, one after another.
        var stage = look.Node("Stage", new(-0.45f, 0.8f, -0.12f));
        // The stage carries the canvas scale for the item inside it, so the icon of 92 is 0.92
        // wide on the shelf.
        stage.LocalScale = new Vector3(1 / Fine);
        hub.flipNodes = [.. hub.flipNodes, stage];
        hub.shopItemContainer = stage.AddNode("Item").Add<Panel>();
        hub.shopItemSprite = hub.shopItemContainer.Object.AddSprite("", 0, 0, 92, 92, name: "Icon");
        hub.shopItemTransitionOffset = 34;
        hub.shopItemNewTransition = Sticker(look, hub, "CABIN_NEW", new(-1.25f, 1.5f, -0.5f), Colour.Hex("#E8483A"));
        hub.shopItemSaleTransition = Sticker(look, hub, "CABIN_SALE", new(-1.25f, 1.5f, -0.5f), Colour.Hex("#3FB56B"));
        // Lies on the card named "how many". The shelf's position plus the card's gives (3.05,
        // 2.48, 4.88), and the number is 0.06 in front of that. Moving the shelf or the card means
        // changing this too.
        hub.coinCountLabel = Number(hub, new(3.05f, 2.48f, 4.82f), 62, 26, Ink);
    }

    // ---- the mirror ----

    static void AddMirror(SceneObject room, GUIWorldHub hub)
    {
        if (Thing(room, hub, "CABIN_PROFILE", MirrorAt, new(0, 1.95f), new(1.9f, 3.9f), "HubProfile", "profile", "cabin_glass") is not { } look) return;
        DrawMirror(look);

        // The rider's reflection looks back.
        var twin = look.Surface("twin", new(-0.05f, 1.75f, -0.14f), 1.5f, 1.5f, isCutOut: true);
        // At depth -0.14, the twin is in front of the glass at -0.05 and its gleam at -0.08.
        hub.profileTextureLoader = twin.Add<TextureResourceLoader>();
        // Given in the room's space, so it does not follow MirrorAt.
        hub.rankLabel = Number(hub, new(4.45f, 3.72f, 4.9f), 60, 42, Colour.Hex("#7A4418"));
        // The leaf and the chilli share one spot beside the mirror's foot. The hub holds both, one
        // for each difficulty, and they would overlap if both were visible.
        hub.easyDifficultyObject = look.Part("leaf", new(0.62f, 0.42f, -0.2f), m =>
        {
            m.Prism([new(-0.2f, -0.16f), new(0.06f, -0.2f), new(0.24f, 0.02f), new(0.22f, 0.26f), new(-0.04f, 0.2f), new(-0.2f, 0.04f)], 0.06f,
                Colour.Hex("#6CC05A"));
            m.Limb(new(-0.26f, -0.24f, -0.05f), new(0.16f, 0.18f, -0.05f), 0.02f, 0.015f, Colour.Hex("#3E8A48"), 5);
        }, 0.35f);
        hub.hardDifficultyObject = look.Part("chilli", new(0.62f, 0.42f, -0.2f), m =>
        {
            m.Limb(new(0.14f, 0.22f, 0), new(0.08f, -0.04f, 0), 0.1f, 0.09f, Colour.Hex("#F0402E"), 7);
            m.Limb(new(0.08f, -0.04f, 0), new(-0.2f, -0.24f, 0), 0.09f, 0.01f, Colour.Hex("#F0402E"), 7);
            m.Limb(new(0.15f, 0.2f, 0), new(0.22f, 0.36f, 0), 0.06f, 0.03f, Colour.Hex("#4E9A4A"), 6);
        }, 0.35f);
    }

    /// <summary>
    /// Stacks three arches, each narrower and nearer to the viewer than the one before: half widths
    /// 0.92, 0.86 and 0.76 at depths 0.1, 0.02 and -0.05. The rims that stay visible form the
    /// frame.
    /// </summary>
    static void DrawMirror(SceneObject look)
    {
        look.Part("frame", Vector3.Zero, m =>
        {
            m.Prism(Arch(0.92f, 3.85f, 0), 0.16f, Colour.Hex("#E8A83A"), 0.1f);
            m.Prism(Arch(0.86f, 3.75f, 0.08f), 0.12f, Colour.Hex("#B87830"), 0.02f);
            m.Boulder(new(0, 3.62f, -0.1f), new(0.32f, 0.3f, 0.1f), Palette.Sun, 1, 5, 10, 0);
        });
        look.Part("glass", Vector3.Zero, m =>
        {
            m.Prism(Arch(0.76f, 3.6f, 0.2f), 0.05f, Colour.Hex("#7FA0DC"), -0.05f);
            m.Prism([new(-0.72f, 1.6f), new(-0.72f, 1.2f), new(0.5f, 3.05f), new(0.25f, 3.15f)], 0.02f, Colour.Hex("#A8C4F0"), -0.08f);
        }, 0.25f);

        // Seven points, from the left foot round to the left shoulder. The width is half the full
        // width, and the foot is the height at which the arch begins. For 0.92 and 3.85, the sides
        // end at about 3.0 and the bevels reach 3.58 before the tip.
        static Vector2[] Arch(float width, float height, float foot) =>
            [new(-width, foot), new(width, foot), new(width, height * 0.78f), new(width * 0.72f, height * 0.93f), new(0, height),
                new(-width * 0.72f, height * 0.93f), new(-width, height * 0.78f)];
    }

    // ---- the washing line ----

    static void AddPhotos(SceneObject room, GUIWorldHub hub)
    {
        if (Thing(room, hub, "CABIN_PHOTOS", new(0, 4.65f, 2.2f), Vector2.Zero, new(9.9f, 1.3f), "HubPhotos", "photos", "cabin_paper") is not { } look) return;
        look.Part("line", Vector3.Zero, m =>
        {
            // Twenty straight pieces follow the curve of On, and the photos use the same function,
            // so they hang exactly on the line.
            for (var i = 0; i < 20; i++) m.Limb(On(i / 20f), On((i + 1) / 20f), 0.025f, 0.025f, Colour.Hex("#FFF0D0"), 4);
        });
        Texture[] drawings = [Drawings.Yeti(), Drawings.Penguin(), Drawings.House()];
        var index = 0;
        // Shares of the line's length. The order is that of hub.photos, not from left to right:
        // the first photo hangs at 0.34.
        foreach (var at in (ReadOnlySpan<float>)[0.34f, 0.68f, 0.22f, 0.8f, 0.1f, 0.91f])
        {
            // The photo's origin is on the line and the paper hangs below it, so tilting turns it
            // about the peg.
            var photo = look.Node("photo", On(at));
            // Scrambles the share into a fixed tilt between -8 and 8 degrees. For 0.34, the
            // product is 332.18, which gives (0.18 - 0.5) * 16, or about -5 degrees.
            photo.LocalEulerAngles = new Vector3(0, 0, (at * 977 % 1 - 0.5f) * 16);
            // The share is added to the period, so the photos drift out of step with one another.
            photo.With<Sways>(sways => (sways.degrees, sways.seconds) = (1.6f, 3.4f + at));
            photo.Part("paper", Vector3.Zero, m => m.Box(new(0, -0.48f, 0), new(0.8f, 0.92f, 0.03f), Colour.Hex("#FFFDF4")), 0.42f);
            photo.Part("peg", Vector3.Zero, m => m.Box(new(0, -0.02f, -0.05f), new(0.08f, 0.22f, 0.06f), Colour.Hex("#E8A05A")), 0.42f);
            var picture = photo.Node("picture", new(0, -0.44f, -0.03f));
            hub.flipNodes = [.. hub.flipNodes, picture];
            // Gives the hub the material of each picture. The arguments are evaluated from left to
            // right, so the name uses the index before it goes up. The remainder lets three
            // drawings serve six photos.
            hub.photos.Add(new()
            {
                material = picture.Surface("photo " + index, Vector3.Zero, 0.68f, 0.68f, drawings[index++ % drawings.Length])
                .Get<MeshRenderer>()!.SharedMaterial
            });
        }

        // A parabola for the sagging line: 0.5 high at both ends and 0.5 - 1.28 / 4 = 0.18 in the
        // middle.
        static Vector3 On(float share) => new(-4.9f + share * 9.8f, 0.5f - 1.28f * share * (1 - share), 0);
    }

    // ---- the arcade cabinet ----

    static void AddCabinet(SceneObject room, GUIWorldHub hub)
    {
        if (Thing(room, hub, "CABIN_EVENTS", CabinetAt, new(0.1f, 1.95f), new(2.1f, 3.9f), "HubEventMissions", "arcade", "cabin_arcade") is not { } look)
            return;
        // The turn is on a node of its own, so the halos, which belong to the look, are not turned
        // with the box.
        var box = look.Node("Cabinet", Vector3.Zero);
        box.LocalEulerAngles = new Vector3(0, 24, -2.5f);
        ArcadeBox.Build(box);
        // The box has just been created empty, so the tube can be found only once ArcadeBox.Build
        // has run.
        Broadcast.AddTo(box.FindBelow("Tube")!);
        look.Halo(new(-0.25f, 3.45f, -1.1f), 1.3f, Colour.Hex("#FF5A9A"), 0.42f);
        look.Halo(new(-0.2f, 2.2f, -1), 1.5f, Colour.Hex("#33CCE6"), 0.28f);
    }

    // ---- the signpost ----

    static void AddSignpost(SceneObject room, GUIWorldHub hub)
    {
        // Everything visible goes below this node, which also carries the Signpost component. The
        // component switches the children and not its own node.
        var post = room.Node("Signpost", new(-7.2f, -0.5f, -3.1f));
        post.LocalScale = new Vector3(0.84f);
        post.With<Signpost>();
        // Calls Place directly, since this button has no page that would have to exist first.
        var (button, look) = Place<GUIButton_WorldHubStartingMount>(post, hub, "CABIN_START", Vector3.Zero, new(0.1f, 2.3f), new(2.5f, 2), "cabin_wood");
        look.Part("post", Vector3.Zero, m =>
        {
            m.Box(new(0, 1.3f, 0), new(0.26f, 3.6f, 0.26f), s_logDark, 0.05f);
            m.Boulder(new(-0.16f, 3.15f, 0), new(0.26f, 0.16f, 0.24f), Palette.Snow, 1, 4, 7, 0);
            m.Prism([new(-1, 2.75f), new(0.75f, 2.85f), new(1.25f, 2.35f), new(0.75f, 1.85f), new(-1, 1.85f)], 0.16f, s_logEnd, -0.22f);
            m.Box(new(-0.1f, 2.88f, -0.22f), new(1.7f, 0.12f, 0.24f), Palette.Snow, 0.06f);
        }, 0.7f);
        button.signModel = look.Node("Carving", new(0, 2.47f, -0.36f)).Add<ModelRenderer>();
    }

    /// <summary>Shows the signpost only if there is more than one mount to choose from.</summary>
    sealed class Signpost : Component
    {
        protected override void OnFrame()
        {
            // Also false while there is no mission or when there is just one mount, so the post is
            // hidden in both cases.
            var isUseful = Mission.Instance is { startingMounts.Count: > 1 };
            for (var i = 0; i < Object.ChildCount; i++) Object[i].SetActive(isUseful);
        }
    }
}
