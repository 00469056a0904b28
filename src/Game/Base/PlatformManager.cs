namespace Vornhale.Game;

/// <summary>Creates the managers that every scene shares.</summary>
public sealed class PlatformManager : Component
{
    public sealed class PlatformDescriptor
    {
        public SceneObject?[] managers = [];
    }

    static PlatformManager? s_instance;

    public SceneObject?[] commonManagers = [];
    /// <summary>Of no effect: only the last set of managers is made.</summary>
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

    /// <summary>A manager that is already there, by its name, is not made again.</summary>
    internal static void CreateMissing(SceneObject?[] templates, SceneObject? parent)
    {
        foreach (var template in templates)
            if (template is not null && SceneObject.FindActive(template.Name) is null) template.Copy(parent);
    }

    public void SetupPlatform(PlatformDescriptor descriptor, string platformName) => InitialiseManagers(descriptor.managers);
}
