/*
 * Gathers the visible widgets of the canvas, turns each into an upright box in canvas space and
 * compares the boxes pair by pair. Faults yields one sentence for each problem, so an empty result
 * means that everything can be read. Boxes come from TextBox or BoxOf and are narrowed by Clip to
 * what the panels let through, and UiRenderer.Compare tells which of two widgets lies on top. Over
 * asks the simpler question of what covers a single point.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

/// <summary>
/// Finds texts that nobody can read: over another text or somebody else's button, half under a sheet, beyond the window's edge, or tiny. Behind an open
/// dialog nothing counts.
/// </summary>
static class Legible
{
    /// <summary>What is just popping up is smaller, and shines through.</summary>
    const float Solid = 0.98f;

    /// <summary>
    /// A text of exactly 11 pixels passes.
    /// </summary>
    const float LeastPixels = 11;

    readonly record struct Box(Vector2 Min, Vector2 Max)
    {
        /// <summary>
        /// And gives a Max below Min when two boxes do not touch. Cutting the size off at zero
        /// keeps two negative sides from multiplying into a positive area.
        /// </summary>
        public Vector2 Size => Vector2.Max(Max - Min, Vector2.Zero);

        public float Area => Size.X * Size.Y;

        public Box And(Box other) => new(Vector2.Max(Min, other.Min), Vector2.Min(Max, other.Max));
    }

    readonly record struct Writing(Label Label, Box Box);

    public static IEnumerable<string> Faults()
    {
        UiRenderer.Sort();
        var widgets = new List<Widget>();
        foreach (var root in SceneRoots.All) root.GetAllBelow(widgets, includeInactive: false);
        widgets.RemoveAll(static widget => !GUIScreenManager.IsInReach(widget.Object) || widget.Object.Layer != Canvas.Layer || !widget.IsActiveAndEnabled
            || widget.FinalAlpha < 0.3f);
        // Blank labels and those clipped away entirely are dropped here, so the divisions by a
        // text's area below never meet a zero.
        var texts = widgets.OfType<Label>().Where(static label => label.text.Trim().Length > 0)
            .Select(static label => new Writing(label, Clip(label, TextBox(label)))).Where(static text => text.Box.Area > 0).ToList();
        // Only sprites that sit on the same object as their button count as faces, and not the
        // ornaments below it.
        var faces = widgets.OfType<Sprite>().Where(static sprite => sprite is { spriteName.Length: > 0 } && sprite.Object.Get<GUIButton>() is not null)
            .Select(static sprite => (Sprite: sprite, Box: Clip(sprite, BoxOf(sprite, sprite.LocalRect)))).Where(static face => face.Box.Area > 0).ToList();
        // A sheet is nearly opaque and either larger than 500 by 150 or, in a commentator, wider
        // than 200. Smaller sprites are not taken to hide anything.
        var sheets = widgets.OfType<Sprite>().Where(static sprite => sprite.FinalAlpha > 0.9f && (sprite.LocalRect is { Width: > 500, Height: > 150 }
                || (sprite.LocalRect.Width > 200 && sprite.Object.GetAbove<GUIPiece_Commentator>() is not null)))
            .Select(static sprite => (Widget: (Widget)sprite, Box: Clip(sprite, BoxOf(sprite, sprite.LocalRect)))).ToList();

        var half = new Vector2(Canvas.Width, Canvas.Height) / 2;
        var centre = new Vector2(Canvas.Centre.X, Canvas.Centre.Y);
        var window = new Box(centre - half, centre + half);
        for (var i = 0; i < texts.Count; i++)
        {
            var (label, box) = texts[i];
            var seen = box.And(window).Area;
            // With an area of 1000, a text that shows 960 is reported and one that shows 975 is
            // not. What lies wholly outside is left alone, as is anything in a scroll view, where
            // it can be brought into sight.
            if (seen > 0 && seen < 0.97f * box.Area && label.Object.GetAbove<ScrollView>() is null) yield return $"{Name(label)} is cut off";
            // The size after shrinking, times the vertical scale in the world, in real pixels:
            // size 20 shrunk to 0.5 at scale 1 and one unit per pixel gives 10, which is too
            // small. Up to one pixel counts as hidden, and text that still shines through is not
            // measured.
            var pixels = label.size * label.ShrunkTo * Vector3.TransformNormal(Vector3.UnitY, label.Object.WorldMatrix).Length() / Canvas.UnitsPerPixel;
            if (pixels > 1 && pixels < LeastPixels && label.FinalAlpha > Solid) yield return $"{Name(label)} is {pixels:0} pixels high";
            // Covered by 5 to 95 per cent is the bad case, for less does no harm and more hides
            // the text altogether. If some sheet above covers over 98 per cent, nobody sees the
            // text, and it is not reported.
            foreach (var sheet in sheets)
                if (UiRenderer.Compare(sheet.Widget.m_place, label.m_place) > 0 && sheet.Box.And(box).Area / box.Area is > 0.05f and < 0.95f
                    && !sheets.Exists(other => other.Box.And(box).Area > 0.98f * box.Area && UiRenderer.Compare(other.Widget.m_place, label.m_place) > 0))
                    yield return $"{Name(label)} is half under {sheet.Widget.Object.Parent!.Name}/{sheet.Widget.Name}";
            // Starts behind the current text, so each pair is looked at once.
            for (var k = i + 1; k < texts.Count; k++)
                if (Collide(label, box, texts[k].Label, texts[k].Box)) yield return $"{Name(label)} and {Name(texts[k].Label)}";
            foreach (var (face, place) in faces)
                if (!IsCaption(label, box, face, place) && Collide(label, box, face, place))
                    yield return $"{Name(label)} and the button {face.Object.Parent!.Name}/{face.Object.Name}";
        }

        // A label belongs to a button if it hangs below it in the tree, or if it is drawn over it
        // and lies at least 97 per cent within. Such a pair is meant to overlap.
        static bool IsCaption(Label label, Box text, Widget face, Box place) => IsAbove(face.Object, label.Object)
            || (UiRenderer.Compare(label.m_place, face.m_place) > 0 && text.And(place).Area > 0.97f * text.Area);

        // What lies below a sheet is out of play.
        bool Collide(Widget one, Box a, Widget other, Box b)
        {
            // The overlap has to exceed 6 units both ways inside the window: 40 by 5 is no
            // collision, 40 by 7 is one.
            var both = a.And(b).And(window);
            if (both.Size is not { X: > 6, Y: > 6 } || IsStamp(one) || IsStamp(other)) return false;
            var (lower, upper) = UiRenderer.Compare(one.m_place, other.m_place) < 0 ? (one, other) : (other, one);
            // A sheet drawn between the two that covers their overlap hides the lower one, so they
            // do not clash. The two themselves are left out, since a button's face can be large
            // enough to be a sheet.
            return !sheets.Exists(sheet => sheet.Widget != lower && sheet.Widget != upper && sheet.Box.And(both).Area > 0.98f * both.Area
                && UiRenderer.Compare(sheet.Widget.m_place, lower.m_place) > 0 && UiRenderer.Compare(upper.m_place, sheet.Widget.m_place) > 0);
        }
    }

    /// <summary>What stands askew was put across something on purpose.</summary>
    static bool IsStamp(Widget widget) => MathF.Abs(Vector3.TransformNormal(Vector3.UnitX, widget.Object.WorldMatrix) is var side ? side.Y / side.X : 0) > 0.1f;

    static string Name(Label label) => $"\"{label.text.Replace('\n', ' ')}\"";

    /// <summary>
    /// Begins with the object itself, so a widget on the very same object counts as below it.
    /// </summary>
    static bool IsAbove(SceneObject above, SceneObject o)
    {
        for (var at = o; at is not null; at = at.Parent)
            if (at == above) return true;
        return false;
    }

    /// <summary>Of the letters alone, without the room above and below them.</summary>
    static Box TextBox(Label label)
    {
        const float inkOfLine = 0.62f;
        var (rect, size, at) = (label.LocalRect, label.PrintedSize, label.PivotPoint);
        var bare = size.Y / Math.Max(1, label.LineCount) * (1 - inkOfLine) / 2;
        // The pivot places the printed text in its rectangle: 0 puts it at the lower end, 1 at the
        // upper, and 0.5 in the middle.
        var corner = rect.Min + (new Vector2(rect.Width, rect.Height) - size) * at;
        return BoxOf(label, new Rect(corner.X, corner.Y + bare, size.X, size.Y - 2 * bare));
    }

    static Box BoxOf(Component widget, Rect rect)
    {
        var world = widget.Object.WorldMatrix;
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        // All four corners are needed, because in a turned widget any of them can be the
        // outermost. The box then is larger than the widget itself.
        foreach (var corner in new[] { rect.Min, rect.Max, new(rect.X, rect.Top), new(rect.Right, rect.Y) })
        {
            var p = Vector3.Transform(new Vector3(corner, 0), world);
            (min, max) = (Vector2.Min(min, new(p.X, p.Y)), Vector2.Max(max, new(p.X, p.Y)));
        }
        return new(min, max);
    }

    /// <summary>What one cannot see through, over a place of the canvas. Signs that go along with whoever is there do not count.</summary>
    public static IEnumerable<string> Over(Vector3 place, params SceneObject?[] companions)
    {
        var widgets = new List<Widget>();
        foreach (var root in SceneRoots.All) root.GetAllBelow(widgets, includeInactive: false);
        // Neither clipping nor the drawing order matters here, and a point exactly on an edge is
        // free. Companions may be null and are then passed over.
        return from widget in widgets
               where widget is Sprite { spriteName.Length: > 0 } or Label { text.Length: > 0 } && widget.Object.Layer == Canvas.Layer && widget.IsActiveAndEnabled
                   && widget.FinalAlpha > 0.3f && !Array.Exists(companions, one => one is not null && IsAbove(one, widget.Object))
               let box = widget is Label label ? TextBox(label) : BoxOf(widget, widget.LocalRect)
               where place.X > box.Min.X && place.X < box.Max.X && place.Y > box.Min.Y && place.Y < box.Max.Y
               select $"{widget.Object.Parent!.Name}/{widget.Name} lies on him";
    }

    static Box Clip(Widget widget, Box box)
    {
        // Climbs from the widget's own panel through all that enclose it. Each one that clips can
        // only make the box smaller.
        for (var panel = widget.m_place.panel; panel is not null; panel = panel.m_place.panel)
            if (panel.clips) box = box.And(BoxOf(panel, panel.ClipArea));
        return box;
    }
}
