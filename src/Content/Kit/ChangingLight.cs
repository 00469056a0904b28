using System.Numerics;

namespace Vornhale.Content;

/// <summary>Changes the light of a place gradually from stretch to stretch. The first light is that of the place itself, and all runs begin in it.</summary>
sealed class ChangingLight : Component
{
    /// <summary>Seconds after which two thirds of a change are done.</summary>
    const float Inertia = 3.5f;

    /// <summary>A light for each stretch.</summary>
    public Lighting[] hours = [];
    public string[][] stretches = [];

    readonly List<Renderer> m_mists = [];
    Whereabouts m_rider;

    /// <summary>Tints the mists, which have colours of their own.</summary>
    Colour m_air;

    protected override void OnCreated()
    {
        foreach (var far in Object.Children)
            foreach (var part in far.Children)
                if (part.Name == Backdrop.MistName && part.Get<MeshRenderer>() is { } mist) m_mists.Add(mist);
    }

    protected override void OnEnabled()
    {
        m_rider = default;
        Approach(hours[0], 1);
    }

    protected override void OnAfterFrame()
    {
        m_rider.Follow(stretches);
        Approach(hours[m_rider.Stretch], 1 - MathF.Exp(-Time.Delta / Inertia));
    }

    void Approach(Lighting hour, float share)
    {
        if (SkyDome.Instance is not { light: { } light } sky) return;
        light.Mix(light, hour, share);
        light.sunDiscColour = Colour.Lerp(light.sunDiscColour, hour.sunDiscColour, share);
        light.sunDiscDirection = Vector3.Lerp(light.sunDiscDirection, hour.sunDiscDirection, share);
        sky.fogColour = Colour.Lerp(sky.fogColour, hour.fogColour, share);
        Colour from = hours[0].fogColour, to = hour.fogColour;
        m_air = Colour.Lerp(m_air, new(to.R / from.R, to.G / from.G, to.B / from.B), share);
        foreach (var mist in m_mists) mist.tint = m_air;
    }
}
