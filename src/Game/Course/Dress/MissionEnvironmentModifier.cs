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

    /// <summary>A suit was put on or taken off.</summary>
    public static event Action<SuitManager.SuitType>? ReloadModifier;

    /// <summary>Behind the results the last course stays as it is: whoever goes on from there gets another one, which dresses itself.</summary>
    public static void Reload(SuitManager.SuitType suitType)
    {
        if (Mission.Instance is not { IsStopped: true }) ReloadModifier?.Invoke(suitType);
    }

    /// <summary>Dresses the place anew if it does not go with the player's suit: he may have left before it was told of that.</summary>
    public void FitPlayer()
    {
        var worn = SuitManager.Instance?.GetPackageSuit() ?? SuitManager.SuitType.None;
        if (SwitchSuitType(ForDay(worn)) != SwitchSuitType(m_type)) Reload(worn);
    }

    /// <summary>Which of the three kinds belongs to a suit.</summary>
    public static int SwitchSuitType(SuitManager.SuitType suitType) => suitType switch
    {
        SuitManager.SuitType.NewYear => 1,
        SuitManager.SuitType.Football => 2,
        _ => 0,
    };

    protected override void OnCreated() => Modifier(SuitManager.Instance?.GetPackageSuit() ?? SuitManager.SuitType.None);

    protected override void OnDestroyed() => Dress(SuitManager.SuitType.None);

    /// <summary>On some days it is dressed for a match by itself.</summary>
    static SuitManager.SuitType ForDay(SuitManager.SuitType suitType) =>
        suitType == SuitManager.SuitType.None && OrvikSDKManager.IsOpenFootballMapDefault ? SuitManager.SuitType.Football : suitType;

    protected virtual void Modifier(SuitManager.SuitType suitType)
    {
        m_type = ForDay(suitType);
        Dress(m_type);
    }

    /// <summary>Materials and templates, which outlive the place: at its end they are plain once more.</summary>
    protected virtual void Dress(SuitManager.SuitType suitType)
    {
        var index = SwitchSuitType(suitType);
        foreach (var modifier in enviromentModifiers)
            if (modifier.material is not null) modifier.material.MainTexture = modifier.m_textures[index];
        foreach (var modifier in materialColorModifiers)
            if (modifier.material is not null) modifier.material.Colour = modifier.m_colors[index];
    }
}
