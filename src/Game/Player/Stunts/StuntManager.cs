namespace Vornhale.Game;

/// <summary>Counts the combo and announces every stunt. The mission makes points of them.</summary>
public sealed class StuntManager : Singleton<StuntManager>
{
    const string MaxComboKey = "max_combo";

    /// <summary>Templates of the detectors, in the order in which they hear of things.</summary>
    public Stunt[] stunts = [];

    /// <summary>A combo starts here.</summary>
    public int minCombo = 2;

    /// <summary>The cap cannot be raised beyond this.</summary>
    public int uncappedMaxCombo = 12;
    public int hardComboMultiplier = 4;

    public event Action? ComboBroken;

    /// <summary>Points, the combo after this stunt, the term that names it, whether it lit the flames.</summary>
    public event Action<int, int, string, bool>? PointsAdded;

    readonly List<Stunt> m_stuntInstances = [];
    int m_combo, m_temporaryMaxCombo;
    int m_comboMultiplier = 1;

    public int MinCombo => minCombo;

    public int MaxCombo => m_temporaryMaxCombo != 0 ? m_temporaryMaxCombo : OnThisDifficulty(SaveGameManager.GetProperty(MaxComboKey));

    /// <summary>On hard slopes a limit counts several times.</summary>
    public int OnThisDifficulty(int maxCombo) => Math.Min(uncappedMaxCombo, maxCombo) * m_comboMultiplier;

    public int Combo
    {
        get => m_combo;
        set => m_combo = value;
    }

    public float ComboFillRatio => FillRatio(m_combo);

    public float MaxComboFillRatio => FillRatio(MaxCombo);

    /// <summary>Share of the widest range that this difficulty allows; below 0 outside a combo.</summary>
    public float FillRatio(int combo) => (combo - minCombo) / (float)(uncappedMaxCombo * m_comboMultiplier - minCombo);

    protected override void OnCreated()
    {
        base.OnCreated();
        Location.Unloaded += Reset;
        RankManager.DifficultyChanged += UpdateComboMultiplier;
        foreach (var template in stunts)
        {
            var stunt = TransformUtils.Instantiate(template, Object)!;
            stunt.Manager = this;
            m_stuntInstances.Add(stunt);
        }
        IncreaseMaxCombo(minCombo);
    }

    protected override void OnDestroyed()
    {
        Location.Unloaded -= Reset;
        RankManager.DifficultyChanged -= UpdateComboMultiplier;
        base.OnDestroyed();
    }

    protected override void OnEnabled()
    {
        Player.DamageTaken += OnDamageTaken;
        m_combo = 0;
    }

    protected override void OnDisabled() => Player.DamageTaken -= OnDamageTaken;

    protected override void OnStarted() => Reset();

    public void Reset()
    {
        m_combo = 0;
        UpdateComboMultiplier(RankManager.Instance?.CurrentDifficulty ?? Difficulty.Easy);
        foreach (var stunt in m_stuntInstances) stunt.OnReset();
    }

    public void UpdateComboMultiplier(Difficulty difficulty) => m_comboMultiplier = difficulty == Difficulty.Hard ? hardComboMultiplier : 1;

    public void AddScore(int points, string description, int comboIncrease, bool ignited)
    {
        if (Mission.Instance is null) return;
        var cap = MaxCombo;
        if (comboIncrease > 0 && m_combo < cap)
        {
            m_combo += comboIncrease;
            if (m_combo < minCombo) m_combo = minCombo;
            else if (m_combo > cap) m_combo = cap;
        }
        PointsAdded?.Invoke(points, m_combo, description, ignited);
    }

    public void BreakCombo()
    {
        if (m_combo <= 0) return;
        m_combo = 0;
        ComboBroken?.Invoke();
    }

    /// <summary>A crash ends the combo; losing a passenger or a leader does not.</summary>
    void OnDamageTaken(Player previous, Player player)
    {
        if (player.AlwaysBreakCombo || (player.Category != previous.Category && player.ModelCategory != previous.ModelCategory)) BreakCombo();
    }

    /// <summary>A cap for one run, whatever the player has earned.</summary>
    public void SetTemporaryMaxCombo(int maxCombo) => m_temporaryMaxCombo = maxCombo;

    public void ClearTemporaryMaxCombo() => m_temporaryMaxCombo = 0;

    /// <summary>The earned cap only ever grows.</summary>
    public void IncreaseMaxCombo(int newMaxCombo)
    {
        if (SaveGameManager.GetProperty(MaxComboKey) < newMaxCombo) SaveGameManager.SetProperty(MaxComboKey, newMaxCombo);
    }
}
