namespace Vornhale.Game;

/// <summary>Dresses a place to suit what the player wears. Everything comes in three kinds: plain, new year, football.</summary>
public class MissionEnvironmentModifier : Component
{
    public sealed class EnviromentModifier
    {
        public Material? material;
        public Texture[] m_textures = [];
    }

    public sealed class MaterialColorModifier
    {
        public Material? material;
        public Colour[] m_colors = [];
    }

    public EnviromentModifier[] enviromentModifiers = [];
    public MaterialColorModifier[] materialColorModifiers = [];

    /// <summary>The suit that the place is dressed for.</summary>
    protected SuitManager.SuitType m_type;

    /// <summary>Raised when places have to be dressed for another suit, or for none.</summary>
    public static event Action<SuitManager.SuitType>? ReloadModifier;

    /// <summary>
    /// Dresses the place again, but not while the results are shown. Behind them, the last course stays as it is: players who go on from there get another one,
    /// which dresses itself.
    /// </summary>
    public static void Reload(SuitManager.SuitType suitType)
    {
        if (Mission.Instance is not { IsStopped: true }) ReloadModifier?.Invoke(suitType);
    }

    /// <summary>Dresses the place again if it does not match the player's suit: they may have left the shop before the place was told of the change.</summary>
    public void FitPlayer()
    {
        var worn = SuitManager.Instance?.GetPackageSuit() ?? SuitManager.SuitType.None;
        if (SwitchSuitType(ForDay(worn)) != SwitchSuitType(m_type)) Reload(worn);
    }

    /// <summary>Index of the kind that goes with a suit: plain, new year or football.</summary>
    public static int SwitchSuitType(SuitManager.SuitType suitType) => suitType switch
    {
        SuitManager.SuitType.NewYear => 1,
        SuitManager.SuitType.Football => 2,
        _ => 0,
    };

    protected override void OnCreated() => Modifier(SuitManager.Instance?.GetPackageSuit() ?? SuitManager.SuitType.None);

    protected override void OnDestroyed() => Dress(SuitManager.SuitType.None);

    /// <summary>
    /// The suit to dress the place for. A player without one still gets football if <see cref="OrvikSDKManager.IsOpenFootballMapDefault"/> is on.
    /// </summary>
    static SuitManager.SuitType ForDay(SuitManager.SuitType suitType) =>
        suitType == SuitManager.SuitType.None && OrvikSDKManager.IsOpenFootballMapDefault ? SuitManager.SuitType.Football : suitType;

    protected virtual void Modifier(SuitManager.SuitType suitType)
    {
        m_type = ForDay(suitType);
        Dress(m_type);
    }

    /// <summary>Changes materials and templates. They outlive the place, so this is called again at its end, to make them plain.</summary>
    protected virtual void Dress(SuitManager.SuitType suitType)
    {
        var index = SwitchSuitType(suitType);
        foreach (var modifier in enviromentModifiers)
            if (modifier.material is not null) modifier.material.MainTexture = modifier.m_textures[index];
        foreach (var modifier in materialColorModifiers)
            if (modifier.material is not null) modifier.material.Colour = modifier.m_colors[index];
    }
}
