using System.Numerics;

namespace Vornhale.Game;

/// <summary>A door that flies open for anyone who comes through.</summary>
public sealed class DoorTrigger : Component
{
    enum State { Closed = 0, Opening = 1, Open = 2 }

    public string doorCategory = "cabin";
    public SceneObject? doorPivot;
    public float doorStartYaw = -45, doorEndYaw;
    public Vector3 doorRotationAxis = Vector3.UnitY;
    public float doorOpeningDuration = 0.5f;
    public Sound? openSound, reopenSound;

    /// <summary>What the inhabitants sometimes say when the door opens.</summary>
    public List<Sound> randomSounds = [];
    public float randomSoundChance = 0.25f;
    public SceneObject? openEffectPrefab;
    public bool igniteOnTrigger;

    /// <summary>The house. Riders who are too big for the door bring it down.</summary>
    public AvalancheDestroyable? ownerDestroyable;

    public static event Action<Player, DoorTrigger>? OnPlayerOpenDoor;

    SoundEffect? m_soundEffect;
    State m_state;
    float m_stateTimer;
    int m_randomSoundIndex;

    protected override void OnCreated()
    {
        m_soundEffect = Object.Get<SoundEffect>();
        if (randomSounds.Count > 0) m_randomSoundIndex = Rng.Range(0, randomSounds.Count);
    }

    protected override void OnEnabled()
    {
        m_state = State.Closed;
        m_stateTimer = 0;
        Turn(doorStartYaw);
    }

    void Turn(float yaw)
    {
        if (doorPivot is not null) doorPivot.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.Normalize(doorRotationAxis), yaw * MathF.PI / 180);
    }

    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (other.Object.Get<Player>() is { } player)
        {
            OpenDoor();
            OnPlayerTrigger(player);
        }
        else if (other.Object.Get<Actor>() is { IsOffScreen: false })
        {
            OpenDoor();
        }
    }

    public void OpenDoor()
    {
        // The door's sound is played on top of the source's clip. What an inhabitant says replaces that clip, and would otherwise cut off the sound of the
        // door.
        if (m_state != State.Opening) SoundUtils.PlayOnce(m_soundEffect?.AudioSource, m_state == State.Closed ? openSound : reopenSound);
        if (Rng.Value <= randomSoundChance && m_randomSoundIndex < randomSounds.Count)
        {
            m_soundEffect?.PlaySound(randomSounds[m_randomSoundIndex]);
            m_randomSoundIndex = (m_randomSoundIndex + 1) % randomSounds.Count;
        }
        if (m_state == State.Closed) TransformUtils.Instantiate(openEffectPrefab, Object, linkParent: false, pooled: true);
        m_state = State.Opening;
        m_stateTimer = 0;
    }

    public void OnPlayerTrigger(Player player)
    {
        if (igniteOnTrigger && player is not Player_Tumble) player.Ignite(FlamePowerup.Level.Red);
        OnPlayerOpenDoor?.Invoke(player, this);
    }

    protected override void OnFixedStep()
    {
        if (m_state != State.Opening) return;
        m_stateTimer += Time.FixedDelta;
        if (m_stateTimer > doorOpeningDuration) m_state = State.Open;
        Turn(m_state == State.Open ? doorEndYaw : MathUtils.Lerp(doorStartYaw, doorEndYaw, m_stateTimer / doorOpeningDuration));
    }
}
