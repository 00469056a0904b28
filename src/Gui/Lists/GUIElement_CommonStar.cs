namespace Vornhale.Gui;

/// <summary>The star that fills as goals are reached.</summary>
public sealed class GUIElement_CommonStar : GUIElement_Base
{
    public sealed class Piece
    {
        /// <summary>Share of the stars from which the piece shows.</summary>
        public float fillThreshold;
        public Sprite? sprite;
    }

    public Sprite? emptySprite;
    public Piece[] pieces = [];
    public Sprite? filledSprite;
    public SceneObject? glowObject;
    public Label? countLabel;

    public int CurrentStars { get; private set; }

    public int MaxStars { get; private set; }

    public void Setup(bool filled, bool glowWhenFilled) { }

    public void Setup(Item item) => Setup(item.CurrentStars, item.MaxStars);

    public void Setup(int currentStars, int maxStars) => (CurrentStars, MaxStars) = (currentStars, maxStars);
}
