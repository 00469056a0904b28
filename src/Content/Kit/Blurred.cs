namespace Vornhale.Content;

/// <summary>
/// Far things seen out of focus, as through mist: <c>Blurred.Behind("town", town => ...)</c> for a place's <see cref="Place.Around"/>. A small picture of
/// them is painted in each frame and laid behind everything else. A machine without a graphics card has no time for that, and shows them as they are.
/// </summary>
static class Blurred
{
    const int Width = 640, Height = 360;

    /// <param name="radius">In pixels of that picture.</param>
    public static SceneObject Behind(string name, Action<SceneObject> draw, float radius = 5)
    {
        var scenery = Make.Template(name);
        draw(scenery);
        return scenery.With<OutOfFocus>(focus => focus.radius = radius);
    }

    sealed class OutOfFocus : Component
    {
        public float radius;

        readonly List<SceneObject> m_cameras = [];

        protected override void OnStarted()
        {
            if (Runtime.Platform.Graphics.IsSoftware || MainCamera.Instance is not { Camera: { } view } main) return;
            SetLayer(Object);
            view.mask = new LayerMask(view.mask.Bits & ~(1u << Layers.Vexo_Background));
            var blur = new Material("Out of focus", Shading.Blur);
            blur.SetFloat("_Radius", radius);

            // The sky first, then the picture over it, then the world, which keeps both.
            Add("sky", -3).Object.Add<SkyDomeCamera>();
            var behind = Add("far", -2);
            behind.mask = LayerMask.Of(Layers.Vexo_Background);
            behind.Object.Add<CopyCameraProjectionMatrix>().targetCamera = view;
            behind.Object.Add<BackgroundTextureCamera>();
            var last = Add("background", -1);
            last.Object.SetActive(false);
            var renderer = last.Object.Add<BackgroundTextureRenderer>();
            (renderer.renderCamera, renderer.rawTexture, renderer.blurMaterial) = (last, new RenderTexture("background", Width, Height), blur);
            last.Object.SetActive(true);

            Camera Add(string name, int order)
            {
                var camera = new SceneObject(name, main.Object).Add<Camera>();
                (camera.order, camera.clear, camera.mask) = (view.order + order, ClearMode.Sky, default);
                m_cameras.Add(camera.Object);
                return camera;
            }
        }

        // They go along with the view, but belong to the place.
        protected override void OnDestroyed() => m_cameras.ForEach(camera => camera.Destroy());

        static void SetLayer(SceneObject o)
        {
            o.Layer = Layers.Vexo_Background;
            for (var i = 0; i < o.ChildCount; i++) SetLayer(o[i]);
        }
    }
}
