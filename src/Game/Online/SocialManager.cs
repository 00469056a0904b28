namespace Vornhale.Game;

/// <summary>A social service with lists of scores and achievements of its own. None is on board.</summary>
public abstract class SocialManager : Component
{
    public static SocialManager? Instance { get; private set; }

    protected override void OnCreated() => Instance = this;
}
