namespace Vornhale.Game;

/// <summary>Puts the rider on another mount, wherever he is.</summary>
public sealed class Powerup_PocketMount : Powerup
{
    /// <summary>Name of the mount's asset in the folder "Players".</summary>
    public string playerReferenceName = "";

    /// <summary>The rider gets at least this speed, in the direction in which the mount's nose points.</summary>
    public float minSpeed = 10;
    public bool startIgnited;

    /// <summary>Degrees.</summary>
    public float minPitch = -60, maxPitch = 60;

    public override void AddWishes(List<Pool.Preallocation> wishes)
    {
        if (AssetManager.LoadAsset<PlayerReference>("Players/" + playerReferenceName) is not { } reference) return;
        Wish(wishes, reference.playerPrefab?.Object);
        AssetManager.UnloadAsset(reference);
    }

    public override void OnPowerupApplied(int ownerPlayerUID)
    {
        base.OnPowerupApplied(ownerPlayerUID);
        Player.Instance?.MountFromPocket(playerReferenceName, minSpeed, minPitch, maxPitch, startIgnited);
        Object.Destroy();
    }
}
