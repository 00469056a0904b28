using System.Numerics;

namespace Vornhale.Gui;

/// <summary>Whether a press was meant for what it would do. What the hands do is told to it; a question changes no other answer.</summary>
static class Intent
{
    /// <summary>Seconds after the last jump in which a press may be one more.</summary>
    const float RideTime = 5;

    /// <summary>Seconds for which a button must have stood there before a key means it, or a click.</summary>
    const float ReadingTime = 0.3f, PointingTime = 0.5f;

    /// <summary>Presses less than so many seconds apart are one hammering.</summary>
    public const float HammeringTime = 0.4f;

    /// <summary>What has stood there for so many seconds has been seen by everybody, whatever his hands are at.</summary>
    const float PatienceTime = 1.5f;

    /// <summary>For so many seconds a pointer rests, or until it moves by more than a hand that clicks: this part of the window's height.</summary>
    const float RestingTime = 1, Tremble = 0.03f;

    // At 0, the first seconds of a game would pass for a ride.
    static float s_jumpTime = float.MinValue;
    static float s_pressTime, s_hammeringStart, s_restEnd;
    static Vector2 s_restingPlace;

    /// <summary>The pointer has left its resting place, wherever it is by now.</summary>
    static bool s_hasPointerMoved;

    /// <summary>Where an arrow was pressed last, which may still be held.</summary>
    static Component? s_steered;

    static bool IsCaught => GUIScreenManager.CurrentScreen is GUIScreen_GameDead;

    static bool IsHammering => s_hammeringStart != s_pressTime;

    static bool IsStillRiding => Time.RealNow - s_jumpTime <= RideTime || IsCaught;

    static Component? Menu => (Component?)GUIScreenManager.TopDialog ?? GUIScreenManager.CurrentScreen;

    static bool HasStood(GUIButton button, float seconds) => Time.RealNow - button.ShownTime >= seconds;

    // ---- what the hands do ----

    public static void WatchPointer() =>
        s_hasPointerMoved |= Vector2.Distance(Input.MousePosition, s_restingPlace) > Tremble * Runtime.Platform.Window.Height;

    /// <summary>Until it moves from here, the pointer is only where it was before.</summary>
    public static void MarkPointer() => (s_restingPlace, s_hasPointerMoved) = (Input.MousePosition, false);

    /// <summary>What comes now comes under a pointer that has just clicked something else away.</summary>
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

    /// <summary>Whether Space or the pad's button means a jump, and no button that has only just come.</summary>
    public static bool IsJump(GUIButton? button) =>
        button is null || GUIScreenManager.IsBlocked || (IsStillRiding && !HasStood(button, ReadingTime));

    /// <summary>Whether an arrow still means a trick: it has been held since the ride, or comes too late, and would lead from the rescue to its refusal, or to
    /// one that costs something.</summary>
    public static bool IsTrick(IGUINavigatable selected, bool isRepeat) =>
        (isRepeat && !ReferenceEquals(Menu, s_steered)) || (Menu is GUIScreen_GameDead && selected is GUIButton button && !HasStood(button, PatienceTime));

    /// <summary>Whether a key pays nothing unseen: it is free, or nobody hammers, or he has long done so before a price that has long been there, and that does
    /// not decide about the ride. The second half of a double press pays nothing.</summary>
    public static bool IsPriceSeen(GUIButton? button) => button is not { isDear: true } || !IsHammering
        || (Time.RealNow - s_hammeringStart >= PatienceTime && HasStood(button, PatienceTime) && !IsCaught);

    /// <summary>Whether a click was for the button, and neither for a jump nor for what the pointer has clicked away. "Go!" costs nothing, and waits for
    /// no pointer.</summary>
    public static bool IsPointedAt(GUIButton button)
    {
        if (UiInput.Scheme == ControlScheme.Controller || GUIScreenManager.CurrentScreen is GUIScreen_Game) return true;
        var isResting = !s_hasPointerMoved && Time.RealNow < s_restEnd && button is not GUIButton_Go;
        return !isResting && !MayStillBeTapping(button) && (!IsStillRiding || HasStood(button, PointingTime));
    }

    /// <summary>Whether he may still tap as he did when he was caught, while the price of his rescue has come just under his pointer.</summary>
    static bool MayStillBeTapping(GUIButton button) =>
        IsCaught && button.isDear && !s_hasPointerMoved && !HasStood(button, IsHammering ? PatienceTime : RestingTime);

    /// <summary>Whether the pointer only happens to lie there, so that the first key after the mouse means the main button. After a ride, goods and places
    /// slide in there, in a pause the panel does, in the mirror the page does, and on the purse it has rested since a look into the shop.</summary>
    public static bool IsPointerOnlyResting(SceneObject? pointedAt) =>
        pointedAt is not null && UiInput.Scheme != ControlScheme.Controller && GUIScreenManager.TopDialog is null
        && (GUIScreenManager.CurrentScreen is GUIScreen_Rank || pointedAt.GetAbove<GUIPiece>() is GUIPiece_HubTokenCount or GUIPiece_HubCoinCount
            || (GUIScreenManager.CurrentScreen is GUIScreen_GamePause or GUIScreen_HubProfile && !s_hasPointerMoved));
}
