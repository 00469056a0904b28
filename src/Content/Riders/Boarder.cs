namespace Vornhale.Content;

/// <summary>The rider on a snowboard or on the giant football: he turns faster than on skis, and has no poles to push with.</summary>
static class Boarder
{
    [Asset("Common/Players/player_boarder")]
    static PlayerReference Reference() => new("player_boarder")
    {
        playerPrefab = AssetStore.Load<Player>("Players/boarder"),
        playerAttachment = AssetStore.Load<Attachment>("Attachments/rider"),
    };

    [Asset("Players/boarder")]
    static SceneObject Body()
    {
        var player = SkierTemplates.OnFeet("boarder");
        player.subCategory = "boarder";
        player.Skier!.groundPhysics.pushSpeed = 0;
        player.Skier.airPhysics.maxInputRotationSpeed = 360;
        return player.Object;
    }
}
