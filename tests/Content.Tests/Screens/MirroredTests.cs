/*
 * Checks that flipping the camera's picture for rides in the other direction leaves signs, threat
 * and photo controls usable. Each test opens the game and then loops over flip states within that
 * one session. SnapFlipHorizontal switches the picture, and positions are read after that.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

public sealed class MirroredTests : GameTest
{
    [Fact]
    public void What_tells_of_the_hunter_stays_behind_the_rider_and_can_be_read()
    {
        OpenGame();
        var sign = GUIPiece.Get<GUIPiece_GameNotification>()!;
        // The third pass flips back, so a value that sticks in its mirrored state fails.
        foreach (var isMirrored in (ReadOnlySpan<bool>)[false, true, false])
        {
            MainCamera.Instance!.SnapFlipHorizontal(isMirrored);
            sign.ShowForGame();
            Frames(2);
            sign.threatVisibleTransition!.Show();
            var gap = sign.threatDistanceLabel!.Object;
            Assert.Equal(isMirrored, gap.Position.X > 0);
            Assert.Equal(isMirrored, MainCamera.Instance.audioListener!.side < 0);
            // The label's own right-hand axis must still run towards positive X. Its side changes
            // with the flip, but its letters must not be reversed.
            Assert.True(gap.TransformPoint(Vector3.UnitX).X > gap.Position.X);
            sign.SnapHide();
        }
    }

    [Fact]
    public void The_hunter_is_beside_the_result_whichever_way_the_ride_went()
    {
        OpenGame();
        Go();
        GUIScreenManager.SetScreen<GUIScreen_GameOver>();
        Seconds(0.5f);
        foreach (var isMirrored in (ReadOnlySpan<bool>)[false, true])
        {
            MainCamera.Instance!.SnapFlipHorizontal(isMirrored);
            MainCamera.Instance.Snap();
            // Viewport X runs from 0 to 1, so the threat must stand near the right edge in both
            // directions.
            Assert.InRange(MainCamera.Instance.Camera!.WorldToViewport(Threat.Instance!.GetCameraTarget()).X, 0.75f, 0.95f);
        }
    }

    [Fact]
    public void A_photo_turns_with_the_hand_whichever_way_the_ride_goes()
    {
        OpenGame();
        Go();
        TrickShotManager.Instance!.TakePauseTrickShot();
        WaitFor<GUIScreen_GamePhoto>(2);
        Seconds(1);
        var view = MainCamera.Instance!.Object.Rotation;
        Platform.Devices.mouse = new Vector2(640, 360);
        Platform.Devices.leftButton = true;
        Frames(2);
        // The button went down at 640 two frames earlier, so this is a drag of 60 pixels.
        Platform.Devices.mouse.X = 700;
        Frames(3);
        Platform.Devices.leftButton = false;
        Assert.NotEqual(view, MainCamera.Instance.Object.Rotation);
        GUIScreen.Get<GUIScreen_GamePhoto>()!.touchInteraction!.rotate.Reset(30);
        foreach (var isMirrored in (ReadOnlySpan<bool>)[false, true])
        {
            MainCamera.Instance!.SnapFlipHorizontal(isMirrored);
            MainCamera.Instance.Snap();
            var (eye, rider) = (MainCamera.Instance.Camera!, Player.Instance!.LookAtPos);
            // A point one unit above the rider must appear further right than he does, so the
            // picture leans the same way in both passes.
            Assert.True(eye.WorldToViewport(rider + Vector3.UnitY).X > eye.WorldToViewport(rider).X);
        }
    }
}
