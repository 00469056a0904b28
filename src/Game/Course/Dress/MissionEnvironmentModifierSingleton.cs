namespace Vornhale.Game;

/// <summary>Base of modifiers that dress a whole place. There is only one of each at a time.</summary>
public abstract class MissionEnvironmentModifierSingleton<T> : MissionEnvironmentModifier where T : MissionEnvironmentModifierSingleton<T>
{
    static T? s_instance;

    public static T? Instance => s_instance.OrNull();

    protected override void OnCreated()
    {
        base.OnCreated();
        s_instance = (T)this;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (ReferenceEquals(s_instance, this)) s_instance = null;
    }
}
