using WaterPhysics = Vornhale.Game.Actor_Skier.WaterPhysics;

namespace Vornhale.Content;

/// <summary>What water does to each kind of body. These values decide how wide a stretch of water players can cross if they tap in time.</summary>
static class Swimming
{
    /// <summary>The splashes and sounds that a body makes in water.</summary>
    public static FXWaterEffects Effects(bool isSwimmer) => AssetStore.Load<FXWaterEffects>(isSwimmer ? "Effects/water_swimmer" : "Effects/water")!;

    /// <summary>
    /// A rider on skis skips over the surface as long as he is fast enough, and can jump each time he touches it. Once he is too slow, he sinks, and the cold
    /// takes him.
    /// </summary>
    public static WaterPhysics OnSkis() => new()
    {
        minSpeedToSkim = 22, minAngleToSkim = 0, maxAngleToSkim = 50, skimBounce = 0.7f, diveSurfaceBreakAngle = 30,
        acceleration = 0, drag = 2.6f, buoyancy = 25, surfaceTension = 25,
        maxHeightAboveWaterForJump = 2.2f, jumpTimeout = 0.3f, minAngleForWaterJump = -45,
    };

    /// <summary>A block of ice drifts ashore.</summary>
    public static WaterPhysics AsIce() => new()
    {
        acceleration = 16, maxSpeedForAcceleration = 20, buoyancy = 220, maxBuoyancySpeed = 9, drag = 0.3f, allowWaterJump = false,
    };

    /// <summary>An animal paddles on, with whoever sits on it.</summary>
    public static WaterPhysics OnPaws() => new()
    {
        maxSpeedForAcceleration = 32, maxLateralDrag = 40, minCorrectionAngle = 0, buoyancy = 130, maxBuoyancySpeed = 7, minAngleForWaterJump = -45,
    };

    /// <summary>A penguin dives in, and swims faster than anything on paws.</summary>
    public static WaterPhysics AsPenguin() => new()
    {
        maxSpeedForAcceleration = 48, acceleration = 18, buoyancy = 80, maxBuoyancySpeed = 20, maxLateralDrag = 30,
        correctionRotationOffset = 28, minCorrectionAngle = 0, minAngleForWaterJump = -45,
    };

    /// <summary>Small animals come up so steeply that those at home in water leap out each time.</summary>
    public static WaterPhysics AsPup()
    {
        var water = AsPenguin();
        water.correctionRotationOffset = 50;
        return water;
    }

    /// <summary>A rubber belly bounces off water at any speed.</summary>
    public static WaterPhysics OnBelly()
    {
        var water = OnPaws();
        (water.minSpeedToSkim, water.minAngleToSkim, water.maxAngleToSkim, water.skimBounce) = (0, 0, 90, 1);
        return water;
    }
}
