/*
 * Builds the ballroom as a shallow relief, with a smaller z nearer to the viewer: the hall is at
 * the back, then light, columns, dancers and piano, and the pianist in front. The local function
 * Couple adds each dancing pair to the same mesh.
 */
namespace Vornhale.Content;

// The largest scene in the cut face: a ballroom of the dead.
static partial class BeastMountain
{
    [Asset(Scenery + "ballroom")]
    static SceneObject Ballroom() => Relief.New("ballroom", 1.1f, 0, m =>
    {
        Colour hall = Colour.Hex("#2C1C50"), glow = Colour.Hex("#4A3274"), bright = Colour.Hex("#6E4A88"), frame = Colour.Hex("#7A6AAE"),
            bone = Colour.Hex("#CFC4EC"), wood = Colour.Hex("#5A3C74");
        m.Prism([new(-14, -3.4f), new(-14, 1.6f), new(-11, 3.8f), new(11, 3.8f), new(14, 1.6f), new(14, -3.4f)], 0.6f, hall);
        // Two flat discs stand in for light: the smaller, brighter one lies in front, so the hall
        // brightens towards the middle.
        m.Boulder(new(0, 1.6f, -1), new(8.6f, 2, 0.3f), glow, 1, 5, 16, 0);
        m.Boulder(new(0, 1.9f, -1.6f), new(4.6f, 1.2f, 0.3f), bright, 1, 5, 14, 0);
        m.Box(new(0, -3.5f, -2), new(28.4f, 0.4f, 0.4f), frame);
        foreach (var x in (ReadOnlySpan<float>)[-11.4f, -5.7f, 5.7f, 11.4f])
        {
            // The foot stands on the floor, whose top is at -3.5 + 0.2 = -3.3.
            m.Limb(new(x, -3.3f, -1.8f), new(x, 3.4f, -1.8f), 0.3f, 0.24f, frame, 7);
            m.Box(new(x, 3.4f, -2), new(1.1f, 0.4f, 0.4f), frame);
        }

        // The chandelier is made of someone's great-uncle.
        m.Limb(new(0, 3.8f, -2), new(0, 2.4f, -2), 0.08f, 0.08f, bone, 4);
        m.Curve(new(-2.2f, 2.6f, -2), new(-1.4f, 1.7f, -2), new(1.4f, 1.7f, -2), new(2.2f, 2.6f, -2), 0.14f, 0.14f, bone);
        foreach (var x in (ReadOnlySpan<float>)[-2.1f, -0.7f, 0.7f, 2.1f]) m.Cone(new(x, 2.5f, -2.6f), 0.2f, 0.8f, s_lamplight, 5);
        // The lean changes sign from pair to pair, so neighbours sway in opposite directions.
        Couple(-8.4f, 0.12f, Palette.Coat);
        Couple(-2.2f, -0.1f, s_blankets[0]);
        Couple(3.4f, 0.08f, s_blankets[1]);

        // The pianist knows two pieces. This is the other one.
        m.Box(new(9.4f, -2, -3), new(3, 2.6f, 0.6f), wood);
        m.Box(new(7.5f, -2, -3), new(1, 0.4f, 0.6f), wood);
        m.Box(new(7.5f, -1.76f, -3), new(1, 0.1f, 0.6f), bone);
        m.Boulder(new(6.3f, -0.9f, -4), new(0.7f, 0.8f, 0.4f), s_bone, 3, 7, 12, 0);
        m.Prism([new(5.6f, -0.9f), new(7, -0.9f), new(7.2f, -2.5f), new(5.4f, -2.5f)], 0.4f, s_bone, -4.2f);
        // Three points, each 0.6 wide, fill the sheet's lower edge from 5.4 to 7.2.
        for (var i = 0; i < 3; i++) m.Prism([new(5.4f + 0.6f * i, -2.5f), new(6 + 0.6f * i, -2.5f), new(5.7f + 0.6f * i, -3)], 0.4f, s_bone, -4.2f);

        // The sleeves of a bedsheet: one hand is on the keys, and the other is about to come down.
        m.Prism([new(6.7f, -1.2f), new(6.9f, -2), new(7.8f, -1.66f)], 0.2f, bone, -4.4f);
        m.Prism([new(6.6f, -1.1f), new(6.9f, -1.8f), new(7.8f, -0.8f)], 0.2f, s_bone, -4.6f);
        // Both eyes are right of the head's middle at 6.3, which turns the face to the piano.
        foreach (var x in (ReadOnlySpan<float>)[6.35f, 6.72f]) m.Boulder(new(x, -0.7f, -5), new(0.11f, 0.17f, 0.1f), hall, 1, 4, 6, 0);

        void Couple(float x, float lean, Colour dress)
        {
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                // The hips stay in place and the top of the spine moves by 4 * lean, so 0.12
                // shifts it by 0.48.
                float at = x + 0.85f * side, top = at + 4 * lean;
                m.Limb(new(at, -1.4f, -3), new(top, 0.2f, -3), 0.2f, 0.26f, bone, 6);
                m.Boulder(new(top, 0.95f, -3), new(0.5f, 0.54f, 0.4f), bone, 1, 6, 10, 0);
                // Set towards the partner, so that the two look at each other.
                m.Boulder(new(top - 0.2f * side, 1, -4), new(0.13f, 0.16f, 0.1f), hall, 1, 4, 6, 0);
                // The ribs shift by 0.4, 0.6 and 0.8 of the lean to stay on the slanted spine.
                for (var i = 0; i < 3; i++) m.Box(new(at + 4 * lean * (0.4f + 0.2f * i), -0.8f + 0.4f * i, -3.4f), new(0.9f, 0.14f, 0.2f), bone);
                foreach (var foot in (ReadOnlySpan<float>)[-0.4f, 0.35f]) m.Limb(new(at, -1.4f, -3), new(at + foot, -3.2f, -3), 0.14f, 0.12f, bone, 5);
            }
            // Only the right-hand dancer wears the dress. Its hem swings against the lean, as if
            // trailing behind.
            var hem = x + 0.85f - 3 * lean;
            m.Prism([new(x + 0.45f, -0.9f), new(x + 1.25f, -0.9f), new(hem + 1.2f, -3.1f), new(hem - 0.9f, -3.1f)], 0.5f, dress, -4);
            m.Limb(new(x - 0.8f + 3 * lean, -0.1f, -4), new(x + 0.8f + 3 * lean, 0, -4), 0.1f, 0.1f, bone, 4);
        }
    });
}
