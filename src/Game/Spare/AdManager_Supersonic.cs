namespace Vornhale.Game;

/// <summary>A network that is not on board.</summary>
public sealed class AdManager_Supersonic : AdManager
{
    public override string Id => "ss";

    protected override void DoShowAdForZone(string zoneId, AdType adType) => HandleShowAdFinished(false);
}
