using System.Numerics;

namespace Vornhale.Gui;

/// <summary>
/// Decides whether a press was really meant for the button that is about to receive it. Other code has to report what the player's hands do. The methods that
/// judge change nothing.
/// </summary>
static class Intent
{
    /// <summary>For this many seconds after a jump, a press may still be meant as another jump.</summary>
    const float RideTime = 5;

    /// <summary>
    /// As long as a press may still be meant as a jump, a button only takes it after being on screen for this many seconds: <see cref="ReadingTime"/> for Space
    /// or a game pad, <see cref="PointingTime"/> for a click.
    /// </summary>
    const float ReadingTime = 0.3f, PointingTime = 0.5f;

    /// <summary>Presses less than this many seconds apart belong to the same burst of hammering.</summary>
    public const float HammeringTime = 0.4f;

    /// <summary>A button that has been there for this many seconds has been seen by everybody, whatever their hands are doing.</summary>
    const float PatienceTime = 1.5f;

    /// <summary>
    /// A pointer counts as resting for <see cref="RestingTime"/> seconds, or until it has moved by <see cref="Tremble"/>, a share of the window's height. That
    /// is further than a hand moves it while clicking.
    /// </summary>
    const float RestingTime = 1, Tremble = 0.03f;

    // If this began at 0, the first seconds after launch would count as part of a ride.
    static float s_jumpTime = float.MinValue;
    static float s_pressTime, s_hammeringStart, s_restEnd;
    static Vector2 s_restingPlace;

    /// <summary>Whether the pointer has left its resting place, even if it is back there by now.</summary>
    static bool s_hasPointerMoved;

    /// <summary>The screen or dialog in which an arrow key was last pressed. The key may still be held.</summary>
    static Component? s_steered;

    static bool IsCaught => GUIScreenManager.CurrentScreen is GUIScreen_GameDead;

    static bool IsHammering => s_hammeringStart != s_pressTime;

    static bool IsStillRiding => Time.RealNow - s_jumpTime <= RideTime || IsCaught;

    static Component? Menu => (Component?)GUIScreenManager.TopDialog ?? GUIScreenManager.CurrentScreen;

    static bool HasStood(GUIButton button, float seconds) => Time.RealNow - button.ShownTime >= seconds;

    // ---- what the hands do ----

    public static void WatchPointer() =>
        s_hasPointerMoved |= Vector2.Distance(Input.MousePosition, s_restingPlace) > Tremble * Runtime.Platform.Window.Height;

    /// <summary>Remembers where the pointer is. Until it moves away from there, it only happens to be there.</summary>
    public static void MarkPointer() => (s_restingPlace, s_hasPointerMoved) = (Input.MousePosition, false);

    /// <summary>Call this when something appears under a pointer that has just clicked something else away.</summary>
    public static void LetPointerRest()
    {
        MarkPointer();
        s_restEnd = UiInput.Scheme == ControlScheme.Controller ? 0 : Time.RealNow + RestingTime;
    }

    public static void HearPress()
    {
        if (Time.RealNow - s_pressTime >= HammeringTime) s_hammeringStart = Time.RealNow;
        s_pressTime = Time.RealNow;
    }

    public static void HearJump() => s_jumpTime = Time.RealNow;

    public static void HearArrow() => s_steered = Menu;

    // ---- what they mean ----

    /// <summary>Whether Space or the pad's button is meant as a jump, and not for a button that has only just appeared.</summary>
    public static bool IsJump(GUIButton? button) =>
        button is null || GUIScreenManager.IsBlocked || (IsStillRiding && !HasStood(button, ReadingTime));

    /// <summary>
    /// Whether an arrow key is still meant for a trick, and not for the menu. Either it has been held since another screen, or the player is being offered a
    /// rescue and has not had time to see it. There, an arrow would move the selection to the refusal, or to a rescue that costs something.
    /// </summary>
    public static bool IsTrick(IGUINavigatable selected, bool isRepeat) =>
        (isRepeat && !ReferenceEquals(Menu, s_steered)) || (Menu is GUIScreen_GameDead && selected is GUIButton button && !HasStood(button, PatienceTime));

    /// <summary>
    /// Whether a key may press this button. While the player is hammering keys, buttons that cost something or cannot be undone ignore them, so that the second
    /// half of a double press does no harm. They give in once the hammering has gone on for a while and the button has been on screen that long, but not while
    /// a rescue is being offered.
    /// </summary>
    public static bool IsPriceSeen(GUIButton? button) => button is not { isDear: true } || !IsHammering
        || (Time.RealNow - s_hammeringStart >= PatienceTime && HasStood(button, PatienceTime) && !IsCaught);

    /// <summary>
    /// Whether a click was meant for the button, and not as a jump or for something that the last click has just closed. "Go!" costs nothing, so it does not
    /// wait for the pointer to move.
    /// </summary>
    public static bool IsPointedAt(GUIButton button)
    {
        if (UiInput.Scheme == ControlScheme.Controller || GUIScreenManager.CurrentScreen is GUIScreen_Game) return true;
        var isResting = !s_hasPointerMoved && Time.RealNow < s_restEnd && button is not GUIButton_Go;
        return !isResting && !MayStillBeTapping(button) && (!IsStillRiding || HasStood(button, PointingTime));
    }

    /// <summary>
    /// Whether a rescue that costs something has just appeared right under the pointer. The player may still be tapping, as they were before the rider was
    /// caught.
    /// </summary>
    static bool MayStillBeTapping(GUIButton button) =>
        IsCaught && button.isDear && !s_hasPointerMoved && !HasStood(button, IsHammering ? PatienceTime : RestingTime);

    /// <summary>
    /// Whether the pointer only happens to be over this object. If so, the first key press after using the mouse is meant for the main button. Some things
    /// slide in under a pointer that isn't moving: new items and places on the rank screen, the panel on the pause screen, the page on the profile screen. And
    /// a click on the purse opens the shop, but leaves the pointer on the purse.
    /// </summary>
    public static bool IsPointerOnlyResting(SceneObject? pointedAt) =>
        pointedAt is not null && UiInput.Scheme != ControlScheme.Controller && GUIScreenManager.TopDialog is null
        && (GUIScreenManager.CurrentScreen is GUIScreen_Rank || pointedAt.GetAbove<GUIPiece>() is GUIPiece_HubTokenCount or GUIPiece_HubCoinCount
            || (GUIScreenManager.CurrentScreen is GUIScreen_GamePause or GUIScreen_HubProfile && !s_hasPointerMoved));
}
