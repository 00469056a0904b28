/*
 * Loads a PlayerReference by name, mounts the current player on its prefab and hands back the new
 * body, on arrival or when Mount is called directly.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>Puts the player on a mount.</summary>
public sealed class Modifier_Mount : Modifier_OnArrival
{
    public string playerReferenceName = "";
    public bool startIgnited = true;

    protected override void Act(Player player) => Mount();

    public Player? Mount()
    {
        // The player is tested first, so that nothing gets loaded when there is none.
        if (Player.Instance is not { } player || AssetManager.LoadAsset<PlayerReference>("Players/" + playerReferenceName) is not { } reference) return null;
        var body = reference.playerPrefab is { } template
            ? player.Mount(template, player.Object.Position, player.Object.Rotation, startIgnited, Vector2.Zero, null, true)
            : null;
        // Reached even if the reference has no prefab, so that a successful load is paired with an
        // unload.
        AssetManager.UnloadAsset(reference);
        return body;
    }
}
