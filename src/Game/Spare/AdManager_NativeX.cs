namespace Vornhale.Game;

/// <summary>Adverts of the network of this name. The game does not contain it, so there are never any.</summary>
public sealed class AdManager_NativeX : AdManager
{
    public override string Id => "nx";

    protected override void DoShowAdForZone(string zoneId, AdType adType) => HandleShowAdFinished(false);
}
