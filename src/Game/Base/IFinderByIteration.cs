namespace Vornhale.Game;

/// <summary>Says which objects a search wants.</summary>
public interface IFinderByIteration
{
    bool isVaild(SceneObject node);
}
