/*
 * Groups the templates of managers into common ones and one set per platform, and keeps a static
 * reference to a single PlatformManager.
 */
namespace Vornhale.Game;

/// <summary>Creates the managers that outlive a scene.</summary>
public sealed class PlatformManager : Component
{
    public sealed class PlatformDescriptor
    {
        public SceneObject?[] managers = [];
    }

    static PlatformManager? s_instance;

    public SceneObject?[] commonManagers = [];
    public PlatformDescriptor editor = new();
    public PlatformDescriptor iOS = new();
    public PlatformDescriptor OrvikAndroid = new();

    public static PlatformManager? Instance
    {
        // Reads go through OrNull, so callers must be ready for null; the setter stores what it is
        // given.
        get => s_instance.OrNull();
        set => s_instance = value;
    }

    public void InitialiseManagers(SceneObject?[] templates) { }

    public void SetupPlatform(PlatformDescriptor descriptor, string platformName) { }
}
