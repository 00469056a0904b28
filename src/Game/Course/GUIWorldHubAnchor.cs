/*
 * Publishes the most recently enabled anchor through a static property until that anchor is
 * disabled.
 */
namespace Vornhale.Game;

/// <summary>Where the cabin stands in a location.</summary>
public sealed class GUIWorldHubAnchor : Component
{
    static GUIWorldHubAnchor? s_instance;

    public static GUIWorldHubAnchor? Instance => s_instance.OrNull();

    protected override void OnEnabled() => s_instance = this;

    protected override void OnDisabled()
    {
        // If another anchor was enabled since, the field is its own and must stay.
        if (ReferenceEquals(s_instance, this)) s_instance = null;
    }
}
