namespace Vornhale.Game;

/// <summary>Land so many backflips.</summary>
public sealed class Challenge_Backflip : Challenge_Count
{
    public sealed class BackflipRequirements
    {
        public string playerCategory = "";
        public int consecutiveCount = 1;
        public bool insideCave;
        public int consecutiveTrickCount;
        public Player.TrickDirectionMask trickDirectionMask = Player.TrickDirectionMask.Any;
        public FlamePowerup.Level ignitionLevel;
        public SurfaceMaterial? physicsMaterial;
        public string jumpSurfaceCategory = "", landSurfaceCategory = "";

        /// <summary>Metres from the start within which it counts, or -1.</summary>
        public float maxDistance = -1;
    }

    public BackflipRequirements backflipRequirements = new();

    /// <summary>Otherwise a landing counts once.</summary>
    public bool countMultipleBackflipsPerLand = true;
}
