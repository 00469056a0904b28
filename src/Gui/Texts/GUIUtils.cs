using System.Numerics;

namespace Vornhale.Gui;

/// <summary>Helpers for the interface: texts, positions on the canvas, and copies of templates that are added to widgets.</summary>
public static class GUIUtils
{
    public const float DefaultScreenDPI = 100;

    /// <summary>
    /// Subscribes to a button's clicks. Does nothing if the button is null, as not every template has one. Rows are reused, so the same handler may be
    /// subscribed again: it is still called only once per click.
    /// </summary>
    public static void Listen(GUIButton? button, Action<GUIButton> onClick, GUIButton.CustomNavigateDelegate? onNavigate = null)
    {
        if (button is null) return;
        button.Clicked -= onClick;
        button.Clicked += onClick;
        if (onNavigate is not null) button.CustomNavigate = onNavigate;
    }

    // ---- texts ----

    public static string GetTermTranslation(string? term) => Terms.Translate(term);

    public static string GetTermTranslation(string? term, params object?[] args) => Terms.Translate(term, args);

    public static void SetTerm(Label? label, string? term)
    {
        if (label.OrNull() is not null) label!.text = GetTermTranslation(term);
    }

    public static void SetTerm(Label? label, string? term, params object?[] args)
    {
        if (label.OrNull() is not null) label!.text = GetTermTranslation(term, args);
    }

    /// <summary>Shows or hides a sprite, and changes its picture. An empty name keeps the current picture.</summary>
    public static void SetSprite(Sprite? sprite, string? name, bool isShown = true)
    {
        if (sprite.OrNull() is null) return;
        sprite!.Enabled = isShown;
        if (!string.IsNullOrEmpty(name)) sprite.spriteName = name;
    }

    /// <summary>
    /// Breaks a text of two lines near its middle, as two lines of the same length read better than a full line and a single word. Leaves the text alone if the
    /// letters would have to be smaller.
    /// </summary>
    public static void Balance(Label label)
    {
        var (text, middle) = (label.text, label.text.Length / 2);
        if (label.LineCount != 2 || text.Contains('\n')) return;
        int before = text.LastIndexOf(' ', middle), after = text.IndexOf(' ', middle);
        var end = after < 0 || (before >= 0 && middle - before < after - middle) ? before : after;
        if (end < 0) return;
        var size = label.ShrunkTo;
        label.text = $"{text[..end]}\n{text[(end + 1)..]}";
        if (label.LineCount > 2 || label.ShrunkTo < size) label.text = text;
    }

    // ---- places ----

    /// <summary>
    /// Puts two texts side by side and centres the pair. The left label must have its pivot at its right end, the right label at its left end.
    /// </summary>
    public static void CentreRow(Label left, Label right, float gap)
    {
        var start = -(left.PrintedSize.X + gap + right.PrintedSize.X) / 2;
        left.Object.LocalPosition = left.Object.LocalPosition with { X = start + left.PrintedSize.X };
        right.Object.LocalPosition = right.Object.LocalPosition with { X = start + left.PrintedSize.X + gap };
    }

    public static float ScreenDPI => Runtime.Platform.Window.DotsPerInch is > 0 and var dots ? dots : DefaultScreenDPI;

    public static int UIWidth => (int)Canvas.Width;

    public static int UIHeight => (int)Canvas.Height;

    public static Vector2 UISize => new(Canvas.Width, Canvas.Height);

    public static Vector3 ClampToScreen(Vector3 uiPosition, float padding)
    {
        float halfWidth = UIWidth / 2, halfHeight = UIHeight / 2;
        return new Vector3(
            MathF.Min(MathF.Max(uiPosition.X, -halfWidth + padding), halfWidth - padding),
            MathF.Min(MathF.Max(uiPosition.Y, -halfHeight + padding), halfHeight - padding),
            uiPosition.Z);
    }

    public static bool IsOnScreen(SceneObject transform)
    {
        if (Canvas.Camera.OrNull() is not { } camera) return false;
        var point = camera.WorldToViewport(transform.Position);
        return point.X is >= 0 and <= 1 && point.Y is >= 0 and <= 1;
    }

    public static float CalculateHeight(SceneObject transform) => Widget.BoundsOf(transform, transform, includeInactive: true).Size.Y;

    /// <summary>Where something in the world appears on the canvas, in the local space of an object of the interface.</summary>
    public static Vector3 WorldToLocalPosition(Camera? worldCamera, Vector3 worldPosition, SceneObject transform)
    {
        if (worldCamera.OrNull() is null || Canvas.Camera.OrNull() is not { } camera) return Vector3.Zero;
        var seen = worldCamera!.WorldToViewport(worldPosition);
        var local = transform.InverseTransformPoint(camera.ViewportToWorld(new Vector3(seen.X, seen.Y, -camera.Object.Position.Z)));
        return local with { Z = 0 };
    }

    public static Vector3 WorldToLocalPosition(Vector3 worldPosition, SceneObject transform) =>
        WorldToLocalPosition(MainCamera.Instance?.Camera ?? Camera.Main, worldPosition, transform);

    // ---- copies under widgets ----

    /// <summary>Adds a copy of a template to a widget. The copy's models and particles are drawn just in front of the widget, or just behind it.</summary>
    public static SceneObject? Instantiate(SceneObject? template, Widget? parent, bool isInFront = true, bool pooled = false)
    {
        if (TransformUtils.Instantiate(template, parent.OrNull()?.Object, linkParent: true, pooled) is not { } copy) return null;
        copy.LocalScale = Vector3.One;
        SetRenderQueue(copy, parent, isInFront);
        return copy;
    }

    public static T? Instantiate<T>(T? template, Widget? parent, bool isInFront = true, bool pooled = false) where T : Component =>
        Instantiate(template.OrNull()?.Object, parent, isInFront, pooled)?.Get<T>();

    public static void SetRenderQueue(SceneObject obj, Widget? parent, bool isInFront)
    {
        if (parent.OrNull() is null || obj.Get<SetUIRenderQueue>() is not null) return;
        var queue = obj.Add<SetUIRenderQueue>();
        queue.m_target = parent;
        queue.m_type = isInFront ? SetUIRenderQueue.RenderType.FRONT : SetUIRenderQueue.RenderType.BACK;
    }

    /// <summary>
    /// Gives neighbouring labels letters of the same size: if one text is too long for its place, the letters of all labels get smaller, down to a limit.
    /// </summary>
    /// <param name="size">Size of the letters if all texts fit.</param>
    /// <param name="labels">Labels that use <see cref="LabelOverflow.Shrink"/>.</param>
    /// <param name="least">
    /// The letters of all labels shrink together, but not below this share of the size. A text that is still too long shrinks further, by itself.
    /// </param>
    public static void ShrinkAlike(float size, IReadOnlyList<Label> labels, float least = 0.75f)
    {
        var share = 1f;
        foreach (var label in labels)
        {
            label.size = size;
            share = MathF.Min(share, label.ShrunkTo);
        }
        foreach (var label in labels) label.size = size * MathF.Max(least, share);
    }
}
