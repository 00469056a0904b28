/*
 * Flips the main camera vertically while any copy is at work; without a camera nothing happens.
 */
namespace Vornhale.Game;

/// <summary>Turns the view upside down.</summary>
public sealed class Powerup_Flip : Powerup_Switch
{
    static int s_count;

    protected override ref int Count => ref s_count;

    protected override void Switch(bool on)
    {
        if (MainCamera.Instance is { } camera) camera.FlipVertical = on;
    }
}
