namespace Vornhale.Content;

/// <summary>The ride without the road to it. Opened alone, it is where the ride is tuned.</summary>
static class RideScene
{
    [Asset("Scenes/Ride")]
    static SceneObject Build() => Make.Template("Ride").With<RideBench>();
}

/// <summary>Starts the game, begins a run at once, and brings on a key what play brings now and then: F fire, T a fall, G takes the avalanche away or sends it again.</summary>
sealed class RideBench : Component
{
    protected override void OnCreated() => AssetStore.Load<SceneObject>("Scenes/Start")!.Copy(Object);

    protected override void OnFrame()
    {
        if (GUIScreenManager.CurrentScreen is GUIScreen_Title { IsTransitioning: false } && !GUIScreenManager.IsBlocked && GUIPiece.Get<GUIPiece_CommonGoButton>()?.button is { } go)
        {
            go.OnPress(true);
            go.OnPress(false);
        }
        if (GUIScreenManager.CurrentScreen is not GUIScreen_Game || Player.Instance is not { } rider) return;
        if (Input.WasPressed(Key.F)) rider.Ignite();
        if (Input.WasPressed(Key.T)) rider.TakeDamage(Player.DamageFlags.IgnoreInvulnerability);
        if (!Input.WasPressed(Key.G)) return;
        if (Threat.Instance is { } threat) threat.Object.Destroy();
        else Location.Instance?.SpawnThreat(rider.Object.Position.X - 150);
    }
}
