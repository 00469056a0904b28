namespace Vornhale.Game;

/// <summary>A network that is not on board.</summary>
public sealed class AdManager_AppLovin : AdManager
{
    public override string Id => "al";

    protected override void DoShowAdForZone(string zoneId, AdType adType) => HandleShowAdFinished(false);
}
