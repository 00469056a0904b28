namespace Vornhale.Game;

/// <summary>A network that is not on board.</summary>
public sealed class AdManager_Chartboost : AdManager
{
    public override string Id => "cb";

    protected override void DoShowAdForZone(string zoneId, AdType adType) => HandleShowAdFinished(false);
}
