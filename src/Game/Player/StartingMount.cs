using System.Numerics;

namespace Vornhale.Game;

/// <summary>How a run begins: who waits at the start, and on what the player sets off.</summary>
public sealed class StartingMount : Component
{
    /// <summary>This name and the model have no effect: menus show the mission's <see cref="MissionStartingMount"/>.</summary>
    public string displayName = "Penguin";
    public Model? model;

    public SceneObject? npc;
    public bool useDefaultPlayerNPC;
    public Vector2 npcOffset = new(-10, 0);
    public float npcSpawnDelay;
    public Player? playerPrefab;
    public float playerSpawnDelay = 2.8f;
    public Attachment[] playerAttachments = [];
    public List<SpawnParams> excludeTitleSpawnParams = [];

    static StartingMount? s_instance;

    public static StartingMount? Instance => s_instance.OrNull();

    protected override void OnCreated()
    {
        s_instance = this;
        var placed = Object.LocalRotation;
        Tween.Value(this, 90, 0, 0.5f, angle => Object.LocalRotation = placed * Rotations.FromEuler(0, angle, 0)).Ease(EaseKind.QuintOut);
    }
}

/// <summary>The bodies that go with a piece of equipment, or the mount that an item, a powerup or a modifier puts the player on.</summary>
public sealed class PlayerReference(string name) : Asset(name)
{
    public SceneObject? npcPrefab;
    public Player? playerPrefab;

    /// <summary>Seated on every body that has a place for it, as long as the player uses this equipment.</summary>
    public Attachment? playerAttachment;
}
