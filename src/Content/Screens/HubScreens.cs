/*
 * Builds the cabin's screen and what surrounds its pages: a title at the top, a screen with
 * nothing drawn on it for the change between pages, and the set of backdrops. Curtain is the base
 * of the backdrops made here and returns a name, a fade and the ground sprite together. Evening
 * takes such a curtain and adds snow, whose flakes each move themselves in every frame. Other
 * classes supply their own backdrops to the same array.
 */
using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>The backdrops behind the cabin's pages, and the way from one page to the next.</summary>
static class HubScreens
{
    /// <summary>The screen of the cabin. The cabin itself stands in the world; see <see cref="Cabin"/>.</summary>
    [Asset("Screens/Hub")]
    static SceneObject Hub()
    {
        var screen = Screen<GUIScreen_Hub>("GUIScreen_Hub");
        screen.minTransitionDuration = 0.25f;
        screen.music = SoundTemplates.Load("music_title");
        screen.cameraTransitionAnim = Cabin.WayIn;
        screen.cameraTransitionSounds = [SoundTemplates.Load("cabin_door")];
        screen.cameraTargetSettings = Cabin.View;
        (screen.cameraIdleOffset, screen.goButtonTransitionDelay) = (new Vector3Range(-0.25f, -0.12f, -0.3f, 0.25f, 0.12f, 0.3f), 0.9f);
        // The view turns by at most 7 degrees to either side and 3 up or down, and is set to
        // return to its default.
        screen.touchInteraction = FrontScreens.AddView(screen.Object, 7, 3);
        screen.backButtonTransition = Hidden(BackButton(screen.Object));
        return screen.Object;
    }

    [Asset("Screens/HubScreenTransition")]
    static SceneObject Transition()
    {
        var screen = Screen<GUIScreen_HubScreenTransition>("GUIScreen_HubScreenTransition");
        screen.minTransitionDuration = 0.05f;
        return screen.Object;
    }

    [Asset("Pieces/HubScreenTitle")]
    static SceneObject Title()
    {
        var piece = Piece<GUIPiece_HubScreenTitle>("HubScreenTitle");
        var bar = Corner(piece.Object, 0.5f, 1, 0, -150);
        piece.titleLabel = bar.AddLabel("", Heading, 0, 0, name: "Title").Outline(12);
        // The title rests 150 below the top edge and slides by 400, so its other end is 250 above
        // that edge.
        Slide(piece.titleLabel.Object, 0, 400);
        return piece.Object;
    }

    /// <summary>All backdrops. The first one is for pages that have none of their own.</summary>
    [Asset("Pieces/HubScreenBackground")]
    static SceneObject Background()
    {
        var piece = Piece<GUIPiece_HubScreenBackground>("HubScreenBackground", depth: -500);
        piece.backgrounds =
        [
            Evening(piece.Object),
            Curtain(piece.Object, "map", "#2A1F4C", "#171234"),
            Curtain(piece.Object, "shop", "#54304E", "#2A1C44"),
            Curtain(piece.Object, "versus", "#5E6CD8", "#202A7A"),
            AlbumTable.Backdrop(piece.Object),
            Porch.Backdrop(piece.Object),
            RadioScreen.Backdrop(piece.Object),
            Curtain(piece.Object, "profile", "#7A4A3E", "#3A2438"),
            Curtain(piece.Object, "arcade", "#54304E", "#2A1C44"),
        ];
        return piece.Object;
    }

    /// <summary>A blue evening with slow snow.</summary>
    static GUIPiece_HubScreenBackground.Background Evening(SceneObject piece)
    {
        var backdrop = Curtain(piece, "overlay", "#5A6CC8", "#2B3268");
        // Hung on the object that carries the curtain's fade, so that the snow fades along with
        // it. Curtain always sets the transition, so it is not null here.
        var snow = backdrop.transition!.Object.AddNode("Snow");
        for (var i = 0; i < 40; i++)
        {
            var size = 14 + 26 * FacetMesh.Hash(i, 1);
            var flake = snow.AddSprite("disc", (FacetMesh.Hash(i, 2) - 0.5f) * 4400, 0, size, size, Colour.White.WithAlpha(0.35f + 0.3f * FacetMesh.Hash(i, 3)),
                "Flake");
            flake.depth = 3;
            // Larger flakes fall faster: size 20 gives 100 units a second, size 40 gives 160.
            flake.Object.With<Flake>(f => (f.speed, f.start) = (40 + size * 3, FacetMesh.Hash(i, 4)));
        }
        return backdrop;
    }

    sealed class Flake : Component
    {
        const float Height = 3200;

        public float speed, start;

        float m_x;

        /// <summary>
        /// Keeps the resting place across, because OnFrame overwrites the position with a sway
        /// around it. The flake must therefore be placed before this component is added.
        /// </summary>
        protected override void OnCreated() => m_x = Object.LocalPosition.X;

        protected override void OnFrame()
        {
            // The way fallen is worked out from the clock, not added up, so the frame rate has no
            // influence. With start 0.5 and speed 100, a flake is at height 0 when the clock is at
            // 0, and 16 seconds later it jumps from -1600 back to 1600.
            var way = (start * Height + Time.RealNow * speed) % Height;
            Object.LocalPosition = new Vector3(m_x + 60 * MathF.Sin(way * 0.004f + start * 9), Height / 2 - way, 0);
        }
    }

    /// <summary>Adds a curtain that covers the world. It fades out for pages that draw something in place of the world.</summary>
    static GUIPiece_HubScreenBackground.Background Curtain(SceneObject piece, string name, string top, string bottom)
    {
        var curtain = piece.AddGroup(name).Object;
        curtain.Add<Panel>().depth = -500;
        var ground = Ground(curtain, 1);
        ground.colour = Colour.Hex(bottom);
        var glow = curtain.AddSprite("glow", 0, 700, 5200, 3000, Colour.Hex(top), "Glow");
        glow.depth = 1;
        // The glow becomes a child of the ground, which is the sprite handed out as the overlay,
        // so moving the ground takes the glow along.
        glow.Object.SetParent(ground.Object);
        return new() { name = name, transition = Hidden(Fade(curtain, 0.3f)), screenOverlay = ground };
    }
}
