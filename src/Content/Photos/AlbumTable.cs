/*
 * Draws the table that lies behind the album, from flat boxes and sprites in layers. Backdrop
 * stacks a ground in the colour of the gaps, the tilted planks, the lamplight and then the things
 * on the table, and returns them as one background with a hidden fade. Depth decides what covers
 * what: planks and grain have 1 and 2, light has 3, and mug, twig and crumbs have 4 and more.
 * Numbers from FacetMesh.Hash, taken from each piece's index, vary the pieces.
 */
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>The cabin's table under its lamp, seen from above: the backdrop of the album.</summary>
static class AlbumTable
{
    static readonly Colour s_dark = Colour.Hex("#3A2030"), s_gap = Colour.Hex("#2A1626"), s_needle = Colour.Hex("#3F7A66"), s_crumb = Colour.Hex("#E8B77A");

    public static GUIPiece_HubScreenBackground.Background Backdrop(SceneObject piece)
    {
        var table = piece.AddGroup("photos").Object;
        table.Add<Panel>().depth = -500;
        var ground = Ground(table, 1);
        ground.colour = s_gap;

        // The table is a little askew, as it looks to somebody who sits there.
        var top = ground.Object.AddNode("Top");
        top.LocalRotation = Rotations.AboutZ(3.5f);
        for (var i = -6; i <= 6; i++)
        {
            // Thirteen planks, 300 apart and 288 wide, leave gaps of 12 through which the ground
            // shows. Each trait passes its own second number to Hash, so that colour, grain and
            // joints do not vary in step.
            var plank = Colour.Lerp(s_dark, Colour.Hex("#6A3C3C"), 0.35f + 0.5f * FacetMesh.Hash(i, 1));
            top.AddBox("box", 0, i * 300, 5600, 288, plank, "Plank").depth = 1;
            for (var grain = 0; grain < 4; grain++)
            {
                // The four lines lie at -93, -31, 31 and 93 from the plank's middle, well within
                // its half width of 144.
                var (x, y, length) = ((FacetMesh.Hash(i, grain + 2) - 0.5f) * 4200, i * 300 + (grain - 1.5f) * 62, 500 + 1300 * FacetMesh.Hash(i, grain + 9));
                top.AddBox("pill", x, y, length, 7, s_gap.WithAlpha(0.28f), "Grain").depth = 2;
            }
            top.AddBox("box", (FacetMesh.Hash(i, 21) - 0.5f) * 3000, i * 300, 9, 288, s_gap, "Joint").depth = 2;
        }

        // The lamp hangs over the middle; the corners lie in the dark.
        Light(0, 150, 3300, 2300, Colour.Hex("#FFB46A").WithAlpha(0.34f));
        // Lies within the wider glow at the same middle, so the two add up there and the light
        // falls off in two steps.
        Light(0, 150, 2100, 1500, Colour.Hex("#FFD9A0").WithAlpha(0.3f));
        AddMug(Corner(ground.Object, 0, 0.5f, 250, 120, "Mug"));
        AddLeftovers(ground.Object);
        return new() { name = "photos", transition = Hidden(Fade(table, 0.3f)), screenOverlay = ground };

        void Light(float x, float y, float width, float height, Colour colour) => ground.Object.AddSprite("glow", x, y, width, height, colour, "Light")
            .depth = 3;
    }

    /// <summary>A mug of cocoa, and the ring that it left on the table the evening before.</summary>
    static void AddMug(SceneObject place)
    {
        // The stain and the shadow come first, then the handle at 5, so that the mug's body at 6
        // covers the handle's inner end. Each further disc is smaller and one deeper in the order:
        // rim, inside, cocoa and its shine.
        Disc("ring thin", 190, -330, 330, Colour.Hex("#2A1626").WithAlpha(0.5f), 4);
        Disc("glow", 40, -46, 520, s_gap.WithAlpha(0.75f), 4);
        var handle = place.AddSprite("ring", 150, 128, 190, 190, Colour.Hex("#C93A40"), "Handle");
        handle.depth = 5;
        Disc("disc", 0, 0, 390, Colour.Hex("#E8483A"), 6);
        Disc("disc", 0, 0, 330, Colour.Hex("#8E2630"), 7);
        Disc("disc", -6, 6, 306, Colour.Hex("#5A2E28"), 8);
        Disc("disc", -34, 30, 200, Colour.Hex("#7A4636"), 9);

        // What is left of the marshmallows.
        Disc("round box", 44, -42, 74, Colour.Hex("#FFF3E4"), 10).Object.LocalRotation = Rotations.AboutZ(24);
        Disc("round box", -30, -72, 60, Colour.Hex("#FFD9D4"), 10).Object.LocalRotation = Rotations.AboutZ(-12);

        Sprite Disc(string sprite, float x, float y, float size, Colour colour, int depth)
        {
            var disc = place.AddSprite(sprite, x, y, size, size, colour);
            disc.depth = depth;
            return disc;
        }
    }

    static void AddLeftovers(SceneObject ground)
    {
        var corner = Corner(ground, 1, 0.5f, -300, 330, "Twig");
        for (var i = 0; i < 26; i++)
        {
            var along = i / 25f;
            // Needles run from (190, 60) to (-190, -90) and shorten from 118 to 72. That line
            // rises by 150 over 380, about 21.5 degrees, and its middle is (0, -15): the wood
            // below repeats both numbers and has to follow any change here.
            var needle = corner.AddBox("pill", 190 - along * 380, 60 - along * 150, 118 - along * 46, 11,
                Colour.Lerp(s_needle, Colour.Hex("#2C5A56"), FacetMesh.Hash(i, 5)), "Needle");
            needle.depth = 5;
            // Even needles point to one side of the twig and odd ones to the other, with a little
            // scatter.
            needle.Object.LocalRotation = Rotations.AboutZ((i % 2 == 0 ? 68 : -24) + 16 * FacetMesh.Hash(i, 6));
        }
        var twig = corner.AddBox("pill", 0, -15, 430, 15, Colour.Hex("#8A5A50"), "Wood");
        twig.depth = 6;
        twig.Object.LocalRotation = Rotations.AboutZ(21.5f);

        var crumbs = Corner(ground, 0, 0.5f, 560, -120, "Crumbs");
        for (var i = 0; i < 16; i++)
        {
            var size = 10 + 26 * FacetMesh.Hash(i, 11);
            crumbs.AddSprite("disc", (FacetMesh.Hash(i, 12) - 0.5f) * 300, (FacetMesh.Hash(i, 13) - 0.5f) * 420, size, size * 0.8f,
                Colour.Lerp(s_crumb, Colour.Hex("#B27A4C"), FacetMesh.Hash(i, 14)), "Crumb").depth = 5;
        }
    }
}
