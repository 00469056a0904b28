namespace Vornhale.Game;

/// <summary>A network that is not on board.</summary>
public sealed class AdManager_AdColony : AdManager
{
    public override string Id => "ac";

    protected override void DoShowAdForZone(string zoneId, AdType adType) => HandleShowAdFinished(false);
}
