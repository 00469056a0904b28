namespace Vornhale.Game;

/// <summary>Sets the location's scenery up behind the course, ahead of the camera.</summary>
public sealed class BackgroundSpawnManager : Singleton<BackgroundSpawnManager>;
