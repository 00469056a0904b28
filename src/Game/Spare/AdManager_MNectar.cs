namespace Vornhale.Game;

/// <summary>A network that is not on board.</summary>
public sealed class AdManager_MNectar : AdManager
{
    public override string Id => "mn";

    protected override void DoShowAdForZone(string zoneId, AdType adType) => HandleShowAdFinished(false);
}
