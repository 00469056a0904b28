namespace Vornhale.Game;

/// <summary>Adverts of the network of this name. The game does not contain it, so there are never any.</summary>
public sealed class AdManager_Chartboost : AdManager
{
    public override string Id => "cb";

    protected override void DoShowAdForZone(string zoneId, AdType adType) => HandleShowAdFinished(false);
}
