/*
 * Holds one look for labels, which can be written to a label, read from it or compared with it.
 * The three methods cover the same values, so a new field belongs in all of them, or a label could
 * match a theme it does not show. Labels get copies of the values: a later change to the theme
 * reaches them only when it is applied again.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>How a text looks, for all labels that share it.</summary>
public sealed class GUILabelTheme(string name) : Asset(name)
{
    const float Tolerance = 0.001f;

    public Font? bitmapFont;
    public bool applyGradient;
    public Colour gradientTop = Colour.White;
    public Colour gradientBottom = new(0.5f, 0.5f, 0.5f);
    public LabelEffect effectStyle = LabelEffect.None;
    public Vector2 effectDistance = new(2, 2);
    public Colour effectColor = Colour.Black;
    public Colour color = Colour.White;
    public int spacingX, spacingY;

    public void ApplyToLabel(Label label)
    {
        label.font = bitmapFont;
        label.hasGradient = applyGradient;
        label.gradientTop = gradientTop;
        label.gradientBottom = gradientBottom;
        label.effect = effectStyle;
        label.effectDistance = effectDistance;
        label.effectColour = effectColor;
        label.colour = color;
        label.spacing = new Vector2(spacingX, spacingY);
    }

    /// <summary>
    /// Overwrites the whole theme. Spacing is cut to whole numbers, so 1.9 becomes 1.
    /// </summary>
    public void CopyFromLabel(Label label)
    {
        bitmapFont = label.font;
        applyGradient = label.hasGradient;
        gradientTop = label.gradientTop;
        gradientBottom = label.gradientBottom;
        effectStyle = label.effect;
        effectDistance = label.effectDistance;
        effectColor = label.effectColour;
        color = label.colour;
        (spacingX, spacingY) = ((int)label.spacing.X, (int)label.spacing.Y);
    }

    public bool MatchesLabel(Label label) =>
        ReferenceEquals(bitmapFont, label.font) && applyGradient == label.hasGradient && effectStyle == label.effect
        && IsNear(gradientTop, label.gradientTop) && IsNear(gradientBottom, label.gradientBottom) && IsNear(effectColor, label.effectColour)
        && IsNear(color, label.colour) && Vector2.DistanceSquared(effectDistance, label.effectDistance) < Tolerance * Tolerance
        && new Vector2(spacingX, spacingY) == label.spacing;

    /// <summary>
    /// Differences of the four channels add up: 0.0006 in each makes a distance of 0.0012, which no
    /// longer counts as near.
    /// </summary>
    static bool IsNear(Colour a, Colour b) => Vector4.DistanceSquared(a.ToVector4(), b.ToVector4()) < Tolerance * Tolerance;
}
