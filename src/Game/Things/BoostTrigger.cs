/*
 * Sets players and other actors alight when they touch a surface or bypass a mount. BoostTrigger
 * and BurnTrigger note in CollisionEnter when a contact begins and act in OnFixedStep once it has
 * lasted long enough: the first ignites the player repeatedly, the second burns an actor once and
 * forgets it. BurnOnBypass keeps no time and reacts directly to Player.BypassedMount. All three
 * listen to static events, which would keep calling a discarded component, so each subscription is
 * paired with a removal.
 */
namespace Vornhale.Game;

/// <summary>A surface that ignites the player, again and again for as long as he stays on it. His flames make him faster.</summary>
public sealed class BoostTrigger : CollisionHandler
{
    public FlamePowerup.Level ignitionLevel = FlamePowerup.Level.Yellow;
    public float contactTimeBeforeBoost = 0.05f;
    public float timeBetweenBoosts = 0.5f;

    public static event Action? Boosted;

    bool m_isPlayerColliding;
    float m_collisionStartTime, m_lastBoostTime;

    protected override void OnCreated()
    {
        base.OnCreated();
        PlayerManager.PlayerRemoved += OnPlayerRemoved;
    }

    protected override void OnDestroyed() => PlayerManager.PlayerRemoved -= OnPlayerRemoved;

    protected override void OnEnabled() => Reset();

    protected override void OnDisabled() => Reset();

    /// <summary>
    /// Runs on enabling and on disabling, so that no contact or waiting time carries over from an
    /// earlier use.
    /// </summary>
    void Reset()
    {
        m_isPlayerColliding = false;
        m_collisionStartTime = m_lastBoostTime = 0;
    }

    public override void CollisionEnter(Actor actor, Actor.ContactInfo contactInfo)
    {
        base.CollisionEnter(actor, contactInfo);
        if (actor.Object.Get<Player>() is null) return;
        m_isPlayerColliding = true;
        // A new contact restarts this wait but leaves m_lastBoostTime alone, so hopping off and on
        // does not shorten the pause between boosts.
        m_collisionStartTime = Time.Now;
    }

    public override void CollisionExit(Actor actor, Actor.ContactInfo contactInfo)
    {
        base.CollisionExit(actor, contactInfo);
        if (actor.Object.Get<Player>() is not null) m_isPlayerColliding = false;
    }

    // Forgets the contact of the old body. The new one only counts once it touches the surface itself.
    void OnPlayerRemoved(Player player) => m_isPlayerColliding = false;

    protected override void OnFixedStep()
    {
        if (!m_isPlayerColliding || Player.Instance is not { } player) return;
        // Both waits must be over. With the default times and a first contact at 10.00, the player
        // is ignited at the first step from 10.05 on; if that is 10.05 exactly, the next follows
        // from 10.55.
        if (Time.Now < m_collisionStartTime + contactTimeBeforeBoost || Time.Now < m_lastBoostTime + timeBetweenBoosts) return;
        player.Ignite(ignitionLevel);
        m_lastBoostTime = Time.Now;
        Boosted?.Invoke();
    }
}

/// <summary>A surface that sets fire to every body that stays on it, once per contact.</summary>
public sealed class BurnTrigger : CollisionHandler
{
    struct CollidingActor
    {
        public float collisionStartTime;
        public Actor actor;
    }

    public float contactTimeBeforeBurn = 0.05f;

    readonly List<CollidingActor> m_collidingActors = [];

    protected override void OnCreated()
    {
        base.OnCreated();
        // An actor that is disabled while touching is dropped from the list, so it is not burned
        // afterwards.
        Actor.ActorDisabled += Forget;
    }

    protected override void OnDestroyed() => Actor.ActorDisabled -= Forget;

    protected override void OnDisabled() => m_collidingActors.Clear();

    public override void CollisionEnter(Actor actor, Actor.ContactInfo contactInfo)
    {
        base.CollisionEnter(actor, contactInfo);
        // One entry per actor: a repeated enter keeps the first start time and so does not delay
        // the burn.
        foreach (var entry in m_collidingActors)
            if (ReferenceEquals(entry.actor, actor)) return;
        m_collidingActors.Add(new CollidingActor { actor = actor, collisionStartTime = Time.Now });
    }

    public override void CollisionExit(Actor actor, Actor.ContactInfo contactInfo)
    {
        base.CollisionExit(actor, contactInfo);
        Forget(actor);
    }

    void Forget(Actor actor)
    {
        // Runs backwards, so that RemoveAt does not shift entries still to be checked.
        for (var i = m_collidingActors.Count - 1; i >= 0; i--)
            if (ReferenceEquals(m_collidingActors[i].actor, actor)) m_collidingActors.RemoveAt(i);
    }

    protected override void OnFixedStep()
    {
        for (var i = m_collidingActors.Count - 1; i >= 0; i--)
        {
            var entry = m_collidingActors[i];
            if (Time.Now < entry.collisionStartTime + contactTimeBeforeBurn) continue;
            // Removed before Burn, so that only a new CollisionEnter can list the actor again. If
            // Burn disables the actor, Forget finds no entry left for it, and the loop's index
            // stays valid.
            m_collidingActors.RemoveAt(i);
            entry.actor.Burn();
        }
    }
}

/// <summary>Sets a mount on fire when a trick carries the player past it.</summary>
public sealed class BurnOnBypass : Component
{
    public List<string> playerCategories = [], interactionCategories = [];
    public SceneObject? effectPrefab;
    public string burnSourceCategory = "";

    public static event Action<Player, InteractionTrigger, string>? BurnedOnBypass;

    protected override void OnEnabled() => Player.BypassedMount += OnPlayerBypassedMount;

    protected override void OnDisabled() => Player.BypassedMount -= OnPlayerBypassedMount;

    public void OnPlayerBypassedMount(Player player, InteractionTrigger interaction)
    {
        if (interaction.Actor is not { } actor) return;
        // An empty list lets any category through; otherwise the category must be in it. Both
        // lists must agree before anything burns.
        if (playerCategories.Count > 0 && !playerCategories.Contains(player.Category)) return;
        if (interactionCategories.Count > 0 && !interactionCategories.Contains(interaction.category)) return;
        actor.Burn();
        // The effect appears halfway between the two: with the player at x = 10 and the mount at x
        // = 14, at x = 12.
        if (effectPrefab is not null) Pool.Spawn(effectPrefab, (player.Object.Position + interaction.Object.Position) / 2, System.Numerics.Quaternion.Identity);
        BurnedOnBypass?.Invoke(player, interaction, burnSourceCategory);
    }
}
