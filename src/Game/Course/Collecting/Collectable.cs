using System.Numerics;

namespace Vornhale.Game;

/// <summary>A small thing to be taken by touch, or that flies to the player once attracted. It keeps no score: listeners do.</summary>
public abstract class Collectable : Component
{
    public string category = "";

    /// <summary>Spawns only while the server's configuration lists this flag.</summary>
    public string requiredOnlineFlag = "";

    /// <summary>How much it adds to a purse.</summary>
    public int count = 1;

    /// <summary>Of no effect: its collider says how far it reaches.</summary>
    public float radius = 1;
    public float attractSpeed = 20;
    public bool affectedByMagnet = true;
    public SceneObject? collectEffect;

    public static event Action<Player, Collectable>? OnPlayerCollect;

    /// <summary>What is left of its size when it arrives: it must not cover who takes it.</summary>
    const float SizeOnArrival = 0.2f;

    Collider? m_collider;
    Vector3 m_size;
    float m_longestWay;

    public CollectableChain? Chain { get; set; }

    /// <summary>Touching does not take it.</summary>
    public bool DisallowCollect { get; set; }

    public bool IsAttractedToPlayer { get; private set; }

    public virtual bool CanSpawn => requiredOnlineFlag.Length == 0 || OnlineManager.Instance is { } online && online.GetConfigFlag(requiredOnlineFlag);

    protected override void OnCreated() => m_collider = Object.Get<Collider>();

    protected override void OnEnabled()
    {
        Chain = null;
        DisallowCollect = false;
        IsAttractedToPlayer = false;
        if (m_collider is not null) m_collider.Enabled = true;
    }

    /// <summary>Tells the listeners of the kind.</summary>
    protected virtual void OnCollect(Player player) { }

    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (!DisallowCollect && other.Object.GetAbove<Player>() is { } player) Collect(player);
    }

    public void Collect(Player player)
    {
        if (collectEffect is not null) Pool.Spawn(collectEffect, Object.Position, Object.Rotation);
        OnCollect(player);
        OnPlayerCollect?.Invoke(player, this);
        Chain?.OnPlayerCollect(player, this);
        Pool.Despawn(Object);
    }

    public void AttractToPlayer()
    {
        DisallowCollect = false;
        IsAttractedToPlayer = true;
        (m_size, m_longestWay) = (Object.LocalScale, 0);
        if (m_collider is not null) m_collider.Enabled = false;
    }

    protected override void OnAfterFrame()
    {
        if (!IsAttractedToPlayer || Player.Instance is not { } player) return;
        var position = Object.Position;
        var target = player.Object.Position;
        var way = new Vector2(target.X - position.X, target.Y - position.Y);
        var distance = way.Length();
        if (distance == 0) return;

        // It always gains on the player, whatever his speed.
        var closing = MathF.Max(0, Vector2.Dot(player.Actor?.Velocity ?? Vector2.Zero, way / distance));
        var step = (closing + attractSpeed) * Time.Delta;
        if (distance <= step) Collect(player);
        else Object.Position = position + new Vector3(way / distance * step, 0);
        m_longestWay = MathF.Max(m_longestWay, distance);
        Object.LocalScale = m_size * MathUtils.Lerp(SizeOnArrival, 1, (distance - step) / m_longestWay);
    }

    void OnDespawn() => Chain?.OnCollectableDespawn(this);
}

public class Collectable_Coin : Collectable
{
    /// <summary>Only whether its worth is told as it is taken, from 2 on. The purse takes <see cref="Collectable.count"/>.</summary>
    public int coinCount = 1;

    public static event Action<Collectable_Coin>? Collected;

    protected override void OnCollect(Player player) => Collected?.Invoke(this);
}

public sealed class Collectable_EasterEgg : Collectable_Coin
{
    public static event Action? EasterEggCollected;

    /// <summary>Reports an egg that was found elsewhere than on a slope.</summary>
    public static void ReportFound() => EasterEggCollected?.Invoke();

    protected override void OnCollect(Player player)
    {
        base.OnCollect(player);
        ReportFound();
    }
}

public sealed class Collectable_Point : Collectable
{
    public static event Action<Collectable_Point>? OnCollectPoint;

    protected override void OnCollect(Player player) => OnCollectPoint?.Invoke(this);
}

public sealed class Collectable_RandomPowerup : Collectable
{
    public static event Action<Collectable_RandomPowerup>? Collected;

    protected override void OnCollect(Player player) => Collected?.Invoke(this);
}

public sealed class Collectable_Time : Collectable
{
    /// <summary>Of no effect: no rule gives time for it.</summary>
    public int time = 1;
}

public sealed class Collectable_Token : Collectable
{
    /// <summary>Of no effect: each is one token.</summary>
    public int tokenCount = 1;

    public static event Action<Collectable_Token>? Collected;

    protected override void OnCollect(Player player) => Collected?.Invoke(this);
}

public sealed class Collectable_TrickShot : Collectable
{
    public override bool CanSpawn => base.CanSpawn && !TrickShotManager.DisableAutomaticPhotos;
}
