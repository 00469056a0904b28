namespace Vornhale.Game;

/// <summary>Sources that short sounds share.</summary>
public enum SoundGroup { World = 0, UI = 1, World_NPCActorEffects = 2, World_2D = 3 }
