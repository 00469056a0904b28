using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// An effect that needs a second picture of what the main camera sees, drawn before the view itself. Without a graphics card, that takes too long, so the
/// effect is left out.
/// </summary>
public abstract class ExtraPicture : Component
{
    Matrix4x4 m_drawn;
    bool m_isFresh;

    /// <summary>Shows these effects even without a graphics card, for a look at them.</summary>
    public static bool IsForced { get; set; }

    /// <summary>The camera whose view the effect is part of. Null while the effect is off.</summary>
    protected Camera? View { get; private set; }

    /// <summary>The components that draw the picture in each frame. They rest while a page covers the view.</summary>
    protected Component[] Painters { get; set; } = [];

    protected override void OnFrame()
    {
        if (View is { } view)
            foreach (var painter in Painters) painter.Enabled = view.Enabled;
        var isWanted = IsForced || !Runtime.Platform.Graphics.IsSoftware;
        if (isWanted == View is not null) return;
        if (isWanted) Start();
        else Stop();
    }

    protected override void OnDisabled() => Stop();

    void Start()
    {
        if (MainCamera.Instance?.Camera is not { } view) return;
        View = view;
        Begin(view);
        view.BeforeDraw += DrawAgain;
    }

    void Stop()
    {
        if (View is null) return;
        if (View.OrNull() is { } view) view.BeforeDraw -= DrawAgain;
        End();
        (View, Painters) = (null, []);
    }

    /// <summary>Creates whatever draws the picture, as a child of the view's camera.</summary>
    protected abstract void Begin(Camera view);

    protected abstract void End();

    /// <summary>Draws the picture at once.</summary>
    protected abstract void Draw();

    /// <summary>Notes that the picture is being drawn, for the view as it is now.</summary>
    protected void Remember() => (m_drawn, m_isFresh) = (View!.ViewMatrix * View.ProjectionMatrix, true);

    /// <summary>Draws the picture again when the view is drawn once more, as for a photo, whose camera may be somewhere else.</summary>
    void DrawAgain(Camera view)
    {
        if (!m_isFresh || view.ViewMatrix * view.ProjectionMatrix != m_drawn) Draw();
        m_isFresh = false;
    }
}
