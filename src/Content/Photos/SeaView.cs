namespace Vornhale.Content;

/// <summary>Up a mountain one photographs from below. On level ice that shows nothing but sky, so there the eye is above the water.</summary>
sealed class SeaView : Component
{
    FloatRange m_pitch = new(1, 8);
    float m_start = 3;

    protected override void OnEnabled() => Exchange();

    protected override void OnDisabled() => Exchange();

    /// <summary>What is usual elsewhere is kept here meanwhile.</summary>
    void Exchange()
    {
        if (GUIScreen.Get<GUIScreen_GamePhoto>() is not { touchInteraction: { } hands } finder) return;
        var height = hands.dragSettings[0].dragY;
        (finder.automaticOrbitPitchRange, m_pitch) = (m_pitch, finder.automaticOrbitPitchRange);
        (height.defaultValue, m_start) = (m_start, height.defaultValue);
    }
}
