namespace Vornhale.Game;

/// <summary>A network that is not on board.</summary>
public sealed class AdManager_NativeX : AdManager
{
    public override string Id => "nx";

    protected override void DoShowAdForZone(string zoneId, AdType adType) => HandleShowAdFinished(false);
}
