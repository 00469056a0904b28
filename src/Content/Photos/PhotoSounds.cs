namespace Vornhale.Content;

/// <summary>Sounds of an old camera: everything in it can be heard.</summary>
static class PhotoSounds
{
    /// <summary>Heard while the camera is turned or moved.</summary>
    [Asset("Sounds/camera_hum")]
    static Sound Hum() => Track.Cook("camera_hum", 0.42f, -31, t => t.Tone(0, 0.4f, 118, 124, 0.3f, Wave.Saw, 0.06f, 1.4f)
        .Tone(0, 0.4f, 236, 249, 0.1f, Wave.Triangle, 0.06f, 1.4f).Noise(0, 0.4f, 900, 1100, 0.06f, 0.3f, 0.06f, 1.4f));

    /// <summary>Heard while the lens moves out or in.</summary>
    [Asset("Sounds/camera_whirr")]
    static Sound Whirr() => Track.Cook("camera_whirr", 0.3f, -29, t => t.Tone(0, 0.28f, 300, 352, 0.26f, Wave.Saw, 0.03f, 1.6f)
        .Noise(0, 0.28f, 2100, 2600, 0.18f, 0.4f, 0.03f, 1.6f, 0.2f));

    [Asset("Sounds/camera_focus")]
    static Sound Focus() => Track.Cook("camera_focus", 0.26f, -25, t => t.Tone(0, 0.07f, 1760, 1760, 0.3f, Wave.Sine, 0.004f, 1)
        .Tone(0.11f, 0.09f, 1760, 1760, 0.3f, Wave.Sine, 0.004f, 1));

    /// <summary>The shutter goes up, lets in a breath of light, and comes down.</summary>
    [Asset("Sounds/camera_shutter")]
    static Sound Shutter() => Track.Cook("camera_shutter", 0.5f, -16, t => t
        .Noise(0, 0.05f, 3200, 900, 0.8f, 0.3f, 0.001f, 7).Tone(0, 0.07f, 260, 90, 0.6f, Wave.Triangle, 0.001f, 6)
        .Noise(0.09f, 0.07f, 2400, 600, 0.9f, 0.3f, 0.001f, 6).Tone(0.09f, 0.1f, 190, 60, 0.7f, Wave.Triangle, 0.001f, 5)
        .Noise(0.15f, 0.34f, 1500, 2300, 0.13f, 0.4f, 0.05f, 2.5f, 0.3f));

    /// <summary>A card that spins through the air.</summary>
    [Asset("Sounds/photo_flutter")]
    static Sound Flutter() => Track.Cook("photo_flutter", 0.6f, -23, t =>
    {
        for (var i = 0; i < 9; i++) t.Noise(i * 0.052f, 0.05f, 900 + i * 130, 500 + i * 110, 0.4f - i * 0.03f, 0.4f, 0.01f, 4);
    });

    /// <summary>A photo slides onto the table, and is heard again when it lies there.</summary>
    [Asset("Sounds/photo_lay")]
    static Sound Lay() => Track.Cook("photo_lay", 0.5f, -24, t => t.Noise(0, 0.16f, 3000, 900, 0.35f, 0.4f, 0.05f, 4)
        .Tone(0.36f, 0.08f, 190, 110, 0.4f, Wave.Triangle, 0.002f, 6));

    [Asset("Sounds/photo_take")]
    static Sound Take() => Track.Cook("photo_take", 0.24f, -26, t => t.Noise(0, 0.2f, 900, 3400, 0.35f, 0.4f, 0.02f, 3));

    /// <summary>Paper that is being stretched.</summary>
    [Asset("Sounds/photo_stretch")]
    static Sound Stretch() => Track.Cook("photo_stretch", 0.7f, -25, t =>
    {
        for (var i = 0; i < 12; i++) t.Noise(i * 0.045f, 0.04f, 2600 + i * 60, 1800, 0.2f + i * 0.012f, 0.6f, 0.002f, 6);
    });

    /// <summary>Somebody winds the film on: a photo is on offer.</summary>
    [Asset("Sounds/photo_offer")]
    static Sound Offer() => Track.Cook("photo_offer", 0.8f, -21, t =>
    {
        for (var i = 0; i < 8; i++) t.Noise(i * 0.045f, 0.03f, 2400 + i * 90, 1500, 0.3f, 0.4f, 0.001f, 7);
        t.Note(0.38f, 0.4f, Scale.Pitch(18), 0.3f, Wave.Bell).Note(0.45f, 0.4f, Scale.Pitch(21), 0.3f, Wave.Bell);
    });
}
