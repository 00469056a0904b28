/*
 * Counts photos of the player. While enabled it listens to the static TrickShotManager.PhotoTaken
 * event; the handler sorts out photos of the wrong type, then asks Suits about the current player
 * and adds one if all demands are met. Suits leaves the photo type aside, as it judges the
 * player's present state and needs no photo to do so.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>Take a number of photos.</summary>
public sealed class Challenge_Photo : Challenge_Count
{
    public enum PhotoType { Any = 0, Automatic = 1, Manual = 2 }

    public sealed class PhotoRequirements
    {
        public PhotoType photoType;
        public string playerCategory = "";
        public string[] attachmentCategories = [];
        public bool isBurning, isUpsideDown, isPerformingTrick;
        public int nearGhostCount;
    }

    public PhotoRequirements photoRequirements = new();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        TrickShotManager.PhotoTaken += OnPhotoTaken;
    }

    protected override void OnDisabled() => TrickShotManager.PhotoTaken -= OnPhotoTaken;

    void OnPhotoTaken(int photoId, bool isAutomatic)
    {
        var wanted = photoRequirements;
        // When Manual is wanted, the bracket is false, so an automatic photo (true) differs and is
        // dropped.
        if (wanted.photoType != PhotoType.Any && isAutomatic != (wanted.photoType == PhotoType.Automatic)) return;
        if (Player.Instance is { } player && Suits(player)) IncrementCount(1);
    }

    /// <summary>Whether a photo of this player would count right now.</summary>
    public bool Suits(Player player)
    {
        var wanted = photoRequirements;
        // A player without an actor counts as not burning and so fails that demand.
        if ((wanted.isBurning && player.Actor is not { IsBurning: true }) || (wanted.isUpsideDown && !IsUpsideDown(player))) return false;
        // A wanted ghost count of 0 lets this test pass with no ghosts about.
        if ((wanted.isPerformingTrick && !player.IsPerformingTrick) || GhostBehaviour.Instances.Count < wanted.nearGhostCount) return false;
        return CheckPlayerCategory(player, wanted.playerCategory) && HasAllAttachments(player, wanted.attachmentCategories);
    }

    /// <summary>Whether the rider is within 45 degrees of standing on his head.</summary>
    static bool IsUpsideDown(Player player) => Vector3.Transform(Vector3.UnitY, player.Object.Rotation).Y < -MathF.Sqrt(0.5f);
}
