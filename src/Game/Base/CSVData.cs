namespace Vornhale.Game;

/// <summary>Rows of the tables that tie goals and places to the player's progress.</summary>
public static class CSVData
{
    public enum CHALTYPE { SINGLE = 0, MULTIPLE = 1 }

    public sealed class ChallengeData
    {
        public string name = "";

        /// <summary>The place or kind of item that the goal belongs to.</summary>
        public string key = "";

        /// <summary>The goal is offered when the number of unlocked main missions is higher than this.</summary>
        public int unlockLevel;

        /// <summary>Columns of the table that no rule uses.</summary>
        public int count;
        public CHALTYPE type;
    }

    public sealed class MapPushData
    {
        public string name = "";

        /// <summary>Number of stars at which the place is announced.</summary>
        public int unlockLevel;
    }
}
