using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// Helpers for making hunters. What belongs to one hunter is in its files in Threats/, and shares one NAME: the hunter itself is "Threats/NAME", the round
/// picture that announces it is "Signs/NAME", and "Stunts/escape_NAME" says what a narrow escape from it pays. Its texts are GAME_DEAD_NAME, for riders who are
/// caught, and STUNT_NARROWESCAPE_NAME, for those who are not.
/// </summary>
static class Hunter
{
    /// <summary>Lets hunters be heard from further away than most things.</summary>
    [Asset("Sounds/settings_hunter")]
    static AudioSourceSettings FarHeard() => new("hunter") { audioMixerGroup = Mixer.WorldGroup, minDistance = 20, maxDistance = 140 };

    /// <param name="caught">Path in "Players/" of the body that a caught rider gets.</param>
    public static T Make<T>(string name, string caught) where T : Threat, new()
    {
        var hunter = SceneObject.NewTemplate(name).Add<T>();
        (hunter.category, hunter.deadPlayerPrefab) = (name, AssetStore.Load<Player>("Players/" + caught));

        // Hunters hurry if the player has not pressed the button for a while. The dust storm does not, as players ahead of it often leave the button alone for
        // that long.
        if (hunter is DustStorm) return hunter;
        var haste = hunter.Object.Add<Modifier_ThreatSpeed>();
        (haste.heightIncrease, haste.closeSpeedMultiplier, haste.farSpeedMultiplier, haste.closeSpeedIncrease, haste.farSpeedIncrease) = (0, 1, 1, 0, 0);
        hunter.Object.Add<Impatience>().haste = haste;
        return hunter;
    }

    /// <summary>Makes the body of a rider who is held by a hunter. He can no longer jump.</summary>
    /// <param name="does">
    /// Flags that his figure has from the start. They choose how he moves: usually, each plays the move of the same name in "Moves/".
    /// </param>
    public static Player_Dead Holds(string name, string figure = "Figures/skier", params string[] does)
    {
        var player = SkierTemplates.Make<Player_Dead>(name, figure, flags: does);
        player.Object.Get<Actor_Skier>()!.maxJumpImpulse = 0;
        player.Object.Layer = Layers.Actor_PlayerTumble;
        return player;
    }

    /// <summary>
    /// A stage of the chase. In the course of it, the hunter becomes faster by these amounts: one for when it is close to the rider, one for when it is far
    /// behind him.
    /// </summary>
    public static Threat.DistanceModifier Stage(float length, float closeSpeed, float farSpeed) =>
        new() { distance = length, closeSpeedIncrease = closeSpeed, farSpeedIncrease = farSpeed };

    /// <summary>Makes the ground tremble as the hunter comes near.</summary>
    public static T Trembles<T>(this T hunter, float magnitude, float radius) where T : Threat
    {
        var shake = hunter.cameraShake = hunter.Object.Add<FXCameraShake>();
        (shake.persistent, shake.duration, shake.radius, shake.magnitude) = (true, 0.1f, radius, magnitude);
        return hunter;
    }

    /// <summary>Makes the hunter's shadow run ahead of it, over what lies behind the track, so that the shadow is seen first.</summary>
    /// <param name="fall">Fall of the slopes there, per unit.</param>
    public static T Darkens<T>(this T hunter, float fall = 0.42f) where T : Threat
    {
        const int columns = 10;
        const float reach = 46, depth = 7;

        // The shadow begins behind the hunter, and softly, as not every hunter is large enough to hide an edge.
        const float behind = 0.3f;
        ReadOnlySpan<(float Y, float Strength)> rows = [(-9, 1), (9, 0.9f), (30, 0)];
        var mesh = new Mesh("shadow ahead")
        {
            positions = new Vector3[3 * (columns + 1)], colours = new uint[3 * (columns + 1)],
            triangles = new int[12 * columns]
        };
        for (var i = 0; i <= columns; i++)
        {
            var share = i * (1 + behind) / columns - behind;
            var strength = share < 0 ? 1 + share / behind : (1 - share) * (1 - share);
            for (var row = 0; row < 3; row++)
            {
                mesh.positions[3 * i + row] = new Vector3(share * reach, rows[row].Y - fall * share * reach, 0);
                mesh.colours[3 * i + row] = ScreenKit.DarkInk.WithAlpha(0.42f * rows[row].Strength * strength).ToRgba32();
            }
            if (i == columns) break;
            var v = 3 * i;
            ReadOnlySpan<int> corners = [v, v + 3, v + 1, v + 1, v + 3, v + 4, v + 1, v + 4, v + 2, v + 2, v + 4, v + 5];
            corners.CopyTo(mesh.triangles.AsSpan(12 * i));
        }
        mesh.RecalculateBounds();
        hunter.Object.Node("shadow ahead", new(0, 0, depth)).Mesh(mesh, s_shadow);
        return hunter;
    }

    static readonly Material s_shadow = new("Shadow ahead", Shading.Plain) { IsTransparent = true, IsTwoSided = true, DrawOrder = 2410 };

    /// <summary>Plays the hunter's own sound, over and over.</summary>
    public static T Sounds<T>(this T hunter, string sound) where T : Threat
    {
        hunter.Object.Sounds(sound, loop: true);
        hunter.Object.Get<SoundEffect>()!.audioSourceSettings = AssetStore.Load<AudioSourceSettings>("Sounds/settings_hunter");
        return hunter;
    }

    public static Stunt_NarrowEscape.ThreatDescriptor Escape(string name) =>
        new() { threatCategory = name, description = "STUNT_NARROWESCAPE_" + name.ToUpperInvariant() };

    const float Frame = 5;

    /// <summary>A round window on the hunter's sky, 100 units wide. The hunter is painted into it with <see cref="Inside"/>.</summary>
    public static SpriteDrawing Sign(Colour top, Colour bottom) =>
        new SpriteDrawing().Box(50, ScreenKit.Paper, ScreenKit.Paper).Box(50, top, bottom, Frame, Frame, Frame, Frame);

    public static SpriteDrawing Inside(this SpriteDrawing sign, Shape shape, Colour top, Colour bottom) =>
        sign.Paint(shape.Within(Shape.Circle(0, 0, 50 - Frame)), top, bottom);
}
