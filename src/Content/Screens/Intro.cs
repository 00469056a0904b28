using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// The scene before the title. The name of the game drops in with a thump over a ridge at dawn, while the mountain is being made in the background.
/// </summary>
static class Intro
{
    /// <summary>Length of the intro. Short, as the start must not take much longer than the machine needs.</summary>
    public const float Seconds = 0.55f;

    const float Fall = 0.26f;

    public static LauncherScene Build(SceneObject screen)
    {
        // Far from the course, which is being built at the same time.
        var scene = new SceneObject("Scene", screen) { LocalPosition = new Vector3(0, 6000, 0) };
        var eye = scene.Node("Eye", new(0.6f, 1.5f, -81)).Add<Camera>();
        (eye.clear, eye.far) = (ClearMode.Sky, 1500);
        var ridge = scene.Node("Ridge", new(40, -34, 0));
        ridge.LocalScale = new Vector3(0.3f);
        ridge.Range("far", 700, -150, 0, Backdrop.Peaks(3, 250), Colour.Hex("#D9B8DA"), Colour.Hex("#B79FD2"));
        ridge.Range("near", 380, -110, 0, Backdrop.Peaks(7, 170), Colour.Hex("#8F8CD2"), Colour.Hex("#4F57A6"));

        // The game's name is above the edge of the screen until it is known where the title will show it.
        var place = scene.Node("Place", new(0, 100, 0));
        place.LocalScale = new Vector3(TitleLetters.Size);
        scene.With<Framing>(framing => (framing.eye, framing.place) = (eye, place));
        var title = place.Node("Name", Vector3.Zero).With<MeshRenderer>(name => (name.mesh, name.SharedMaterial) = (TitleLetters.Mesh, Make.Shining));

        var intro = scene.Add<LauncherScene>();
        (intro.sceneCamera, intro.title) = (eye, title);
        intro.audioSource = scene.Add<AudioSource>();
        intro.audioSource.clip = SoundTemplates.Load("land_3").clip;
        intro.m_Director = scene.Add<Timeline>();
        intro.m_Director.duration = Seconds;
        var drop = scene.Add<ClipPlayer>();
        drop.clips =
        [
            new Clip("drop", Seconds).Ease(EaseKind.QuadIn).Move("Name", (0, new(0, 45, 0)), (Fall, Vector3.Zero))
                .Ease(EaseKind.SineInOut).Scale("Name", (0, Vector3.One), (Fall, new(1.08f, 0.72f, 1)), (Fall + 0.12f, new(0.97f, 1.1f, 1)),
                    (Fall + 0.24f, Vector3.One))
                .At(Fall, nameof(LauncherScene.PlayIntroSound)),
        ];
        intro.m_Director.players = [drop];
        scene.SetActive(false);
        return intro;
    }

    /// <summary>Puts the game's name exactly where the title screen will show it, so that only the world around it changes.</summary>
    sealed class Framing : Component
    {
        public Camera eye = null!;
        public SceneObject place = null!;

        // The mountain of the last visit is not there yet, but its sky is.
        protected override void OnCreated()
        {
            var last = AssetStore.Load<Location>(Place.Folder + Preferences.GetText(Location.LastLocationKey))
                ?? AssetStore.Load<Location>(Place.Folder + "location_frost_peaks");
            if (last?.environmentSettings.skyDomePrefab is not { light: { } light } sky || MainCamera.Instance is not { } camera) return;
            Lighting.World = light.Copy();
            sky.Apply(camera);
        }

        // Which mountain is loaded, and which way the next ride goes, is only known a moment after the intro has begun.
        protected override void OnAfterFrame()
        {
            if (MainCamera.Instance is not { } camera) return;
            eye.fieldOfView = camera.defaultFOV;
            if (Location.Instance is not { } mountain || GUIScreen.Get<GUIScreen_Title>() is not { } title) return;
            var seenFrom = (Mission.Instance?.StartPos ?? Vector3.Zero) + title.cameraTargetSettings.offset * new Vector3(1, 1, GUIScreen_Hub.BackOff);
            var way = mountain.environmentSettings.titlePivotOffset - seenFrom;
            place.LocalPosition = eye.Object.LocalPosition + (camera.FlipHorizontal ? way with { X = -way.X } : way);
        }
    }
}
