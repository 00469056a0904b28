namespace Vornhale.Game;

/// <summary>A network that is not on board.</summary>
public sealed class AdManager_EngineAds : AdManager
{
    public override string Id => "ua";
}
