/*
 * Builds the radio as a clickable thing that opens the settings page, and animates it while music
 * is switched on. AddRadio draws the case, the dial and two notes, then passes the case and the
 * notes to Plays. Plays works out their scale and position afresh from the clock in each frame, so
 * it keeps no state of its own.
 */
using System.Numerics;

namespace Vornhale.Content;

// The radio on the firewood, which plays the evening's tune.
static partial class Cabin
{
    static void AddRadio(SceneObject room, GUIWorldHub hub)
    {
        if (Thing(room, hub, "CABIN_RADIO", new(1.3f, 1.0f, 4.3f), new(0, 0.42f), new(1.3f, 1.05f), "HubSettings", "settings", "radio_static") is not { } look)
            return;
        look.Part("case", Vector3.Zero, m =>
        {
            m.Box(new(0, 0.4f, 0), new(1.3f, 0.8f, 0.5f), Colour.Hex("#A8552E"), 0.04f);
            m.Box(new(0, 0.4f, -0.24f), new(1.18f, 0.68f, 0.06f), Colour.Hex("#7A3A24"));
            m.Box(new(-0.28f, 0.4f, -0.29f), new(0.52f, 0.56f, 0.04f), Colour.Hex("#E0B070"));
            for (var i = 0; i < 5; i++) m.Box(new(-0.28f, 0.2f + 0.1f * i, -0.32f), new(0.46f, 0.035f, 0.02f), Colour.Hex("#8A5A3A"));
            foreach (var side in Sides)
                m.Limb(new(0.3f + side * 0.13f, 0.2f, -0.28f), new(0.3f + side * 0.13f, 0.2f, -0.38f), 0.075f, 0.065f, Colour.Hex("#F4E4C0"), 9);
            m.Limb(new(0.48f, 0.8f, 0.1f), new(0.86f, 1.62f, 0.1f), 0.018f, 0.012f, s_steel, 5);
        }, 0.5f);
        look.Shining("dial", new(0.3f, 0.52f, -0.3f), m => m.Box(Vector3.Zero, new(0.5f, 0.22f, 0.03f), Colour.Hex("#FFC25A")));
        look.Halo(new(0.3f, 0.52f, -0.4f), 0.6f, Colour.Hex("#FFBF66"), 0.3f);
        var notes = Array.ConvertAll(new[] { 0, 1 }, i => look.Shining("note", new(-0.2f, 0.9f, -0.3f), m =>
        {
            m.Boulder(Vector3.Zero, new(0.085f, 0.065f, 0.03f), Colour.Hex("#FFE9A0"), 1, 5, 8, 0);
            m.Box(new(0.07f, 0.16f, 0), new(0.025f, 0.32f, 0.02f), Colour.Hex("#FFE9A0"));
            m.Box(new(0.12f, 0.29f, 0), new(0.1f, 0.05f, 0.02f), Colour.Hex("#FFE9A0"));
        }));
        // The case is picked by its index, so it has to stay the first part that is added to the
        // look.
        look.With<Plays>(plays => (plays.body, plays.notes) = (look.Children[0], notes));
    }

    /// <summary>Makes the radio tap along, with notes floating up, while music is switched on.</summary>
    sealed class Plays : Component
    {
        public SceneObject body = null!;
        public SceneObject[] notes = [];

        protected override void OnFrame()
        {
            var isOn = SoundManager.Instance is { MusicEnabled: true };
            var t = Time.RealNow;
            // The foot of the case is at height 0, so it stretches upwards by up to 2.5 percent
            // and stays on the wood. The absolute sine peaks about every 0.75 seconds.
            body.LocalScale = new Vector3(1, isOn ? 1 + 0.025f * MathF.Abs(MathF.Sin(t * 4.2f)) : 1, 1);
            for (var i = 0; i < notes.Length; i++)
            {
                // Runs from 0 to 1 in about 2.4 seconds. The second note is half a cycle ahead.
                var way = (t * 0.42f + i * 0.5f) % 1;
                // A note grows during the first fifth of its way and shrinks during the last: at
                // 0.1 it has half its size.
                notes[i].LocalScale = new Vector3(isOn ? MathF.Min(1, 5 * MathF.Min(way, 1 - way)) : 0.0001f);
                notes[i].LocalPosition = new Vector3(-0.3f + 0.16f * MathF.Sin(way * 8 + i * 2) + 0.25f * i, 0.86f + 0.95f * way, -0.32f);
            }
        }
    }
}
