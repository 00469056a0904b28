/*
 * Builds small scenes that each show one technique, such as cutoffs, blending, depth, render
 * textures, particles, blur and separate light. Some of them need the main camera, which a scene
 * cannot reach while it is being built. They leave a callback in OnCamera or SecondCamera instead,
 * and these call it after a frame in which a main camera exists. OnCamera runs its callback once
 * and forgets it, while SecondCamera also keeps the camera it made and copies the projection to it
 * after each frame.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>Drawing techniques of the engine, each in a scene of its own.</summary>
static class DrawingSheets
{
    /// <summary>A rider in a block of ice: whole, hit once, hit again, and about to get out.</summary>
    [Asset("Sheets/ice")]
    static SceneObject Ice()
    {
        var sheet = Make.Template("ice");
        // The block's mesh and the skier's model are made once, and all four riders share them.
        var block = IceBlock.Build("ice", 4.4f, 4.8f, 2.8f);
        var skier = Worn.ModelOf("Figures/skier");
        // From whole to about to get out, in the order in which the riders stand.
        float[] cutoffs = [1, 0.75f, 0.4f, 0];
        for (var i = 0; i < cutoffs.Length; i++)
        {
            // Each block needs a material of its own, as _Cutoff is set on the material and a
            // shared one would show the last value on all four.
            var ice = IceBlock.Material();
            ice.SetFloat("_Cutoff", cutoffs[i]);
            sheet.Child("frozen", new Vector3(i * 5.4f, 0, 0), o =>
            {
                // The tilt grows by one degree from block to block, from -2.5 to 0.5.
                o.LocalEulerAngles = new Vector3(0, 17, -2.5f + i);
                o.Child("rider", new Vector3(0, 0.6f, 0), rider => rider.With<ModelRenderer>(r => r.model = skier));
                o.Child("block", Vector3.Zero, part => part.Mesh(block, ice));
            });
        }
        return sheet;
    }

    /// <summary>Painted ground that turns from one place's colours into another's.</summary>
    [Asset("Sheets/blend")]
    static SceneObject Blend()
    {
        var sheet = Make.Template("blend");
        // The three arrays list the corners in the same order, and the triangles refer to them by
        // that position.
        var table = new Mesh("table")
        {
            positions = [new(-4, -4, 0), new(-4, 4, 0), new(4, 4, 0), new(4, -4, 0)],
            normals = [-Vector3.UnitZ, -Vector3.UnitZ, -Vector3.UnitZ, -Vector3.UnitZ],
            texCoords = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)],
            triangles = [0, 1, 2, 0, 2, 3],
        };
        // Nothing above sets the bounds, so they are worked out from the positions.
        table.RecalculateBounds();
        Texture valley = Patches("valley", "#F0C67C", "#7FA65A", "#58A7A8"), pole = Patches("pole", "#C8F0F2", "#2A7C8C", "#14324E");
        for (var i = 0; i < 4; i++)
        {
            var ground = new Material("ground", Shading.Blend) { MainTexture = valley };
            ground.SetTexture("_OtherTex", pole);
            // The ratios are 0, 1/3, 2/3 and 1. The division has to be in floats, as whole numbers
            // would give 0, 0, 0, 1.
            ground.SetFloat("_Ratio", i / 3f);
            sheet.Child("ground", new Vector3(i * 9, 0, 0), o => o.Mesh(table, ground));
        }
        return sheet;

        // Picks a colour for each of the 64 cells by its column, i % 8, and its row, i / 8. This
        // needs a Hash of at least 0 and below 1, or the index would fall outside the colours.
        static Texture Patches(string name, params string[] colours) => new(name, 8, 8)
        {
            Smooth = false,
            Pixels = [.. Enumerable.Range(0, 64).Select(i => Colour.Hex(colours[(int)(FacetMesh.Hash(i % 8, i / 8) * colours.Length)]).ToRgba32())],
        };
    }

    /// <summary>Water that finds the ice standing in it. It uses a depth picture, which a second camera paints with a single material.</summary>
    [Asset("Sheets/depth")]
    static SceneObject Depth() => Make.Template("depth")
        .Child("ice", new Vector3(-5, -1, 8), o => o.Mesh(m => m.Boulder(Vector3.Zero, new(4, 4, 4), Colour.Hex("#C8F0F2"), 3)))
        .Child("floe", new Vector3(6, -2, 12), o => o.Mesh(m => m.Box(Vector3.Zero, new(9, 5, 6), Colour.Hex("#E4FAFA"), 0.1f)))
        .Child("sea", Vector3.Zero, o =>
        {
            var water = new Material("water", Shading.Water) { Colour = Colour.Hex("#1B6C84").WithAlpha(0.85f), IsTransparent = true, DrawOrder = 2500 };
            water.SetFloat("_FoamWidth", 1.5f);
            // The water rises from y = -4 at z = 0 to y = 1 at z = 30, so things standing in it
            // cut its surface. At the floe's z = 12 it is at -4 + 5 * 12 / 30 = -2, the height of
            // the floe's middle.
            o.Mesh(m => m.Quad(new(-20, -4, 0), new(20, -4, 0), new(20, 1, 30), new(-20, 1, 30), Colour.White, Vector3.UnitY), water);
        })
        .With<OnCamera>(c => c.add = eye => eye.With<DepthCamera>(depth =>
            (depth.shader, depth.renderTexture, depth.maxDepth) =
                (new Material("depth", Shading.Depth) { IsTwoSided = true }, new RenderTexture("depth", 640, 360), 200)));

    /// <summary>A skier beside a screen that shows the same view: a skier, beside a screen.</summary>
    [Asset("Sheets/screen")]
    static SceneObject Screen()
    {
        // Both the second camera's target and the picture on the set, which is how the screen
        // comes to show itself. The set measures 4.8 by 2.7, the same proportions as 640 by 360,
        // so the view is not stretched.
        var seen = new RenderTexture("seen", 640, 360);
        return Make.Template("screen")
            .Child("skier", new Vector3(-3, 0, 0), o => o.With<ModelRenderer>(r => r.model = Worn.ModelOf("Figures/skier")))
            .Child("set", new Vector3(3, 1, 0), o => o.Mesh(new Mesh("set")
            {
                positions = [new(-2.4f, -1.35f, 0), new(-2.4f, 1.35f, 0), new(2.4f, 1.35f, 0), new(2.4f, -1.35f, 0)],
                texCoords = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)], triangles = [0, 1, 2, 0, 2, 3],
                bounds = new Bounds(new(-2.4f, -1.35f, 0), new(2.4f, 1.35f, 0)),
            }, new Material("screen", Shading.Plain) { MainTexture = seen }))
            .With<OnCamera>(c => c.add = eye =>
            {
                // A child of the main camera, so it looks from the same place in the same
                // direction.
                var sub = new SceneObject("sub", eye).Add<Camera>();
                (sub.clear, sub.target) = (ClearMode.Sky, seen);
                eye.With<RenderToTexture>(copy => copy.subCamera = sub);
            });
    }

    /// <summary>A globe that somebody has just put down: it snows in there for four seconds.</summary>
    [Asset("Sheets/shake")]
    static SceneObject Shake() => Make.Template("shake")
        .Child("foot", new Vector3(0, -3.4f, 0), o => o.Mesh(m => m.Limb(new(0, -0.7f, 0), new(0, 0.6f, 0), 2.9f, 2.3f, Palette.Wood, 12)))
        .Child("winter", new Vector3(0, -2.6f, 0), o => o.Mesh(m =>
        {
            m.Boulder(new(0, 0.1f, 0), new(2.3f, 0.5f, 2.3f), Palette.Snow, 1);
            Trees.AddSpruce(m, new(-0.5f, 0.3f, 0.4f), 0.42f, 0.42f, 0);
            Trees.AddSpruce(m, new(0.9f, 0.3f, -0.2f), 0.3f, 0.3f, 1);
        }))
        .Child("flakes", new Vector3(0, 1.2f, 0), o => o.With<ParticleSystem>(p =>
        {
            // At 50 flakes in a second and at most 2.2 seconds each, about 110 exist at once, so
            // the limit of 150 does not thin them out. The fastest fall 1.6 * 2.2 = 3.5 units,
            // from y = 1.2 to about the height of the snow.
            p.rate = 50; p.maxParticles = 150; p.lifetime = (1.6f, 2.2f); p.box = new(2.6f, 1, 2.4f);
            p.size = (0.06f, 0.13f); p.spread = 50; p.speed = (0.8f, 1.6f); p.direction = -Vector3.UnitY;
        }).With<ShakeEmitter>(shaken => (shaken.startActive, shaken.emitStopDelay) = (true, 4)))
        .Child("glass", Vector3.Zero, o => o.Mesh(m => m.Boulder(Vector3.Zero, new(3.3f), Colour.Hex("#DDF4FF").WithAlpha(0.2f), 1, 12, 18, 0),
            new Material("globe", Shading.Plain) { IsTransparent = true, DrawOrder = 2500 }));

    /// <summary>A town out of focus, and a skier who is not. What lies behind is painted first, small, and blurred.</summary>
    [Asset("Sheets/far")]
    static SceneObject Far()
    {
        var far = Make.Template("far").Child("skier", Vector3.Zero, o => o.With<ModelRenderer>(r => r.model = Worn.ModelOf("Figures/skier")));
        var town = AssetStore.MakeAnother<SceneObject>("location_beast_mountain/town")![0];
        // The position set next is relative to the new parent, so the old world pose need not be
        // kept. The layer is set on the town and on its first child, as the cameras choose by
        // layer what they paint.
        town.SetParent(far, keepWorldPose: false);
        (town.LocalPosition, town.Layer, town[0].Layer) = (new Vector3(0, 0, 60), Layers.Vexo_Background, Layers.Vexo_Background);
        return far.With<OnCamera>(c => c.add = eye =>
        {
            // The main camera paints last of the three. It clears only depth, or it would wipe out
            // the blurred town, and its mask loses just the one background layer, or the town
            // would appear again in focus.
            var view = eye.Get<Camera>()!;
            (view.clear, view.mask) = (ClearMode.Depth, new LayerMask(view.mask.Bits & ~(1u << Layers.Vexo_Background)));
            // Paints first, two steps before the main camera, and sees nothing but the background
            // layer.
            var behind = Second("far", -2, ClearMode.Sky, LayerMask.Of(Layers.Vexo_Background));
            behind.Object.Add<BackgroundTextureCamera>();
            var blur = new Material("blur", Shading.Blur);
            blur.SetFloat("_Radius", 5);
            // Comes between the other two. Its mask is empty, so it paints no objects of the scene
            // itself and only serves the renderer that has the blur material.
            var background = Second("background", -1, ClearMode.Depth, default);
            background.Object.With<BackgroundTextureRenderer>(r => (r.renderCamera, r.rawTexture, r.blurMaterial) =
                (background, new RenderTexture("far", 640, 360), blur));

            Camera Second(string name, int order, ClearMode clear, LayerMask mask)
            {
                // The order counts from the main camera's own, so the sequence holds whatever that
                // number is.
                var camera = new SceneObject(name, eye).Add<Camera>();
                (camera.order, camera.clear, camera.mask) = (view.order + order, clear, mask);
                // The far picture has to be taken with the main camera's projection, or the town
                // would not fit behind the skier.
                camera.Object.With<CopyCameraProjectionMatrix>(copy => copy.targetCamera = view);
                return camera;
            }
        });
    }

    /// <summary>The same figure twice: in the morning light, and on a stage with a lamp of its own.</summary>
    [Asset("Sheets/light")]
    static SceneObject Light()
    {
        var skier = Worn.ModelOf("Figures/skier");
        return Make.Template("light")
            .Child("morning", new Vector3(-3, 0, 0), o => o.With<ModelRenderer>(r => r.model = skier))
            .Child("stage", new Vector3(3, 0, 0), o =>
            {
                // This layer is what separates the two figures: the callback below takes it from
                // the main camera and gives it to the stage camera alone.
                o.Layer = Layers.GUI_Scene;
                o.With<ModelRenderer>(r => r.model = skier);
            })
            .With<SecondCamera>(c => c.tune = (main, stage) =>
            {
                // Without this the main camera would paint the stage figure too, in the morning
                // light.
                main.mask = new LayerMask(main.mask.Bits & ~(1u << Layers.GUI_Scene));
                (stage.order, stage.clear, stage.mask) = (main.order + 1, ClearMode.Depth, LayerMask.Of(Layers.GUI_Scene));
                // Belongs to the stage camera only, so the figure on the left keeps its light.
                stage.light = new Lighting
                {
                    sunDirection = new Vector3(0.42f, 0.62f, -0.68f), sunColour = new Colour(1.28f, 0.92f, 0.62f),
                    shadeBelow = new Colour(0.44f, 0.28f, 0.46f), shadeAbove = new Colour(0.46f, 0.42f, 0.74f),
                };
            });
    }
}

/// <summary>Adds something to the main camera.</summary>
sealed class OnCamera : Component
{
    /// <summary>
    /// Called with the main camera's object, then set to null, so it runs once.
    /// </summary>
    public Action<SceneObject>? add;

    protected override void OnAfterFrame()
    {
        // Without a main camera the callback stays in place, and the next frame tries again.
        if (add is null || Camera.Main.OrNull() is not { } main) return;

        // Switched off meanwhile, or what is added would start before it is set up.
        main.Object.SetActive(false);
        add(main.Object);
        add = null;
        main.Object.SetActive(true);
    }
}

/// <summary>Adds a second camera to the main one, with the same view.</summary>
sealed class SecondCamera : Component
{
    /// <summary>Called with the first camera and the new one.</summary>
    public Action<Camera, Camera>? tune;

    /// <summary>
    /// Set together, so m_first being null means that neither exists yet.
    /// </summary>
    Camera? m_first, m_second;

    protected override void OnAfterFrame()
    {
        if (m_first is null)
        {
            if (Camera.Main.OrNull() is not { } main) return;
            (m_first, m_second) = (main, new SceneObject("Second", main.Object).Add<Camera>());
            // Runs once, when the second camera has just been made and before it gets its first
            // projection.
            tune?.Invoke(m_first, m_second);
        }
        // Repeated after each frame, so that the second camera follows when the main projection
        // changes. Its position needs no copying, as it is a child of the main camera.
        m_second!.customProjection = m_first.ProjectionMatrix;
    }
}
