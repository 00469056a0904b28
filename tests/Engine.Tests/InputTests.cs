/*
 * Checks what the game is told about keys, mouse, touches and pad when the devices change. The
 * tests write into the device state of the platform and run a frame, after which the input has
 * taken it over. Presses and releases are told for a single frame, so the number of frames between
 * two steps is part of what is tested. Several tests take the focus away to see that nothing stays
 * held.
 */
using System.Numerics;

namespace Vornhale.Engine.Tests;

public sealed class InputTests : EngineTest
{
    /// <summary>
    /// The platform's own object: what is written here is what the next frame finds.
    /// </summary>
    InputState Devices => Platform.Devices;

    [Fact]
    public void A_key_is_pressed_held_and_released_once()
    {
        Devices.keys[(int)Key.Space] = true;
        Frames(1);
        Assert.True(Input.WasPressed(Key.Space) && Input.IsHeld(Key.Space));
        Frames(1);
        Assert.True(Input.IsHeld(Key.Space) && !Input.WasPressed(Key.Space));
        Devices.keys[(int)Key.Space] = false;
        Frames(1);
        Assert.True(Input.WasReleased(Key.Space) && !Input.IsHeld(Key.Space));
        Frames(1);
        Assert.False(Input.WasReleased(Key.Space));
    }

    [Fact]
    public void Lost_focus_releases_keys_until_they_are_pressed_anew()
    {
        Devices.keys[(int)Key.Space] = true;
        Devices.leftButton = true;
        Frames(1);
        // The key stays down in the device state, so the release can only come from the lost
        // focus.
        Platform.IsFocused = false;
        Frames(1);
        Assert.True(Input.WasReleased(Key.Space));
        // Cancelled and not ended, so that a game can tell it from a finger that was lifted.
        Assert.Equal(TouchPhase.Cancelled, Input.GetTouch(0).phase);
        Platform.IsFocused = true;
        Frames(2);
        // Still down in the device state, but it counts again only after a frame has seen it up.
        Assert.False(Input.IsHeld(Key.Space));
        Devices.keys[(int)Key.Space] = false;
        Frames(1);
        Devices.keys[(int)Key.Space] = true;
        Frames(1);
        Assert.True(Input.WasPressed(Key.Space));
    }

    [Fact]
    public void The_mouse_is_a_finger_and_its_right_button_two()
    {
        Devices.mouse = new Vector2(10, 20);
        Devices.leftButton = true;
        Frames(1);
        Assert.Equal((1, TouchPhase.Began, new Vector2(10, 20)), (Input.TouchCount, Input.GetTouch(0).phase, Input.GetTouch(0).position));
        Devices.mouse = new Vector2(13, 24);
        Frames(1);
        // The way since the last frame: (13, 24) - (10, 20).
        Assert.Equal((TouchPhase.Held, new Vector2(3, 4)), (Input.GetTouch(0).phase, Input.GetTouch(0).delta));
        Devices.leftButton = false;
        Frames(1);
        // A touch that has ended is still told for one frame, with its last position, and is gone
        // in the next.
        Assert.Equal((TouchPhase.Ended, new Vector2(13, 24)), (Input.GetTouch(0).phase, Input.GetTouch(0).position));
        Frames(1);
        Assert.Equal(0, Input.TouchCount);
        Devices.rightButton = true;
        Frames(1);
        Assert.Equal(2, Input.TouchCount);
    }

    [Fact]
    public void The_stick_is_also_a_cross_that_repeats()
    {
        Devices.padConnected = true;
        // Just too little for the cross. The limit lies between this and the 0.8 below, while the
        // axis gives the stick's value as it is.
        Devices.padStick = new Vector2(0.74f, 0);
        Frames(1);
        Assert.False(Input.Pad.IsHeld(PadButton.Right));
        Devices.padStick = new Vector2(0.8f, 0);
        Frames(1);
        // The press itself counts as the first repeat.
        Assert.True(Input.Pad.WasPressed(PadButton.Right) && Input.Pad.WasRepeated(PadButton.Right));
        Assert.Equal(0.8f, Input.GetAxis("Horizontal"));

        var repeats = 0;
        for (var i = 0; i < 60; i++)
        {
            Frames(1);
            if (Input.Pad.WasRepeated(PadButton.Right)) repeats++;
            Assert.False(Input.Pad.WasPressed(PadButton.Right));
        }
        // One second of holding gives about five repeats, but no second press.
        Assert.InRange(repeats, 4, 6);
    }

    [Fact]
    public void A_pad_is_in_use_from_its_press_to_the_next_one_of_a_key_or_the_mouse()
    {
        (Devices.padConnected, Devices.padStick) = (true, new Vector2(0.1f, -0.1f));
        Frames(1);
        // A stick that is slightly off its centre does not count as use.
        Assert.False(Input.Pad.IsInUse);
        // The same steps for a key and for the mouse button.
        foreach (var other in new Action<bool>[] { on => Devices.keys[(int)Key.A] = on, on => Devices.leftButton = on })
        {
            Devices.padButtons[(int)PadButton.Action1] = true;
            Frames(2);
            Assert.True(Input.Pad.IsInUse);

            // What is only held on changes nothing.
            other(true);
            Frames(2);
            // The pad button is still down here, and yet the newer press of the other device wins.
            Assert.False(Input.Pad.IsInUse);
            Devices.padButtons[(int)PadButton.Action1] = false;
            Frames(1);
            // A new press takes the pad back into use, although the key or mouse button is still
            // held.
            Devices.padButtons[(int)PadButton.Action1] = true;
            Frames(2);
            Assert.True(Input.Pad.IsInUse);
            // Everything is let go, so the next round starts with a fresh press.
            other(false);
            Devices.padButtons[(int)PadButton.Action1] = false;
            Frames(1);
        }
        Devices.padConnected = false;
        Frames(1);
        Devices.padConnected = true;
        Frames(1);
        // Being plugged in again is not enough; the pad must be pressed first.
        Assert.False(Input.Pad.IsInUse);
    }

    [Fact]
    public void A_pad_held_through_lost_focus_must_be_pressed_anew()
    {
        Devices.padConnected = Devices.padButtons[(int)PadButton.Action1] = true;
        Devices.padStick = new Vector2(1, 0);
        Frames(1);
        Platform.IsFocused = false;
        Frames(1);
        Assert.True(Input.Pad.WasReleased(PadButton.Action1));
        Platform.IsFocused = true;
        Frames(2);
        Assert.False(Input.Pad.IsHeld(PadButton.Action1) || Input.Pad.IsHeld(PadButton.Right));
        Devices.padButtons[(int)PadButton.Action1] = false;
        Devices.padStick = default;
        // This frame with everything up is what makes the next press count, for the button and for
        // the direction of the stick.
        Frames(1);
        Devices.padButtons[(int)PadButton.Action1] = true;
        Devices.padStick = new Vector2(1, 0);
        Frames(1);
        Assert.True(Input.Pad.WasPressed(PadButton.Action1) && Input.Pad.WasPressed(PadButton.Right));
    }
}
