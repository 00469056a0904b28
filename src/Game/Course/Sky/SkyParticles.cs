namespace Vornhale.Game;

/// <summary>Falling snow and the like. It stays around the camera, and is not disturbed when the origin shifts.</summary>
public sealed class SkyParticles : Singleton<SkyParticles>
{
    List<ParticleSystem> m_systems = [];
    float m_wind = 1;

    /// <summary>How fast the particles fly: 1 is the usual speed. Less is for a calm view, such as from inside the cabin.</summary>
    public float Wind
    {
        get => m_wind;
        set
        {
            foreach (var system in m_systems) system.speed = (system.speed.Min * value / m_wind, system.speed.Max * value / m_wind);
            m_wind = value;
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        m_systems = Object.GetAllBelow<ParticleSystem>(includeInactive: true);
    }

    protected override void OnEnabled()
    {
        Location.PreOriginChanged += OnPreOriginChanged;
        Location.PostOriginChanged += OnPostOriginChanged;
    }

    protected override void OnDisabled()
    {
        Location.PreOriginChanged -= OnPreOriginChanged;
        Location.PostOriginChanged -= OnPostOriginChanged;
    }

    protected override void OnAfterFrame()
    {
        if (MainCamera.Instance is not { } camera) return;
        var eye = camera.Object.Position;
        Object.Position = Object.Position with { X = eye.X, Y = eye.Y };
    }

    void OnPreOriginChanged() => SetWorldSpace(false);

    // The camera has moved with the world. This object follows it at once, and takes the live particles along, as they are in its local space until the end of
    // this method.
    void OnPostOriginChanged()
    {
        OnAfterFrame();
        SetWorldSpace(true);
    }

    void SetWorldSpace(bool worldSpace)
    {
        foreach (var system in m_systems) system.worldSpace = worldSpace;
    }
}
