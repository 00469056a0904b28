namespace Vornhale.Gui;

/// <summary>A star that is either empty or full, or that fills up piece by piece as goals are reached.</summary>
public sealed class GUIElement_CommonStar : GUIElement_Base
{
    public sealed class Piece
    {
        /// <summary>The piece is shown once this share of the stars has been earned. When all of them have been, the full star replaces the pieces.</summary>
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

    public void Setup(bool filled, bool glowWhenFilled) => Fill(filled ? 1 : 0, filled && glowWhenFilled);

    public void Setup(Item item) => Setup(item.CurrentStars, item.MaxStars);

    /// <summary>Shows how many stars have been earned, out of how many. Hidden if there are none to earn.</summary>
    public void Setup(int currentStars, int maxStars)
    {
        (CurrentStars, MaxStars) = (currentStars, maxStars);
        Object.SetActive(maxStars > 0);
        if (maxStars <= 0) return;
        if (countLabel is not null) countLabel.text = $"{currentStars}/{maxStars}";
        Fill(currentStars / (float)maxStars, glows: currentStars >= maxStars);
    }

    void Fill(float share, bool glows)
    {
        var isFull = share >= 1;
        if (emptySprite is not null) emptySprite.Enabled = !isFull;
        if (filledSprite is not null) filledSprite.Enabled = isFull;
        glowObject?.SetActive(glows);
        foreach (var piece in pieces)
            if (piece.sprite is { } sprite) sprite.Enabled = !isFull && share >= piece.fillThreshold;
    }
}
