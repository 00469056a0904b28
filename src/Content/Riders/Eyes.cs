using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>Eyes in front of the rider's goggles, facing the viewer, for when nothing else can show how he feels.</summary>
static class Eyes
{
    const float Back = -0.24f, Front = 0.26f;

    static SceneObject Head(Player body, ModelRenderer rider) =>
        body.Object.Node("look", Vector3.Zero).With<ModelExternalNode>(at => (at.model, at.nodeName) = (rider, "head")).Node("eyes", new(0.42f, 0.66f, -0.56f));

    /// <summary>Adds two eyes, which are wide open and wander about.</summary>
    public static void Open(Player body, ModelRenderer rider) =>
        Head(body, rider).Plays(new Clip("look around", 2.6f, loops: true).Ease(EaseKind.QuintInOut)
            .Move("pupils", (0, Vector3.Zero), (0.5f, new(0.1f, 0.02f, 0)), (0.9f, new(0.1f, 0.02f, 0)), (1.2f, new(-0.1f, -0.03f, 0)),
                (1.7f, new(-0.1f, -0.03f, 0)), (2, new(0, 0.1f, 0)), (2.4f, new(0, 0.1f, 0)), (2.6f, Vector3.Zero)))
            .Mesh(m =>
            {
                AddBall(m, Back);
                AddBall(m, Front);
            }).Node("pupils", Vector3.Zero).Mesh(m =>
            {
                AddPupil(m, Back);
                AddPupil(m, Front);
            });

    /// <summary>Adds one eye, which is shown only while this flag of the figure is set.</summary>
    public static void OpenOne(Player body, ModelRenderer rider, string flag)
    {
        var eye = Head(body, rider).Node("eye", Vector3.Zero).Mesh(m =>
        {
            AddBall(m, Front);
            AddPupil(m, Front);
        });
        body.Object.With<Waking>(waking => (waking.rider, waking.flag, waking.eye) = (rider, flag, eye));
    }

    static void AddBall(FacetMesh m, float x) => m.Boulder(new(x, 0, 0), new(0.26f, 0.29f, 0.14f), Snow, 1, 7, 10, 0);

    static void AddPupil(FacetMesh m, float x) => m.Boulder(new(x + 0.02f, 0, -0.12f), new(0.11f, 0.13f, 0.06f), Dark, 1, 5, 8, 0);

    sealed class Waking : Component
    {
        public ModelRenderer? rider;
        public string flag = "";
        public SceneObject? eye;

        protected override void OnFrame() => eye!.SetActive(rider!.GetBool(flag));
    }
}
