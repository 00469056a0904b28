namespace Vornhale.Game;

/// <summary>Changes the game while it is enabled.</summary>
public abstract class Modifier : Component
{
    protected abstract override void OnEnabled();

    protected abstract override void OnDisabled();
}

/// <summary>Keeps a list of all enabled modifiers of one kind.</summary>
public abstract class Modifier_List<T> : Modifier where T : Modifier_List<T>
{
    static readonly List<T> s_instances = [];

    public static List<T> Instances => s_instances;

    protected override void OnEnabled() => s_instances.Add((T)this);

    protected override void OnDisabled() => s_instances.Remove((T)this);
}
