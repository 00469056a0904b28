namespace Vornhale.Game;

/// <summary>Ride or carry so many of these.</summary>
public sealed class Challenge_Mount : Challenge_Count
{
    [Flags]
    public enum Mode { Mount = 1, Attach = 2, MountOrAttach = 255 }

    public sealed class MountRequirements
    {
        public string existingMountCategory = "";
        public string playerCategory = "", playerSubCategory = "";
        public Mode mode = Mode.Mount;
        public bool airOnly;

        /// <summary>Without touching the ground between them.</summary>
        public bool chain;
        public bool playerBurning, mounteeBurning;
        public bool countSpawnMount = true;
    }

    public MountRequirements mountRequirements = new();
}
