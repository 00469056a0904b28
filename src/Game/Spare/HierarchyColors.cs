namespace Vornhale.Game;

/// <summary>Colours for names of objects in a tree view. The game itself does not look at them.</summary>
public sealed class HierarchyColors : Component
{
    public sealed class HierarchyPatterns
    {
        public string startsWith = "";
        public Colour color = Colour.White;
        public float bkgOpacity = 0.05f;
    }

    public HierarchyPatterns[] patterns = [];
}
