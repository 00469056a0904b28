namespace Vornhale.Content;

/// <summary>Lets the photo camera begin above the water. On mountains, it begins below the rider, but on level ice that would show nothing but sky.</summary>
sealed class SeaView : Component
{
    FloatRange m_pitch = new(1, 8);
    float m_start = 3;

    protected override void OnEnabled() => Exchange();

    protected override void OnDisabled() => Exchange();

    /// <summary>Swaps the viewfinder's settings with those kept here, so that the usual ones are kept until the next swap.</summary>
    void Exchange()
    {
        if (GUIScreen.Get<GUIScreen_GamePhoto>() is not { touchInteraction: { } hands } finder) return;
        var height = hands.dragSettings[0].dragY;
        (finder.automaticOrbitPitchRange, m_pitch) = (m_pitch, finder.automaticOrbitPitchRange);
        (height.defaultValue, m_start) = (m_start, height.defaultValue);
    }
}
