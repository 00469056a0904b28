/*
 * Changes what stands in the churchyard along with the player's outfit. Dresses returns a function
 * that sets the ground's tints and fills two groups of obstacles, from GraveDress and LineDress.
 * Each of these joins one set of placement rules to three lists of assets, and the methods further
 * down build several of the assets those lists name. The two special gravestones share DrawArm,
 * and the two special lines share posts and raven.
 */
using System.Numerics;
using static Vornhale.Content.Palette;
using static Vornhale.Content.Rules;

namespace Vornhale.Content;

// The churchyard dresses up with the player, and whoever lies there wants to be part of it.
static partial class BeastMountain
{
    /// <summary>
    /// The rules hold for all three lists, so whatever is added to one must fit the same room and
    /// slope. A name that stands twice fills two places: the plain grave has two of four.
    /// </summary>
    static SpawnParams[] GraveDress() => Dressed.As("graves", things => OneOf("rock", 26, 80, things).Room(8, 36).Upright().From(300).Slope(5, 34),
        [Grave, Grave, Scenery + "skis", Scenery + "pumpkin"], [Scenery + "sparkler", Scenery + "sparkler", Scenery + "pumpkin"],
            [Scenery + "referee", Scenery + "referee", Scenery + "skis"]);

    static SpawnParams[] LineDress() => Dressed.As("lines", line => OneOf("pumpkin_line", 300, 620, line).From(380).Room(1, 40).Level(36, 12).Slope(5, 30)
        .NotOn(Crypt()),
        ["Course/pumpkin_line"], [Scenery + "lantern_line"], [Scenery + "scarf_line"]);

    static Place.Wardrobe Dresses() => dress =>
    {
        // These tints also brighten, as the night would swallow any colour that only took light away.
        dress.materialColorModifiers = [new() { material = s_ground, m_colors = [Colour.White, new(1.3f, 0.98f, 0.8f), new(0.78f, 1.3f, 0.7f)] }];
        (dress.rocks_01.m_rocks, dress.rocks_02.m_rocks) = (GraveDress(), LineDress());
    };

    /// <summary>An arm that reaches up out of the earth beside the stone. The caller draws what it holds.</summary>
    static void DrawArm(FacetMesh m, Vector3 hand)
    {
        // Shoulder and elbow are fixed, and only the hand comes from the caller. With the hand at
        // (1.3, 2.7, -0.5), which both callers use, upper arm and forearm are each about 1.5 long;
        // a hand further off would stretch the forearm.
        Vector3 foot = new(1.15f, -0.3f, -0.3f), elbow = new(1.5f, 1.2f, -0.4f);
        // Heaped earth at height 0, to hide where the bone comes out of the ground.
        m.Boulder(foot + new Vector3(0, 0.3f, 0), new(0.7f, 0.3f, 0.6f), s_bark, 4, 4, 8, 0.15f);
        m.Limb(foot, elbow, 0.2f, 0.16f, s_bone, 6);
        m.Boulder(elbow, new(0.25f), s_bone, 1, 5, 7, 0);
        m.Limb(elbow, hand, 0.16f, 0.14f, s_bone, 6);
        m.Boulder(hand, new(0.32f, 0.3f, 0.24f), s_bone, 1, 5, 7, 0);
        for (var i = -1; i <= 1; i++) m.Limb(hand, hand + new Vector3(0.24f * i, 0.46f, -0.16f), 0.1f, 0.08f, s_bone, 5);
    }

    [Asset(Scenery + "sparkler")]
    static SceneObject Sparkler() => Gravestone.New("sparkler", static stone =>
    {
        Vector3 hand = new(1.3f, 2.7f, -0.5f), fire = new(1.6f, 4.3f, -0.5f);
        stone.Child("arm", Vector3.Zero, arm => arm.Mesh(m =>
        {
            DrawArm(m, hand);
            m.Limb(hand, fire, 0.06f, 0.05f, Dark, 4);
        }, s_bright));
        // Has its own node at the tip of the stick, so that it turns and swells about its middle.
        stone.Node("fire", fire).Mesh(m =>
        {
            m.Boulder(Vector3.Zero, new(0.32f), FreshSnow, 1, 5, 7, 0);
            // Long and short rays take turns every 30 degrees, so the star looks the same after
            // 60. That is how far one loop turns it, and no jump shows when it starts again.
            for (var i = 0; i < 12; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
                m.Limb(Vector3.Zero, new Vector3(cos, sin, 0) * (i % 2 == 0 ? 1.25f : 0.85f), 0.09f, 0.02f, i % 2 == 0 ? Flame : Sun, 4);
            }
        }, Make.Shining).Plays(new Clip("sparkle", 0.5f, loops: true).Turn("", (0, 0), (0.5f, 60))
            .Scale("", (0, new(0.8f)), (0.12f, new(1.15f)), (0.25f, new(0.85f)), (0.4f, new(1.1f)), (0.5f, new(0.8f))));
    });

    /// <summary>He was buried here, and it was a foul.</summary>
    [Asset(Scenery + "referee")]
    static SceneObject Referee() => Gravestone.New("referee", static stone =>
    {
        Vector3 hand = new(1.3f, 2.7f, -0.5f);
        stone.Child("arm", Vector3.Zero, arm => arm.Mesh(m => DrawArm(m, hand), s_bright));
        // The card's lower edge is 1.1 - 0.7 = 0.4 above the hand, just under the fingertips at
        // 0.46, so it looks held.
        stone.Node("card", hand + new Vector3(0, 1.1f, -0.1f)).Mesh(m => m.Box(Vector3.Zero, new(1, 1.4f, 0.1f), Colour.Hex("#FF4A3C"), -0.15f), Make.Shining);
    });

    [Asset(Scenery + "lantern_line")]
    static SceneObject LanternLine() => Ropes.Between("lantern_line", Ropes.BonePost,
        Ropes.Line("lanterns", 22, Dressed.HangingLantern("lantern", 0.95f), Dressed.HangingLantern("little_lantern", 0.65f)), "raven");

    [Asset(Scenery + "scarf_line")]
    static SceneObject ScarfLine() => Ropes.Between("scarf_line", Ropes.BonePost,
        Ropes.Line("scarves", 20, Dressed.HangingScarf("scarf", 1.1f), Ropes.Hanging("ball", 0.9f, m =>
    {
        // The string ends at -0.6, where the ball's top is: -1.3 + 0.7.
        m.Limb(Vector3.Zero, new(0, -0.6f, 0), 0.05f, 0.05f, s_bone, 4);
        Dressed.Ball(m, new(0, -1.3f, 0), 0.7f);
    })), "raven");
}
