/*
 * Builds a wide trigger on the track with an arch of rocks drawn behind it, and answers the voice
 * line of whoever sets the trigger off. VOTrigger raises Triggered, Echo.Hear keeps the caller's
 * line, and Answer plays it on one source after another, scheduling itself until all have spoken.
 * The trigger and the sound settings must be in place before Echo is created.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>The mouth of a cave beside the track. Whoever passes usually calls into it, and it answers.</summary>
static class CaveMouth
{
    [Asset("Course/echo")]
    static SceneObject Build()
    {
        var cave = Make.Template("echo", Layers.Trigger_Actor).SweptAway("Effects/rubble").Circle(7, isTrigger: true, at: new(0, 2))
            .With<VOTrigger>(call => (call.voEvent, call.excludePlayer) = (VOEvent.Ignite, false))
            .With<Echo>(echo => echo.settings = AssetStore.Load<AudioSourceSettings>("Sounds/settings_place"));
        cave.Node("rocks", new(0, 0, 7.5f)).With<Upright>().Mesh(m =>
        {
            // Dark upon dark: nobody knows how deep it is.
            m.Boulder(new(0, 2.2f, 0.8f), new(4.6f, 5.2f, 0.5f), Dark, 1, 8, 14, 0.04f);
            m.Boulder(new(0.3f, 1.6f, 0.2f), new(3.3f, 3.9f, 0.3f), Colour.Hex("#0C0C22"), 2, 8, 14, 0.06f);
            for (var i = 0; i <= 8; i++)
            {
                // Nine stones run from -14.4 to 194.4 degrees, a little more than half a circle,
                // so that both ends of the arch reach below its centre.
                var (sin, cos) = MathF.SinCos(MathF.PI * (i / 8f * 1.16f - 0.08f));
                var size = 1.55f + 0.7f * FacetMesh.Hash(i, 3);
                Vector3 at = new(cos * 5, 1.6f + sin * 5.4f, 0.3f * (i % 2));
                m.Boulder(at, new(size, size * 0.95f, 1.5f), i % 3 == 0 ? RockDark : Rock, i + 5, 5, 8, 0.2f);
                // Only the upper stones, i = 2 to 6, carry snow; at i = 1 and 7 the sine is about
                // 0.2.
                if (sin > 0.35f) m.Boulder(at + new Vector3(0, size * 0.72f, 0.1f), new(size * 0.86f, size * 0.4f, 1.3f), Snow, i + 9, 4, 8, 0.1f);
            }

            // Teeth of stone.
            foreach (var (x, length) in (ReadOnlySpan<(float, float)>)[(-2.4f, 1.2f), (-1, 2), (0.7f, 1.4f), (2.3f, 1.7f)])
                m.Cone(new(x, 6.4f - 0.22f * x * x, -0.1f), 0.36f, -length, RockDark, 5);
        });
        return cave;
    }

    /// <summary>Repeats whatever is called into the cave, from deeper and deeper inside.</summary>
    sealed class Echo : Component
    {
        const int Times = 3;
        const float Delay = 0.42f;

        public AudioSourceSettings? settings;

        /// <summary>
        /// One source for each answer, so that a call longer than the delay can ring on while the
        /// next, quieter one starts.
        /// </summary>
        readonly AudioSource[] m_walls = new AudioSource[Times];
        SoundClip? m_call;
        int m_said;

        protected override void OnCreated()
        {
            for (var i = 0; i < Times; i++)
            {
                // Volumes fall from 0.5 to about 0.22 and 0.14, and pitches from 1 to 0.97 and
                // 0.94.
                m_walls[i] = settings!.CreateSource(Object);
                (m_walls[i].volume, m_walls[i].pitch) = (0.5f / (1 + 1.3f * i), 1 - 0.03f * i);
            }
            Object.Get<VOTrigger>()!.Triggered += Hear;
        }

        protected override void OnDisabled() => CancelCalls();

        void Hear(Actor caller)
        {
            // A caller without a voice or a line is ignored, and an echo that is under way goes
            // on.
            if (caller.VO?.Line is not { } call) return;
            // Without this, two chains of answers would share m_said: after the third answer the
            // other chain would still be due, and would read m_walls[3], past the end.
            CancelCalls();
            (m_call, m_said) = (call, 0);
            CallLater(Answer, Delay);
        }

        void Answer()
        {
            var wall = m_walls[m_said++];
            wall.clip = m_call;
            wall.Play();
            if (m_said < Times) CallLater(Answer, Delay);
        }
    }
}
