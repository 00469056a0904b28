using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// The bench on which players sit before and after a match, seen from the front. It has four seats, and hangs lower on the heavier side. Its origin is the
/// point where it hangs on the rope.
/// </summary>
sealed class Chairlift : Component
{
    public const int Seats = 4;
    public const float Step = 2.6f;

    /// <summary>Height of the seats, relative to the rope.</summary>
    public const float SeatHeight = -4.25f;

    /// <summary>
    /// Degrees by which one person tilts the bench, for each step from the middle. Then how it swings: how strongly it is pulled back, how soon it comes to
    /// rest, and how hard a shove is.
    /// </summary>
    const float Lean = 1.15f, Pull = 26, Rest = 1.6f, Shove = 26;

    static readonly Colour s_iron = Colour.Hex("#4E3B58"), s_plank = Colour.Hex("#B8694C"), s_plankLight = Colour.Hex("#D0805A"),
        s_snow = Colour.Hex("#E8EAFF");

    public SceneObject[] places = [], snow = [];

    /// <summary>
    /// Extra degrees by which the bench hangs askew. <see cref="welcome"/> is called with the seat and the figure whenever somebody sits down.
    /// </summary>
    public float tilt;
    public Action<int, SceneObject>? welcome;

    readonly Task<SceneObject>?[] m_drawing = new Task<SceneObject>?[Seats];
    readonly SceneObject?[] m_sitting = new SceneObject?[Seats];
    readonly string?[] m_who = new string?[Seats];
    readonly float[] m_talksUntil = new float[Seats];
    float m_angle, m_speed;

    /// <summary>Raised when somebody drops onto their seat, or is shoved.</summary>
    public event Action? Creaked;

    public static SceneObject Build(SceneObject parent, Vector3 at)
    {
        var o = parent.Node("bench", at);
        var bench = o.Add<Chairlift>();
        o.Node("frame", Vector3.Zero).Mesh(DrawFrame, new Material("lift") { Emission = 0.16f, IsTwoSided = true });
        for (var i = 0; i < Seats; i++)
        {
            var place = o.Node("seat " + i, new((i - 1.5f) * Step, SeatHeight, 0));

            // Whoever sits there looks at the viewer.
            place.LocalEulerAngles = new(0, 90, 0);
            place.LocalScale = new(1.16f);
            bench.places = [.. bench.places, place];
            bench.snow = [.. bench.snow, o.Node("snow " + i, new((i - 1.5f) * Step, SeatHeight, 0)).Mesh(m =>
            {
                m.Boulder(new(0, 0.2f, -0.25f), new(0.98f, 0.32f, 0.6f), s_snow, i + 3, 6, 10, 0.12f);
                m.Boulder(new(0.04f, 2.12f, 0.62f), new(0.94f, 0.2f, 0.22f), s_snow, i + 8, 5, 9, 0.14f);
            }, new Material("lift snow") { Emission = 0.2f })];
        }
        return o;
    }

    static void DrawFrame(FacetMesh m)
    {
        const float half = Step * 2 + 0.1f, top = -0.75f, foot = SeatHeight - 0.2f;
        m.Limb(new(0, 0.4f, 0), new(0, top, 0), 0.1f, 0.1f, s_iron, 7);
        m.Boulder(Vector3.Zero, new(0.24f, 0.3f, 0.24f), Palette.Amber, 1, 5, 8, 0);
        Vector3[] rail = [new(-half, foot, 0.3f), new(-half, -2.3f, 0.3f), new(-half + 1.15f, top, 0), new(half - 1.15f, top, 0), new(half, -2.3f, 0.3f),
            new(half, foot, 0.3f)];
        for (var i = 1; i < rail.Length; i++) m.Limb(rail[i - 1], rail[i], 0.11f, 0.11f, s_iron, 7);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            m.Limb(new(side * half, foot + 1.2f, 0.3f), new(side * half, foot + 1.2f, -1), 0.09f, 0.09f, s_iron, 6);
            m.Limb(new(side * half, foot + 1.2f, -1), new(side * half, foot, -1), 0.09f, 0.09f, s_iron, 6);
            m.Boulder(new(side * half, foot, 0), new(0.2f, 0.2f, 0.2f), s_iron, 2, 5, 7, 0);
        }
        m.Limb(new(-half, foot, 0.2f), new(half, foot, 0.2f), 0.09f, 0.09f, s_iron, 6);
        for (var i = 0; i < Seats; i++)
        {
            var x = (i - 1.5f) * Step;
            for (var plank = 0; plank < 3; plank++)
            {
                m.Box(new(x, SeatHeight + 0.55f + plank * 0.62f, 0.62f), new(Step - 0.2f, 0.5f, 0.12f), plank % 2 == 0 ? s_plank : s_plankLight);
                m.Box(new(x, SeatHeight - 0.12f, 0.36f - plank * 0.44f), new(Step - 0.2f, 0.12f, 0.38f), plank % 2 == 0 ? s_plankLight : s_plank);
            }
        }
    }

    /// <param name="seat">Number of the seat, from the left; the first one is 0.</param>
    /// <param name="avatar">The player's face; null if nobody sits there.</param>
    public void Sit(int seat, string? avatar)
    {
        if (m_who[seat] == avatar) return;
        Clear(seat);
        if (avatar is null) return;
        m_who[seat] = avatar;
        m_drawing[seat] = Task.Run(OnBench.Behind(avatar));
    }

    void Clear(int seat)
    {
        m_sitting[seat]?.Destroy();
        (m_sitting[seat], m_drawing[seat], m_who[seat]) = (null, null, null);
        Tween.StopAll(snow[seat]);
        snow[seat].LocalScale = Vector3.One;
    }

    public void Say(int seat, float seconds = 2)
    {
        if (m_sitting[seat] is null) return;
        m_talksUntil[seat] = Time.RealNow + seconds;
    }

    /// <summary>Rocks the bench, so that this seat's side goes down first.</summary>
    public void Poke(int seat)
    {
        m_speed -= MathF.Sign(seat - 1.5f) * Shove;
        if (m_sitting[seat] is { } figure) Tween.LocalPosition(figure, new Vector3(0, 0.35f, 0), 0.35f).Ease(EaseKind.Punch);
        Creaked?.Invoke();
    }

    protected override void OnFrame()
    {
        var weight = 0f;
        for (var i = 0; i < Seats; i++)
        {
            if (m_drawing[i] is { IsCompleted: true } drawn) Drop(i, drawn);
            if (m_sitting[i] is not { } figure) continue;
            weight += i - 1.5f;
            figure.Get<ModelMesh>()?.SetBool("talks", m_talksUntil[i] > Time.RealNow);
        }

        // The heavier side hangs lower.
        var seconds = MathF.Min(Time.RealDelta, 0.05f);
        m_speed += (tilt - weight * Lean - m_angle) * Pull * seconds;
        m_speed *= MathF.Exp(-Rest * seconds);
        m_angle += m_speed * seconds;
        Object.LocalEulerAngles = new(0, 0, m_angle);
    }

    void Drop(int seat, Task<SceneObject> drawn)
    {
        m_drawing[seat] = null;
        if (!drawn.IsCompletedSuccessfully)
        {
            Log.Exception(drawn.Exception!);
            return;
        }
        var figure = m_sitting[seat] = drawn.Result.Copy(places[seat]);
        figure.LocalPosition = new(0, 2.4f, 0);
        figure.LocalRotation = Quaternion.Identity;
        welcome?.Invoke(seat, figure);
        Tween.LocalPosition(figure, Vector3.Zero, 0.45f).Ease(EaseKind.BounceOut);
        Tween.Scale(snow[seat], new Vector3(1.2f, 0.01f, 1.2f), 0.25f).Delay(0.12f).Ease(EaseKind.QuadIn);
        m_speed -= MathF.Sign(seat - 1.5f) * Shove;
        Creaked?.Invoke();
    }

    protected override void OnDisabled()
    {
        // Cleared, so that opening the page again seats those who are there then.
        for (var i = 0; i < Seats; i++) Clear(i);
        m_angle = m_speed = 0;
    }
}
