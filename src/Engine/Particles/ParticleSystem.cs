using System.Numerics;

namespace Vornhale.Engine;

public enum ParticleShape
{
    /// <summary>A square that faces the viewer.</summary>
    Quad,

    /// <summary>A small flat-shaded lump, like everything in this world.</summary>
    Lump,
}

/// <summary>
/// Small things in large numbers: snow, sparks, smoke. Starts anew each time its object is switched on, unless <see cref="playOnEnable"/> is off. Never
/// destroys itself.
/// </summary>
public sealed partial class ParticleSystem : Renderer
{
    /// <summary>Particles a second.</summary>
    public float rate = 10;

    /// <summary>Number of particles that appear at once when the system starts to play.</summary>
    public int burst;
    public int maxParticles = 100;

    /// <summary>Seconds of emission; 0 goes on for ever.</summary>
    public float duration;
    public bool playOnEnable = true;

    /// <summary>Off: live particles move along with the object. When this is switched, they stay where they are at that moment.</summary>
    public bool worldSpace
    {
        get => m_worldSpace;
        set
        {
            if (m_worldSpace == value) return;
            m_worldSpace = value;
            ChangeSpace();
        }
    }

    /// <summary>Keeps going while the game is paused, for menus and lessons.</summary>
    public bool realTime;

    public ParticleShape shape = ParticleShape.Quad;

    /// <summary>Smallest and largest value. Each particle gets a random one in between.</summary>
    public (float Min, float Max) lifetime = (1, 1), size = (0.3f, 0.3f), speed = (1, 1);

    /// <summary>Factors for the size at birth, in mid-life and at the end.</summary>
    public (float Start, float Middle, float End) scale = (1, 1, 1);

    /// <summary>Particles are born in this box and fly along <see cref="direction"/>; both turn with the object.</summary>
    public Vector3 box;
    public Vector3 direction = Vector3.UnitY;

    /// <summary>Degrees by which particles may stray from the direction; with 180, they fly in all directions.</summary>
    public float spread = 20;

    /// <summary>Units per second squared, downwards in the world.</summary>
    public float gravity;

    /// <summary>Share of its speed that a particle loses per second.</summary>
    public float drag;

    /// <summary>Share of the object's own movement that a new particle takes along.</summary>
    public float inheritVelocity;

    /// <summary>Extra length along the flight for each unit of speed.</summary>
    public float stretch;

    /// <summary>Fastest spin, in degrees a second. Each particle gets a random speed up to this, either way.</summary>
    public float spin;

    public Colour startColour = Colour.White, endColour = Colour.White;

    struct Particle
    {
        public Vector3 position, velocity;
        public float age, lifetime, size, angle, spin;
    }

    Particle[] m_particles = [];
    int m_count;
    float m_owed, m_time;
    bool m_isPlaying, m_worldSpace = true;
    Vector3 m_lastPosition, m_ownVelocity;
    Bounds m_bounds;

    static readonly List<ParticleSystem> s_systems = [];

    // Particles have random numbers of their own. If they used Rng, they would change the course that a seed gives.
    static uint s_chance = 1;

    /// <summary>Whether the system is running, or still has live particles.</summary>
    public bool IsPlaying => m_isPlaying || m_count > 0;

    /// <summary>Whether new particles appear by themselves; live ones stay either way.</summary>
    public bool Emission { get; set; } = true;

    public int Count => m_count;

    /// <summary>Starts this system and all systems on child objects. <see cref="Stop"/> and <see cref="Clear"/> also include them.</summary>
    public void Play()
    {
        Start();
        ForChildren(Object, s => s.Start());
    }

    /// <summary>Ends the emission; live particles live on.</summary>
    public void Stop()
    {
        m_isPlaying = false;
        ForChildren(Object, s => s.m_isPlaying = false);
    }

    public void Clear()
    {
        m_count = 0;
        ForChildren(Object, s => s.m_count = 0);
    }

    /// <summary>Adds particles at once, even while the system is stopped.</summary>
    public void Emit(int count)
    {
        if (count > 0) LendParticles();
        for (; count > 0 && m_count < maxParticles; count--) Add();
    }

    static void ForChildren(SceneObject o, Action<ParticleSystem> action)
    {
        for (var i = 0; i < o.ChildCount; i++)
        {
            var child = o[i];
            for (var k = 0; k < child.Components.Count; k++)
                if (child.Components[k] is ParticleSystem system) action(system);
            ForChildren(child, action);
        }
    }

    void Start()
    {
        if (m_isPlaying || !IsActiveAndEnabled) return;
        m_isPlaying = true;
        m_time = m_owed = 0;
        m_lastPosition = Object.Position;
        m_ownVelocity = Vector3.Zero;
        if (Emission) Emit(burst);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        s_systems.Add(this);
        m_count = 0;
        m_isPlaying = false;
        if (playOnEnable) Start();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        s_systems.Remove(this);
        m_isPlaying = false;
        ReturnAll();
    }

    /// <summary>Call this after the whole world has been moved by this much. Systems that have moved with it take their live particles along.</summary>
    public static void MoveWorld(Vector3 offset)
    {
        const float near = 100;
        foreach (var system in s_systems)
        {
            var way = system.Object.Position - system.m_lastPosition;
            if (!system.worldSpace || Vector3.DistanceSquared(way, offset) > near * near) continue;
            system.m_lastPosition += offset;
            for (var i = 0; i < system.m_count; i++) system.m_particles[i].position += offset;
            system.Measure();
        }
    }

    internal static void StepAll()
    {
        for (var i = 0; i < s_systems.Count; i++)
        {
            try { s_systems[i].Step(); }
            catch (Exception e) { Log.Exception(e); }
        }
    }

    void Step()
    {
        var delta = realTime ? Time.RealDelta : Time.Delta;
        if (delta <= 0) return;
        var position = Object.Position;
        m_ownVelocity = (position - m_lastPosition) / delta;
        m_lastPosition = position;

        Move(delta);
        if (m_isPlaying)
        {
            m_time += delta;
            if (Emission)
            {
                m_owed += rate * delta;
                var due = (int)m_owed;
                m_owed -= due;
                if (due > 0) Emit(due);
            }
            if (duration > 0 && m_time >= duration) m_isPlaying = false;
        }
        Measure();
    }

    void Move(float delta)
    {
        var down = worldSpace || gravity == 0 ? -Vector3.UnitY : Object.InverseTransformDirection(-Vector3.UnitY);
        var fall = down * (gravity * delta);
        var keep = MathF.Max(0, 1 - drag * delta);
        for (var i = 0; i < m_count; i++)
        {
            ref var p = ref m_particles[i];
            p.age += delta;
            if (p.age >= p.lifetime)
            {
                p = m_particles[--m_count];
                i--;
                continue;
            }
            p.velocity = (p.velocity + fall) * keep;
            p.position += p.velocity * delta;
            p.angle += p.spin * delta;
        }
    }

    void Add()
    {
        ref var p = ref m_particles[m_count++];
        var offset = new Vector3(Chance() - 0.5f, Chance() - 0.5f, Chance() - 0.5f) * box;
        var velocity = Scatter(direction) * Between(speed);
        if (worldSpace)
        {
            // Particles born in the same frame are spread over the distance that the object has moved in that frame.
            var back = m_ownVelocity * (Chance() * Time.Delta);
            offset = Object.TransformPoint(offset) - back;
            velocity = Object.TransformDirection(velocity) + m_ownVelocity * inheritVelocity;
        }
        p = new Particle
        {
            position = offset,
            velocity = velocity,
            lifetime = Between(lifetime),
            size = Between(size),
            angle = Chance() * MathF.Tau,
            spin = (Chance() * 2 - 1) * spin * MathF.PI / 180,
        };
    }

    Vector3 Scatter(Vector3 along)
    {
        if (along == Vector3.Zero) return Vector3.Zero;
        along = Vector3.Normalize(along);
        if (spread <= 0) return along;
        var (u, v) = Across(along);
        var cos = 1 - Chance() * (1 - MathF.Cos(spread * MathF.PI / 180));
        var sin = MathF.Sqrt(MathF.Max(0, 1 - cos * cos));
        var (s, c) = MathF.SinCos(Chance() * MathF.Tau);
        return along * cos + (u * c + v * s) * sin;
    }

    static (Vector3 U, Vector3 V) Across(Vector3 along)
    {
        var u = Vector3.Normalize(Vector3.Cross(along, MathF.Abs(along.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX));
        return (u, Vector3.Cross(along, u));
    }

    static float Chance()
    {
        s_chance = s_chance * 1664525 + 1013904223;
        return (s_chance >> 8) / 16777216f;
    }

    static float Between((float Min, float Max) range) => range.Min + (range.Max - range.Min) * Chance();

    void ChangeSpace()
    {
        for (var i = 0; i < m_count; i++)
        {
            ref var p = ref m_particles[i];
            p.position = worldSpace ? Object.TransformPoint(p.position) : Object.InverseTransformPoint(p.position);
            p.velocity = worldSpace ? Object.TransformDirection(p.velocity) : Object.InverseTransformDirection(p.velocity);
        }

        // The whole world may have been shifted since the last step, which does not count as a movement of the object.
        m_lastPosition = Object.Position;
    }
}
