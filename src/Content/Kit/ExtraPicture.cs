using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// An effect that needs another picture of what the main camera sees, drawn before each view. Where the processor draws, that is too dear: there the
/// effect is left out.
/// </summary>
public abstract class ExtraPicture : Component
{
    Matrix4x4 m_drawn;
    bool m_isFresh;

    /// <summary>For a look at it without a graphics card.</summary>
    public static bool IsForced { get; set; }

    /// <summary>The camera whose view it goes with, while there is one.</summary>
    protected Camera? View { get; private set; }

    /// <summary>What draws the picture by itself in each frame. It rests while a page covers the view.</summary>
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

    /// <summary>Makes what draws the picture, as a part of the view.</summary>
    protected abstract void Begin(Camera view);

    protected abstract void End();

    /// <summary>Draws the picture at once.</summary>
    protected abstract void Draw();

    /// <summary>The picture is being drawn, for the view as it is now.</summary>
    protected void Remember() => (m_drawn, m_isFresh) = (View!.ViewMatrix * View.ProjectionMatrix, true);

    /// <summary>Whoever draws the view once more, as for a photo, may do so from elsewhere.</summary>
    void DrawAgain(Camera view)
    {
        if (!m_isFresh || view.ViewMatrix * view.ProjectionMatrix != m_drawn) Draw();
        m_isFresh = false;
    }
}
