namespace Vornhale.Game;

/// <summary>A manager of which a scene has only one. If several are created, the last one counts.</summary>
public abstract class Singleton<T> : Component where T : Singleton<T>
{
    static T? s_instance;

    public static T? Instance => s_instance.OrNull();

    protected override void OnCreated() => s_instance = (T)this;

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(s_instance, this)) s_instance = null;
    }
}
