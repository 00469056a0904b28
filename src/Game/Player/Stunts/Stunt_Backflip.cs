namespace Vornhale.Game;

/// <summary>Counts the backflips of a jump and pays them out when the player lands or mounts something.</summary>
public sealed class Stunt_Backflip : Stunt
{
    public sealed class MountDescriptor
    {
        public string modelCategory = "";

        /// <summary>Texts for one backflip, two backflips, and so on.</summary>
        public string[] descriptions = [];
        public string multiDescription = "Backflips!";

        /// <summary>Points for each backflip.</summary>
        public int score = 50;
    }

    public MountDescriptor[] mountDescriptors = [];
    public MountDescriptor defaultDescriptor = new();

    /// <summary>Raised with the number of backflips and the kind of body.</summary>
    public static event Action<int, string>? OnBackflipLanded;

    int m_currentCount;

    protected override void OnEnabled()
    {
        Player.Landed += Check;
        Player.PreMounted += Check;
        Player.DamageTaken += OnDamageTaken;
        Player.Backflipped += OnBackflipped;
    }

    protected override void OnDisabled()
    {
        Player.Landed -= Check;
        Player.PreMounted -= Check;
        Player.DamageTaken -= OnDamageTaken;
        Player.Backflipped -= OnBackflipped;
    }

    public override void OnReset() => m_currentCount = 0;

    void OnDamageTaken(Player previous, Player player) => m_currentCount = 0;

    void OnBackflipped(Player player) => m_currentCount++;

    void Check(Player player)
    {
        if (m_currentCount == 0) return;
        var kind = player.ModelCategory.Length > 0 ? player.ModelCategory : player.Category;
        var match = Find(mountDescriptors, kind, static d => d.modelCategory) ?? defaultDescriptor;
        var description = m_currentCount <= match.descriptions.Length ? match.descriptions[m_currentCount - 1] : match.multiDescription;
        player.Ignite((FlamePowerup.Level)Math.Min(m_currentCount, (int)FlamePowerup.Level.Blue));
        Report(m_currentCount * match.score, description, m_currentCount, ignited: true);
        OnBackflipLanded?.Invoke(m_currentCount, player.Category);
        m_currentCount = 0;
    }
}
