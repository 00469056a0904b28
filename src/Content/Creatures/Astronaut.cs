using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>A lost astronaut. He drifts by until a rider brushes against him, then holds on.</summary>
static class Astronaut
{
    const string Name = "astronaut";
    const float Size = 0.6f;

    static readonly Colour s_suit = Colour.Hex("#F6F4FF"), s_pack = Colour.Hex("#8E96B8"), s_visor = Colour.Hex("#FFB23C");

    [Asset("Creatures/astronaut")]
    static SceneObject Alone() => Make.Template(Name, Layers.Actor_NPC)
        .Child("figure", Vector3.Zero, node => node.With<ModelRenderer>(figure => (figure.model, figure.scale) =
            (Worn.ModelOf("Figures/astronaut"), 1.3f * Size * DrawnSize.Figure)))
        .With<AttachmentTrigger>(touch => (touch.prefab, touch.radius) = (AssetStore.Load<Attachment>("Attachments/astronaut"), 2)).With<Drift>()
            .With<ThreatDestroyable>(taken => taken.allowLavaBurn = true)

        // Nobody runs into him, but whoever sleeps below him stirs.
        .Circle(1.5f, isTrigger: true, at: new(0, -2.2f)).With<Body>(body => (body.gravityScale, body.fixedRotation) = (0, true));

    [Asset("Attachments/astronaut")]
    static SceneObject Aboard() => Passengers.Aboard(Name, "Figures/astronaut", Name, Size);

    [Asset("Stunts/attach_astronaut")]
    static Stunt_Attach.AttachmentDescriptor Hopped() => Passengers.Hop(Name);

    [Asset("Texts/astronaut")]
    static TextTable Words() => new("""
        STUNT_ATTACH_ASTRONAUT | Space taxi! | Weltraumtaxi! | Taxi spatial ! | Taxi spaziale! | ¡Taxi espacial! | 太空出租车！
        """);

    /// <summary>Drifts slowly along the slope, as high as a jump.</summary>
    sealed class Drift : AI
    {
        const float Height = 5.5f, Sway = 1.2f, Speed = 7;

        float m_time;

        protected override void OnEnabled() => m_time = Rng.Range(0f, 6f);

        protected override void OnFixedStep()
        {
            m_time += Time.FixedDelta;
            var position = Object.Position + new Vector3(Speed * Time.FixedDelta, 0, 0);
            if (PhysicsManager.Instance is { } physics && physics.GetGroundHeight(position.X, out var ground))
                position.Y = MathUtils.Lerp(position.Y, ground + Height + Sway * MathF.Sin(m_time), 0.06f);
            Object.Position = position;
        }
    }

    /// <summary>He lies on his belly, ready to hold on to somebody's back.</summary>
    [Asset("Figures/astronaut")]
    static SceneObject Figure()
    {
        var figure = Make.Template(Name);
        var all = figure.Node("all", new(0, 0.6f, 0)).Mesh(m =>
        {
            m.Boulder(Vector3.Zero, new(0.72f, 0.44f, 0.54f), s_suit, 1, 7, 10, 0);
            m.Box(new(-0.05f, 0.5f, 0), new(0.95f, 0.4f, 0.8f), s_pack);
            m.Box(new(0.28f, -0.42f, 0), new(0.3f, 0.12f, 0.4f), Coat);
        });
        var head = all.Node("head", new(0.68f, 0.05f, 0)).Mesh(m =>
        {
            m.Boulder(new(0.32f, 0.05f, 0), new(0.56f, 0.56f, 0.58f), s_suit, 2, 7, 10, 0);
            m.Limb(new(0.4f, 0.55f, 0.3f), new(0.5f, 0.95f, 0.36f), 0.03f, 0.03f, s_pack, 4);
            m.Boulder(new(0.5f, 0.98f, 0.36f), new(0.08f), Coat, 1, 5, 6, 0);
        });
        head.Node("visor", Vector3.Zero).Mesh(m => m.Boulder(new(0.44f, -0.14f, 0), new(0.48f, 0.46f, 0.5f), s_visor, 3, 7, 10, 0), Make.Shining);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var end = side < 0 ? "l" : "r";
            all.Node("arm_" + end, new(0.42f, -0.05f, side * 0.5f)).Mesh(m =>
            {
                m.Limb(Vector3.Zero, new(0.42f, -0.42f, side * 0.22f), 0.21f, 0.18f, s_suit, 7);
                m.Limb(new(0.42f, -0.42f, side * 0.22f), new(0.78f, -0.42f, side * 0.14f), 0.2f, 0.17f, s_suit, 7);
                m.Boulder(new(0.86f, -0.42f, side * 0.12f), new(0.2f), Coat, 1, 5, 7, 0);
            });
            all.Node("leg_" + end, new(-0.5f, -0.05f, side * 0.26f)).Mesh(m =>
            {
                m.Limb(Vector3.Zero, new(-0.62f, -0.14f, side * 0.08f), 0.26f, 0.22f, s_suit, 7);
                m.Boulder(new(-0.76f, -0.2f, side * 0.08f), new(0.2f, 0.3f, 0.24f), s_pack, 1, 5, 7, 0);
            });
        }

        // Head over heels, but in no hurry, and he waves to whoever may see it.
        var drift = new Clip("drift", 7, loops: true).Ease(EaseKind.Linear).Turn("all", (0, new(0, 30, 0)), (7, new(0, 30, 360))).Ease(EaseKind.SineInOut)
            .Turn("arm_l", (0, new(0, 0, 60)), (0.5f, new(0, 0, 110)), (1, new(0, 0, 60)), (1.5f, new(0, 0, 110)), (2, new(0, 0, 60)), (7, new(0, 0, 60)))
                .Turn("arm_r", (0, -20), (3.5f, 20), (7, -20)).Turn("leg_l", (0, 16), (3.5f, -16), (7, 16)).Turn("leg_r", (0, -16), (3.5f, 16), (7, -16));
        var aboard = new Clip("aboard", 1.6f, loops: true).Turn("head", (0, 4), (0.8f, 14), (1.6f, 4)).Turn("leg_l", (0, -30), (0.8f, 16), (1.6f, -30))
            .Turn("leg_r", (0, 16), (0.8f, -30), (1.6f, 16));
        return figure.AddPassengerParts(Name, drift, aboard);
    }

    /// <summary>His voice, over the radio.</summary>
    static Sound Beep(string name, float first, float second) => Track.Cook(name, 0.6f, -20, t =>
        t.Note(0, 0.1f, first, 0.25f, Wave.Square, 0.004f, 0).Noise(0.1f, 0.34f, 1700, 1500, 0.3f, 0.5f, 0.01f, 0.5f, 0.6f)
            .Note(0.45f, 0.12f, second, 0.25f, Wave.Square, 0.004f, 0));

    [Asset("Sounds/astronaut_joy")]
    static Sound Joy() => Beep("astronaut_joy", Scale.Pitch(18), Scale.Pitch(22));

    [Asset("Sounds/astronaut_woe")]
    static Sound Woe() => Beep("astronaut_woe", Scale.Pitch(18), Scale.Pitch(14));
}
