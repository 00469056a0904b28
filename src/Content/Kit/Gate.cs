using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// Makes the gates, of which each mountain has its own: <c>Gate.New("gate", near => ..., far => ...)</c>. Some stretches begin with a gate, and riders who
/// reach it are paid. It stands across the way: the near half at the front edge of the track and a little further on, the far half behind the track. Riders
/// pass between the two.
/// </summary>
static class Gate
{
    const float Size = 1.3f, Far = 5.2f, Stride = 3.4f;

    /// <summary>Depth of the near half: a unit behind the front edge of the course, with room for the broadest foot.</summary>
    const float Near = (SlopeSurface.Edge + 1) / Size;

    /// <param name="near">Draws the near half. Keep it slender, so that it does not hide the rider, who passes behind it.</param>
    /// <param name="far">Draws the far half. The near half stands at <see cref="Across"/>, relative to the foot of the far half.</param>
    public static SceneObject New(string name, Action<FacetMesh> near, Action<FacetMesh> far) => Make.Template(name)
        .With<Checkpoint>()
        .Child("near", new Vector3(Stride, 0, Near), o => o.Mesh(near, Make.Painted))
        .Child("far", FarFoot, o => o.Mesh(far, Make.Painted))
        .SweptAway("Effects/splinters").Scaled(Size);

    /// <summary>Offset from the foot of the far half to the foot of the near half.</summary>
    public static Vector3 Across => new(2 * Stride, 0, Near - Far);

    /// <summary>Where the far half stands.</summary>
    public static Vector3 FarFoot => new(-Stride, 0, Far);

    [Asset("Texts/checkpoint")]
    static TextTable Texts() => new("""
        STUNT_CHECKPOINT | Checkpoint! | Etappenziel! | Étape ! | Traguardo volante! | ¡Punto de control! | 到达检查点！
        """);
}
