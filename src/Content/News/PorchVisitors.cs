using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>Visitors who come by at night. One at a time shows up at the porch's rail.</summary>
static class PorchVisitors
{
    /// <summary>Comes up from behind the rail, looks at whatever is being read, and blinks.</summary>
    internal sealed class Guest : Component
    {
        /// <summary>The head tilts with the height of whatever he looks at. The lids close for a moment now and then.</summary>
        public SceneObject head = null!;
        public SceneObject[] lids = [];

        /// <summary>Mouth and arms. The arms always sway a little. When something excites him, they move more, and the mouth gets larger.</summary>
        public SceneObject? mouth;
        public SceneObject[] arms = [];
        public float armLift = -75, depth = 7, turn = 28;

        /// <summary>Whether the page wants him here.</summary>
        public bool IsWanted { get; set; }

        /// <summary>Whether he has seen what he came for.</summary>
        public bool IsThrilled { get; set; }

        float m_share, m_thrill, m_nextBlink;
        Vector3 m_rest, m_headRest, m_mouthRest;
        Vector3[] m_armRest = [];

        protected override void OnCreated()
        {
            (m_rest, m_headRest, m_mouthRest) = (Object.LocalPosition, head.LocalEulerAngles, mouth?.LocalScale ?? default);
            m_armRest = Array.ConvertAll(arms, arm => arm.LocalEulerAngles);
        }

        protected override void OnEnabled() => Pose();

        protected override void OnDisabled() => (m_share, m_thrill, IsWanted, IsThrilled) = (0, 0, false, false);

        protected override void OnFrame()
        {
            var seconds = Math.Min(0.05f, Time.RealDelta);
            m_share += ((IsWanted ? 1 : 0) - m_share) * (1 - MathF.Exp(-5 * seconds));
            m_thrill += ((IsThrilled ? 1 : 0) - m_thrill) * (1 - MathF.Exp(-8 * seconds));
            Pose();
        }

        void Pose()
        {
            var t = Time.RealNow;
            Object.LocalPosition = m_rest - new Vector3(0, depth * (1 - m_share), 0) + new Vector3(0,
                0.05f * MathF.Sin(t * 1.6f) + 0.16f * m_thrill * MathF.Abs(MathF.Sin(t * 7)), 0);

            // Hidden while he is down, or he would be seen between the bars of the rail.
            Object.LocalScale = m_share < 0.01f ? Vector3.Zero : Vector3.One;
            if (m_share < 0.01f) return;

            // He looks to the left, at the page. His head tilts with the height of whatever is being read.
            var focus = PorchView.Instance?.Focus ?? Vector2.Zero;
            head.LocalEulerAngles = m_headRest + new Vector3(0, 0, Math.Clamp(focus.Y / 700, -1, 1) * turn * 0.7f + 2 * MathF.Sin(t * 0.9f));
            if (t > m_nextBlink + 0.13f) m_nextBlink = t + 1.6f + 2.6f * FacetMesh.Hash(t);
            foreach (var lid in lids) lid.SetActive(t > m_nextBlink);
            if (mouth is not null) mouth.LocalScale = m_mouthRest * (1 + 0.9f * m_thrill);
            for (var i = 0; i < arms.Length; i++)
                arms[i].LocalEulerAngles = m_armRest[i] + new Vector3(0, 0,
                    (i % 2 == 0 ? 1 : -1) * (armLift * m_thrill + (4 + 9 * m_thrill) * MathF.Sin(t * (2 + 9 * m_thrill) + i)));
        }
    }

    static readonly (float X, float Z)[] s_eyes = [(-0.74f, -0.74f), (0.02f, -1.02f)];

    /// <summary>A snowman who has lost his hat, a carrot and two buttons.</summary>
    public static Guest Snowman(SceneObject yard)
    {
        var guest = yard.Node("snowman", Vector3.Zero);
        guest.Mesh(m =>
        {
            m.Boulder(new(0, -0.6f, 0), new(2.05f, 1.9f, 1.9f), Snow, 2, 9, 13, 0.03f);
            m.Boulder(new(0.1f, 2.05f, -0.2f), new(1.42f, 1.3f, 1.4f), Snow, 5, 9, 13, 0.03f);
            m.Boulder(new(-0.25f, 2.1f, -1.56f), new(0.17f, 0.17f, 0.12f), Dark, 1, 5, 8, 0);
            m.Limb(new(0.1f, 3.02f, -0.1f), new(0.1f, 3.36f, -0.1f), 1.12f, 1.02f, Coat, 13);
            m.Box(new(0.9f, 2.5f, -1.25f), new(0.5f, 1.7f, 0.16f), CoatShade, 0.06f);
        });
        var head = guest.Node("head", new(0.05f, 3.4f, 0)).Mesh(m =>
        {
            m.Boulder(new(0, 0.95f, 0), new(1.1f, 1.02f, 1.05f), Snow, 8, 9, 13, 0.02f);
            m.Boulder(new(-0.42f, 0.78f, -1.02f), new(0.17f, 0.16f, 0.16f), Colour.Hex("#8A8FB8"), 1, 5, 8, 0);
            foreach (var (x, z) in s_eyes) m.Boulder(new(x, 1.22f, z), new(0.19f, 0.28f, 0.12f), Dark, 1, 6, 9, 0);
        });
        var lids = head.Node("lids", Vector3.Zero).Mesh(m =>
        {
            foreach (var (x, z) in s_eyes) m.Boulder(new(x, 1.24f, z - 0.05f), new(0.24f, 0.32f, 0.13f), Snow, 1, 6, 9, 0);
        });
        var mouth = head.Node("mouth", new(-0.36f, 0.4f, -1)).Mesh(m => m.Boulder(Vector3.Zero, new(0.15f, 0.17f, 0.1f), Dark, 1, 6, 9, 0));
        SceneObject[] arms = [Arm(-1.2f, -1), Arm(1.35f, 1)];
        return guest.With<Guest>(g => (g.head, g.lids, g.mouth, g.arms, g.turn) = (head, [lids], mouth, arms, 16)).Get<Guest>()!;

        SceneObject Arm(float x, int side)
        {
            var arm = guest.Node("arm", new(x, 2.2f, -0.6f));
            arm.LocalEulerAngles = new(0, 0, side * -32);
            return arm.Mesh(m =>
            {
                Vector3 elbow = new(side * 1.3f, 0.55f, 0), hand = new(side * 1.5f, 2.1f, 0);
                m.Limb(Vector3.Zero, elbow, 0.1f, 0.09f, Trunk, 6);
                m.Limb(elbow, hand, 0.09f, 0.07f, Trunk, 6);
                foreach (var way in (ReadOnlySpan<float>)[-0.4f, 0, 0.4f]) m.Limb(hand, hand + new Vector3(way, 0.45f, 0), 0.05f, 0.02f, Trunk, 5);
            });
        }
    }

    /// <summary>The goat, who is there whenever somebody writes to the editor. Letters are delivered. To whom, nobody says.</summary>
    public static Guest Goat(SceneObject yard)
    {
        var guest = yard.Node("goat", new(0.5f, -0.3f, 0));
        guest.Place("Figures/goat", Vector3.Zero, 146, 1.9f);
        return guest.With<Guest>(g => (g.head, g.lids, g.arms, g.armLift, g.turn) = (Part("head"), [Part("lid_l"), Part("lid_r")], [Part("jaw")], -34, 20))
            .Get<Guest>()!;

        SceneObject Part(string name) => guest.FindBelow(name)!;
    }

    /// <summary>The pigeon that fetches the paper. Sometimes it comes back with nothing but a reason.</summary>
    public static Guest Pigeon(SceneObject yard)
    {
        var guest = yard.Node("pigeon", new(11.2f, -4.15f, 8));
        var pacing = guest.Node("pacing", Vector3.Zero);
        pacing.Node("turn", Vector3.Zero).Place("Creatures/pigeon", Vector3.Zero, scale: 1.35f);
        pacing.Plays(new Clip("pacing", 5.2f, loops: true)
            .Move("turn", (0, Vector3.Zero), (2.2f, new(3.2f, 0, 0)), (2.6f, new(3.2f, 0, 0)), (4.8f, Vector3.Zero), (5.2f, Vector3.Zero))
            .Turn("turn", (0, new Vector3(0, 12, 0)), (2.2f, new(0, 12, 0)), (2.6f, new(0, 168, 0)), (4.8f, new(0, 168, 0)), (5.2f, new(0, 12, 0))));
        return guest.With<Guest>(g => (g.head, g.depth, g.turn) = (pacing.FindBelow("head")!, 3, 0)).Get<Guest>()!;
    }
}
