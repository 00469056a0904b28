/*
 * Builds the tub of snowballs, whose button opens the versus screen. AddTub does the work of Thing
 * itself, because it needs another type of button, and leaves the tub out if the screen cannot be
 * loaded. Its name comes from a separate text table below.
 */
using System.Numerics;

namespace Vornhale.Content;

// The tub of snowballs, which leads to a match.
static partial class Cabin
{
    /// <summary>Snowballs, ready to be thrown. They melt a little.</summary>
    static void AddTub(SceneObject room, GUIWorldHub hub)
    {
        if (AssetStore.Load<GUIScreen>("Screens/HubVersus") is not { } lobby) return;
        var (tub, look) = Place<GUIButton_PushVersusScreen>(room, hub, "CABIN_VERSUS", new(-6.3f, 0, 4.6f), new(0, 0.62f), new(1.6f, 1.3f), "cabin_paper");
        (tub.screen, tub.backgroundName, tub.preserveScreenStack) = (lobby, "versus", true);
        look.Part("tub", Vector3.Zero, m =>
        {
            for (var i = 0; i < 14; i++)
            {
                // Fourteen staves stand evenly round an oval, in alternating wood colours. They
                // lean outwards, from 0.6 at the foot to 0.74 at the rim along the longer axis.
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 14);
                m.Limb(new(cos * 0.6f, 0, sin * 0.5f), new(cos * 0.74f, 0.68f, sin * 0.62f), 0.14f, 0.16f, i % 2 == 0 ? s_log : s_logDark, 5);
            }
            foreach (var (y, radius) in (ReadOnlySpan<(float, float)>)[(0.16f, 0.76f), (0.52f, 0.84f)])
                m.Ring(new(0, y, 0), radius, radius, 0.1f, Colour.Hex("#6A6E92"), 16);
            m.Cone(new(0, 0.5f, 0), 0.68f, 0.12f, Colour.Hex("#8A5646"), 14, topRadius: 0.68f);
        });
        look.Part("snowballs", new(0, 0.72f, 0), m =>
        {
            // Five balls at the bottom, two about 0.3 higher and one on top at 0.54.
            Vector3[] balls = [new(-0.36f, 0, -0.2f), new(0.04f, 0, -0.32f), new(0.42f, 0.02f, -0.16f), new(-0.16f, 0.02f, 0.16f), new(0.26f, 0, 0.2f),
                new(-0.12f, 0.3f, -0.1f), new(0.24f, 0.28f, -0.06f), new(0.06f, 0.54f, -0.04f)];
            // The index goes into both the tint and the boulder, so the balls do not all look
            // alike.
            for (var i = 0; i < balls.Length; i++)
                m.Boulder(balls[i], new(0.24f, 0.23f, 0.24f), Colour.Lerp(Palette.Snow, Palette.SnowShade, 0.25f * FacetMesh.Hash(i, 2)), i, 6, 9, 0.05f);
        }, 0.5f);

        // What has become of the lowest snowballs.
        look.Part("puddle", new(0.4f, 0.02f, -0.8f), m => m.Cone(Vector3.Zero, 0.42f, 0.02f, Colour.Hex("#9CC4F0"), 11, topRadius: 0.4f), 0.4f);
    }

    /// <summary>
    /// The key has to match the term that AddTub passes to Place, which puts it on the name tag.
    /// </summary>
    [Asset("Texts/cabin_tub")]
    static TextTable TubTexts() => new("""
        CABIN_VERSUS | Snowball fight | Schneeballschlacht | Bataille de neige | Battaglia a palle di neve | Guerra de bolas de nieve | 打雪仗
        """);
}
