using System.Numerics;

namespace Vornhale.Game;

/// <summary>
/// A small thing that the rider collects by touching it. Once attracted, it flies to him by itself. The subscribers to its events keep the score.
/// </summary>
public abstract class Collectable : Component
{
    public string category = "";

    /// <summary>If set, <see cref="CollectableManager"/> hangs chains of this collectable only while this online flag is on.</summary>
    public string requiredOnlineFlag = "";

    /// <summary>How many coins or tokens the collectable is worth.</summary>
    public int count = 1;

    /// <summary>Has no effect: the size of the collider decides how close the rider has to come.</summary>
    public float radius = 1;
    public float attractSpeed = 20;
    public bool affectedByMagnet = true;
    public SceneObject? collectEffect;

    public static event Action<Player, Collectable>? OnPlayerCollect;

    /// <summary>An attracted collectable shrinks to this share of its size by the time it arrives, so that it does not hide the rider.</summary>
    const float SizeOnArrival = 0.2f;

    Collider? m_collider;
    Vector3 m_size;
    float m_longestWay;

    public CollectableChain? Chain { get; set; }

    /// <summary>If true, touching the collectable does not collect it.</summary>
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

    /// <summary>Raises the event for this kind of collectable.</summary>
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

        // Adds the speed at which the rider is moving away, so that the collectable always catches up with him.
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
    /// <summary>If this is 2 or more, the coin's worth is shown when it is collected. The worth itself is in <see cref="Collectable.count"/>.</summary>
    public int coinCount = 1;

    public static event Action<Collectable_Coin>? Collected;

    protected override void OnCollect(Player player) => Collected?.Invoke(this);
}

public sealed class Collectable_EasterEgg : Collectable_Coin
{
    public static event Action? EasterEggCollected;

    /// <summary>Reports that an Easter egg has been found. Also called for eggs that are not on a slope.</summary>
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
    /// <summary>Has no effect: no rule adds time for collecting it.</summary>
    public int time = 1;
}

public sealed class Collectable_Token : Collectable
{
    /// <summary>Has no effect: <see cref="Collectable.count"/> says how many tokens this is worth.</summary>
    public int tokenCount = 1;

    public static event Action<Collectable_Token>? Collected;

    protected override void OnCollect(Player player) => Collected?.Invoke(this);
}

public sealed class Collectable_TrickShot : Collectable
{
    public override bool CanSpawn => base.CanSpawn && !TrickShotManager.DisableAutomaticPhotos;
}
