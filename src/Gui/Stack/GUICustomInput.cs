using System.Numerics;

namespace Vornhale.Gui;

/// <summary>Drives the menus by keys or pad: back, confirm, and moves from button to button.</summary>
public sealed class GUICustomInput : Component
{
    static Vector2 s_direction;
    static SceneObject? s_pressed;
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
        UiInput.BeforeInput -= OnCustomInput;
        UiInput.BeforeInput += OnCustomInput;
    }

    public static void OnCustomInput()
    {
        var pad = Input.Pad;
        s_direction = new Vector2(Input.GetAxis("Horizontal"), Input.GetAxis("Vertical"));

        RevealSelected();
        Intent.WatchPointer();
        if (HasTouchBegun && GUIScreenManager.CurrentScreen is GUIScreen_Game or GUIScreen_GameDead)
        {
            Intent.HearPress();
            Intent.HearJump();
        }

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

            // The scheme first: without the mouse, a screen selects its main button as soon as the line is left.
            UiInput.Scheme = ControlScheme.Controller;
            line.Deselect();
            return;
        }

        // In a run the keys ride, even while the pointer rests on a button.
        var isMenu = GUIScreenManager.CurrentScreen is not { AutoSelectButtons: false } || GUIScreenManager.TopDialog is not null;
        bool isReturn = Input.WasPressed(Controls.Confirm.MainKey), isPad = pad.WasPressed(Controls.Confirm.MainButton),
            isSpace = Input.WasPressed(Controls.Jump.MainKey);
        var isPress = isReturn || isPad || isSpace;
        if (isPress) Intent.HearPress();

        if ((isPress || IsSteering) && Intent.IsPointerOnlyResting(Selected))
        {
            // The scheme first: as the pointer leaves its button, that selects itself once more.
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
        var isJump = isPress && !isReturn && Intent.IsJump(button);
        if (isJump) Intent.HearJump();
        if (isPress && (!isJump || (isPad && selected is null)) && Intent.IsPriceSeen(button)) Press(target);

        if (target.Get<IGUINavigatable>() is not { } navigatable) return;
        CheckButtonNavigationDirection(navigatable, Controls.Up.MainButton, Controls.Up.MainKey, GUINavigationDir.Up);
        CheckButtonNavigationDirection(navigatable, Controls.Down.MainButton, Controls.Down.MainKey, GUINavigationDir.Down);
        CheckButtonNavigationDirection(navigatable, Controls.Left.MainButton, Controls.Left.MainKey, GUINavigationDir.Left);
        CheckButtonNavigationDirection(navigatable, Controls.Right.MainButton, Controls.Right.MainKey, GUINavigationDir.Right);
    }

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
        if ((!isFresh && !isRepeat) || Intent.IsTrick(target, isRepeat)) return;

        Intent.HearArrow();
        UiInput.Scheme = ControlScheme.Controller;
        target.Navigate(navigationDir, isRepeat);
    }
}
