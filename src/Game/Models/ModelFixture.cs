/*
 * Shows or hides a set of objects on named model events, and returns to the configured starting
 * state whenever the component is disabled.
 */
namespace Vornhale.Game;

/// <summary>Objects of a figure that events show and hide.</summary>
public sealed class ModelFixture : Component
{
    public SceneObject?[] objects = [];
    public bool startEnabled;
    public string enableEventName = "coal_enable";
    public string disableEventName = "coal_disable";

    bool m_shouldEnable;

    protected override void OnCreated() => m_shouldEnable = startEnabled;

    protected override void OnEnabled() => Show(m_shouldEnable);

    /// <summary>
    /// Changes only the remembered state, not the objects. The next OnEnabled applies it, so what
    /// earlier events showed or hid does not carry over.
    /// </summary>
    protected override void OnDisabled() => m_shouldEnable = startEnabled;

    public void OnModelEvent(ModelMesh.ModelEvent modelEvent)
    {
        if (modelEvent.name == enableEventName) Show(true);
        else if (modelEvent.name == disableEventName) Show(false);
    }

    void Show(bool visible)
    {
        m_shouldEnable = visible;
        foreach (var o in objects) o.OrNull()?.SetActive(visible);
    }
}
