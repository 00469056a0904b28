namespace Vornhale.Game;

/// <summary>Counts the combo and announces every stunt. The mission turns them into points.</summary>
public sealed class StuntManager : Singleton<StuntManager>
{
    const string MaxComboKey = "max_combo";

    /// <summary>Templates of the stunts, in the order in which events reach them.</summary>
    public Stunt[] stunts = [];

    /// <summary>A combo starts at this count.</summary>
    public int minCombo = 2;

    /// <summary>The highest cap on the combo that players can earn. On Hard, it is several times as high.</summary>
    public int uncappedMaxCombo = 12;
    public int hardComboMultiplier = 4;

    public event Action? ComboBroken;

    /// <summary>Raised with the points, the combo after this stunt, the term that names the stunt, and whether it is shown with a flame.</summary>
    public event Action<int, int, string, bool>? PointsAdded;

    readonly List<Stunt> m_stuntInstances = [];
    int m_combo, m_temporaryMaxCombo;
    int m_comboMultiplier = 1;

    public int MinCombo => minCombo;

    public int MaxCombo => m_temporaryMaxCombo != 0 ? m_temporaryMaxCombo : OnThisDifficulty(SaveGameManager.GetProperty(MaxComboKey));

    /// <summary>Converts a limit on the combo to the current difficulty: on Hard it is several times as high.</summary>
    public int OnThisDifficulty(int maxCombo) => Math.Min(uncappedMaxCombo, maxCombo) * m_comboMultiplier;

    public int Combo
    {
        get => m_combo;
        set => m_combo = value;
    }

    public float ComboFillRatio => FillRatio(m_combo);

    public float MaxComboFillRatio => FillRatio(MaxCombo);

    /// <summary>How full the gauge is, from 0 at the smallest combo to 1 at the greatest on this difficulty; below 0 outside a combo.</summary>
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

    /// <summary>
    /// A crash ends the combo, as does any other damage that leaves the rider with a different kind of body and figure. Losing a passenger or a leader does
    /// not.
    /// </summary>
    void OnDamageTaken(Player previous, Player player)
    {
        if (player.AlwaysBreakCombo || (player.Category != previous.Category && player.ModelCategory != previous.ModelCategory)) BreakCombo();
    }

    /// <summary>Caps the combo until the cap is cleared, whatever the player has earned.</summary>
    public void SetTemporaryMaxCombo(int maxCombo) => m_temporaryMaxCombo = maxCombo;

    public void ClearTemporaryMaxCombo() => m_temporaryMaxCombo = 0;

    /// <summary>Raises the cap that the player has earned. It never gets lower.</summary>
    public void IncreaseMaxCombo(int newMaxCombo)
    {
        if (SaveGameManager.GetProperty(MaxComboKey) < newMaxCombo) SaveGameManager.SetProperty(MaxComboKey, newMaxCombo);
    }
}
