/*
 * Builds the credits as a mission and as the screen that goes with them. Mission turns the names
 * in s_boards into entries with a prefab from Board, and adds modifiers that keep certain things
 * off the course. Board finds its two texts through the name, so a board and its rows in the text
 * table belong together. Screen puts together the thanks, a newspaper clipping and the buttons.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>The credits: painted boards, each hanging from two balloons, over a ride on which nothing hunts anybody.</summary>
static class Credits
{
    const int Between = 120;

    /// <summary>Names of the boards, in the order in which they fly past.</summary>
    static readonly string[] s_boards = ["SNOW", "STUNTS", "LIGHT", "MUSIC", "CATERING", "WINDOW", "LANGUAGE", "RIDER"];

    [Asset("Missions/Special_Credits")]
    static SceneObject Mission()
    {
        var o = Make.Template("Mission_Special_Credits");
        var mission = o.Add<Mission_Credits>();
        (mission.locationName, mission.iconName, mission.heightOffset) = ("location_frost_peaks", "icon star", 17);
        mission.musicTracks = [AssetStore.Load<MusicTrack>("Music/frost_peaks")!];

        // Keeps most dangers away, so that players can look around.
        mission.modifiers = [.. new[] { "opener", Kinds.Rock, Kinds.Fence, Kinds.Spikes, Kinds.Campfire, "crate" }.Select(danger =>
        {
            // Each danger gets a template of its own, as a modifier holds one category. Add
            // returns the component, which is what the mission's list takes. The spread runs the
            // Select at once, so the templates are made here and not later.
            var keepsOff = Make.Template("no " + danger).Add<Modifier_SpawnParamsPreventSpawning>();
            keepsOff.category = danger;
            return keepsOff;
        })];
        mission.entries = Array.ConvertAll(s_boards, board => new Mission_Credits.Entry { prefab = Board(board), offset = Between });
        return o;
    }

    static SceneObject Board(string name)
    {
        // Node returns the child, and so board is the inner node. Hover works on that one, and the
        // root above it keeps the position it is given.
        var board = Make.Template("board " + name).Node("board", Vector3.Zero);
        board.With<Hover>(hover => (hover.hoverMagnitude, hover.useRealTime) = (0.7f, false)).Mesh(m =>
        {
            const float half = 11;
            m.Box(Vector3.Zero, new(2 * half, 6, 0.4f), WoodLight, 0.01f);
            // The cream panel ends 0.29 in front of the board's middle and the wood 0.2. The texts
            // are at 0.34, so they lie just in front of the panel. Whoever changes a thickness has
            // to check this order.
            m.Box(new(0, 0, -0.24f), new(2 * half - 0.9f, 5.1f, 0.1f), Cream, 0.01f);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                var balloon = new Vector3(side * 8.5f, 9.5f, 0.5f);
                m.Boulder(balloon, new(3.1f, 3.7f, 3.1f), side < 0 ? Coat : Sun, 3, 8, 12, 0);
                // The band is 3.16 wide where the balloon is 3.1, so it comes through the skin as
                // a narrow stripe around the middle.
                m.Boulder(balloon, new(3.16f, 1.1f, 3.16f), side < 0 ? Cream : Coat, 3, 5, 12, 0);
                // Two ropes for each balloon. They start at a height of 6.1, just inside the
                // balloon, and spread out to the upper edge of the board at 3, which is half its
                // height of 6.
                foreach (var rope in (ReadOnlySpan<float>)[-1, 1])
                    m.Limb(balloon + new Vector3(rope * 0.8f, -3.4f, 0), new(side * 8.5f + rope * 1.6f, 3, 0), 0.07f, 0.07f, WoodDark, 4);
            }
        }, Make.Painted);
        Line("CREDITS_" + name, 1.3f, 70, Colour.Hex("#8A5A50"));
        Line("CREDITS_" + name + "_BY", -0.9f, 108, ScreenKit.Ink);
        // Returns the whole template and not the inner node, which would lack the root that the
        // prefab starts from.
        return board.Root;

        void Line(string term, float y, float size, Colour colour)
        {
            var line = board.Node(term, new Vector3(0, y, -0.34f));
            // The label is laid out in large units and scaled down. The 950 that Fit allows come
            // to 19.95 on the board, inside the panel's width of 21.1. A change of the scale or of
            // the board's width has to keep it so.
            line.LocalScale = new Vector3(0.021f);
            var label = line.Add<Label>();
            (label.size, label.colour) = (size, colour);
            label.Fit(950, 130);
            line.Add<TermLabel>().term = term;
        }
    }

    [Asset("Screens/GameCredits")]
    static SceneObject Screen()
    {
        var screen = ScreenKit.Screen<GUIScreen_GameCredits>("GUIScreen_GameCredits");
        (screen.introComments, screen.boredComments) =
            (Remarks.Bag("CREDITS", CommentExpression.Talk_Half), Remarks.Bag("BORED", CommentExpression.Blank_Blink));
        screen.cameraTargetSettings = new CameraTargetSettings { offset = new Vector3(0, 6, -80), centre = new Vector2(0.5f, 0.4f) };
        var root = screen.Object;
        screen.commentatorPosition = root.AddNode("Goat", 0, -150);
        var thanks = root.AddGroup("Thanks", 0, 330, 10, 10).Object;
        ScreenKit.Pop(thanks);
        ScreenKit.Term(thanks, "CREDITS_END", 170).Fit(2100, 260).Outline(15);
        AddClipping(root);
        screen.homeButton = ScreenKit.IconButton(root, "go", "icon home", 0, -560, 300);
        screen.homeButton.navigation.priority = 3;
        ScreenKit.Slide(screen.homeButton.Object, 0, -700, 0.4f);
        screen.legalButton = ScreenKit.TextButton(root.AddNode("Legal", 640, -560), "usual", "CREDITS_LEGAL", 0, 0, 760, 200);
        ScreenKit.Slide(screen.legalButton.Object, 0, -700, 0.5f);
        return root;
    }

    /// <summary>Adds a newspaper clipping, which is shown at the end.</summary>
    static void AddClipping(SceneObject root)
    {
        var clipping = root.AddGroup("Clipping", -780, -330, 10, 10).Object;
        // The group pops up, and the paper inside it is tilted. With two nodes, the animation and
        // the tilt do not get in each other's way.
        ScreenKit.Pop(clipping);
        var paper = clipping.AddNode("Paper");
        paper.LocalEulerAngles = new Vector3(0, 0, 7);
        paper.AddBox("box", 0, 0, 760, 420, Colour.Hex("#FFFBF2"));
        // The uv takes half the height of the texture at full width. Shown at 700 by 350, that
        // half keeps its proportions if the texture is square. The paper of 760 by 420 leaves a
        // margin of 30 at the sides and 35 above and below.
        var picture = paper.AddNode("Picture").Add<Picture>();
        (picture.width, picture.height, picture.uv, picture.depth) = (700, 350, new(0, 0.5f, 1, 0.5f), 2);
        picture.Object.With<LoadTexture>(print => (print.TextureName, print.PrePath) = ("news_goat", LoadTexture.ResourcePrePath.Common_Texture));
    }

    /// <summary>
    /// Each name in s_boards needs two rows: CREDITS_ and the name for the heading, and the same
    /// with _BY for the line under it. Screen uses CREDITS_END and CREDITS_LEGAL.
    /// </summary>
    [Asset("Texts/credits_ride")]
    static TextTable Texts() => new("""
        CREDITS | Credits | Mitwirkende | Crédits | Riconoscimenti | Créditos | 制作人员
        CREDITS_SNOW | Snow | Schnee | Neige | Neve | Nieve | 雪
        CREDITS_SNOW_BY | more snow | noch mehr Schnee | encore de la neige | altra neve | más nieve | 更多的雪
        CREDITS_STUNTS | Stunts | Stunts | Cascades | Acrobazie | Acrobacias | 特技
        CREDITS_STUNTS_BY | gravity | die Schwerkraft | la gravité | la gravità | la gravedad | 重力
        CREDITS_LIGHT | Light | Licht | Lumière | Luci | Luz | 灯光
        CREDITS_LIGHT_BY | the same sun each time | jedes Mal dieselbe Sonne | toujours le même soleil | sempre lo stesso sole | siempre el mismo sol | 每次都是同一个太阳
        CREDITS_MUSIC | Music | Musik | Musique | Musica | Música | 音乐
        CREDITS_MUSIC_BY | a very small band in a box | eine sehr kleine Band in einer Kiste | un tout petit groupe dans une boîte | una piccolissima banda in una scatola | una banda muy pequeña en una caja | 盒子里的小乐队
        CREDITS_CATERING | Catering | Verpflegung | Cantine | Catering | Catering | 餐饮
        CREDITS_CATERING_BY | the reindeer | die Rentiere | les rennes | le renne | los renos | 驯鹿们
        CREDITS_WINDOW | Window and paint | Fenster und Farbe | Fenêtre et peinture | Finestra e vernice | Ventana y pintura | 窗口与绘制
        CREDITS_WINDOW_BY | raylib and Raylib-cs | raylib und Raylib-cs | raylib et Raylib-cs | raylib e Raylib-cs | raylib y Raylib-cs | raylib 与 Raylib-cs
        CREDITS_LANGUAGE | Everything else | Alles andere | Tout le reste | Tutto il resto | Todo lo demás | 其余一切
        CREDITS_LANGUAGE_BY | .NET, and patience | .NET und Geduld | .NET et patience | .NET e pazienza | .NET y paciencia | .NET 与耐心
        CREDITS_RIDER | Rider | Fahrer | Skieur | Sciatore | Esquiador | 滑雪者
        CREDITS_RIDER_BY | you | du | toi | tu | tú | 你
        CREDITS_LEGAL | Small print | Kleingedrucktes | Mentions légales | Note legali | Aviso legal | 法律声明
        CREDITS_END | Thank you for falling with us! | Danke fürs Mitfallen! | Merci d’être tombé avec nous ! | Grazie di essere caduto con noi! | ¡Gracias por caerte con nosotros! | 谢谢你陪我们一起摔！
        """);
}
