namespace Vornhale.Content;

// The tune of the first ride wakes up, too: each answer brings another musician.
static partial class Morning
{
    /// <summary>
    /// The tune with this many musicians. One joins in after each question: who rides, what his name is, and which board he takes. As he rides off, the whole
    /// band plays.
    /// </summary>
    static Sound Waking(int players) => new($"music_morning_{players}", new Tune($"music_morning_{players}", 138,
        new Tune.Part("0034", players > 3 ? "7-79-7b- 9---7-4- 5-57-5a- 8---6-4-" : "", Instrument.Harp)
        {
            Bass = players > 1 ? "0.007.04" : "", Figure = players > 2 ? "047.974." : "", Beat = new("x..xx...", "", "", ".x.x.x.x"), Chords = 0,
        })
    { BeginsAnywhere = false }.Clip());

    [Asset("Sounds/music_morning_1")]
    static Sound Drummer() => Waking(1);

    [Asset("Sounds/music_morning_2")]
    static Sound Bassist() => Waking(2);

    [Asset("Sounds/music_morning_3")]
    static Sound Harpist() => Waking(3);

    sealed class Band : Component
    {
        public MorningScene scene = null!;
        public Sound[] music = [];

        int m_players;

        protected override void OnFrame()
        {
            var players = scene.State switch
            {
                GUIScreen_Tutorials.State.PlayName or GUIScreen_Tutorials.State.HidingCostumes => 1,
                GUIScreen_Tutorials.State.LoadingEquipment or GUIScreen_Tutorials.State.ChoosingEquipment => 2,
                GUIScreen_Tutorials.State.HidingEquipment or GUIScreen_Tutorials.State.ChoosingDifficulty or GUIScreen_Tutorials.State.HidingDifficulty => 3,
                _ => 0,
            };
            if (players <= m_players) return;
            m_players = players;
            SoundManager.Instance?.PlayMusic(music[players - 1], true);
        }
    }
}
