using System.Numerics;

namespace Vornhale.Gui;

/// <summary>Drives the menus by keys or pad: back, confirm, and moves from button to button.</summary>
public sealed class GUICustomInput : Component
{
    /// <summary>Seconds after a ride in which a jump key may still mean the jump: then it presses no button that has only just appeared.</summary>
    const float RideTime = 5, ReadingTime = 0.3f, PointingTime = 0.5f;

    /// <summary>
    /// Presses less than so many seconds apart are one hammering. None of them pays a price that has only come meanwhile. Whoever goes on once it has long
    /// been there means it, unless it still decides about the ride.
    /// </summary>
    const float HammeringTime = 0.4f, PatienceTime = 1.5f;

    /// <summary>For so many seconds a pointer rests, or until it moves by more than a hand that clicks: this part of the window's height.</summary>
    const float RestingTime = 1, Tremble = 0.03f;

    static Vector2 s_direction, s_restingPlace;
    static SceneObject? s_pressed;

    /// <summary>The screen or dialog in which the way was pressed that is still held.</summary>
    static Component? s_steered;
    static float s_jumpTime = float.MinValue, s_pressTime = float.MinValue, s_hammeringStart, s_restEnd;

    /// <summary>The pointer has left its resting place, wherever it is by now.</summary>
    static bool s_hasPointerMoved;
    static (int Width, int Height) s_window;
    static bool s_hasNewShape;

    /// <summary>The direction in which stick, cross or arrows pointed last.</summary>
    public static Vector2 Direction => s_direction;

    /// <summary>A finger on the screen, or whatever jumps and confirms.</summary>
    public static bool IsJumpPressed => Input.TouchCount > 0 || Controls.Jump.IsHeld || Controls.Confirm.IsHeld;

    /// <summary>The jump key went down in this frame.</summary>
    public static bool WasJumpPressed => HasTouchBegun || Controls.Jump.WasPressed || Controls.Confirm.WasPressed;

    static bool HasTouchBegun
    {
        get
        {
            for (var i = 0; i < Input.TouchCount; i++)
                if (Input.GetTouch(i).phase == TouchPhase.Began) return true;
            return false;
        }
    }

    protected override void OnCreated()
    {
        s_direction = Vector2.Zero;
        s_jumpTime = s_pressTime = s_restEnd = float.MinValue;
        UiInput.BeforeInput -= OnCustomInput;
        UiInput.BeforeInput += OnCustomInput;
    }

    public static void OnCustomInput()
    {
        var pad = Input.Pad;
        s_direction = new Vector2(Input.GetAxis("Horizontal"), Input.GetAxis("Vertical"));

        RevealSelected();
        if (Vector2.Distance(Input.MousePosition, s_restingPlace) > Tremble * Runtime.Platform.Window.Height) s_hasPointerMoved = true;
        if (GUIScreenManager.CurrentScreen is GUIScreen_Game or GUIScreen_GameDead && HasTouchBegun) s_jumpTime = Time.RealNow;

        var line = UiInput.Selected?.Get<TextInput>();
        if (line is null && Controls.Back.WasPressed) GUIScreenManager.Instance?.OnBack();

        // Whoever heard the press hears the release, though something else may be selected by then.
        if ((Controls.Confirm.WasReleased || Controls.Jump.WasReleased) && s_pressed.OrNull() is { } pressed)
        {
            s_pressed = null;
            Confirm(pressed, false);
        }

        // Whoever types a name means letters, and Escape ends the typing. With the pad's press the line is left, and nothing else happens.
        if (line is not null)
        {
            if (line.maxLines > 1 || !LeavesLine) return;

            // The scheme first: by it the screens know that something has to be selected now.
            UiInput.Scheme = ControlScheme.Controller;
            line.Deselect();
            return;
        }

        // In a run the keys ride, even while the pointer rests on a button.
        var isMenu = GUIScreenManager.CurrentScreen is not { AutoSelectButtons: false } || GUIScreenManager.TopDialog is not null;
        bool isReturn = Input.WasPressed(Controls.Confirm.MainKey), isPad = pad.WasPressed(Controls.Confirm.MainButton),
            isSpace = Input.WasPressed(Controls.Jump.MainKey);
        var isPress = isReturn || isPad || isSpace;
        if (isPress)
        {
            if (Time.RealNow - s_pressTime >= HammeringTime) s_hammeringStart = Time.RealNow;
            s_pressTime = Time.RealNow;
        }

        if ((isPress || IsSteering) && IsPointerOnlyResting)
        {
            // The scheme first: that selects once more what the pointer leaves.
            var pointedAt = UiInput.Selected;
            UiInput.Scheme = ControlScheme.Controller;
            GUIButton.SelectDefault();

            // What costs something is seen before it is paid.
            if (UiInput.Selected != pointedAt && (IsSteering || UiInput.Selected?.Get<GUIButton>() is { isDear: true })) return;
        }

        // Who rides by keys finds the main button of the next menu selected; who has come by mouse needs no second press either.
        if (isSpace) UiInput.Scheme = ControlScheme.Controller;
        if (isMenu && isPress && Selected is null) GUIButton.SelectDefault();
        var selected = isMenu ? Selected : null;
        if ((selected ?? UiInput.FallThrough) is not { } target)
        {
            if (isMenu && IsSteering) GUIButton.SelectDefault();
            return;
        }
        var button = selected?.Get<GUIButton>();
        if ((isReturn || ((isPad || isSpace) && IsMeant(button)) || (isPad && selected is null)) && IsPriceSeen(button)) Press(target);

        if (target.Get<IGUINavigatable>() is not { } navigatable) return;
        CheckButtonNavigationDirection(navigatable, Controls.Up.MainButton, Controls.Up.MainKey, GUINavigationDir.Up);
        CheckButtonNavigationDirection(navigatable, Controls.Down.MainButton, Controls.Down.MainKey, GUINavigationDir.Down);
        CheckButtonNavigationDirection(navigatable, Controls.Left.MainButton, Controls.Left.MainKey, GUINavigationDir.Left);
        CheckButtonNavigationDirection(navigatable, Controls.Right.MainButton, Controls.Right.MainKey, GUINavigationDir.Right);
    }

    /// <summary>The first key after the mouse then means the main button, whatever lies under the pointer. After a ride, goods and places slide in there, in a
    /// pause the panel does, and on the purse it has rested since a look into the shop.</summary>
    static bool IsPointerOnlyResting => UiInput.Scheme != ControlScheme.Controller && GUIScreenManager.TopDialog is null && Selected is { } pointedAt
        && (GUIScreenManager.CurrentScreen is GUIScreen_Rank || (GUIScreenManager.CurrentScreen is GUIScreen_GamePause && !s_hasPointerMoved)
            || pointedAt.GetAbove<GUIPiece>() is GUIPiece_HubTokenCount or GUIPiece_HubCoinCount);

    static bool IsSteering => Controls.Up.WasPressed || Controls.Down.WasPressed || Controls.Left.WasPressed || Controls.Right.WasPressed;

    /// <summary>A pad types nothing, so that it must not be held where one types.</summary>
    internal static bool LeavesLine => Input.Pad.WasPressed(Controls.Down.MainButton) || Input.Pad.WasPressed(Controls.Confirm.MainButton)
        || Input.Pad.WasPressed(Controls.Back.MainButton);

    /// <summary>Scrolls to the selected button after the window has become narrower, since lists then show less. Their edges have moved by the frame after the
    /// change.</summary>
    static void RevealSelected()
    {
        if (s_hasNewShape && UiInput.Scheme == ControlScheme.Controller) Selected?.Get<GUIButton>()?.FocusInScrollView();
        var window = (Runtime.Platform.Window.Width, Runtime.Platform.Window.Height);
        s_hasNewShape = window != s_window;
        s_window = window;
    }

    /// <summary>What keys speak to, if they can: a click beside the buttons selects something that no key can press, and the pointer may have left the
    /// selection on a screen that is gone.</summary>
    static SceneObject? Selected =>
        UiInput.Selected is { } o && o.Get<IGUINavigatable>() is Component { IsActiveAndEnabled: true } && GUIScreenManager.IsInReach(o) ? o : null;

    /// <summary>Whether Space or the pad's button was for it, and not for a jump.</summary>
    static bool IsMeant(GUIButton? button)
    {
        var now = Time.RealNow;
        var isRideOver = now - s_jumpTime > RideTime && GUIScreenManager.CurrentScreen is not GUIScreen_GameDead;
        if (button is not null && !GUIScreenManager.IsBlocked && (isRideOver || now - button.ShownTime >= ReadingTime)) return true;
        s_jumpTime = now;
        return false;
    }

    /// <summary>Whether this press can pay nothing unseen: it is free, or nobody hammers, or he began once the price could be read, or that has long been
    /// there.</summary>
    static bool IsPriceSeen(GUIButton? button) => button is not { isDear: true } || s_hammeringStart == s_pressTime
        || s_hammeringStart > button.ShownTime + ReadingTime
        || (Time.RealNow - button.ShownTime >= PatienceTime && GUIScreenManager.CurrentScreen is not GUIScreen_GameDead);

    /// <summary>Whether a click was for the button, and not for a jump or a parcel where it has just slid under the pointer.</summary>
    internal static bool IsPointedAt(GUIButton button) =>
        UiInput.Scheme == ControlScheme.Controller || GUIScreenManager.CurrentScreen is GUIScreen_Game
        || ((s_hasPointerMoved || Time.RealNow >= s_restEnd || button is GUIButton_Go)
            && (Time.RealNow - s_jumpTime > RideTime || Time.RealNow - button.ShownTime >= PointingTime));

    /// <summary>What comes now comes under a pointer that has just clicked something else away. Until it moves, or a moment has passed, it presses
    /// nothing but "Go!", which costs nothing.</summary>
    internal static void LetPointerRest()
    {
        MarkPointer();
        s_restEnd = UiInput.Scheme == ControlScheme.Controller ? 0 : Time.RealNow + RestingTime;
    }

    /// <summary>Until it moves from here, the pointer is only where it was before.</summary>
    internal static void MarkPointer() => (s_restingPlace, s_hasPointerMoved) = (Input.MousePosition, false);

    /// <summary>Keys and pad hold one thing at a time, until the first of them is let go: a second one on it is none, and one on something else ends
    /// it.</summary>
    static void Press(SceneObject target)
    {
        var held = s_pressed.OrNull();
        if (held == target) return;
        if (held is not null) Confirm(held, false);
        Confirm(s_pressed = target, true);
    }

    static void Confirm(SceneObject target, bool isPressed)
    {
        UiInput.Scheme = ControlScheme.Controller;
        for (var i = 0; i < target.Components.Count; i++)
            if (target.Components[i] is IUiEvents events) events.OnPress(isPressed);
    }

    public static void CheckButtonNavigationDirection(IGUINavigatable target, PadButton control, Key keyCode, GUINavigationDir navigationDir)
    {
        var isFresh = Input.Pad.WasPressed(control) || Input.WasPressed(keyCode);
        var isRepeat = !isFresh && (Input.Pad.WasRepeated(control) || Input.WasRepeated(keyCode));
        if (!isFresh && !isRepeat) return;

        // Who still holds the key of his last trick must not leave the main button of the menu that has come meanwhile.
        var place = (Component?)GUIScreenManager.TopDialog ?? GUIScreenManager.CurrentScreen;
        if (isRepeat && !ReferenceEquals(place, s_steered)) return;

        // Nor must a trick that comes too late lead from the rescue to its refusal, or to one that costs something.
        if (place is GUIScreen_GameDead && target is GUIButton button && Time.RealNow - button.ShownTime < PatienceTime) return;
        s_steered = place;
        UiInput.Scheme = ControlScheme.Controller;
        target.Navigate(navigationDir, isRepeat);
    }
}
