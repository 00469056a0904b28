/*
 * Makes the two things that replace a parcel when it opens: the torn lower half, and a burst of
 * shreds, ribbons and gold. The torn half reuses the intact parcel's side and ribbon builders with
 * a lower top, then adds an inner wall and rags along the rim. The burst hands its nodes to a
 * component through a list whose order matters, paper first and ribbon last. That component works
 * out each pose from the elapsed time and the list index alone.
 */
using System.Numerics;

namespace Vornhale.Content;

// What is left of a parcel once it has burst.
static partial class Parcel
{
    const float Rim = 0.8f;

    /// <summary>The lower half of a parcel. Its rim is in rags.</summary>
    [Asset("Figures/parcel_torn")]
    static SceneObject Torn() => Make.Template("parcel_torn").Mesh(m =>
    {
        AddSides(m, 0, Rim, static (_, paint) => paint);
        // AddRibbon raises its top by 0.05, so 0.75 makes the ribbon end exactly at the rim.
        AddRibbon(m, 0, Rim - 0.05f, static (_, paint) => paint);
        for (var side = 0; side < 4; side++)
        {
            var (sin, cos) = MathF.SinCos(side * MathF.PI / 2);
            Vector3 along = new(cos, 0, sin), outward = new(sin, 0, -cos);
            // The inner wall faces inwards. At 0.04 behind the paper it clears the deepest dent of
            // AddSides, 0.35 * 0.07 = 0.0245 for hashes from 0 to 1.
            m.Quad(At(-1, 0.05f, -0.04f), At(1, 0.05f, -0.04f), At(1, Rim, -0.04f), At(-1, Rim, -0.04f), Colour.Lerp(Inside, Ribbon, 0.4f), -outward);
            for (var i = 0; i < 6; i++)
            {
                // Each rag is folded out and down, or still standing.
                var chance = FacetMesh.Hash(side * 7 + i, 5);
                float from = i / 3f - 1, to = from + 1 / 3f, length = 0.22f + chance * 0.38f, middle = from + (0.2f + 0.6f * FacetMesh.Hash(i, side)) / 3;
                // Two of the six rags on a side stand, and the side shifts which: 0 and 3 on side
                // 0, 2 and 5 on side 1.
                var isStanding = (i + side) % 3 == 0;
                var tip = At(middle, Rim + (isStanding ? length : 0.1f - length * 0.5f), isStanding ? 0.08f : length * 0.8f);
                m.Triangle(At(from, Rim, 0), At(to, Rim, 0), tip, isStanding ? Paper : Colour.Lerp(Inside, Paper, chance * 0.2f), isStanding ? outward
                    : Vector3.UnitY);
            }

            // Uses the same axes as AddSides, whose top edge has no dents, so the rags meet it
            // without gaps.
            Vector3 At(float x, float y, float away) => along * x * Half + outward * (Half + away) + new Vector3(0, y, 0);
        }
    }, s_paint);

    /// <summary>A parcel bursts: paper and ribbon fly up and to all sides, with gold among them.</summary>
    [Asset("Effects/gift_burst")]
    static SceneObject Burst() => Make.Template("gift_burst", Canvas.Layer).With<Shreds>(flight =>
    {
        for (var i = 0; i < 22; i++)
        {
            // The loop's lambdas would all share one i; the copy keeps each shred's own number,
            // whenever its lambda runs.
            var number = i;
            flight.shreds.Add(flight.Object.Node("shred", Vector3.Zero).Mesh(m => Shred(m, number), s_paint));
        }
        // Added last, and four of them, because Fly takes the last four entries for ribbon.
        for (var i = 0; i < 4; i++)
        {
            var number = i;
            flight.shreds.Add(flight.Object.Node("ribbon", Vector3.Zero).Mesh(m => Band(m, number), s_paint));
        }
    }).Particles("gold", Vector3.Zero, p =>
    {
        p.shape = ParticleShape.Lump; p.realTime = true; p.rate = 0; p.burst = p.maxParticles = 46; p.duration = 0.1f; p.lifetime = (0.7f, 1.5f);
        p.size = (12, 34); p.scale = (1, 1, 0.2f); p.speed = (500, 2100);
        p.direction = Vector3.UnitY; p.spread = 95; p.gravity = 1900; p.drag = 0.9f; p.spin = 300;
        (p.startColour, p.endColour) = (Colour.Hex("#FFF2C8"), Ribbon); p.box = new(200, 100, 10);
    }, new Material("gold dust", Shading.Plain));

    static void Shred(FacetMesh m, int number)
    {
        var size = 0.16f + 0.3f * FacetMesh.Hash(number, 2);
        var paint = number % 3 == 0 ? Inside : number % 3 == 1 ? Paper : Lining;
        Vector3 a = new(-size, -size * 0.6f, 0), b = new(size * 0.9f, -size * 0.8f, 0.04f), c = new(size * 0.7f, size * 0.7f, 0),
            d = new(-size * 0.5f, size, -0.06f);
        m.Triangle(a, b, c, paint, -Vector3.UnitZ);
        m.Triangle(a, c, d, Colour.Lerp(paint, number % 2 == 0 ? s_fold : Inside, 0.25f), -Vector3.UnitZ);
    }

    /// <summary>A piece of ribbon, still curled.</summary>
    static void Band(FacetMesh m, int number)
    {
        for (var i = 0; i < 8; i++)
        {
            // Neighbouring pieces share a Bend point, so the band has no gaps. The number shifts
            // the wave, so the bands differ.
            Vector3 from = Bend(i), to = Bend(i + 1), wide = new(0, 0.02f, 0.2f);
            m.Quad(from - wide, from + wide, to + wide, to - wide, i / 2 % 2 == 0 ? Ribbon : Lining, Vector3.UnitY);
        }

        Vector3 Bend(int i) => new(i * 0.24f - 1, MathF.Sin(i * 0.7f + number) * 0.26f, MathF.Cos(i * 0.5f) * 0.1f);
    }

    /// <summary>Throws the shreds about, and is destroyed once they are gone.</summary>
    sealed class Shreds : Component
    {
        const float Life = 1.5f, Gravity = 2600, Size = 250;

        public List<SceneObject> shreds = [];

        float m_time;

        // A sound of the interface, as pages can silence the world.
        protected override void OnCreated() => SoundManager.Instance?.PlaySound(SoundTemplates.Load("parcel_ripped"), SoundGroup.UI);

        /// <summary>
        /// Poses the pieces before the first OnFrame, as they are created unscaled at the origin.
        /// </summary>
        protected override void OnEnabled() => Fly();

        protected override void OnFrame()
        {
            m_time += Time.RealDelta;
            if (m_time < Life) Fly();
            else Object.Destroy();
        }

        void Fly()
        {
            for (var i = 0; i < shreds.Count; i++)
            {
                float chance = FacetMesh.Hash(i, 4), other = FacetMesh.Hash(i, 9);
                var isRibbon = i >= shreds.Count - 4;

                // The air slows down paper sooner than ribbon.
                var drag = isRibbon ? 0.9f : 2.2f;
                // Distance covered at a starting speed of 1 that decays by drag. After 1.5 seconds
                // it is about 0.44 for paper and 0.82 for ribbon.
                var way = (1 - MathF.Exp(-drag * m_time)) / drag;
                // From -20 to 200 degrees: a fan upwards that dips slightly below level on both
                // sides.
                var angle = (chance * 220 - 20) * MathF.PI / 180;
                var speed = (isRibbon ? 2100 : 1300 + 2900 * other) * way;
                shreds[i].LocalPosition = new(MathF.Cos(angle) * speed,
                    120 + MathF.Sin(angle) * speed * 1.1f - Gravity * (isRibbon ? 0.35f : 0.25f) * m_time * m_time, -300 + 40 * (i % 5));
                shreds[i].LocalEulerAngles = isRibbon ? new(m_time * 160, 0, angle * 60 + m_time * 240)
                    : new(i * 40 + m_time * 420 * chance, i * 70 + m_time * 300, m_time * 500 * (other - 0.5f));
                // Full size until three quarters of Life, 1.125 seconds, then shrinking evenly; at
                // 1.35 seconds the factor is 0.4.
                shreds[i].LocalScale = new(Size * MathF.Min(1, 4 * (1 - m_time / Life)));
            }
        }
    }
}
