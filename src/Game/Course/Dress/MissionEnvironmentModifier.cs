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

    /// <summary>A suit was put on or taken off.</summary>
    public static event Action<SuitManager.SuitType>? ReloadModifier;

    public static void Reload(SuitManager.SuitType suitType) => ReloadModifier?.Invoke(suitType);

    /// <summary>Which of the three kinds belongs to a suit.</summary>
    public static int SwitchSuitType(SuitManager.SuitType suitType) => 0;

    protected virtual void Modifier(SuitManager.SuitType suitType) { }
}
