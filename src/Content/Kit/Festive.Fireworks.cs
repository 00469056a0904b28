/*
 * Builds a sky layer with three particle bursts and the component that fires them. Fireworks makes
 * the nodes once and hands the bursts to Rockets, which then compares the clock in each frame.
 * When a rocket is due, Rockets takes the next burst in turn, gives it colours and a place, and
 * plays it.
 */
using System.Numerics;

namespace Vornhale.Content;

static partial class Festive
{
    /// <summary>Fireworks behind the mountains, for as long as the rider is dressed for the new year. Belongs in <see cref="Place.Around"/>.</summary>
    public static SceneObject Fireworks()
    {
        var sky = Make.Template("fireworks").With<SkyBox>(box => (box.maxOffsetUp, box.planeDistance) = (0, 60));
        var rockets = sky.Node("rockets", Vector3.Zero);
        for (var i = 0; i < 3; i++)
            rockets.Node("burst", Vector3.Zero).With<ParticleSystem>(p =>
            {
                p.SharedMaterial = s_sparks;
                // With a rate of 0 and no automatic start, the sparks come as one batch when
                // Rockets calls Play.
                p.playOnEnable = false; p.worldSpace = false; p.rate = 0; p.burst = p.maxParticles = 64; p.duration = 0.1f;
                p.lifetime = (1, 1.9f); p.size = (2.6f, 4.4f); p.scale = (1, 1, 0); p.stretch = 0.2f;
                p.spread = 180; p.speed = (66, 96); p.drag = 0.8f; p.gravity = 14;
            });
        rockets.With<Rockets>(all => all.bursts = [.. rockets.Children.Select(burst => burst.Get<ParticleSystem>()!)]);
        return sky;
    }

    static readonly Material s_sparks = new("Fireworks", Shading.Plain) { IsTwoSided = true };

    /// <summary>Sets off the rockets one after another, in changing places.</summary>
    sealed class Rockets : Component
    {
        const float Often = 0.75f, Depth = 900;

        static readonly (Colour First, Colour Last)[] s_colours =
            [(Colour.Hex("#FFF3A0"), Colour.Hex("#FF4A3C")), (Colour.Hex("#FFFFFF"), Colour.Hex("#FF5FA8")), (Colour.Hex("#FFE98A"), Colour.Hex("#FFB020"))];

        public ParticleSystem[] bursts = [];

        int m_number;
        float m_next;

        protected override void OnFrame()
        {
            // A wait is at most 0.75 * 1.4 = 1.05 seconds, so 1.5 or more means that the clock has
            // gone back. Without the second test, no rocket would rise until it caught up.
            if (Time.Now < m_next && m_next - Time.Now < 2 * Often) return;
            m_next = Time.Now + Often * (0.6f + 0.8f * FacetMesh.Hash(m_number, 3));
            if (SuitManager.Instance?.GetPackageSuit() != SuitManager.SuitType.NewYear) return;
            var burst = bursts[m_number % bursts.Length];
            (burst.startColour, burst.endColour) = s_colours[m_number % s_colours.Length];
            burst.Object.LocalPosition = new Vector3(90 + 350 * FacetMesh.Hash(m_number, 1), 62 + 90 * FacetMesh.Hash(m_number, 2), Depth);
            burst.Play();
            m_number++;
        }
    }
}
