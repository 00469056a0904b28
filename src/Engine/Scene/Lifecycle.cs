namespace Vornhale.Engine;

/// <summary>Brings components to life, lets them rest and ends them.</summary>
static class Lifecycle
{
    public static void Activate(SceneObject o) => throw new NotImplementedException();

    public static void Deactivate(SceneObject o) => throw new NotImplementedException();

    public static void Begin(Component component) => throw new NotImplementedException();

    public static void EnabledChanged(Component component) => throw new NotImplementedException();

    public static void DestroyLater(SceneObject o, float delay) => throw new NotImplementedException();

    public static void DestroyLater(Component component) => throw new NotImplementedException();

    public static void Destroy(SceneObject o) => throw new NotImplementedException();
}
