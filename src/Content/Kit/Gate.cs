using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// The gate that only this mountain has. Some calm stretches begin with one, and whoever gets there is paid: <c>Gate.New("gate", near => ..., far => ...)</c>.
/// It stands across the way: one half before the track and a little further on, one behind it, and the rider passes between them.
/// </summary>
static class Gate
{
    const float Size = 1.3f, Far = 5.2f, Stride = 3.4f;

    /// <summary>A unit behind the front edge of the course, with room for the broadest foot.</summary>
    const float Near = (SlopeSurface.Edge + 1) / Size;

    /// <param name="near">Draws what the rider passes behind: slender, it must not hide him.</param>
    /// <param name="far">Draws the rest; the near half stands at (<see cref="Across"/>) from its foot.</param>
    public static SceneObject New(string name, Action<FacetMesh> near, Action<FacetMesh> far) => Make.Template(name)
        .With<Checkpoint>()
        .Child("near", new Vector3(Stride, 0, Near), o => o.Mesh(near, Make.Painted))
        .Child("far", FarFoot, o => o.Mesh(far, Make.Painted))
        .SweptAway("Effects/splinters").Scaled(Size);

    /// <summary>From the foot of the far half to that of the near one.</summary>
    public static Vector3 Across => new(2 * Stride, 0, Near - Far);

    /// <summary>Where the far half stands.</summary>
    public static Vector3 FarFoot => new(-Stride, 0, Far);

    [Asset("Texts/checkpoint")]
    static TextTable Texts() => new("""
        STUNT_CHECKPOINT | Checkpoint! | Etappenziel! | Étape ! | Traguardo volante! | ¡Punto de control! | 到达检查点！
        """);
}
