namespace Vornhale.Game;

/// <summary>Falling snow and the like: stays around the camera and rides through a shift of the origin.</summary>
public sealed class SkyParticles : Singleton<SkyParticles>
{
    List<ParticleSystem> m_systems = [];
    float m_wind = 1;

    /// <summary>How fast it all flies: 1 as ever, less where somebody sits still and looks out.</summary>
    public float Wind
    {
        get => m_wind;
        set
        {
            foreach (var system in m_systems) (system.minSpeed, system.maxSpeed) = (system.minSpeed * value / m_wind, system.maxSpeed * value / m_wind);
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

    // The camera moved with the world, so the live particles have too once they follow it here.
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
