namespace Vornhale.Game;

/// <summary>
/// Creates the managers in its lists. The game has no such object, as its first scene lists all managers itself. Only <see cref="CreateMissing"/> is used.
/// </summary>
public sealed class PlatformManager : Component
{
    public sealed class PlatformDescriptor
    {
        public SceneObject?[] managers = [];
    }

    static PlatformManager? s_instance;

    public SceneObject?[] commonManagers = [];
    /// <summary>Has no effect, and neither does <see cref="iOS"/>: of these three, only <see cref="OrvikAndroid"/> is used.</summary>
    public PlatformDescriptor editor = new();
    public PlatformDescriptor iOS = new();
    public PlatformDescriptor OrvikAndroid = new();

    public static PlatformManager? Instance
    {
        get => s_instance.OrNull();
        set => s_instance = value;
    }

    protected override void OnCreated()
    {
        Instance = this;
        InitialiseManagers(commonManagers);
        InitialiseManagers(OrvikAndroid.managers);
    }

    public void InitialiseManagers(SceneObject?[] templates) => CreateMissing(templates, Object);

    /// <summary>Creates those managers that do not exist yet. They are recognised by their name.</summary>
    internal static void CreateMissing(SceneObject?[] templates, SceneObject? parent)
    {
        foreach (var template in templates)
            if (template is not null && SceneObject.FindActive(template.Name) is null) template.Copy(parent);
    }

    public void SetupPlatform(PlatformDescriptor descriptor, string platformName) => InitialiseManagers(descriptor.managers);
}
