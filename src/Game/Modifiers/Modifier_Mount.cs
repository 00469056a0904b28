using System.Numerics;

namespace Vornhale.Game;

/// <summary>Puts the player on a mount at once.</summary>
public sealed class Modifier_Mount : Modifier
{
    public string playerReferenceName = "";
    public bool startIgnited = true;

    protected override void OnEnabled() => Mount();

    protected override void OnDisabled() { }

    public Player? Mount()
    {
        if (Player.Instance is not { } player || AssetManager.LoadAsset<PlayerReference>("Players/" + playerReferenceName) is not { } reference) return null;
        var body = reference.playerPrefab is { } template
            ? player.Mount(template, player.Object.Position, player.Object.Rotation, startIgnited, Vector2.Zero, null, true)
            : null;
        AssetManager.UnloadAsset(reference);
        return body;
    }
}
