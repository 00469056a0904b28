using System.Numerics;

namespace Vornhale.Gui;

/// <summary>Lets players use the menus with keys or a game pad: back, confirm, and moving from button to button.</summary>
public sealed class GUICustomInput : Component
{
    static Vector2 s_direction;
    static SceneObject? s_pressed;
    static (int Width, int Height) s_window;
    static bool s_hasNewShape;

    /// <summary>Where the stick, the D-pad or the keys are pointing in this frame. Zero if none of them is used.</summary>
    public static Vector2 Direction => s_direction;

    /// <summary>Whether the player is touching the screen, or holding a mouse button, or a key or game pad button for jumping or confirming.</summary>
    public static bool IsJumpPressed => Input.TouchCount > 0 || Controls.Jump.IsHeld || Controls.Confirm.IsHeld;

    /// <summary>
    /// Whether the player has touched the screen in this frame, or pressed a mouse button, or a key or game pad button for jumping or confirming.
    /// </summary>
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

        // The object that got the press also gets the release, even if something else is selected by then.
        if ((Controls.Confirm.WasReleased || Controls.Jump.WasReleased) && s_pressed.OrNull() is { } pressed)
        {
            s_pressed = null;
            Confirm(pressed, false);

            // If the press has led to a button that costs something, a second press by accident must not pay for it.
            if (UiInput.Selected is { } next && next != pressed && next.Get<GUIButton>() is { isDear: true } price) price.RestAfterKey();
        }

        // While a line of text is selected, keys enter text, and Escape ends the typing. The game pad can do nothing but leave the line.
        if (line is not null)
        {
            if (line.maxLines > 1 || !LeavesLine) return;

            // Changes the scheme first, so that the screen selects its main button as soon as the line is left.
            UiInput.Scheme = ControlScheme.Controller;
            line.Deselect();
            return;
        }

        // In a run, the keys steer the rider, even while the pointer rests on a button.
        var isMenu = GUIScreenManager.CurrentScreen is not { AutoSelectButtons: false } || GUIScreenManager.TopDialog is not null;
        bool isReturn = Input.WasPressed(Controls.Confirm.MainKey), isPad = pad.WasPressed(Controls.Confirm.MainButton),
            isSpace = Input.WasPressed(Controls.Jump.MainKey);
        var isPress = isReturn || isPad || isSpace;
        if (isPress) Intent.HearPress();

        if ((isPress || IsSteering) && Intent.IsPointerOnlyResting(Selected))
        {
            // Changes the scheme before selecting anything: the change takes the pointer off the button, and the button then selects itself once more.
            var pointedAt = UiInput.Selected;
            UiInput.Scheme = ControlScheme.Controller;
            GUIButton.SelectDefault();

            // Players must see what costs something before they pay for it.
            if (UiInput.Selected != pointedAt && (IsSteering || UiInput.Selected?.Get<GUIButton>() is { isDear: true })) return;
        }

        // A press on Space counts as playing with keys, so that the next menu opens with its main button selected. If nothing is selected yet, the main button
        // is selected first, so that the same press can reach it. Otherwise, players who have just used the mouse would have to press twice.
        if (isSpace) UiInput.Scheme = ControlScheme.Controller;
        if (isMenu && isPress && Selected is null) GUIButton.SelectDefault();

        // Players who jump by key or pad use the mouse only to aim, and may leave it on a booster.
        if (!isMenu && isPress) UiInput.TrustMouse();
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

    /// <summary>
    /// Whether the player has just pressed a button on the game pad that leaves a line of text. Nobody can type with a pad, so its player must not get stuck
    /// there.
    /// </summary>
    internal static bool LeavesLine => Input.Pad.WasPressed(Controls.Down.MainButton) || Input.Pad.WasPressed(Controls.Confirm.MainButton)
        || Input.Pad.WasPressed(Controls.Back.MainButton);

    /// <summary>
    /// Scrolls to the selected button after the window has changed its size, as lists may show less then. This happens one frame later, when the edges of the
    /// lists have moved.
    /// </summary>
    static void RevealSelected()
    {
        if (s_hasNewShape && UiInput.Scheme == ControlScheme.Controller) Selected?.Get<GUIButton>()?.FocusInScrollView();
        var window = (Runtime.Platform.Window.Width, Runtime.Platform.Window.Height);
        s_hasNewShape = window != s_window;
        s_window = window;
    }

    /// <summary>
    /// The selected object, or null if keys can do nothing with it. A click can select something that no key can press, and a button that the pointer has
    /// selected may be on a screen that has closed since.
    /// </summary>
    static SceneObject? Selected =>
        UiInput.Selected is { } o && o.Get<IGUINavigatable>() is Component { IsActiveAndEnabled: true } && GUIScreenManager.IsInReach(o) ? o : null;

    /// <summary>
    /// Presses an object and holds it until a key or button for jumping or confirming is released. Only one object is held at a time: pressing it again does
    /// nothing, and pressing another one releases it.
    /// </summary>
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
