using System.Numerics;

namespace Vornhale.Content;

// The cabin's figures, and components that move things in it.
static partial class Cabin
{
    /// <summary>Adds the rider at the stove, and a penguin outside. A second camera draws the rider, so that he, too, is lit by the stove.</summary>
    static void AddFigures(SceneObject room, SceneObject house)
    {
        room.Node("Stove light", Vector3.Zero).With<Camera>(eye =>
        {
            (eye.order, eye.clear, eye.mask) = (1, ClearMode.Nothing, LayerMask.Of(Layers.GUI_Scene));
            eye.light = new Lighting
            {
                sunDirection = Vector3.Normalize(new(0.85f, 0.25f, -0.3f)), sunColour = new(1.34f, 0.98f, 0.72f), shadeBelow = new(0.52f, 0.4f, 0.4f),
                shadeAbove = new(0.68f, 0.58f, 0.57f), ambientStrength = 0.9f,
                fogStart = 1000, fogEnd = 2000,
            };
        }).With<SameView>();

        // He warms his hands.
        var seat = room.Node("Rider", new(-2.5f, 1.28f, 2.9f));
        seat.Layer = Layers.GUI_Scene;
        seat.LocalEulerAngles = new Vector3(0, 18, 0);
        seat.With<ModelRenderer>(figure => figure.model = Worn.Seated).With<AtTheStove>();

        // A penguin who would like to come in. The one beside him is reading the paper.
        const float size = 0.36f;
        var guest = house.Find(Company)!.Node("guest", new(-1.4f, 1.2f * size, 0.7f));
        guest.LocalEulerAngles = new Vector3(0, -24, 0);
        var upright = guest.Node("upright", Vector3.Zero);
        upright.LocalEulerAngles = new Vector3(0, 0, 74);
        upright.Place("Figures/penguin", new(0, -0.75f * size, 0), 0, size);
        var head = upright.FindBelow("head")!;
        head.LocalEulerAngles = new Vector3(0, 0, -66);
        head.With<Sways>(sways => (sways.degrees, sways.seconds, sways.axis) = (9, 3.46f, Vector3.UnitY));
    }

    /// <summary>Gives the snow on the roof the colour of this mountain's ground. Shows the spruces around the cabin only on the first mountain.</summary>
    sealed class AtHomeAnywhere : Component
    {
        public SceneObject snow = null!, trees = null!;

        protected override void OnEnabled()
        {
            snow.Get<Renderer>()!.tint = SnowEffects.Loose.Colour;
            trees.SetActive(Location.Instance is { Name: "location_frost_peaks" });
        }
    }

    /// <summary>Keeps this camera's view the same as that of the main camera.</summary>
    sealed class SameView : Component
    {
        protected override void OnAfterFrame()
        {
            if (MainCamera.Instance?.Camera is not { } world || Object.Get<Camera>() is not { } own) return;
            Object.SetPose(world.Object.Position, world.Object.Rotation);
            own.customProjection = world.ProjectionMatrix;
        }
    }

    /// <summary>Makes an object swing to and fro around the angle that it had at first.</summary>
    internal sealed class Sways : Component
    {
        public float degrees = 3, seconds = 3;
        public Vector3 axis = Vector3.UnitZ;

        Vector3 m_rest;

        protected override void OnCreated() => m_rest = Object.LocalEulerAngles;

        protected override void OnFrame() => Object.LocalEulerAngles = m_rest + axis
            * (degrees * MathF.Sin(Time.RealNow / seconds * MathF.Tau + m_rest.Z + Object.LocalPosition.X));
    }

    /// <summary>Makes an object taller and shorter at an uneven pace, like a flame.</summary>
    internal sealed class Flickers : Component
    {
        public float share = 0.1f;

        protected override void OnFrame()
        {
            var time = Time.RealNow;
            var high = 1 + share * (MathF.Sin(time * 11 + Object.LocalPosition.X * 40) + MathF.Sin(time * 7.3f) * 0.7f);
            Object.LocalScale = new Vector3(1, high, 1);
        }
    }

    /// <summary>Holds his hands to the fire, rubs them, and looks up now and then.</summary>
    sealed class AtTheStove : Component
    {
        SceneObject? m_figure, m_head, m_left, m_right;
        ScarfAnimation? m_scarf;

        protected override void OnAfterFrame()
        {
            if (Object.Get<ModelRenderer>()?.Mesh is not { } mesh) return;
            if (!ReferenceEquals(m_figure, mesh.Object)) SitDown(mesh.Object);
            var time = Time.RealNow;
            var rub = MathF.Max(0, MathF.Sin(time * 0.7f)) * 9 * MathF.Sin(time * 9);
            if (m_left is not null) m_left.LocalEulerAngles = new Vector3(4, 0, 66 + rub);
            if (m_right is not null) m_right.LocalEulerAngles = new Vector3(-4, 0, 74 - rub);

            // Now and then, he looks up at whoever has come in.
            var look = MathUtils.Clamp01(MathF.Sin(time * 0.31f) * 6 - 4.6f);
            if (m_head is not null) m_head.LocalEulerAngles = new Vector3(0, 6 + 42 * look, 6 + 1.5f * MathF.Sin(time * 1.7f));
            HangScarf(mesh.Object);
        }

        /// <summary>Lets the scarf hang down his back, as there is no wind in here. This also leaves the map behind him in view.</summary>
        void HangScarf(SceneObject figure)
        {
            m_scarf = m_scarf.OrNull() ?? figure.GetBelow<ScarfAnimation>();
            if (m_scarf is not { Enabled: true, pivot: { } nape }) return;
            m_scarf.Enabled = false;
            nape.Rotation = Rotations.AboutZ(76);
        }

        void SitDown(SceneObject figure)
        {
            m_figure = figure;
            if (figure.Get<Animator>() is { } animator) animator.Enabled = false;
            (m_head, m_left, m_right) = (figure.FindBelow("head"), figure.FindBelow("arm_l"), figure.FindBelow("arm_r"));
            Turn("torso", new(0, 0, -10));
            Turn("elbow_l", new(0, 0, 16));
            Turn("elbow_r", new(0, 0, 12));
            Move("boot_l", new(0.55f, -0.12f, 0.78f));
            Move("boot_r", new(0.4f, -0.12f, -0.78f));

            void Turn(string node, Vector3 degrees)
            {
                if (figure.FindBelow(node) is { } o) o.LocalEulerAngles = degrees;
            }

            void Move(string node, Vector3 by)
            {
                if (figure.FindBelow(node) is { } o) o.LocalPosition += by;
            }
        }
    }

    /// <summary>Opens the front door halfway, with warm light behind it, while the house is pointed at.</summary>
    sealed class DoorAjar : Component
    {
        public SceneObject door = null!;

        float m_turn;

        protected override void OnFrame()
        {
            m_turn = MathUtils.Lerp(m_turn, Object.Get<GUIButton>() is { IsFocused: true } ? 46 : 0, 1 - MathF.Exp(-9 * Time.RealDelta));
            door.LocalEulerAngles = new Vector3(0, m_turn, 0);
        }
    }

    /// <summary>Something to click in the cabin. When pointed at, it comes forward, shows its name, and makes a sound.</summary>
    internal sealed class Lifts : Component
    {
        public SceneObject look = null!;
        public GUITransition? tag;
        public Sound? sound;
        public Vector3 by = new(0, 0.08f, -0.45f);
        public float growth = 0.06f;

        Vector3 m_rest, m_size;
        float m_share;

        protected override void OnCreated()
        {
            (m_rest, m_size) = (look.LocalPosition, look.LocalScale);
            if (Object.Get<GUIButton>() is not { } button) return;
            button.Focused += (_, isFocused) =>
            {
                tag?.SetVisible(isFocused, snap: false);
                if (!isFocused) return;
                SoundManager.Instance?.PlaySound(sound, SoundGroup.UI);

                // The button that leads onto the slope is below everything else, so the "down" key has to lead there, too.
                button.navigation.down = GUIPiece.Get<GUIPiece_CommonGoButton>()?.button?.Object;
            };
        }

        protected override void OnFrame()
        {
            var target = Object.Get<GUIButton>() is { IsFocused: true } ? 1f : 0;
            if (m_share == target) return;
            m_share += (target - m_share) * (1 - MathF.Exp(-14 * Time.RealDelta));
            if (MathF.Abs(m_share - target) < 0.002f) m_share = target;
            look.LocalPosition = m_rest + by * m_share;
            look.LocalScale = m_size * (1 + growth * m_share);
        }
    }
}
