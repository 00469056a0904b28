namespace Vornhale.Game;

/// <summary>Numbers of the physics and drawing layers. The names of the game's own layers are in <see cref="GameConst.LAYERS"/>.</summary>
public static class Layers
{
    public const int Default = 0;

    /// <summary>The interface; the engine draws its canvas here.</summary>
    public const int Gui = 5;
    public const int Actor_Player = 8, Actor_NPC = 9, Actor_PlayerTumble = 10, Actor_PlayerRail = 11;
    public const int Trigger_Player = 12, Trigger_NPC = 13, Trigger_Actor = 14;
    public const int Hazard = 15;
    public const int Platform_Player = 16, Platform_PlayerRail = 17, Platform_Actor = 18;
    public const int Terrain = 19, Cave = 20, CoinMagnet = 21, Bridge = 22, CameraHeightTest = 23;
    public const int Vexo = 24, Vexo_Background = 25, GUI_Scene = 26, Postcard = 27, Sky = 28;

    /// <summary>Layers of all bodies that the player can have.</summary>
    public static readonly LayerMask Players = LayerMask.Of(Actor_Player, Actor_PlayerTumble, Actor_PlayerRail);

    /// <summary>Layers on which everybody can stand.</summary>
    public static readonly LayerMask Ground = LayerMask.Of(Terrain, Cave, Bridge);

    /// <summary>The ground, and platforms that carry only the player. The height of his body is measured from them.</summary>
    public static readonly LayerMask Underfoot = Ground | LayerMask.Of(Platform_Player);

    /// <summary>Tells the engine the names of the layers, and which of them collide. All others pass through each other.</summary>
    public static void SetUp()
    {
        (int, string)[] names =
        [
            (Default, "Default"), (Gui, "UI"),
            (Actor_Player, GameConst.LAYERS.Actor_Player), (Actor_NPC, GameConst.LAYERS.Actor_NPC),
            (Actor_PlayerTumble, GameConst.LAYERS.Actor_PlayerTumble), (Actor_PlayerRail, GameConst.LAYERS.Actor_PlayerRail),
            (Trigger_Player, GameConst.LAYERS.Trigger_Player), (Trigger_NPC, GameConst.LAYERS.Trigger_NPC), (Trigger_Actor, GameConst.LAYERS.Trigger_Actor),
            (Hazard, GameConst.LAYERS.Hazard), (Platform_Player, GameConst.LAYERS.Platform_Player),
            (Platform_PlayerRail, GameConst.LAYERS.Platform_PlayerRail), (Platform_Actor, GameConst.LAYERS.Platform_Actor),
            (Terrain, GameConst.LAYERS.Terrain), (Cave, GameConst.LAYERS.Cave), (CoinMagnet, GameConst.LAYERS.CoinMagnet), (Bridge, GameConst.LAYERS.Bridge),
            (CameraHeightTest, GameConst.LAYERS.CameraHeightTest), (Vexo, GameConst.LAYERS.Vexo), (Vexo_Background, GameConst.LAYERS.Vexo_Background),
            (GUI_Scene, GameConst.LAYERS.GUI_Scene), (Postcard, GameConst.LAYERS.Postcard), (Sky, GameConst.LAYERS.Sky),
        ];
        foreach (var (layer, name) in names) LayerTable.SetName(layer, name);

        for (var a = 0; a < 32; a++)
            for (var b = a; b < 32; b++) LayerTable.SetCollides(a, b, false);
        Allow(Players, Ground | LayerMask.Of(Default, Trigger_Player, Trigger_Actor, Hazard, Platform_Player, Platform_PlayerRail, Platform_Actor, CoinMagnet));
        Allow(LayerMask.Of(Actor_NPC), Ground | LayerMask.Of(Default, Trigger_NPC, Trigger_Actor, Platform_Actor));
        Allow(LayerMask.Of(CoinMagnet), LayerMask.Of(Trigger_Player));

        // Loose things lie on the ground and on each other.
        Allow(LayerMask.Of(Default), Ground | LayerMask.Of(Default));
    }

    static void Allow(LayerMask ones, LayerMask others)
    {
        for (var a = 0; a < 32; a++)
            for (var b = 0; b < 32; b++)
                if (ones.Has(a) && others.Has(b)) LayerTable.SetCollides(a, b, true);
    }
}

/// <summary>
/// Materials of the ground and of what slides on it. A contact takes the geometric mean of both frictions, so things are slowed down only if both materials
/// have friction. Ground without a material has a friction of 0.4, and skis would hardly move on it.
/// </summary>
public static class Surfaces
{
    /// <summary>
    /// For bodies that should feel the ground they are on. Paws and bellies are made of <see cref="Snow"/>, so the ground does not slow them down.
    /// </summary>
    public static readonly SurfaceMaterial Skis = new("skis") { friction = 1 };

    public static readonly SurfaceMaterial Snow = new("snow");
    public static readonly SurfaceMaterial Ice = new("ice");
    public static readonly SurfaceMaterial Wood = new("wood");
    public static readonly SurfaceMaterial Stone = new("stone");
    public static readonly SurfaceMaterial Sand = new("sand");

    /// <summary>Slows skis down.</summary>
    public static readonly SurfaceMaterial Mud = new("mud") { friction = 0.13f };

    /// <summary>Half ice, half water. Slows skis down even more than mud does.</summary>
    public static readonly SurfaceMaterial Slush = new("slush") { friction = 0.45f };

    /// <summary>Ground of a place without air.</summary>
    public static readonly SurfaceMaterial Dust = new("dust");
    public static readonly SurfaceMaterial Metal = new("metal");
}
